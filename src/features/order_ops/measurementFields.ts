/*
 * Holds the catalogue of measurements and works out which of them a workshop takes. The keys of
 * its trades, or else of its categories, lead to codes, and each code to its description. Forms
 * and measurementsToSave rely on the resulting list, whose order is also the order in which values
 * are saved.
 */
import type { Business } from '~/domain/entities/Business';

/** Something that a trade measures. */
export interface MeasurementField {
  /**
   * The key under which a value is stored. Values whose code is in none of the workshop's fields
   * are dropped at the next save, so renaming one loses what was measured under it.
   */
  readonly code: string;
  readonly label: string;
  readonly type: 'number' | 'boolean' | 'select';
  readonly unit?: string;
  /** Whether the customer may see it. */
  readonly shareable: boolean;
  /**
   * The value is what gets stored, the label what is shown for it.
   */
  readonly options?: readonly { readonly value: string; readonly label: string }[];
}

/**
 * Checked with satisfies rather than annotated, which keeps the exact keys: trades can then name
 * only codes that exist here.
 */
const fields = {
  boya_kalinligi: { label: 'Boya kalınlığı', type: 'number', unit: 'micron', shareable: true },
  sasi_sapma: { label: 'Şasi sapması', type: 'number', unit: 'mm', shareable: false },
  firin_sicakligi: { label: 'Fırın sıcaklığı', type: 'number', unit: 'celsius', shareable: false },
  kompresyon: { label: 'Silindir kompresyonu', type: 'number', unit: 'psi', shareable: true },
  yag_basinci: { label: 'Yağ basıncı', type: 'number', unit: 'bar', shareable: true },
  fren_balata_kalinligi: { label: 'Fren balata kalınlığı', type: 'number', unit: 'mm', shareable: true },
  aku_voltaji: { label: 'Akü voltajı', type: 'number', unit: 'volt', shareable: true },
  sarj_akimi: { label: 'Şarj akımı', type: 'number', unit: 'amper', shareable: false },
  zincir_gerginligi: { label: 'Zincir gerginliği', type: 'number', unit: 'mm', shareable: true },
  cam_kalinligi: { label: 'Cam kalınlığı', type: 'number', unit: 'mm', shareable: false },
  kurleme_tamam: { label: 'Kürleme tamamlandı', type: 'boolean', shareable: true },
  emisyon_co: { label: 'CO emisyonu', type: 'number', unit: 'percent', shareable: true },
  sizinti_var: { label: 'Sızıntı tespiti', type: 'boolean', shareable: false },
  gaz_tipi: {
    label: 'Klima gazı tipi',
    type: 'select',
    shareable: true,
    options: [
      { value: 'r134a', label: 'R134a' },
      { value: 'r1234yf', label: 'R1234yf' },
      { value: 'r744', label: 'R744 (CO₂)' },
    ],
  },
  gaz_miktari: { label: 'Dolum gaz miktarı', type: 'number', unit: 'gram', shareable: true },
  cikis_sicakligi: { label: 'Menfez çıkış sıcaklığı', type: 'number', unit: 'celsius', shareable: true },
  yag_seviyesi: {
    label: 'Yağ seviyesi',
    type: 'select',
    shareable: true,
    options: [
      { value: 'normal', label: 'Normal' },
      { value: 'dusuk', label: 'Düşük' },
      { value: 'kritik', label: 'Kritik' },
    ],
  },
} satisfies Record<string, Omit<MeasurementField, 'code'>>;

/** What each trade measures; the others measure nothing. */
const trades: Readonly<Record<string, readonly (keyof typeof fields)[]>> = {
  kaportaci: ['boya_kalinligi', 'sasi_sapma'],
  boyaci: ['boya_kalinligi', 'firin_sicakligi'],
  mekanik: ['kompresyon', 'yag_basinci', 'fren_balata_kalinligi'],
  oto_elektrik: ['aku_voltaji', 'sarj_akimi'],
  motosiklet: ['zincir_gerginligi'],
  oto_cam: ['cam_kalinligi', 'kurleme_tamam'],
  egzoz: ['emisyon_co', 'sizinti_var'],
  klima: ['gaz_tipi', 'gaz_miktari', 'cikis_sicakligi'],
  genel_servis: ['aku_voltaji', 'yag_seviyesi'],
};

/**
 * A map finds only the trades listed, whereas looking up a key such as constructor on the plain
 * object would yield an inherited function.
 */
const codesOf = new Map(Object.entries(trades));

/** What this workshop measures, trade by trade. */
export function measurementFields(business?: Business): MeasurementField[] {
  const { workTrades = [], categories = [] } = business ?? {};
  // Categories count only where no trade is given at all; trades that measure nothing do not fall
  // back to them.
  const keys = workTrades.length > 0 ? workTrades : categories;
  // The set keeps the first place of a shared code: boyaci and kaportaci give boya_kalinligi,
  // firin_sicakligi, sasi_sapma.
  const codes = new Set(keys.flatMap((key) => codesOf.get(key) ?? []));
  return [...codes].map((code) => ({ code, ...fields[code] }));
}
