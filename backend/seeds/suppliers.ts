/*
 * Generates a small parts market: shops, the products on their shelves and the orders placed with
 * them. Shops, parts and cars are combined by position into product rows, with arithmetic in place
 * of random numbers, so stock and prices come out the same on every run. Orders then take their
 * lines from those rows, so the products have to be built first. A shop's position plus one is its
 * id, and products and orders refer to it by that number.
 */
import { ago } from '../figures.ts';
import type { Row } from '../Row.ts';

interface Supplier {
  readonly name: string;
  readonly phone: string;
  /** From the demo workshop. */
  readonly distance_km: number;
}

export type SupplierRow = Row & Supplier & { readonly city: string; readonly district: string };

/**
 * Price and stock can be changed after seeding; what identifies the part can't.
 */
export type SupplierProductRow = Row & {
  readonly supplier_id: number;
  readonly part_number: string;
  readonly name: string;
  readonly brand: string | null;
  readonly compatible_vehicles: string | null;
  price_try: number;
  stock_qty: number;
};

/**
 * A copy of the product's data at the time of ordering, so a later change of price_try leaves the
 * order as it was.
 */
export interface SupplierOrderLineRow {
  readonly id: number;
  readonly product_id: number;
  readonly part_number: string;
  readonly name: string;
  readonly brand: string | null;
  readonly unit_price_try: number;
  readonly quantity: number;
  readonly line_total_try: number;
}

/**
 * Only the status is declared here as changeable; lines and total stay as they were ordered.
 */
export type SupplierOrderRow = Row & {
  readonly business_id: number;
  readonly supplier_id: number;
  status: string;
  readonly total_try: number;
  readonly items: readonly SupplierOrderLineRow[];
};

/** What a shop sells, by the letters that begin the part numbers. */
type Range = 'FR' | 'FL' | 'MT' | 'SP' | 'DB' | 'EL' | 'GV';

/**
 * The price is the one before the shop's level and the car's surcharge. The two brands take turns
 * along the list of cars.
 */
type Part = [range: Range, name: string, brands: readonly [string, string], price: number];

/**
 * The position of a part goes into its part numbers and its stock, so new parts belong at the end;
 * one put in between would renumber those after it.
 */
const PARTS: readonly Part[] = [
  ['FR', 'Ön fren balatası takımı', ['Toros', 'Karaca'], 1_150],
  ['FR', 'Arka fren balatası takımı', ['Toros', 'Karaca'], 980],
  ['FR', 'Ön fren diski (çift)', ['Karaca', 'Demirkol'], 2_450],
  ['FR', 'El freni teli', ['Demirkol', 'Toros'], 420],
  ['FL', 'Yağ filtresi', ['Pınar Filtre', 'Ova'], 185.5],
  ['FL', 'Hava filtresi', ['Pınar Filtre', 'Ova'], 260],
  ['FL', 'Polen filtresi', ['Ova', 'Pınar Filtre'], 240],
  ['FL', 'Yakıt filtresi', ['Ova', 'Pınar Filtre'], 540],
  ['MT', 'Triger seti (devirdaimli)', ['Anka Motor', 'Bozkır'], 4_650],
  ['MT', 'Devirdaim pompası', ['Anka Motor', 'Bozkır'], 1_480],
  ['MT', 'Termostat', ['Bozkır', 'Anka Motor'], 620],
  ['MT', 'Külbütör kapak contası', ['Bozkır', 'Anka Motor'], 310],
  ['SP', 'Ön amortisör', ['Yörük', 'Demirkol'], 2_150],
  ['SP', 'Salıncak (sağ)', ['Yörük', 'Demirkol'], 1_720],
  ['SP', 'Z rotu', ['Demirkol', 'Yörük'], 365],
  ['SP', 'Ön teker bilyası', ['Yörük', 'Karaca'], 890],
  ['DB', 'Debriyaj seti', ['Bozkır', 'Anka Motor'], 5_900],
  ['DB', 'Volan', ['Anka Motor', 'Bozkır'], 9_750],
  ['EL', 'Ateşleme bobini', ['Şimşek', 'Volkan'], 1_240],
  ['EL', 'Buji takımı (4 adet)', ['Şimşek', 'Volkan'], 760],
  ['EL', 'Marş motoru', ['Volkan', 'Şimşek'], 4_300],
  ['EL', 'Alternatör', ['Volkan', 'Şimşek'], 5_450],
  ['GV', 'Ön tampon', ['Kalıp', 'Sac'], 3_200],
  ['GV', 'Sağ far', ['Kalıp', 'Sac'], 2_780],
];

/**
 * The position of a car decides the brand, the surcharge, the stock and the last digits of the
 * part number. With more than 20 cars, the part numbers of neighbouring parts would overlap.
 */
const CARS: readonly [car: string, years: string][] = [
  ['Renault Clio 4', '2012–2019'],
  ['Renault Megane 4', '2016–2022'],
  ['Fiat Egea', '2015–2024'],
  ['Fiat Doblo', '2010–2022'],
  ['Volkswagen Golf 7', '2013–2020'],
  ['Ford Focus 3', '2011–2018'],
  ['Toyota Corolla', '2013–2019'],
  ['Hyundai i20', '2014–2020'],
  ['Opel Astra J', '2010–2016'],
  ['Dacia Duster', '2018–2024'],
];

/**
 * A shop with no ranges gets no product rows, which gives the demo a supplier with an empty shelf.
 */
interface Shop {
  readonly ranges: readonly Range[];
  /** Its prices beside those of the others. */
  readonly level: number;
  /**
   * What is left out here is filled in by shops(): the district becomes "Ümraniye", the other
   * fields null.
   */
  readonly row: Supplier & { district?: string; contact_name?: string; address?: string; about?: string };
}

const SHOPS: readonly Shop[] = [
  {
    ranges: ['FR', 'FL', 'MT', 'SP'],
    level: 1.04,
    row: {
      name: 'Dudullu Oto Yedek',
      distance_km: 0.8,
      contact_name: 'Hasan Çelik',
      phone: '0216 555 04 10',
      address: 'Dudullu Sanayi Sitesi 2. Blok No: 7',
      about: 'Binek ve hafif ticari için mekanik parça. Cumartesi 15:00’e kadar açığız.',
    },
  },
  {
    ranges: ['FR', 'FL', 'DB', 'EL'],
    level: 1,
    row: {
      name: 'Marmara Yedek Parça',
      distance_km: 2.5,
      contact_name: 'Nurcan Aksoy',
      phone: '(0216) 555 17 40',
      address: 'Alemdağ Caddesi No: 212',
    },
  },
  {
    ranges: ['FR', 'SP'],
    level: 0.93,
    row: {
      name: 'Yıldız Fren ve Süspansiyon',
      distance_km: 4.8,
      district: 'Ataşehir',
      contact_name: 'Yusuf Yıldız',
      phone: '0532 555 28 61',
      address: 'Ferhatpaşa Mahallesi 12. Sokak No: 3',
      about: 'Yalnız fren ve yürüyen aksam. Takımı eksik parçayı ertesi sabah getiririz.',
    },
  },
  {
    ranges: ['EL', 'FL'],
    level: 0.97,
    row: {
      name: 'Bostancı Oto Elektrik',
      distance_km: 9.4,
      district: 'Kadıköy',
      phone: '0216 555 63 09',
      address: 'Bostancı Oto Sanayi Sitesi C Blok No: 41',
    },
  },
  {
    ranges: ['MT', 'DB'],
    level: 0.95,
    row: {
      name: 'Kartal Motor Parçaları',
      distance_km: 17.3,
      district: 'Kartal',
      contact_name: 'Orhan Tekin',
      phone: '0533 555 90 12',
      address: 'Yakacık Sanayi Caddesi No: 88',
    },
  },
  {
    ranges: ['GV'],
    level: 1,
    row: { name: 'Sancak Kaporta Parça', distance_km: 6.1, district: 'Sancaktepe', phone: '0216 555 71 33' },
  },
  {
    ranges: [],
    level: 1,
    row: { name: 'Çınar Oto', distance_km: 3.2, phone: '0535 555 44 20', about: 'Yeni açıldık.' },
  },
];

/**
 * The defaults come before the row so that a shop's own values replace them.
 */
const shops = (): SupplierRow[] =>
  SHOPS.map(({ row }, i) => ({
    id: i + 1,
    city: 'İstanbul',
    district: 'Ümraniye',
    contact_name: null,
    address: null,
    about: null,
    ...row,
    ...row,
  }));

/** Each shop has most of its range, for most cars, and is out of some. */
function shelves(): SupplierProductRow[] {
  const rows: SupplierProductRow[] = [];
  for (const [shop, { ranges, level }] of SHOPS.entries()) {
    for (const [kind, [range, name, brands, price]] of PARTS.entries()) {
      for (const [car, [model, years]] of CARS.entries()) {
        // For one shop and part, the ten cars give ten different remainders, because 3 and 11
        // share no factor. So at most one car is missing and at most one is out of stock.
        const lot = (shop * 7 + kind * 5 + car * 3) % 11;
        // Skipping comes before the id is taken, so the ids run on without gaps.
        if (!ranges.includes(range) || lot === 0) continue;
        const id = rows.length + 1;
        // Shop 0, part 0, car 1 has lot 3: part number FR-1001, brand "Karaca", stock 6. Its price
        // is 1,150 × 1.04 × 1.03 = 1,231.88, which doubling, rounding and halving bring to 1,232,
        // the nearest half. The shop is not in the part number, so the same part has the same
        // number in each shop that sells it.
        rows.push({
          id,
          supplier_id: shop + 1,
          part_number: `${range}-${1_000 + kind * 20 + car}`,
          name: `${name} – ${model}`,
          brand: brands[car % 2] ?? null,
          compatible_vehicles: `${model} (${years})`,
          price_try: Math.round(price * level * (1 + car * 0.03) * 2) / 2,
          stock_qty: lot === 4 ? 0 : lot * 2,
        });
      }
    }
  }
  return rows;
}

/**
 * Numbers are days ago and become timestamps in suppliers(); strings are taken over as they are.
 */
type Told = Readonly<Record<string, number | string>>;

/** How many days ago it was sent, and what has become of it since, with times in days, too. */
const ORDERS: readonly [supplier: number, daysAgo: number, status: string, told: Told][] = [
  [2, 0.02, 'submitted', { note: 'Hazır olunca haber verin, uğrarız.' }],
  [1, 0.1, 'accepted', { accepted_at: 0.08 }],
  [3, 0.2, 'preparing', { accepted_at: 0.18, preparing_at: 0.1 }],
  [1, 0.9, 'ready', { accepted_at: 0.85, preparing_at: 0.8, ready_at: 0.1 }],
  [4, 1.2, 'rejected', { rejected_at: 1.1, reject_reason: 'Hava filtresi bitti, haftaya gelir.' }],
  [5, 2.1, 'cancelled', { cancelled_at: 2, cancelled_by: 'business' }],
  [
    6,
    3.3,
    'cancelled',
    {
      accepted_at: 3.2,
      cancelled_at: 2.9,
      cancelled_by: 'supplier',
      cancel_reason: 'Farın camı çatlak çıktı.',
    },
  ],
  // Enough of them for a second page.
  ...Array.from({ length: 18 }, (_, i): [number, number, string, Told] => {
    // Runs from 5 to 73 days ago. The list has to go from newest to oldest, since the order ids
    // count down along it.
    const daysAgo = 5 + i * 4;
    // Later steps subtract more, which puts them nearer to today: for 5 days ago, accepted at 4.9,
    // ready at 4.7 and picked up at 4.6.
    const told = { accepted_at: daysAgo - 0.1, ready_at: daysAgo - 0.3, picked_up_at: daysAgo - 0.4 };
    return [(i % 5) + 1, daysAgo, 'picked_up', told];
  }),
];

/**
 * The line takes the product's id as its own, so it is unique within an order only while each
 * product appears there once. Prices in halves are exact as floating-point numbers, so totals
 * gather no rounding error.
 */
export const orderLine = (product: SupplierProductRow, quantity: number): SupplierOrderLineRow => ({
  id: product.id,
  product_id: product.id,
  part_number: product.part_number,
  name: product.name,
  brand: product.brand,
  unit_price_try: product.price_try,
  quantity,
  line_total_try: product.price_try * quantity,
});

/**
 * The parts suppliers around the demo workshop, what they have, and what the workshop has ordered there, newest first.
 */
export function suppliers() {
  const supplierProducts = shelves();
  const supplierOrders = ORDERS.map(([supplier_id, daysAgo, status, told], i): SupplierOrderRow => {
    // Only parts in stock can be ordered, so the lines are cut from what is left after this
    // filter.
    const offered = supplierProducts.filter((product) => product.supplier_id === supplier_id && product.stock_qty > 0);
    // The start moves with the order's position, so that orders to one shop differ. Position 1
    // takes two products from index 2, in quantities 1 and 2. A start beyond the end of the shelf
    // would give an order with no lines and a total of 0.
    const items = offered.slice(i * 2, i * 2 + 1 + (i % 3)).map((product, n) => orderLine(product, n + 1));
    // The entries from told are spread last, so that a note there replaces the null above. The 25
    // orders get the ids 25 down to 1.
    return {
      id: ORDERS.length - i,
      business_id: 1,
      supplier_id,
      status,
      payment_method: ['cash', 'card', 'transfer'][i % 3],
      note: null,
      items,
      total_try: items.reduce((total, { line_total_try }) => total + line_total_try, 0),
      created_at: ago(daysAgo),
      ...Object.fromEntries(Object.entries(told).map(([name, it]) => [name, typeof it === 'number' ? ago(it) : it])),
    };
  });
  return { suppliers: shops(), supplierProducts, supplierOrders };
}
