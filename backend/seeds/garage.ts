/*
 * Seeds what account 1 keeps: two vehicles, a reminder, a shared link and a book of past jobs for
 * the first vehicle. The book joins two kinds of entry. Jobs at the demo workshop are only
 * pointers, taken from the orders passed in, so these have to exist first. Jobs done elsewhere
 * carry their whole record, built by a helper from a few arguments.
 */
import { dayIn, inDays } from '../figures.ts';
import type { Row } from '../Row.ts';
import type { OrderRow } from './orders.ts';

export type GarageRow = Row & {
  /** Whose vehicle it is, among the vehicle owners. */
  readonly account_id: number;
  plate_display: string;
  /**
   * The same plate without spaces, so 34 ZYN 415 becomes 34ZYN415. The seeds write both forms by
   * hand, so change them together.
   */
  plate_normalized: string;
  /** By kind, such as "casco": "2025-03-07". */
  dates: Record<string, string>;
  /**
   * A reading with the time it was taken, or null where there is none, as for the motorcycle.
   */
  odometer: { km: number; at: string } | null;
};

/**
 * Can fall due by date, by distance or by both. The seeded one is due in 18 days or at 90,000 km,
 * while the vehicle stood at 84,200 km twelve days ago.
 */
export type GarageReminderRow = Row & {
  readonly garage_id: number;
  readonly type: string;
  readonly label: string;
  status: string;
  due_date: string | null;
  due_km: number | null;
  interval_months: number | null;
  interval_km: number | null;
  /**
   * The seeded day, 347 days ago, is that of the oil change in bookJobs, and twelve months after
   * it lie about 18 days ahead. Move these three together.
   */
  last_done_at: string | null;
};

export type GarageShareRow = Row & {
  readonly garage_id: number;
  readonly key: string;
  readonly expires_at: string;
  readonly include_photos: boolean;
  view_count: number;
  /**
   * Separate from expires_at, so a link can be closed before its time is up.
   */
  closed: boolean;
};

/** A job as its customer reads it. */
export interface ServiceRecord {
  readonly date: string;
  readonly business: { readonly name: string; readonly slug: string; readonly phone: string };
  readonly status_label: string;
  readonly items: readonly string[];
  readonly parts: readonly { readonly name: string; readonly quantity: number }[];
  /** None while it has no price. */
  readonly amount: number | null;
  /**
   * Zero, not null, for a job without a price.
   */
  readonly paid: number;
  /** For the customer. */
  readonly note: string | null;
  /** The paths of its photographs. */
  readonly photos: readonly string[];
  readonly stages: readonly { readonly label: string; readonly at: string }[];
}

/** A job that its customer has put into a vehicle's book, by the token of its link. */
export type BookJobRow = Row & {
  readonly account_id: number;
  garage_id: number | null;
  /**
   * In followed jobs this is the order's own tracking_token, which ties the entry to that order.
   */
  readonly token: string;
  /** What another workshop did; the demo workshop's own orders tell for themselves. */
  readonly elsewhere?: ServiceRecord;
};

/** The first of them, as the demo workshop knows it. */
const CLIO = 5;

/** What vehicle owners keep of their vehicles. */
export function garage(orders: readonly OrderRow[]) {
  const mechanic = { name: 'Güven Garaj', slug: 'guven-garaj', phone: '0212 555 03 03' };
  const tyres = { name: 'Yıldız Lastik', slug: 'yildiz-lastik', phone: '0212 555 02 02' };
  // Makes a finished job that is paid in full. Each name in parts counts once, so a part needed
  // twice would have to be given twice.
  const elsewhere = (
    id: number,
    daysAgo: number,
    business: typeof tyres,
    items: string[],
    amount: number | null,
    parts: string[] = [],
  ): BookJobRow => {
    // Has to be a bare calendar day, because the stages below append a time to it. 06:30 and 14:00
    // in UTC are 09:30 and 17:00 in Turkey.
    const date = dayIn(-daysAgo);
    const record = {
      date,
      business,
      status_label: 'Teslim edildi',
      items,
      parts: parts.map((name) => ({ name, quantity: 1 })),
      amount,
      paid: amount ?? 0,
      note: null,
      photos: [],
      stages: [
        { label: 'Araç teslim alındı', at: `${date}T06:30:00Z` },
        { label: 'Teslim edildi', at: `${date}T14:00:00Z` },
      ],
    };
    return { id, account_id: 1, garage_id: 1, token: `demo_takip_baglantisi_${id}`, elsewhere: record };
  };
  // Filters and maps in one go: an order of another vehicle, or one without a token, gives an
  // empty list and vanishes. The rest keep the order's id and leave elsewhere out.
  const followed = orders.flatMap(({ id, vehicle_id, tracking_token: token }): BookJobRow[] =>
    vehicle_id === CLIO && token ? [{ id, account_id: 1, garage_id: 1, token }] : [],
  );
  // The inspection is 24 days away to match the notice in customerNotifications.ts, while casco
  // ran out three days ago. The jobs done elsewhere are written from newest to oldest, 190 to 720
  // days back, and their ids do not follow that order.
  return {
    garage: [
      {
        id: 1,
        account_id: 1,
        plate_display: '34 ZYN 415',
        plate_normalized: '34ZYN415',
        nickname: 'Kırmızı',
        brand: 'Renault',
        model: 'Clio',
        year: 2019,
        vehicle_kind: 'car',
        dates: { inspection: dayIn(24), traffic_insurance: dayIn(130), casco: dayIn(-3), registration: '2019-06-12' },
        odometer: { km: 84_200, at: inDays(-12) },
      },
      {
        id: 2,
        account_id: 1,
        plate_display: '34 MTR 07',
        plate_normalized: '34MTR07',
        nickname: null,
        brand: 'Honda',
        model: 'PCX 125',
        year: 2022,
        vehicle_kind: 'motorcycle',
        dates: {},
        odometer: null,
      },
    ] as GarageRow[],
    garageReminders: [
      {
        id: 1,
        garage_id: 1,
        type: 'oil',
        label: 'Yağ ve filtre',
        status: 'active',
        due_date: dayIn(18),
        due_km: 90_000,
        interval_months: 12,
        interval_km: 10_000,
        last_done_at: dayIn(-347),
      },
    ] as GarageReminderRow[],
    garageShares: [
      {
        id: 1,
        garage_id: 1,
        key: 'demo-gecmis-baglantisi',
        expires_at: inDays(21),
        include_photos: true,
        closed: false,
        view_count: 4,
      },
    ] as GarageShareRow[],
    /** Open pages of a vehicle's history for printing, by the key in their address. */
    printKeys: new Map<string, number>(),
    bookJobs: [
      ...followed,
      elsewhere(2, 190, tyres, ['Lastik rotasyonu', 'Rot-balans'], 1_200.5),
      elsewhere(5, 300, mechanic, ['Klima gazı dolumu', 'Polen filtresi değişimi'], 1_450, ['Polen filtresi']),
      elsewhere(3, 347, mechanic, ['Yağ ve filtre değişimi'], 2_600, ['Motor yağı', 'Yağ filtresi']),
      elsewhere(6, 420, mechanic, ['Triger seti değişimi'], 9_800, ['Triger seti', 'Devirdaim', 'Soğutma sıvısı']),
      elsewhere(7, 560, tyres, ['Arka amortisör değişimi', 'Rot ayarı'], 6_200, ['Arka amortisör']),
      elsewhere(4, 720, mechanic, ['Ekspertiz'], null),
    ],
  };
}
