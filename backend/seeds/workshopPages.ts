/*
 * Builds the content of a workshop's own page from its directory entry. The trades listed there
 * choose the services and prices, while remainders of the workshop's number decide which optional
 * parts appear. Nothing is random or stored, so the same entry gives the same page again.
 */
import type { ListedWorkshop } from './directory.ts';

/**
 * Prices are in lira. Without `to` there is a single price, and the page then carries `to_try:
 * null`.
 */
type Work = readonly [service: string, from: number, to?: number];

/** What workshops of a trade do, and what it costs. */
const WORK: Record<string, readonly Work[]> = {
  mekanik: [
    ['Periyodik bakım', 3_900, 6_500],
    ['Fren balatası değişimi', 1_450, 2_600],
    ['Triger seti değişimi', 7_500],
    ['Debriyaj seti değişimi', 9_800, 14_500],
  ],
  oto_elektrik: [
    ['Akü değişimi', 3_200, 6_800],
    ['Şarj dinamosu tamiri', 1_750.5],
    ['Marş motoru tamiri', 1_600, 2_900],
  ],
  lastik: [
    ['Rot-balans', 850, 1_200],
    ['Dört lastik değişimi', 600],
  ],
  boyaci: [
    ['Parça boya', 3_500, 6_000],
    ['Çizik rötuşu', 1_200],
  ],
  kaportaci: [
    ['Tampon tamiri', 1_800, 3_200],
    ['Çamurluk düzeltme', 2_400],
  ],
  klima: [
    ['Klima gazı dolumu', 1_100, 1_600],
    ['Kompresör değişimi', 8_900],
  ],
};
/**
 * Added after the trade's own work, so the list of services is not empty even for a workshop whose
 * categories have no entry in WORK.
 */
const USUAL: readonly Work[] = [
  ['Arıza tespiti', 600],
  ['Genel kontrol', 950, 1_400],
];

const ABOUT = [
  'Baba mesleğini iki kardeş sürdürüyoruz. Parçayı değiştirmeden önce gösterir, fiyatı baştan söyleriz.',
  'Aracını söz verdiğimiz saatte teslim ederiz. İş uzarsa önce seni ararız.',
];

/** What a workshop says on its own page. `picture` gives the address of a drawing by what it shows. */
export function workshopPage({ number, categories, district }: ListedWorkshop, picture: (motif: string) => string) {
  // Number 12 divides by 2, 3 and 4, so it gets brands, a free inspection, a WhatsApp number, an
  // address hint and the loyalty sentence; its street number is 12 + 4 = 16 and its delivered
  // count 1,240 + 48 = 1,288. Number 7 gets none of those extras.
  const n = Number(number);
  // A category unknown to WORK adds nothing instead of failing. For `lastik` alone this gives four
  // entries: its two, then the two usual ones.
  const work = [...categories.flatMap((key) => WORK[key] ?? []), ...USUAL];
  // `services` and `service_prices` both come from `work`, so their names and order agree.
  return {
    accepts_quotes: true,
    about: ABOUT[n % ABOUT.length],
    services: work.map(([service]) => service),
    phone: '0212 555 01 01',
    whatsapp_phone: n % 3 === 0 ? '0532 555 01 01' : null,
    address: `${district} Sanayi Caddesi No ${(n % 60) + 4}`,
    address_hint: n % 3 === 0 ? 'Benzinliğin arkasındaki sokak, mavi kapı' : null,
    delivered_count: 1_240 + n * 4,
    response_time_label: 'Genellikle 15 dakikada yanıt verir',
    warranty_text: 'İşçilikte 1 yıl garanti',
    payment_methods: ['nakit', 'kart', 'taksit'],
    brands_served: n % 2 === 0 ? ['Renault', 'Fiat', 'Dacia'] : [],
    vehicle_types: ['otomobil', 'hafif_ticari'],
    service_prices: work.map(([service, from_try, to_try = null]) => ({ service, from_try, to_try })),
    service_packages: [
      { title: '10.000 km bakımı', price_try: 3_900, includes: 'Yağ, yağ filtresi, hava filtresi, işçilik' },
      {
        title: 'Ağır bakım',
        price_try: 12_750.5,
        vehicle_brand: 'Renault',
        vehicle_model: 'Clio',
        km: 90_000,
        includes: 'Triger seti, devirdaim, bütün filtreler',
      },
    ],
    before_after: [{ before_url: picture('before_repair'), after_url: picture('after_repair') }],
    emergency_options: ['Yerinde akü takviyesi', 'Çekici'],
    faq: [
      { question: 'Randevusuz gelebilir miyim?', answer: 'Evet, sıra durumuna göre alırız.' },
      { question: 'Kendi parçamı getirebilir miyim?', answer: 'Getirebilirsin; garanti yalnız işçiliği kapsar.' },
    ],
    rating_criteria: [
      { label: 'İşçilik', avg: 4.7 },
      { label: 'Zamanında teslim', avg: 4.4 },
    ],
    free_inspection: n % 2 === 0,
    loyalty_sentence: n % 4 === 0 ? 'Beşinci yağ değişiminde işçilik bizden' : null,
  };
}
