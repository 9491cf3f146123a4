/*
 * Seeds the pool in which workshops pass jobs on: partners, leads, offers, questions, photos and
 * the demo workshop's settings. Small builders lay given details over defaults, and jobPool
 * gathers the results in one object. The rows are tied together by number alone: a lead's id is
 * its position in leads plus one, offers, questions and photos name that id, and a reserved lead
 * names its offer in return. The demo workshop and its partners share one range of ids, so
 * poster_id, offered_by and asked_by can hold either.
 */
import { ago, inDays } from '../figures.ts';
import type { Row } from '../Row.ts';

export type PartnerRow = Row & {
  readonly name: string;
  readonly phone: string;
  readonly address: string;
  readonly city: string;
  readonly district: string;
  readonly trade_label: string;
  /**
   * Null means that no availability is given at all. A given one may still have no end: the paint
   * shop is busy with expires_at null.
   */
  readonly availability: { readonly status: string; readonly label: string; readonly expires_at: string | null } | null;
  /**
   * completed_jobs is a separate figure from completed_together: the first partner has 14 of the
   * one and 5 of the other.
   */
  readonly verification: Record<'business_info' | 'phone' | 'trade', boolean> & { readonly completed_jobs: number };
  readonly sent_jobs: number;
  readonly received_jobs: number;
  completed_together: number;
  /**
   * Null where there is no average, which is different from an average of 0 minutes.
   */
  readonly avg_response_minutes: number | null;
  last_worked_at: string | null;
  /** How the demo workshop holds it. */
  link: 'circle' | 'blocked' | null;
};

/**
 * The fields without readonly are the ones that can change as a lead moves from state to state;
 * the description of the job and its vehicle stays fixed.
 */
export type LeadRow = Row & {
  /** Who passes the job on: the demo workshop or one of its partners. */
  readonly poster_id: number;
  /**
   * The seeds use draft, open, reserved, accepted, in_progress, completion_requested, completed,
   * cancelled, expired and disputed. Mind the double l in cancelled: service orders are compared
   * with canceled in jobForms.
   */
  status: string;
  /**
   * A key of TRADES in every seeded lead.
   */
  readonly trade_key: string;
  readonly title: string;
  readonly description: string | null;
  readonly urgency: string;
  readonly vehicle_status: string | null;
  readonly km_band: string | null;
  readonly budget_band: string | null;
  readonly brand: string | null;
  readonly model: string | null;
  readonly year: number | null;
  readonly plate: string | null;
  readonly city: string;
  readonly district: string;
  /** Until then only the poster's circle sees it. */
  circle_until: string | null;
  /**
   * Independent of status: the sixth lead is hidden and still open.
   */
  readonly hidden_at: string | null;
  /** When an open lead expires, or a chosen workshop has lost its turn. */
  ends_at: string;
  /**
   * Has to be an offer on this same lead: lead 3 names offer 5, and lead 9 names offer 8, both
   * with the status submitted. The seeded leads in later stages of the work leave this null and
   * have an offer with the status accepted.
   */
  selected_offer_id: number | null;
  /** The side that says the work is done. */
  completion_asked_by: number | null;
  cancel_reason: string | null;
};

export type PoolOfferRow = Row & {
  readonly lead_id: number;
  readonly offered_by: number;
  status: string;
  /**
   * Decides which price terms go with the offer: fixed and starting have price, range has
   * price_min and price_max, and onsite_assessment has none.
   */
  readonly offer_type: string;
  readonly submitted_at: string;
};

export type PoolQuestionRow = Row & {
  readonly lead_id: number;
  readonly asked_by: number;
  readonly question_text: string;
  answer_text: string | null;
  /**
   * The seeded questions without an answer are visible to the asker, the answered one to all.
   */
  visibility: string;
};

/**
 * Seeded photos have a motif and no file. Both are optional, so code that shows a photo has to
 * cope with either one missing.
 */
export type PoolPhotoRow = Row & {
  readonly lead_id: number;
  readonly motif?: string;
  readonly file?: File;
};

/**
 * jobPool splits this at a comma plus a space into 39 names. A separator without the space would
 * leave two districts joined as one.
 */
const ISTANBUL =
  'Adalar, Arnavutköy, Ataşehir, Avcılar, Bağcılar, Bahçelievler, Bakırköy, Başakşehir, Bayrampaşa, Beşiktaş, Beykoz, Beylikdüzü, Beyoğlu, Büyükçekmece, Çatalca, Çekmeköy, Esenler, Esenyurt, Eyüpsultan, Fatih, Gaziosmanpaşa, Güngören, Kadıköy, Kağıthane, Kartal, Küçükçekmece, Maltepe, Pendik, Sancaktepe, Sarıyer, Silivri, Sultanbeyli, Sultangazi, Şile, Şişli, Tuzla, Ümraniye, Üsküdar, Zeytinburnu';

const ME = 1;
/**
 * Assigned by position, so names and numbers must keep the same order. The ids must differ from
 * ME, and partner subtracts 480 from them for the building number.
 */
const [KAPORTA, BOYA, TURBO, SANZIMAN, KLIMA] = [501, 502, 503, 504, 505] as const;

function partner(
  id: number,
  name: string,
  trade_label: string,
  district: string,
  more: Partial<PartnerRow>,
): PartnerRow {
  // Phone and address are made from the id, so they differ between partners: 501 gives building
  // number 21. Since more is spread last and not merged deeply, a partner that passes verification
  // replaces the whole object and has to give all four entries.
  return {
    id,
    name,
    trade_label,
    district,
    city: 'İstanbul',
    phone: `0216555${id}0`,
    address: `${district} Sanayi Sitesi No: ${id - 480}`,
    availability: null,
    verification: { business_info: true, phone: true, trade: false, completed_jobs: 0 },
    sent_jobs: 0,
    received_jobs: 0,
    completed_together: 0,
    avg_response_minutes: null,
    last_worked_at: null,
    link: null,
    ...more,
  };
}

/**
 * The terms come last so that they can replace status and offer_type. The id also sets the age:
 * offer 1 uses ago(0.02) and offer 10 ago(0.2), so a higher id was submitted earlier.
 */
const offer = (id: number, lead_id: number, offered_by: number, terms: Record<string, unknown>): PoolOfferRow => ({
  id,
  lead_id,
  offered_by,
  status: 'submitted',
  offer_type: 'fixed',
  submitted_at: ago(id / 50),
  ...terms,
});

/** What a lead has nothing of at first. */
export const blankLead = {
  description: null,
  vehicle_status: null,
  km_band: null,
  budget_band: null,
  brand: null,
  model: null,
  year: null,
  plate: null,
  circle_until: null,
  hidden_at: null,
  selected_offer_id: null,
  completion_asked_by: null,
  cancel_reason: null,
};

/**
 * Labels by trade_key. Partners carry their label as text of their own instead, and those for
 * gearboxes and air conditioning have no entry here.
 */
export const TRADES: Readonly<Record<string, string>> = {
  boyaci: 'Boyacı',
  kaportaci: 'Kaportacı',
  mekanik: 'Mekanik Servis',
  oto_doseme: 'Oto Döşeme',
  oto_elektrik: 'Oto Elektrikçi',
  turbo: 'Turbo Tamiri',
};

/**
 * The least that a seeded lead must state. jobPool fills in the rest from blankLead and its own
 * defaults.
 */
type Told = Pick<LeadRow, 'poster_id' | 'status' | 'title'> & Partial<LeadRow>;

/** One lead in every state, of the demo workshop and of others. */
const leads = (): Told[] => [
  { poster_id: ME, status: 'draft', title: 'Tavan döşemesi sarkmış', trade_key: 'oto_doseme' },
  {
    poster_id: ME,
    status: 'open',
    title: 'Sol arka çamurluk düzeltme',
    description: 'Göçük derin, çamurluk değişmeden düzelirse tercih edilir.',
    urgency: 'urgent',
    vehicle_status: 'calisiyor',
    km_band: '100_200k',
    budget_band: '5_15k',
  },
  { poster_id: ME, status: 'reserved', title: 'Ön kaput boyası', trade_key: 'boyaci', selected_offer_id: 5 },
  { poster_id: ME, status: 'in_progress', title: 'Turbo revizyonu', trade_key: 'turbo' },
  { poster_id: ME, status: 'cancelled', title: 'Sağ kapı değişimi', cancel_reason: 'arac_satildi' },
  { poster_id: ME, status: 'open', title: 'Bagaj kapağı göçük', hidden_at: ago(0.2) },
  {
    poster_id: KLIMA,
    status: 'open',
    title: 'Motor mekanik: subap kapağı contası',
    trade_key: 'mekanik',
    urgency: 'planned',
    district: 'Ataşehir',
    circle_until: inDays(0.2),
  },
  { poster_id: KAPORTA, status: 'open', title: 'Ön takım toplama', trade_key: 'mekanik' },
  {
    poster_id: BOYA,
    status: 'reserved',
    title: 'Airbag ışığı yanıyor',
    trade_key: 'oto_elektrik',
    selected_offer_id: 8,
  },
  { poster_id: BOYA, status: 'accepted', title: 'Far tesisatı yenileme', trade_key: 'oto_elektrik' },
  {
    poster_id: KAPORTA,
    status: 'completion_requested',
    title: 'Şasi sonrası ön düzen',
    trade_key: 'mekanik',
    completion_asked_by: KAPORTA,
  },
  { poster_id: KAPORTA, status: 'completed', title: 'Radyatör ve fan montajı', trade_key: 'mekanik' },
  { poster_id: BOYA, status: 'expired', title: 'Sinyal kolu arızası', trade_key: 'oto_elektrik' },
  { poster_id: SANZIMAN, status: 'disputed', title: 'Debriyaj ayarı', trade_key: 'mekanik' },
];

/** Jobs that workshops pass on to each other, and who they are. */
export function jobPool() {
  // Each lead is merged in three layers: blankLead, the defaults, then its own fields, so the
  // order of the spreads matters. The year repeats after nine leads: lead 9 gets 2022 and lead 10
  // is back at 2014. A lead inserted in the middle of leads shifts the ids after it, and the
  // offers, questions and photos have to be renumbered with it. Dates are worked out on each call,
  // so they stay relative to the present.
  return {
    poolPartners: [
      partner(KAPORTA, 'Yıldız Kaporta', 'Kaportacı', 'Ümraniye', {
        availability: { status: 'today', label: '', expires_at: inDays(0.5) },
        verification: { business_info: true, phone: true, trade: true, completed_jobs: 14 },
        sent_jobs: 3,
        received_jobs: 6,
        completed_together: 5,
        avg_response_minutes: 42,
        last_worked_at: ago(9),
        link: 'circle',
      }),
      partner(BOYA, 'Renk Oto Boya', 'Boyacı', 'Çekmeköy', {
        availability: { status: 'busy', label: '', expires_at: null },
        verification: { business_info: true, phone: true, trade: false, completed_jobs: 6 },
        sent_jobs: 2,
        received_jobs: 4,
        completed_together: 2,
        avg_response_minutes: 190,
        last_worked_at: ago(31),
      }),
      partner(TURBO, 'Marmara Turbo', 'Turbo Tamiri', 'Kartal', { received_jobs: 1, completed_together: 1 }),
      partner(SANZIMAN, 'Güven Şanzıman', 'Şanzıman Tamiri', 'Pendik', { completed_together: 1, link: 'blocked' }),
      partner(KLIMA, 'Serin Oto Klima', 'Oto Klima', 'Ataşehir', {
        availability: { status: 'this_week', label: '', expires_at: inDays(3) },
      }),
    ],
    poolLeads: leads().map(
      (lead, i): LeadRow => ({
        ...blankLead,
        id: i + 1,
        trade_key: 'kaportaci',
        urgency: 'normal',
        brand: 'Renault',
        model: 'Clio',
        year: 2014 + (i % 9),
        plate: `34 HVZ ${301 + i}`,
        city: 'İstanbul',
        district: 'Ümraniye',
        ends_at: inDays(4),
        ...lead,
      }),
    ),
    poolOffers: [
      offer(1, 2, KAPORTA, { price: 6_500, estimated_days: 2, parts_included: false, message: 'Yarın alabiliriz.' }),
      offer(2, 2, BOYA, { offer_type: 'range', price_min: 5_000, price_max: 8_000, estimated_days: 4 }),
      offer(3, 2, TURBO, { offer_type: 'onsite_assessment', status: 'revised' }),
      offer(4, 2, KLIMA, { price: 4_000, status: 'withdrawn' }),
      offer(5, 3, BOYA, { price: 7_200, tax_status: 'kdv_dahil', warranty_days: 365 }),
      offer(6, 4, TURBO, { price: 18_500, parts_included: true, status: 'accepted' }),
      offer(7, 8, ME, { offer_type: 'starting', price: 3_500, estimated_days: 1, warranty_days: 90 }),
      offer(8, 9, ME, { price: 2_400 }),
      offer(9, 10, ME, { price: 5_600, status: 'accepted' }),
      offer(10, 11, ME, { price: 3_900, status: 'accepted' }),
      offer(11, 12, ME, { price: 2_800, status: 'accepted' }),
      offer(12, 13, ME, { price: 1_500, status: 'expired' }),
      offer(13, 14, ME, { price: 2_100, status: 'accepted' }),
    ],
    poolQuestions: [
      {
        id: 1,
        lead_id: 2,
        asked_by: BOYA,
        question_text: 'Çamurluk orijinal mi?',
        answer_text: null,
        visibility: 'asker',
      },
      {
        id: 2,
        lead_id: 2,
        asked_by: KAPORTA,
        question_text: 'Boya sizden mi?',
        answer_text: 'Hayır, boya da dahil olsun.',
        visibility: 'all',
      },
      {
        id: 3,
        lead_id: 7,
        asked_by: ME,
        question_text: 'Conta elinizde var mı?',
        answer_text: null,
        visibility: 'asker',
      },
    ] as PoolQuestionRow[],
    poolPhotos: [
      { id: 1, lead_id: 2, motif: 'damage' },
      { id: 2, lead_id: 2, motif: 'left_side' },
      { id: 3, lead_id: 3, motif: 'front' },
      { id: 4, lead_id: 7, motif: 'front' },
      { id: 5, lead_id: 8, motif: 'before_repair' },
    ] as PoolPhotoRow[],
    /** Which leads the demo workshop has reported. */
    poolReports: [] as (Row & { readonly lead_id: number })[],
    poolCircle: { enabled: true, first_window_hours: 6 },
    poolDistricts: { city: 'İstanbul', catalog: ISTANBUL.split(', '), service_districts: ['Ümraniye', 'Ataşehir'] },
  };
}
