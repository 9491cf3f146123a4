/*
 * Declares two motorcycle forms: a maintenance card and a winter storage card. The catalog index
 * registers them under 'motosiklet', and both limit vehicle_kinds to 'motorcycle'. The maintenance
 * card follows the pattern of the car one, with an intake question opening the oil section, but
 * has its own viscosity list, a JASO class, a clutch type and a chain section. Its measure tables
 * use the rows on and arka, front and rear, instead of axles.
 */
import { choices, type FormMap, field } from './fields.ts';

/**
 * Only the oil section is conditional. The chain questions carry no visible_when, so slack or link
 * count can be noted when zincir_degisti is false. The sprocket and link limits catch swapped
 * entries: 15 and 45 teeth with 118 links pass, but 45 as on_disli exceeds its max of 30. The
 * chain pitch keys are integer-like strings, which JavaScript enumerates in ascending numeric
 * order whatever order they are written in; a new pitch can't be placed elsewhere by moving its
 * line. In the storage form yag_degisti is a plain record, with no oil section hanging on it.
 */
export const motosiklet: readonly FormMap[] = [
  {
    code: 'moto_bakim',
    version: 1,
    title: 'Motosiklet bakım kartı',
    vehicle_kinds: ['motorcycle'],
    sections: [
      {
        code: 'giris',
        title: 'Giriş',
        fields: [
          field('km', 'integer', 'Kilometre', { unit: 'km', min: 0, max: 2_000_000, required: true }),
          field('gosterge_foto', 'photo', 'Gösterge (km)', { max_photos: 1, shareable_with_customer: false }),
          field('debriyaj_tipi', 'select', 'Debriyaj', {
            options: choices({ islak: 'Islak (yağ banyolu)', kuru: 'Kuru', cvt: 'CVT (scooter)' }),
          }),
          field('yag_degisti', 'boolean', 'Motor yağı değişti'),
        ],
      },
      {
        code: 'yag',
        title: 'Motor yağı',
        visible_when: { field: 'yag_degisti', equals: true },
        fields: [
          field('yag_viskozite', 'select', 'Viskozite (SAE)', {
            required: true,
            options: choices({
              '10w30': '10W-30',
              '10w40': '10W-40',
              '10w50': '10W-50',
              '15w50': '15W-50',
              '20w50': '20W-50',
            }),
          }),
          field('jaso', 'select', 'JASO sınıfı', {
            options: choices({ ma: 'JASO MA', ma2: 'JASO MA2', mb: 'JASO MB' }),
          }),
          field('yag_litre', 'number', 'Miktar', { unit: 'litre', min: 0, max: 10 }),
          field('yag_markasi', 'catalog', 'Yağ markası', { catalog: 'product' }),
        ],
      },
      {
        code: 'zincir',
        title: 'Zincir-dişli',
        fields: [
          field('zincir_degisti', 'boolean', 'Zincir-dişli seti değişti'),
          field('zincir_adimi', 'select', 'Zincir adımı', {
            options: choices({ '415': '415', '420': '420', '428': '428', '520': '520', '525': '525', '530': '530' }),
          }),
          field('zincir_tipi', 'select', 'Zincir tipi', {
            options: choices({ duz: 'Düz', oring: 'O-ring', xring: 'X-ring' }),
          }),
          field('on_disli', 'integer', 'Ön dişli', { unit: 'adet', min: 5, max: 30 }),
          field('arka_disli', 'integer', 'Arka dişli', { unit: 'adet', min: 20, max: 80 }),
          field('bakla', 'integer', 'Bakla sayısı', { unit: 'adet', min: 60, max: 200 }),
          field('zincir_gerginlik', 'number', 'Gerginlik (boşluk)', { unit: 'mm', min: 0, max: 60 }),
        ],
      },
      {
        code: 'fren',
        title: 'Fren',
        fields: [
          field('balata', 'measure_table', 'Balata kalınlığı', {
            unit: 'mm',
            value_type: 'number',
            min: 0,
            max: 20,
            rows: choices({ on: 'Ön', arka: 'Arka' }),
          }),
        ],
      },
      {
        code: 'sonraki',
        title: 'Sonraki bakım',
        fields: [
          field('sonraki_bakim_km', 'integer', 'Sonraki bakım km', {
            help: 'Gösterge kaç km olunca?',
            unit: 'km',
            min: 0,
            max: 2_000_000,
          }),
          field('sonraki_bakim_tarihi', 'date', 'Sonraki bakım tarihi'),
        ],
      },
    ],
  },
  {
    code: 'kis_saklama',
    version: 1,
    title: 'Kış saklama bakımı',
    vehicle_kinds: ['motorcycle'],
    sections: [
      {
        code: 'aku',
        title: 'Akü',
        fields: [
          field('km', 'integer', 'Kilometre', { unit: 'km', min: 0, max: 2_000_000 }),
          field('aku_voltaji', 'number', 'Akü voltajı', { unit: 'volt', min: 0, max: 20 }),
          field('aku_islem', 'select', 'Akü', {
            options: choices({
              sarj_edildi: 'Şarj edildi, takılı',
              sokuldu: 'Söküldü, ayrı saklanıyor',
              bakim_sarji: 'Bakım şarj cihazına bağlandı',
            }),
          }),
        ],
      },
      { code: 'yag', title: 'Yağ', fields: [field('yag_degisti', 'boolean', 'Motor yağı değişti')] },
      {
        code: 'lastik',
        title: 'Lastik basıncı',
        fields: [
          field('lastik_basinci', 'measure_table', 'Lastik basıncı', {
            unit: 'bar',
            value_type: 'number',
            min: 0,
            max: 6,
            rows: choices({ on: 'Ön', arka: 'Arka' }),
          }),
          field('saklama_notu', 'text', 'Not', { max_length: 300 }),
        ],
      },
    ],
  },
];
