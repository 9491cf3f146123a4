import { ago } from '../figures.ts';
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
    created_at: ago(daysAgo),
    published_at: ago(daysAgo),
    reply_text: null,
    reported_by_business: false,
    ...more,
  });
  return {
    reviews: [
      {
        id: 4,
        business_id: 1,
        status: 'invited',
        invite_token: 'b7Qm2xR9',
        customer_name: 'Hakan Şahin',
        invite_emailed_at: ago(1),
        created_at: ago(1),
      },
      written(1, 'Selim K.', 5, 'Söyledikleri saatte teslim ettiler, fiyat konuştuğumuz gibiydi.', 2, {
        badge: 'İşe bağlı',
      }),
      written(5, 'Derya A.', 4, 'Klima gazını doldurdular, kaçağı da gösterdiler.', 4, {
        badge: 'Davetle',
        pending_verification: true,
        pending_label: 'Doğrulama bekliyor (yayında değil)',
      }),
      written(2, 'Aylin T.', 4, 'İşçilik iyi, biraz beklettiler.', 9, {
        badge: 'İşe bağlı',
        reply_text: 'Teşekkür ederiz, beklettiğimiz için özür dileriz.',
      }),
      written(6, 'Ucuz Lastik', 1, 'Lastiğin en ucuzu bizde, arayın.', 15, {
        badge: 'Davetle',
        reply_text: 'Bu kişi müşterimiz değil.',
        reported_by_business: true,
      }),
      written(3, 'Mert D.', 5, 'Balata değişimi yarım saat sürdü.', 24, {
        badge: 'İşe bağlı',
        reply_text: 'Yine bekleriz.',
      }),
    ],
    /** Anybody who has it can write one. */
    reviewLinkKey: 'aydin-7f3k',
  };
}
