/*
 * Renders review tiles in a real page and checks what a reader gets: the text and its date, the
 * stars' accessible name, the fallback for a missing name, and the order in which mixed scripts
 * appear.
 */
import { expect, test } from 'vitest';
import { DirectoryReview } from '~/domain/entities/DirectoryReview';
import { renderInApp } from '~/testing/renderInApp';
import { ReviewTile } from './ReviewTile';

test('a review says who wrote it on which day in Istanbul, and what the workshop answers', async () => {
  // Published at 21:30 UTC on 13 March, which is 00:30 on the 14th in Istanbul, three hours ahead.
  // A date taken in UTC would fail the test.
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

test('a name that is written from the right does not turn the date beside it around', async () => {
  const sent = { id: 1, rating: 5, customer_name: 'محمد علي', published_at: '2025-03-14T09:00:00Z' };
  const { screen } = await renderInApp(<ReviewTile review={DirectoryReview.fromJson(sent)!} />);
  // The text of the node reads the same however it is drawn, so a Range around each part measures
  // where it stands on the screen. The left edges must already be ascending.
  const line = screen.getByText(/14 Mart 2025/).element().firstChild as globalThis.Text;
  const placeOf = (part: string) => {
    const range = document.createRange();
    const from = line.data.indexOf(part);
    range.setStart(line, from);
    range.setEnd(line, from + part.length);
    return range.getBoundingClientRect().left;
  };
  const places = ['محمد', '14', 'Mart', '2025'].map(placeOf);
  expect(places).toEqual(places.toSorted((a, b) => a - b));
});
