/*
 * Provides order templates, the workshop's own reply texts and the platform's example replies.
 * Three small builders fill in what the rows have in common, so that the lists show only what
 * differs. The examples are plain objects without id or business_id, as they belong to no single
 * workshop.
 */
import type { Row } from '../Row.ts';

/**
 * An item may point to the work catalogue, carry a free name or both. Keeping the name beside the
 * id leaves a readable text even when the catalogue no longer has the entry, as with 904.
 */
export interface TemplateItem {
  readonly work_catalog_item_id?: number | null;
  readonly name?: string | null;
  readonly quantity: number;
}

/**
 * Null hours mean that no estimate was given, and a template may have no items; "Kış hazırlığı"
 * has neither.
 */
export type TemplateRow = Row & {
  name: string;
  trade_key: string | null;
  planned_work: string | null;
  estimated_hours: number | null;
  items: TemplateItem[];
};

type ReplyRow = Row & { kind: string; title: string; body: string };

/**
 * Without an id the item is free text. Quantities may be fractions, such as 0.5 litres of brake
 * fluid, where null has to be passed to reach the third argument.
 */
const item = (name: string, work_catalog_item_id: number | null = null, quantity = 1): TemplateItem => ({
  work_catalog_item_id,
  name,
  quantity,
});

/**
 * Sets the workshop and the trade "mekanik" for each template, so one for another trade would need
 * a further parameter.
 */
const template = (
  id: number,
  name: string,
  planned_work: string,
  estimated_hours: number | null,
  items: TemplateItem[],
): TemplateRow => ({ id, business_id: 1, name, trade_key: 'mekanik', planned_work, estimated_hours, items });

/**
 * The kind says where the text is offered and has to match the spelling used in replyExamples.
 */
const reply = (id: number, kind: string, title: string, body: string): ReplyRow => ({
  id,
  business_id: 1,
  kind,
  title,
  body,
});

/** What the demo workshop has prepared for its daily work. */
export const workTools = () => ({
  orderTemplates: [
    template(1, 'Fren bakımı', 'Ön balatalar değişecek, diskler ölçülecek.', 2, [
      item('Ön balata değişimi', 4),
      item('Disk kontrolü'),
      item('Fren hidroliği (lt)', null, 0.5),
    ]),
    template(2, 'Yıllık bakım', 'Yağ, filtreler ve bujiler değişecek.', 3, [
      item('Yağ ve filtre değişimi', 2),
      item('Buji değişimi', 3),
      // The platform has taken it out of the catalogue.
      item('Polen filtresi değişimi', 904),
    ]),
    template(3, 'Kış hazırlığı', 'Antifriz, akü ve silecekler kontrol edilecek.', null, []),
  ],
  replyTemplates: [
    reply(1, 'review_reply', 'Teşekkür', 'Güzel yorumunuz için teşekkür ederiz. Yine bekleriz.'),
    reply(
      2,
      'review_reply',
      'Gecikme için özür',
      'Parça geç geldiği için sizi beklettik, kusura bakmayın. Bir dahaki sefere randevu saatinizi parçaya göre vereceğiz.',
    ),
    reply(3, 'appointment_note', 'Ruhsat hatırlatma', 'Gelirken ruhsatı ve varsa yedek anahtarı getirin.'),
  ],
  /** What the platform proposes to every workshop. */
  replyExamples: [
    { kind: 'review_reply', title: 'Kısa teşekkür', body: 'Teşekkür ederiz, yolunuz açık olsun.' },
    { kind: 'review_reply', title: 'Teşekkür', body: 'Güzel yorumunuz için teşekkür ederiz. Yine bekleriz.' },
    { kind: 'quote_note', title: 'Fiyata dahil', body: 'Fiyata parça, işçilik ve KDV dahildir.' },
    { kind: 'quote_note', title: 'Yerinde bakış', body: 'Kesin fiyatı aracı görünce söyleriz; bakmak ücretsizdir.' },
    { kind: 'appointment_note', title: 'Erken gelin', body: 'Randevudan 10 dakika önce gelirseniz bekletmeyiz.' },
  ],
});
