/*
 * Gives three support requests, each at a different point of its handling: one in progress without
 * a reply, one answered and one closed after two replies. Their times are counted back from now,
 * so the list keeps its age whenever it is built. Ids fall as the requests get older.
 */
import { ago } from '../figures.ts';
import type { Row } from '../Row.ts';

export type SupportRequestRow = Row & {
  readonly business_id: number;
  readonly reference: string;
  readonly category: string;
  readonly subject: string;
  readonly message: string;
  /**
   * Null where no number was left with the request, as in two of the three.
   */
  readonly phone: string | null;
  readonly created_at: string;
  /**
   * The one field that can be reassigned; the rest of a request stays as it was sent.
   */
  status: 'new' | 'in_progress' | 'answered' | 'closed';
  /**
   * The list can't be replaced but can be added to, while a reply once given is fixed. The seeded
   * replies stand oldest first, and an empty list means that nobody has answered yet.
   */
  readonly replies: { readonly body: string; readonly created_at: string }[];
};

/** What the demo workshop has asked the support team, newest first. */
export const supportRequests = () => ({
  supportRequests: [
    {
      id: 3,
      business_id: 1,
      reference: 'RD-1048',
      category: 'device',
      subject: 'Tablet şarj olurken ısınıyor',
      message: 'Kabul masasındaki tablet şarjdayken elle tutulmayacak kadar ısınıyor.',
      phone: '0532 555 01 01',
      created_at: ago(0.2),
      status: 'in_progress',
      replies: [],
    },
    {
      id: 2,
      business_id: 1,
      reference: 'RD-1021',
      category: 'problem',
      subject: 'Müşteriye giden takip linki açılmıyor',
      message: 'Bir müşterimiz linke basınca boş sayfa geldiğini söylüyor.',
      phone: null,
      created_at: ago(6),
      status: 'answered',
      replies: [
        {
          body: 'Merhaba Kemal Bey, link iş emri teslim edildikten 30 gün sonra kapanıyor. İş emrinden "Takip linki" ile yenisini gönderebilirsiniz.',
          created_at: ago(5.9),
        },
      ],
    },
    {
      id: 1,
      business_id: 1,
      reference: 'RD-0987',
      category: 'idea',
      subject: 'Lastik otelinde dolap numarasına göre arama',
      message: 'Sezonda dolap numarasıyla arayabilsek müşteriyi bekletmeyiz.',
      phone: null,
      created_at: ago(33),
      status: 'closed',
      replies: [
        { body: 'Güzel fikir, listemize aldık.', created_at: ago(32) },
        { body: 'Hazırlandı; bir sonraki sürümde kullanabilirsiniz.', created_at: ago(12) },
      ],
    },
  ] as SupportRequestRow[],
});
