/*
 * Expands a compact register into the customer rows of workshop 1. Each row takes its id from its
 * place in the register, then defaults, then the extra fields given there, which win over the
 * defaults. New customers therefore belong at the end, since one put in between would shift the
 * ids of those after it.
 */
import { ago, inDays } from '../figures.ts';
import type { Row } from '../Row.ts';

export type CustomerRow = Row & {
  readonly business_id: number;
  full_name: string;
  /**
   * Kept as written, so both local numbers such as 05325550101 and one with a country code,
   * +4915155550129, occur.
   */
  phone: string | null;
  /**
   * Null except for the last customer, where it also decides the age of the row.
   */
  created_by: number | null;
  created_at: string;
};

/**
 * Stands in created_by of the last customer. It has to be other than zero, because created_at is
 * chosen by whether created_by is truthy.
 */
const EMRE = 3;

/** Name and phone, then whatever else is known of them. */
const register: [name: string, phone: string, more?: Record<string, unknown>][] = [
  ['Ahmet Yılmaz', '05325550101', { email: 'ahmet.yilmaz@posta.example', marketing_consent: true }],
  ['Ayşe Şahin', '05335550102', { secondary_phone: '02165550102' }],
  ['Hüseyin Çelik', '05365550103', { note: 'Parça değişmeden önce mutlaka aransın.', note_updated_by: 'Kemal Aydın' }],
  ['Fatma Öztürk', '05425550104', { email: 'fatma.ozturk@posta.example' }],
  ['Zeynep Arslan', '05325550155', { marketing_consent: true }],
  ['Zeynep Doğan', '05525550106', { marketing_opt_out_at: '2025-11-04T08:20:00Z' }],
  ['İsmail Kılıç', '05315550107'],
  ['Elif Aslan', '05395550108', { email: 'elif.aslan@posta.example', marketing_consent: true }],
  ['Hasan Çetin', '05375550109', { note: 'Aracı genelde oğlu getirir.', note_updated_by: 'Mustafa Demir' }],
  ['Özlem Kara', '05435550110'],
  ['İbrahim Koç', '05355550111', { secondary_phone: '05355550131' }],
  ['Merve Kurt', '05455550112', { marketing_consent: true }],
  ['Osman Özdemir', '05385550113'],
  ['Gamze Şimşek', '05535550114', { email: 'gamze.simsek@posta.example' }],
  ['Ramazan Polat', '05345550115', { kvkk_consent: false }],
  ['Çağla Erdoğan', '05415550116', { marketing_consent: true }],
  ['Yusuf Ünal', '05305550117'],
  ['Şeyma Güneş', '05465550118'],
  ['Halil Işık', '05365550119', { note: 'Açık hesap çalışır, ay sonunda öder.', note_updated_by: 'Selin Kaya' }],
  ['Derya Bulut', '05545550120'],
  ['Cem Avcı', '05325550121', { email: 'cem.avci@posta.example' }],
  ['Nurcan Taş', '05425550122'],
  ['Serkan Yalçın', '05335550123', { marketing_consent: true }],
  ['Ümit Tekin', '05375550124'],
  [
    'Dudullu Nakliyat Ltd. Şti.',
    '02165550125',
    { email: 'filo@dudullunakliyat.example', secondary_phone: '05325550125' },
  ],
  ['Güneş Çiçekçilik', '02165550126', { email: 'bilgi@gunescicek.example' }],
  ['Uğur Keskin', '05505550127', { kvkk_consent: false }],
  ['Pınar Aksoy', '05515550128'],
  [
    'Markus Weber',
    '+4915155550129',
    { email: 'markus.weber@posta.example', note: 'Türkçe az biliyor, mesaj atılsın.' },
  ],
  ['Burcu Sarı', '05445550130', { created_by: EMRE }],
];

/** Who brings their vehicles to the demo workshop. */
export function customers(): { customers: CustomerRow[] } {
  // Taken once, so that the rows share one moment for created_at and for note_updated_at. A note
  // alone sets the latter: Markus Weber's has a time but no note_updated_by. The row with a
  // created_by is dated 0.2 days back instead, which is not quite five hours.
  const weeksAgo = inDays(-40);
  return {
    customers: register.map(([full_name, phone, more], i) => ({
      id: 1 + i,
      business_id: 1,
      full_name,
      phone,
      secondary_phone: null,
      email: null,
      note: null,
      kvkk_consent: true,
      marketing_consent: false,
      marketing_opt_out_at: null,
      note_updated_at: more?.note ? weeksAgo : null,
      note_updated_by: null,
      created_by: null,
      created_at: more?.created_by ? ago(0.2) : weeksAgo,
      ...more,
    })),
  };
}
