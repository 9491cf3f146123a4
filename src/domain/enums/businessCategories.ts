/**
 * Holds the trades that a workshop can have and sorts them into groups. `CATEGORIES` is the one
 * source: its literal keys make up `BusinessCategoryKey`, and `businessCategories` hands out the
 * same rows. Groups name their trades by key alone, so `categoriesOfGroup` goes back to the table
 * for the rows, as `businessCategoryLabel` does for a label. A new trade needs a row here and its
 * key in one group.
 */
const CATEGORIES = [
  { key: 'kaportaci', label: 'Kaportacı' },
  { key: 'boyaci', label: 'Boyacı' },
  { key: 'mekanik', label: 'Mekanik Servis' },
  { key: 'oto_elektrik', label: 'Oto Elektrikçi' },
  { key: 'motosiklet', label: 'Motosiklet Tamircisi' },
  { key: 'oto_cam', label: 'Oto Cam' },
  { key: 'egzoz', label: 'Egzozcu' },
  { key: 'klima', label: 'Oto Klima' },
  { key: 'lastik', label: 'Lastik / Rot-Balans' },
  { key: 'genel_servis', label: 'Genel Servis' },
  { key: 'oto_yikama', label: 'Oto Yıkama' },
  { key: 'oto_kuafor', label: 'Oto Kuaför' },
  { key: 'pasta_cila', label: 'Pasta Cila' },
  { key: 'ppf', label: 'PPF Kaplama' },
  { key: 'seramik_kaplama', label: 'Seramik Kaplama' },
  { key: 'cam_filmi', label: 'Cam Filmi' },
  { key: 'arac_kaplama', label: 'Araç Kaplama' },
  { key: 'sanziman', label: 'Şanzıman Tamiri' },
  { key: 'motor_rektifiye', label: 'Motor Rektifiye' },
  { key: 'turbo', label: 'Turbo Tamiri' },
  { key: 'enjektor', label: 'Enjektör ve Dizel Pompa' },
  { key: 'radyator', label: 'Radyatörcü' },
  { key: 'amortisor', label: 'Amortisör ve Süspansiyon' },
  { key: 'direksiyon', label: 'Hidrolik Direksiyon' },
  { key: 'lpg', label: 'Oto LPG' },
  { key: 'jant', label: 'Jant Tamiri' },
  { key: 'oto_doseme', label: 'Oto Döşeme' },
  { key: 'boyasiz_gocuk', label: 'Boyasız Göçük Düzeltme' },
  { key: 'agir_vasita', label: 'Ağır Vasıta Tamiri' },
  { key: 'aku', label: 'Akü' },
  { key: 'ecu', label: 'Beyin / ECU Tamiri' },
  { key: 'oto_anahtar', label: 'Oto Anahtar ve İmmobilizer' },
  { key: 'multimedya', label: 'Multimedya ve Ses Sistemi' },
  { key: 'kamera_takip', label: 'Kamera ve Araç Takip' },
  { key: 'cekici', label: 'Çekici ve Oto Kurtarma' },
  { key: 'yol_yardim', label: 'Yol Yardım' },
  { key: 'ekspertiz', label: 'Oto Ekspertiz' },
  { key: 'yedek_parca', label: 'Yedek Parça' },
  { key: 'cikma_parca', label: 'Çıkma Parça' },
  { key: 'otopark', label: 'Otopark' },
] as const;

/**
 * `as const` keeps the keys from widening to `string`, so a misspelt key in a group does not
 * compile.
 */
export type BusinessCategoryKey = (typeof CATEGORIES)[number]['key'];

/** A workshop's trade. Its icon is in `businessCategoryIcons`, for the screens that draw one. */
export interface BusinessCategory {
  readonly key: BusinessCategoryKey;
  readonly label: string;
}

/**
 * The same array under a readonly type, so that callers can't add or reorder rows through it.
 */
export const businessCategories: readonly BusinessCategory[] = CATEGORIES;

/**
 * Holds keys instead of whole trades, so that each label is written in one place.
 */
export interface BusinessCategoryGroup {
  readonly key: string;
  readonly label: string;
  readonly categoryKeys: readonly BusinessCategoryKey[];
}

/**
 * The order of the groups matters: joined one after another, their trades must give the order of
 * the table, which the test checks. The compiler catches an unknown key, but not a trade that is
 * left out or listed twice.
 */
export const businessCategoryGroups: readonly BusinessCategoryGroup[] = [
  {
    key: 'onarim',
    label: 'Onarım',
    categoryKeys: [
      'kaportaci',
      'boyaci',
      'mekanik',
      'oto_elektrik',
      'motosiklet',
      'oto_cam',
      'egzoz',
      'klima',
      'lastik',
      'genel_servis',
    ],
  },
  {
    key: 'bakim_kaplama',
    label: 'Bakım, temizlik ve kaplama',
    categoryKeys: ['oto_yikama', 'oto_kuafor', 'pasta_cila', 'ppf', 'seramik_kaplama', 'cam_filmi', 'arac_kaplama'],
  },
  {
    key: 'uzman_atolye',
    label: 'Uzman atölyeler',
    categoryKeys: [
      'sanziman',
      'motor_rektifiye',
      'turbo',
      'enjektor',
      'radyator',
      'amortisor',
      'direksiyon',
      'lpg',
      'jant',
      'oto_doseme',
      'boyasiz_gocuk',
      'agir_vasita',
    ],
  },
  {
    key: 'elektronik_aksesuar',
    label: 'Elektronik ve aksesuar',
    categoryKeys: ['aku', 'ecu', 'oto_anahtar', 'multimedya', 'kamera_takip'],
  },
  {
    key: 'yol_yardim_parca',
    label: 'Yol yardım, ekspertiz ve parça',
    categoryKeys: ['cekici', 'yol_yardim', 'ekspertiz', 'yedek_parca', 'cikma_parca'],
  },
  { key: 'otopark', label: 'Otopark', categoryKeys: ['otopark'] },
];

/** The key itself when the app does not know the trade yet. */
export function businessCategoryLabel(key: string): string {
  // The match is exact: 'lastik' gives 'Lastik / Rot-Balans', while 'Lastik' finds no row and
  // comes back unchanged.
  return businessCategories.find((category) => category.key === key)?.label ?? key;
}

/**
 * Filters the whole table instead of looking up key after key, so the result has the table's order
 * whatever the order of `categoryKeys`.
 */
export function categoriesOfGroup({ categoryKeys }: BusinessCategoryGroup): BusinessCategory[] {
  return businessCategories.filter(({ key }) => categoryKeys.includes(key));
}
