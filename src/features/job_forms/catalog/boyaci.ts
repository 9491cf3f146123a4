/*
 * Describes the paint shop's job card as plain data, from intake and colour through thickness,
 * colour approval and oven to costs and handover. `field` lets the customer see an answer unless
 * the details say otherwise, so each internal field has to opt out itself; a section cannot do it
 * for its fields. The shape is the one `JobFormDef.fromMap` reads, and the codes become the keys
 * of the saved answers. A code must therefore be unique across the whole form, not just within its
 * section.
 */
import { choices, type FormMap, field } from './fields.ts';
import { BODY_PANELS } from './panels.ts';

/**
 * No field is required or tied to a condition, so the whole card is shown and may be left partly
 * blank. Both thickness tables take their rows from `BODY_PANELS`, as does the list of painted
 * panels, which keeps the values before and after comparable panel by panel.  Every field under
 * "sarf" opts out of sharing, and a new cost field must do so too. For example, a ticked
 * `formul_no` is still sent among the values, but `buildPayload` leaves it out of `share`. Text
 * without a `max_length` would fall back to 200 characters, so `garanti_kapsami` sets its 300
 * explicitly.
 */
export const boyaci: readonly FormMap[] = [
  {
    code: 'boya_islem',
    version: 2,
    title: 'Boya işlem kartı',
    vehicle_kinds: ['car'],
    sections: [
      {
        code: 'giris',
        title: 'Giriş',
        fields: [
          field('km', 'integer', 'Kilometre', { unit: 'km', min: 0, max: 2_000_000 }),
          field('boyanan_paneller', 'multi_select', 'Boyanan paneller', { options: BODY_PANELS }),
          field('islem_turu', 'multi_select', 'İşlem', {
            options: choices({
              lokal: 'Lokal',
              panel: 'Panel',
              gecis: 'Geçiş (blend)',
              vernik: 'Vernik',
              komple: 'Komple',
            }),
          }),
        ],
      },
      {
        code: 'renk',
        title: 'Renk',
        fields: [
          field('renk_kodu', 'text', 'Renk kodu', { max_length: 30 }),
          field('renk_adi', 'text', 'Renk adı', { max_length: 60 }),
          field('efekt', 'select', 'Efekt', {
            options: choices({
              duz: 'Düz (solid)',
              metalik: 'Metalik',
              sedef: 'Sedef (perle)',
              uc_katli: 'Üç katlı (tri-coat)',
              mat: 'Mat',
            }),
          }),
          field('boya_sistemi', 'text', 'Boya markası / sistemi', { max_length: 60 }),
          field('baz_tipi', 'select', 'Baz tipi', { options: choices({ su: 'Su bazlı', solvent: 'Solvent bazlı' }) }),
          field('formul_no', 'text', 'Formül no', { max_length: 60, shareable_with_customer: false }),
          field('varyant', 'text', 'Varyant', { max_length: 40, shareable_with_customer: false }),
          field('etiket_foto', 'photo', 'Renk etiketi', { max_photos: 1, shareable_with_customer: false }),
        ],
      },
      {
        code: 'mikron',
        title: 'Mikron haritası',
        fields: [
          field('mikron_once', 'measure_table', 'Boya kalınlığı — önce', {
            unit: 'micron',
            value_type: 'integer',
            min: 0,
            max: 3000,
            rows: BODY_PANELS,
          }),
          field('mikron_sonra', 'measure_table', 'Boya kalınlığı — sonra', {
            unit: 'micron',
            value_type: 'integer',
            min: 0,
            max: 3000,
            rows: BODY_PANELS,
          }),
        ],
      },
      {
        code: 'renk_onayi',
        title: 'Deneme kartı ve renk onayı',
        fields: [
          field('deneme_foto', 'photo', 'Deneme kartı + araç yan yana', { max_photos: 2 }),
          field('renk_onayi_iste', 'boolean', 'Müşteriden dijital renk onayı iste'),
          field('renk_tuttu', 'select', 'Renk sonucu', {
            shareable_with_customer: false,
            options: choices({ tuttu: 'Tuttu', duzeltildi: 'Düzeltmeyle tuttu', tutmadi: 'Tutmadı' }),
          }),
        ],
      },
      {
        code: 'firin',
        title: 'Fırın',
        fields: [
          field('firin_sicakligi', 'number', 'Fırın sıcaklığı', {
            unit: 'celsius',
            min: 0,
            max: 120,
            shareable_with_customer: false,
          }),
          field('firin_suresi', 'integer', 'Fırın süresi', {
            unit: 'dakika',
            min: 0,
            max: 1440,
            shareable_with_customer: false,
          }),
        ],
      },
      {
        code: 'sarf',
        title: 'Sarf ve maliyet (yalnız işletme)',
        fields: [
          field('baz_ml', 'integer', 'Baz boya', { unit: 'ml', min: 0, max: 100_000, shareable_with_customer: false }),
          field('baz_litre_fiyati', 'number', 'Baz boya litre fiyatı', {
            unit: 'tl',
            min: 0,
            max: 1_000_000,
            shareable_with_customer: false,
          }),
          field('vernik_ml', 'integer', 'Vernik', { unit: 'ml', min: 0, max: 100_000, shareable_with_customer: false }),
          field('vernik_litre_fiyati', 'number', 'Vernik litre fiyatı', {
            unit: 'tl',
            min: 0,
            max: 1_000_000,
            shareable_with_customer: false,
          }),
          field('astar_ml', 'integer', 'Astar', { unit: 'ml', min: 0, max: 100_000, shareable_with_customer: false }),
          field('astar_litre_fiyati', 'number', 'Astar litre fiyatı', {
            unit: 'tl',
            min: 0,
            max: 1_000_000,
            shareable_with_customer: false,
          }),
          field('diger_sarf_tl', 'number', 'Diğer sarf (macun, zımpara, maske)', {
            unit: 'tl',
            min: 0,
            max: 1_000_000,
            shareable_with_customer: false,
          }),
        ],
      },
      {
        code: 'teslim',
        title: 'Teslim ve garanti',
        fields: [
          field('sonra_foto', 'photo', 'Boya sonrası', { max_photos: 2 }),
          field('garanti_bitis', 'date', 'Boya garantisi bitişi'),
          field('garanti_kapsami', 'text', 'Garanti kapsamı ve kapsam dışı', { max_length: 300 }),
        ],
      },
    ],
  },
];
