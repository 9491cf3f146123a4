/*
 * Seeds the requests for quotes that the demo workshop has received, with its offers and what came
 * of them. `quoteRequests` joins three sources into one list, newest first: the hand-written cases
 * of `asked`, one request that `askedBy` converts from a vehicle owner's own quote, and a run of
 * older ones. `request` then completes each by its place in the list, which decides its id,
 * customer and car unless the case names its own. Times are worked out when the functions run, so
 * deadlines stay relative to the moment of seeding.
 */
import { businessCategoryLabel } from '../../src/domain/enums/businessCategories.ts';
import { ago, inDays, lastAt, nextAt } from '../figures.ts';
import type { Row } from '../Row.ts';
import { type CustomerQuoteRow, motifOf } from './customerQuotes.ts';
import { wordedAnswers } from './quoteAnswers.ts';

interface OfferNote {
  readonly kind: 'voice' | 'video';
  readonly mime: string;
  /**
   * In milliseconds: 12_400 is a note of 12.4 seconds.
   */
  readonly duration_ms: number | null;
}

/**
 * The workshop's single offer on a request. A new price replaces `quoted_amount` while
 * `first_amount` keeps the old one: offer 2 came down from 8_750 to 7_900 in two revisions.
 */
export interface QuoteOfferRow {
  readonly id: number;
  status: 'submitted' | 'revised' | 'accepted' | 'rejected' | 'withdrawn' | 'expired';
  readonly offer_type: string;
  readonly quoted_amount: number;
  /**
   * The upper end where `offer_type` is 'range', with `quoted_amount` as the lower: offer 1 runs
   * from 1_800 to 3_200. Offers of a fixed price leave it out.
   */
  readonly quoted_amount_max?: number | null;
  /** What the workshop asked at first. */
  readonly first_amount: number;
  /**
   * Means nothing without `duration_unit`: 3 with 'hour', but 1 with 'day'. Change the two
   * together.
   */
  readonly duration_value: number;
  readonly duration_unit: string;
  readonly slot_at: string;
  readonly parts_included: boolean;
  readonly warranty_days?: number | null;
  readonly note?: string | null;
  readonly dot_min_year?: number | null;
  readonly revised_count: number;
  /**
   * Goes with the status 'rejected', and tells a customer who chose another ('not_selected') from
   * one who called the request off ('request_cancelled').
   */
  rejected_reason?: string;
  media: OfferNote | null;
}

/**
 * One shape for both directions: `no_show` and `against_me` of a request each hold one of these or
 * null. The label is stored beside the status and not derived from it, so a change of one needs
 * the other.
 */
export interface StrikeRow {
  readonly id: number;
  status: string;
  status_label: string;
  readonly kind_label: string;
  readonly objection_until: string;
}

export type QuoteRequestRow = Row & {
  /** The same request as its vehicle owner has it, for those who have an account. */
  readonly customer_quote_id?: number;
  readonly business_id: number;
  readonly customer: { readonly name: string; readonly phone: string };
  /**
   * A year may be null, but brand and model may not: `askedBy` puts an empty string where the
   * owner's quote has none.
   */
  readonly vehicle: { readonly brand: string; readonly model: string; readonly year: number | null };
  readonly plate: string;
  readonly color: string;
  /**
   * 'selected' when the customer addressed chosen workshops, which `askedBy` reads from the mode
   * 'targeted'; any other mode counts as 'open'.
   */
  readonly via: 'selected' | 'open';
  readonly trade_key: string;
  readonly trade_label: string;
  readonly district: string;
  readonly description: string;
  /**
   * Already in words, as `wordedAnswers` gives them, so no codes belong here.
   */
  readonly trade_details: readonly { readonly label: string; readonly value: string }[];
  /** What the customer has photographed, or what a demo photo shows. */
  readonly photos: readonly (File | string)[];
  readonly has_video: boolean;
  /** What was filmed; without it, there is a demo film. */
  readonly video?: File | null;
  /** When the customer chooses among the offers; none without a deadline. */
  readonly offers_close_at: string | null;
  /** Until when this workshop may offer, where it has less time. */
  readonly my_deadline_at: string | null;
  /**
   * Longer than the time that is left on a running request: the newest one has 720 minutes here,
   * yet closes in 0.3 days, which is 432 minutes.
   */
  readonly tender_duration_minutes: number | null;
  /**
   * Goes with `via: 'selected'`, in the seeds as in `askedBy`. The reverse does not hold: the
   * request for four tyres went to selected workshops and is no price ask.
   */
  readonly price_ask: boolean;
  readonly dot_commitment: 'required' | 'optional' | null;
  /** What the customer did in place of taking this workshop's offer. */
  outcome: 'not_selected' | 'cancelled' | 'expired' | null;
  /**
   * The customer's own words, present only with the outcome 'not_selected'. The code for the same
   * event is in the offer's `rejected_reason`.
   */
  readonly not_selected_reason: string | null;
  dismissed: boolean;
  /**
   * Kept apart from `hidden`: the seeded request that was reported is still shown.
   */
  reported: boolean;
  /** Until the report has been looked into. */
  hidden: boolean;
  /**
   * Null until the workshop has made one. Requests with an outcome still keep their offer, so its
   * status and `outcome` have to agree.
   */
  offer: QuoteOfferRow | null;
  /** To what an accepted offer led. */
  appointment_id: number | null;
  no_show: StrikeRow | null;
  readonly against_me: StrikeRow | null;
};

/**
 * Points to a request and not to a customer, so the person who is blocked is found through that
 * request.
 */
type QuoteBlockRow = Row & {
  readonly business_id: number;
  readonly quote_request_id: number;
  readonly created_at: string;
};

/**
 * A case needs a description and nothing else; `request` fills in the rest.
 */
type Told = Partial<QuoteRequestRow> & Pick<QuoteRequestRow, 'description'>;
type Car = readonly [plate: string, color: string, brand: string, model: string, year: number];

/**
 * One minute as a fraction of a day, since `inDays` counts in days.
 */
const MINUTES = 1 / 1_440;
const DISTRICTS = ['Ümraniye', 'Ataşehir', 'Çekmeköy', 'Kadıköy', 'Sancaktepe'];

/**
 * For deadlines that are close. 52 minutes are about 0.036 days, and a negative number gives a
 * time that has passed, such as a deadline missed 35 minutes ago.
 */
const inMinutes = (minutes: number) => inDays(minutes * MINUTES);

/**
 * Key and label travel together because `request` does not derive one from the other. With the key
 * alone, the row would still be labelled 'Mekanik Servis'.
 */
const ELECTRICS = { trade_key: 'oto_elektrik', trade_label: 'Oto Elektrikçi' };
/**
 * Without `as const`, `via` would widen to string and no longer fit `Told`.
 */
const ALONE = { via: 'selected', offers_close_at: null } as const;

/**
 * A submitted offer at a fixed price, never revised. `more` is spread last and so overrides any of
 * it, `first_amount` too, which otherwise equals the price given.
 */
const offer = (id: number, quoted_amount: number, more: Partial<QuoteOfferRow> = {}): QuoteOfferRow => ({
  id,
  status: 'submitted',
  offer_type: 'fixed',
  quoted_amount,
  first_amount: quoted_amount,
  duration_value: 3,
  duration_unit: 'hour',
  slot_at: nextAt(9, 1),
  parts_included: true,
  warranty_days: 180,
  revised_count: 0,
  media: null,
  ...more,
});

// biome-ignore format: a car a line
const cars: readonly Car[] = [
  ['34 MCD 482', 'Beyaz', 'Fiat', 'Egea', 2019],
  ['34 PRS 071', 'Gri', 'Renault', 'Megane', 2017],
  ['34 LZA 935', 'Siyah', 'Volkswagen', 'Tiguan', 2020],
  ['34 KTN 160', 'Kırmızı', 'Opel', 'Corsa', 2016],
  ['41 BHR 527', 'Mavi', 'Ford', 'Focus', 2018],
  ['34 ESN 604', 'Beyaz', 'Toyota', 'Corolla', 2021],
  ['34 VFR 318', 'Gümüş', 'Hyundai', 'i30', 2015],
  ['34 YGM 742', 'Lacivert', 'Peugeot', '308', 2019],
  ['34 CNB 259', 'Yeşil', 'Dacia', 'Sandero', 2022],
];

/**
 * Seven names against nine cars: the two lists run out of step, and the same pairing would return
 * only after 63 requests, more than there are.
 */
const people = [
  'Tolga Ergin',
  'Sibel Korkmaz',
  'Barış Uslu',
  'Filiz Aydemir',
  'Kaan Özer',
  'Melike Soylu',
  'Cihan Toprak',
];

/** The newest first. */
const asked = (): Told[] => [
  {
    description: 'Soğukken çalıştırınca motordan takırtı geliyor, ısınınca azalıyor. Videoda duyuluyor.',
    via: 'selected',
    photos: ['front', 'mileage', 'left_side'],
    has_video: true,
    offers_close_at: inDays(0.3),
    tender_duration_minutes: 720,
    trade_details: [
      { label: 'Belirti', value: 'Motordan ses' },
      { label: 'Araç yürüyor mu?', value: 'Evet' },
      { label: 'Son bakım', value: '8 ay önce' },
    ],
  },
  {
    description: 'Sağ far yanmıyor, ampulü değiştirdim, yine olmadı.',
    ...ELECTRICS,
    photos: ['front'],
    offers_close_at: inMinutes(52),
    tender_duration_minutes: 120,
  },
  {
    description: 'Ön balata ve disk değişimi için tek fiyat istiyorum. Parça sizden.',
    ...ALONE,
    price_ask: true,
    photos: ['before_repair', 'front'],
  },
  {
    description: 'Dört yeni yaz lastiği, takma ve balans dahil.',
    trade_key: 'lastik',
    trade_label: 'Lastik / Rot-Balans',
    via: 'selected',
    dot_commitment: 'required',
    photos: ['right_side'],
    offers_close_at: inDays(1.2),
    tender_duration_minutes: 2_880,
    trade_details: [{ label: 'Ebat', value: '205/55 R16' }],
  },
  {
    description: 'Debriyaj kaçırıyor, yokuşta devir yükseliyor ama araç hızlanmıyor.',
    photos: ['left_side', 'mileage'],
    offers_close_at: inDays(0.4),
    my_deadline_at: inMinutes(-35),
    tender_duration_minutes: 1_440,
  },
  {
    description: 'Bana ulaşmak isteyen reklamdaki numarayı arasın.',
    photos: ['document'],
    offers_close_at: inDays(0.8),
    reported: true,
  },
  {
    description: 'Klima soğutmuyor, gaz mı bitti kaçak mı var bilmiyorum.',
    ...ELECTRICS,
    photos: ['front', 'mileage'],
    offers_close_at: inDays(0.6),
    tender_duration_minutes: 1_440,
    offer: offer(1, 1_800, {
      offer_type: 'range',
      quoted_amount_max: 3_200,
      parts_included: false,
      note: 'Önce kaçak testi yaparız; fiyat ona göre netleşir.',
      media: { kind: 'voice', mime: 'audio/mp4', duration_ms: 12_400 },
    }),
  },
  {
    description: 'Triger seti değişimi. Devirdaim de değişsin.',
    ...ALONE,
    price_ask: true,
    photos: ['mileage'],
    offer: offer(2, 7_900, {
      status: 'revised',
      first_amount: 8_750,
      revised_count: 2,
      duration_value: 1,
      duration_unit: 'day',
    }),
  },
  {
    description: 'Arka amortisörlerden ses geliyor.',
    photos: ['rear', 'right_side'],
    offers_close_at: inDays(0.9),
    tender_duration_minutes: 2_880,
    offer: offer(3, 6_400, { status: 'withdrawn', revised_count: 1 }),
  },
  {
    description: 'Fren yaparken direksiyon titriyor.',
    offers_close_at: ago(4),
    customer: { name: 'Hakan Çetin', phone: '05325550171' },
    plate: '34 HKN 571',
    photos: ['front', 'before_repair'],
    offer: offer(4, 4_250, { status: 'accepted', slot_at: lastAt(10) }),
    appointment_id: 1,
  },
  {
    description: 'Yıllık bakım: yağ, filtreler, genel kontrol.',
    offers_close_at: ago(4),
    customer: { name: 'Orhan Bulut', phone: '05325550175' },
    plate: '34 ORH 640',
    photos: ['front'],
    offer: offer(5, 3_600, {
      status: 'accepted',
      offer_type: 'range',
      quoted_amount_max: 4_400,
      slot_at: nextAt(14, 5),
    }),
    appointment_id: 6,
  },
  {
    description: 'Şarj lambası yanıyor, akü yeni.',
    offers_close_at: ago(4),
    ...ELECTRICS,
    customer: { name: 'Kaan Özer', phone: '05325550177' },
    plate: '34 LZA 935',
    photos: ['mileage'],
    offer: offer(6, 2_900, { status: 'accepted', slot_at: lastAt(14, 1) }),
    appointment_id: 7,
    against_me: {
      id: 1,
      status: 'pending',
      status_label: 'İtirazınız bekleniyor',
      kind_label: 'Müşteri: dükkân kapalıydı',
      objection_until: inDays(1.4),
    },
  },
  {
    description: 'Vites geçişleri sert, yağ değişimi istiyorum.',
    offers_close_at: inDays(-1),
    photos: ['front'],
    offer: offer(7, 5_200, { status: 'rejected', rejected_reason: 'not_selected' }),
    outcome: 'not_selected',
    not_selected_reason: 'Daha yakın bir usta buldum',
  },
  {
    description: 'Egzozdan siyah duman çıkıyor.',
    photos: ['rear'],
    offers_close_at: inDays(0.2),
    offer: offer(8, 3_100, { status: 'rejected', rejected_reason: 'request_cancelled' }),
    outcome: 'cancelled',
  },
  {
    description: 'Park sensörü sürekli ötüyor.',
    offers_close_at: inDays(-1),
    ...ELECTRICS,
    photos: ['rear', 'damage'],
    offer: offer(9, 1_450, { status: 'expired' }),
    outcome: 'expired',
  },
  {
    description: 'Kamyonet arka makas değişimi.',
    photos: ['rear'],
    offers_close_at: inDays(0.5),
    dismissed: true,
  },
  {
    description: 'Motor karter contası yağ kaçırıyor.',
    offers_close_at: ago(64),
    customer: { name: 'Ahmet Yılmaz', phone: '05325550101' },
    plate: '34 KLM 482',
    color: 'Beyaz',
    vehicle: { brand: 'Fiat', model: 'Egea', year: 2019 },
    photos: ['front', 'mileage'],
    offer: offer(10, 2_750, { status: 'accepted', slot_at: lastAt(10, 61) }),
    appointment_id: 8,
  },
];

/** Nothing has come of it yet. */
const NEWLY_ASKED = {
  trade_details: [],
  photos: [],
  has_video: false,
  offers_close_at: null,
  my_deadline_at: null,
  tender_duration_minutes: null,
  price_ask: false,
  dot_commitment: null,
  outcome: null,
  not_selected_reason: null,
  dismissed: false,
  reported: false,
  hidden: false,
  offer: null,
  appointment_id: null,
  no_show: null,
  against_me: null,
} as const;

/** What a vehicle owner with an account has asked for, as it comes to the demo workshop. */
export const askedBy = (customer: QuoteRequestRow['customer'], quote: CustomerQuoteRow) => ({
  ...NEWLY_ASKED,
  customer_quote_id: quote.id,
  business_id: 1,
  customer,
  vehicle: { brand: quote.vehicle.brand ?? '', model: quote.vehicle.model ?? '', year: quote.vehicle.year },
  plate: quote.plate ?? '',
  color: 'Beyaz',
  via: quote.mode === 'targeted' ? ('selected' as const) : ('open' as const),
  trade_key: quote.trade_key,
  trade_label: businessCategoryLabel(quote.trade_key),
  district: quote.district ?? '',
  description: quote.description,
  trade_details: wordedAnswers(quote.trade_values),
  photos: quote.photos.map(({ file }) => file ?? motifOf(quote)),
  has_video: quote.video !== null,
  video: quote.video,
  offers_close_at: quote.offers_close_at,
  tender_duration_minutes: quote.duration_minutes,
  price_ask: quote.mode === 'targeted',
});

const EARLIER = ['Periyodik bakım', 'Ön takımdan ses', 'Marş basmıyor', 'Hararet yapıyor', 'Fren balatası'];
/**
 * Ids count up from here by age, so the oldest request is 4_001 and, with 54 in the list, the
 * newest is 4_054.
 */
const FIRST_ID = 4_000;

/** What customers asked the demo workshop for, Zeynep Arslan among them. */
export function quoteRequests({ customerQuotes }: { customerQuotes: CustomerQuoteRow[] }) {
  // Enough old requests to fill a long list. They closed between 3 and 38 days ago, one a day,
  // without an offer from the workshop.
  const earlier = Array.from(
    { length: 36 },
    (_, i): Told => ({
      description: EARLIER[i % EARLIER.length]!,
      photos: ['front'],
      offers_close_at: inDays(-3 - i),
    }),
  );
  // The first 'mekanik' quote among the owner's must exist: `askedBy` reads its fields at once and
  // would throw on undefined.
  const brakes = customerQuotes.find(({ trade_key }) => trade_key === 'mekanik')!;
  // The two newest are split off so that the converted request can go in third place.
  const [newest, second, ...others] = asked();
  const hers = askedBy({ name: 'Zeynep Arslan', phone: '05325550155' }, brakes);
  // The order sets everything that `request` takes from the index. A case that is added in front
  // or in the middle leaves the ids behind it alone, but moves their default names, cars and phone
  // numbers on by one.
  const all = [newest!, second!, hers, ...others, ...earlier];
  // The spreads go from general to particular: defaults by index, then `NEWLY_ASKED`, then the
  // case itself. They are shallow, so a case that names `customer` or `vehicle` must give the
  // whole object, and rows without photos share one empty array.
  const request = (told: Told, i: number): QuoteRequestRow => {
    // The case with Hakan Çetin stands at index 10 and so draws the second car, a grey Renault
    // Megane; its own plate then replaces the one drawn here.
    const [plate, color, brand, model, year] = cars[i % cars.length]!;
    return {
      id: FIRST_ID + all.length - i,
      business_id: 1,
      customer: { name: people[i % people.length]!, phone: `0532555${String(1_000 + i)}` },
      vehicle: { brand, model, year },
      plate,
      color,
      via: 'open',
      trade_key: 'mekanik',
      trade_label: 'Mekanik Servis',
      district: DISTRICTS[i % DISTRICTS.length]!,
      ...NEWLY_ASKED,
      ...told,
    };
  };
  // The block refers to id 4_003, the third from the end of the list. Since ids are counted from
  // the end, it stays on that request as long as the last three entries do.
  return {
    quoteRequests: all.map(request),
    /** Whose requests the workshop does not want any more. */
    quoteBlocks: [
      { id: 1, business_id: 1, quote_request_id: FIRST_ID + 3, created_at: inDays(-30) },
    ] as QuoteBlockRow[],
  };
}
