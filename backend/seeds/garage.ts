import { dayIn, inDays } from '../figures.ts';
import type { Row } from '../world.ts';

export type GarageRow = Row & {
  /** Whose vehicle it is, among the vehicle owners. */
  readonly account_id: number;
  plate_display: string;
  plate_normalized: string;
  /** By kind, such as "casco": "2025-03-07". */
  dates: Record<string, string>;
  odometer: { km: number; at: string } | null;
};

export type GarageReminderRow = Row & {
  readonly garage_id: number;
  readonly type: string;
  readonly label: string;
  status: string;
  due_date: string | null;
  due_km: number | null;
  interval_months: number | null;
  interval_km: number | null;
  last_done_at: string | null;
};

export type GarageShareRow = Row & {
  readonly garage_id: number;
  readonly key: string;
  readonly expires_at: string;
  readonly include_photos: boolean;
  view_count: number;
  closed: boolean;
};

/** A job of a workshop that its customer has put into a vehicle's book. */
export type BookJobRow = Row & {
  readonly account_id: number;
  garage_id: number | null;
  readonly token: string;
  readonly date: string;
  readonly business: { readonly name: string; readonly slug: string; readonly phone: string };
  readonly items: readonly string[];
  /** What was put in. */
  readonly parts?: readonly string[];
  readonly amount: number | null;
  readonly paid: number;
  /** For the customer. */
  readonly note?: string;
  /** What its photographs show. */
  readonly pictures?: readonly string[];
};

/** What vehicle owners keep of their vehicles. */
export function garage() {
  const own = { name: 'Aydın Oto Servis', slug: 'aydin-oto-servis', phone: '0212 555 01 01' };
  const tyres = { name: 'Yıldız Lastik', slug: 'yildiz-lastik', phone: '0212 555 02 02' };
  const job = (
    id: number,
    daysAgo: number,
    business: typeof own,
    items: string[],
    amount: number | null,
    parts: string[] = [],
  ): BookJobRow => ({
    id,
    account_id: 1,
    garage_id: 1,
    token: `demo_takip_baglantisi_${id}`,
    date: dayIn(-daysAgo),
    business,
    items,
    parts,
    amount,
    paid: id === 1 ? 0 : (amount ?? 0),
  });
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
      {
        ...job(1, 12, own, ['Ön balata değişimi', 'Fren hidroliği değişimi'], 3_450, [
          'Ön fren balatası',
          'Fren hidroliği',
        ]),
        note: 'Arka balatalar 5.000 km sonra kontrol edilmeli.',
        pictures: ['before_repair', 'after_repair'],
      },
      job(2, 190, tyres, ['Lastik rotasyonu', 'Rot-balans'], 1_200.5),
      job(5, 300, own, ['Klima gazı dolumu', 'Polen filtresi değişimi'], 1_450, ['Polen filtresi']),
      job(3, 347, own, ['Yağ ve filtre değişimi'], 2_600, ['Motor yağı', 'Yağ filtresi']),
      job(6, 420, own, ['Triger seti değişimi'], 9_800, ['Triger seti', 'Devirdaim', 'Soğutma sıvısı']),
      job(7, 560, tyres, ['Arka amortisör değişimi', 'Rot ayarı'], 6_200, ['Arka amortisör']),
      job(4, 720, own, ['Ekspertiz'], null),
    ],
  };
}
