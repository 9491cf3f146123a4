import { inDays } from '../figures.ts';
import type { Row } from '../world.ts';

/** What customers were asked to write about the demo workshop, and wrote; newest first. */
export function reviews() {
  const written = (
    id: number,
    customer_name: string,
    rating: number,
    comment: string,
    daysAgo: number,
    more = {},
  ): Row => ({
    id,
    business_id: 1,
    status: 'published',
    customer_name,
    rating,
    comment,
    created_at: inDays(-daysAgo),
    published_at: inDays(-daysAgo),
    reply_text: null,
    reported_by_business: false,
    ...more,
  });
  return {
    reviews: [
      written(1, 'Selim K.', 5, 'Söyledikleri saatte teslim ettiler, fiyat konuştuğumuz gibiydi.', 2),
      written(2, 'Aylin T.', 4, 'İşçilik iyi, biraz beklettiler.', 9, {
        reply_text: 'Teşekkür ederiz, beklettiğimiz için özür dileriz.',
      }),
      written(3, 'Mert D.', 5, 'Balata değişimi yarım saat sürdü.', 24, { badge: 'Doğrulanmış müşteri' }),
    ],
    /** Anybody who has it can write one. */
    reviewLinkKey: 'aydin-7f3k',
  };
}
