import { expect, test } from 'vitest';
import { DirectoryReview } from '~/domain/entities/DirectoryReview';
import { renderInApp } from '~/testing/renderInApp';
import { ReviewTile } from './ReviewTile';

test('a review says who wrote it on which day in Istanbul, and what the workshop answers', async () => {
  const sent = { id: 1, rating: 3, customer_name: 'Selim K.', comment: 'İyi', reply_text: 'Sağ olun' };
  const reviews = [
    { ...sent, published_at: '2025-03-13T21:30:00Z', verified: true },
    { id: 2, rating: 5 },
  ];
  const { screen } = await renderInApp(
    reviews.map((review) => <ReviewTile key={review.id} review={DirectoryReview.fromJson(review)!} />),
  );
  const [first, second] = screen.getByRole('article').all();
  await expect.element(first!).toHaveTextContent('Selim K. · 14 Mart 2025İşe bağlıİyiİşletmenin cevabı: Sağ olun');
  await expect.element(first!.getByRole('img', { name: '5 üzerinden 3' })).toBeVisible();
  await expect.element(second!).toHaveTextContent(/^Müşteri$/);
});
