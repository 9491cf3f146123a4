/*
 * Seeds the reviews of the demo workshop, both those published and an invitation not yet answered.
 * `written` makes a published row from a few values, first for the ones told by hand and then for
 * the bulk that `writtenReviews` supplies. One invitation from another workshop is added for the
 * vehicle owner's side.
 */
import { ago } from '../figures.ts';
import type { Row } from '../Row.ts';
import { writtenReviews } from './writtenReviews.ts';

export type ReviewRow = Row & {
  /**
   * 1 is the demo workshop. The invitation from Yıldız Lastik has 0, so filtering by 1 leaves it
   * out, and its name comes from `business`.
   */
  readonly business_id: number;
  /** Who of the vehicle owners has written it, or is asked to, and what they call the workshop. */
  account_id?: number | undefined;
  readonly business?: { readonly name: string };
  /**
   * An 'invited' row has no rating or comment yet, so check this before reading them.
   */
  readonly status: 'invited' | 'published';
  readonly created_at: string;
  rating?: number;
  comment?: string | null;
  /**
   * Null on a published review that waits for an answer; absent on an invitation.
   */
  reply_text?: string | null;
};

/** With those that are told one by one, as many as the directory counts. */
const EARLIER = 34;

/** What customers were asked to write about the demo workshop, and wrote; newest first. */
export function reviews() {
  // Takes the age as a positive number and uses it for both writing and publishing. `more` comes
  // last and can replace any default, such as the missing reply.
  const written = (
    id: number,
    customer_name: string,
    rating: number,
    comment: string,
    daysAgo: number,
    more: Partial<ReviewRow> = {},
  ): ReviewRow => ({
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
  // Ids 100 to 133 keep clear of those given by hand, and ages from 26 on continue after the
  // oldest of them, at 24, so the order by date holds. The badges alternate, beginning with 'İşe
  // bağlı'.
  const earlier = writtenReviews(0, EARLIER, 4.8).map(({ rating, customer_name, comment }, i) =>
    written(100 + i, String(customer_name), rating, String(comment), 26 + i, {
      badge: i % 2 === 0 ? 'İşe bağlı' : 'Davetle',
      reply_text: 'Teşekkür ederiz, yine bekleriz.',
    }),
  );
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
      written(7, 'Zeynep A.', 5, 'Balatalar yarım saatte değişti.', 3, {
        account_id: 1,
        business: { name: 'Aydın Oto Servis' },
        badge: 'İşe bağlı',
        reply_text: 'Teşekkür ederiz.',
        pros: ['Hızlı'],
        cons: [],
        tags: [],
        criteria: [{ key: 'workmanship', value: 5 }],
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
      ...earlier,
      {
        id: 8,
        business_id: 0,
        account_id: 1,
        business: { name: 'Yıldız Lastik' },
        status: 'invited',
        created_at: ago(11),
      },
    ] as ReviewRow[],
    /** Anybody who has it can write one. */
    reviewLinkKey: 'aydin-7f3k',
  };
}
