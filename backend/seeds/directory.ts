/*
 * Makes up a directory of 300 workshops in five towns by arithmetic on a running number, without
 * chance. The number picks district, trade, name and hours from lists and sets position, rating
 * and flags by remainders. The demo workshop is then laid over one of these results and put in
 * front, while the others are shuffled behind it. Changing the length of a list or the order of
 * the towns gives many workshops other data.
 */
import { districtsOf } from '../../src/core/constants/turkishLocations.ts';
import { shuffled } from '../../src/core/utils/shuffled.ts';
import { businessCategories } from '../../src/domain/enums/businessCategories.ts';
import { inDays } from '../figures.ts';
import type { Row } from '../Row.ts';

export interface ListedWorkshop {
  readonly slug: string;
  readonly name: string;
  readonly city: string;
  readonly district: string;
  readonly categories: readonly string[];
  readonly lat: number;
  readonly lng: number;
  /**
   * Lets a workshop carry its many further fields, such as rating_avg or working_hours. They read
   * as unknown and need a check or a cast before use.
   */
  readonly [field: string]: unknown;
}

/** Where they lie, and how many there are. */
const TOWNS: [city: string, lat: number, lng: number, workshops: number][] = [
  ['İstanbul', 41.01, 28.98, 140],
  ['Ankara', 39.93, 32.86, 60],
  ['İzmir', 38.42, 27.14, 45],
  ['Bursa', 40.19, 29.06, 35],
  ['Antalya', 36.89, 30.7, 20],
];

/** The middle of İstanbul's districts, so that what is near is near. */
const DISTRICTS: Record<string, [lat: number, lng: number]> = {
  Adalar: [40.87, 29.12],
  Arnavutköy: [41.18, 28.74],
  Ataşehir: [40.99, 29.11],
  Avcılar: [40.98, 28.72],
  Bağcılar: [41.03, 28.84],
  Bahçelievler: [41, 28.86],
  Bakırköy: [40.98, 28.87],
  Başakşehir: [41.1, 28.8],
  Bayrampaşa: [41.04, 28.91],
  Beşiktaş: [41.05, 29.01],
  Beykoz: [41.12, 29.11],
  Beylikdüzü: [40.99, 28.64],
  Beyoğlu: [41.04, 28.98],
  Büyükçekmece: [41.02, 28.57],
  Çatalca: [41.14, 28.46],
  Çekmeköy: [41.04, 29.18],
  Esenler: [41.04, 28.88],
  Esenyurt: [41.03, 28.67],
  Eyüpsultan: [41.06, 28.93],
  Fatih: [41.02, 28.95],
  Gaziosmanpaşa: [41.07, 28.91],
  Güngören: [41.02, 28.87],
  Kadıköy: [40.99, 29.03],
  Kağıthane: [41.08, 28.97],
  Kartal: [40.89, 29.19],
  Küçükçekmece: [41, 28.78],
  Maltepe: [40.94, 29.13],
  Pendik: [40.88, 29.24],
  Sancaktepe: [41, 29.23],
  Sarıyer: [41.17, 29.05],
  Silivri: [41.07, 28.25],
  Sultanbeyli: [40.97, 29.27],
  Sultangazi: [41.11, 28.87],
  Şile: [41.18, 29.61],
  Şişli: [41.06, 28.99],
  Tuzla: [40.82, 29.3],
  Ümraniye: [41.02, 29.12],
  Üsküdar: [41.03, 29.02],
  Zeytinburnu: [40.99, 28.9],
};

/**
 * Sixteen names, walked in steps of five. As 5 and 16 share no factor, each comes up once before
 * the first returns.
 */
const FAMILIES =
  'Yıldız Güven Deniz Usta Çelik Kardeşler Öz Ege Anadolu Şahin Kaya Demirci Bizim Yeni Hızlı Doğan'.split(' ');
const PLACES = 'Oto Servis,Garaj,Motor,Otomotiv,Oto,Atölye'.split(',');
const SITES = ['Atatürk Oto Sanayi Sitesi', 'Yeni Sanayi Sitesi', 'Usta Sanayi Çarşısı'];

const plain = (text: string) =>
  text
    .toLocaleLowerCase('tr')
    .replace(/[çğıöşü]/g, (letter) => 'cgiosu'['çğıöşü'.indexOf(letter)]!)
    .replace(/[^a-z0-9]+/g, '-');

const DAYS = ['pazartesi', 'sali', 'carsamba', 'persembe', 'cuma', 'cumartesi', 'pazar'];
const everyDay = (hours: string) => Object.fromEntries(DAYS.map((day) => [day, hours]));

/** When somebody comes in an emergency; those without say nothing of it. */
const EMERGENCY_HOURS = [everyDay('00:00-00:00'), {}, everyDay('18:00-08:00'), everyDay('07:00-23:00')];

/**
 * The notations differ: ranges of days beside single days, a dot in 13.30, a long dash in place of
 * a hyphen, and an empty object where no hours are given. Whatever reads working_hours meets all
 * of these.
 */
const HOURS = [
  { 'Hafta içi': '08:30-18:30', Cumartesi: '09:00-15:00', Pazar: 'Kapalı' },
  { 'Pazartesi-Cumartesi': '09:00-19:00', Pazar: 'Kapalı' },
  { 'Her gün': '24 saat açık' },
  { 'Hafta içi': '09:00-12:30, 13.30–18:00' },
  {},
];

/** Each thing about a workshop follows from its number, so that the town is the same at every start. */
function workshop(number: number, [city, lat, lng]: (typeof TOWNS)[number]): ListedWorkshop {
  // Picks by (number + 1) * step, wrapped around the list's length. Workshop 9 with step 1 gets
  // index 10 % 4 = 2 of EMERGENCY_HOURS, which is 18:00-08:00. A step that shares a factor with
  // the length would skip some entries, so check it when a list grows.
  const of = <T>(choices: readonly T[], step: number): T => choices[(number * step + step) % choices.length]!;
  const district = of(districtsOf(city), 7);
  const known = DISTRICTS[district];
  // The spread is a divisor, so the larger one keeps workshops closer together. Offsets run from
  // -50 to 49: divided by 4,000 they stay within 0.0125 degrees of a known district's middle,
  // divided by 450 within about 0.11 degrees of the town's.
  const [middle, spread] = known ? [known, 4_000] : [[lat, lng] as const, 450];
  const trade = of(businessCategories, 11);
  // Whoever has the same trade again has another name.
  const family = FAMILIES[(number * 5 + 5 + Math.floor(number / 80)) % FAMILIES.length];
  // Only the part of the label before a slash is used, and every fourth workshop gets a word for
  // its place. For the others trim removes the space that is left at the end.
  const name = `${family} ${trade.label.split(' / ')[0]} ${number % 4 === 0 ? of(PLACES, 3) : ''}`.trim();
  const isEmergency = trade.key === 'cekici' || trade.key === 'yol_yardim' || number % 9 === 0;
  // Runs from 0 to 78. Below three ratings there is a note instead of an average. Workshop 6 has
  // 78 ratings and an average of 3.4 + 10 / 10 = 4.4.
  const ratingCount = (number * 13) % 79;
  return {
    slug: `${plain(name)}-${number}`,
    name,
    city,
    district,
    categories: [...new Set([trade.key, ...(number % 3 === 0 ? [of(businessCategories, 17).key] : [])])],
    lat: middle[0] + (((number * 37) % 100) - 50) / spread,
    lng: middle[1] + (((number * 53) % 100) - 50) / spread,
    location_approx: number % 6 === 0,
    is_verified: number % 3 !== 0,
    emergency_service: isEmergency,
    emergency_sponsored: isEmergency && number % 18 === 0,
    emergency_hours: isEmergency ? of(EMERGENCY_HOURS, 1) : {},
    organic_score: (number * 29) % 100,
    rating_avg: ratingCount > 2 ? 3.4 + ((number * 7) % 16) / 10 : null,
    rating_note: ratingCount > 2 ? null : 'Henüz yeterli yorum yok',
    rating_count: ratingCount,
    sponsored: number % 25 === 3,
    working_hours: of(HOURS, 3),
    basic_listing: number % 5 === 0,
    phone_checked: number % 4 !== 0,
    industrial_site:
      number % 7 === 0
        ? { name: of(SITES, 2), slug: `${plain(city)}-${plain(of(SITES, 2))}`, block_label: 'C Blok' }
        : null,
    address_unit: number % 7 === 0 ? `No ${(number % 60) + 1}` : null,
    years_open: number % 30,
    created_at: inDays(-number),
    number,
  };
}

/** Workshops of several towns, and what is written about them. */
export function directory() {
  // Runs on across the towns, so İstanbul has 1 to 140 and Ankara starts at 141. Slugs end in this
  // number, which keeps them apart even where names are equal.
  let number = 0;
  const workshops = TOWNS.flatMap((town) => Array.from({ length: town[3] }, () => workshop(++number, town)));
  // What is not overridden here comes from workshop 3, such as its 39 ratings with an average of
  // 3.9. It would also be sponsored, as 3 % 25 is 3, so that is turned off. The number 0 is free,
  // because the others start at 1.
  const own: ListedWorkshop = {
    ...workshop(3, TOWNS[0]!),
    slug: 'aydin-oto-servis',
    name: 'Aydın Oto Servis',
    district: 'Ümraniye',
    categories: ['mekanik', 'oto_elektrik'],
    working_hours: { 'Hafta içi': '08:30-19:00', Cumartesi: '09:00-17:00', Pazar: 'Kapalı' },
    lat: 41.0137,
    lng: 29.1585,
    is_verified: true,
    basic_listing: false,
    sponsored: false,
    industrial_site: null,
    address_unit: null,
    number: 0,
  };
  return {
    listedWorkshops: [own, ...shuffled(workshops, 7)],
    directoryEvents: [] as Row[],
  };
}
