/*
 * Declares three car forms for the mechanic's trade: a maintenance card, a fault code diagnosis
 * and a record of a replaced part with photos of the old and new one. The catalog index registers
 * them together under 'mekanik'. Each form stands alone, so km is asked again where it matters:
 * required on the maintenance card, optional in the diagnosis and absent from the part record.
 * Conditions refer to another question of the same form by its code.
 */
import { choices, type FormMap, field } from './fields.ts';

/**
 * The oil section as a whole depends on yag_degisti, asked in the section before it; that is why
 * viscosity and litres can be required there without burdening a visit with no oil change. A
 * measure_table is answered with one number per row key, such as { on_aks: 9, arka_aks: 7 }, and
 * its limits apply to the rows: 21 is too much for balata, whose max is 20, while 28 fits disk,
 * which has no max. antifriz_donma has no min because freezing points lie below zero; a min of 0
 * would refuse -35.
 */
export const mekanik: readonly FormMap[] = [
  {
    code: 'mekanik_bakim',
    version: 1,
    title: 'Bakım kartı',
    vehicle_kinds: ['car'],
    sections: [
      {
        code: 'giris',
        title: 'Giriş',
        fields: [
          field('km', 'integer', 'Kilometre', { unit: 'km', min: 0, max: 2_000_000, required: true }),
          field('gosterge_foto', 'photo', 'Gösterge (km)', { max_photos: 1, shareable_with_customer: false }),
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
              '0w16': '0W-16',
              '0w20': '0W-20',
              '0w30': '0W-30',
              '5w30': '5W-30',
              '5w40': '5W-40',
              '10w40': '10W-40',
              '15w40': '15W-40',
              '20w50': '20W-50',
            }),
          }),
          field('yag_litre', 'number', 'Miktar', { unit: 'litre', min: 0, required: true }),
          field('yag_markasi', 'catalog', 'Yağ markası', { catalog: 'product' }),
          field('yag_spec', 'text', 'Spesifikasyon (ACEA / API / üretici onayı)', { max_length: 60 }),
        ],
      },
      {
        code: 'filtre',
        title: 'Filtreler',
        fields: [
          field('filtreler', 'multi_select', 'Değişen filtreler', {
            options: choices({
              yag: 'Yağ filtresi',
              hava: 'Hava filtresi',
              polen: 'Polen filtresi',
              yakit: 'Yakıt filtresi',
            }),
          }),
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
            rows: choices({ on_aks: 'Ön aks', arka_aks: 'Arka aks' }),
          }),
          field('disk', 'measure_table', 'Disk kalınlığı', {
            unit: 'mm',
            value_type: 'number',
            min: 0,
            rows: choices({ on_aks: 'Ön aks', arka_aks: 'Arka aks' }),
          }),
          field('hidrolik_nem', 'number', 'Fren hidroliği nem oranı', { unit: 'percent', min: 0, max: 100 }),
        ],
      },
      {
        code: 'motor',
        title: 'Soğutma ve triger',
        fields: [
          field('antifriz_donma', 'number', 'Antifriz donma noktası', { unit: 'celsius' }),
          field('triger_tipi', 'select', 'Triger tipi', { options: choices({ kayis: 'Kayış', zincir: 'Zincir' }) }),
          field('triger_degisim_km', 'integer', 'Triger değiştiyse km', { unit: 'km', min: 0, max: 2_000_000 }),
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
    code: 'obd_ariza',
    version: 1,
    title: 'Arıza tespiti (OBD)',
    vehicle_kinds: ['car'],
    sections: [
      {
        code: 'tarama',
        title: 'Tarama',
        fields: [
          field('km', 'integer', 'Kilometre', { unit: 'km', min: 0, max: 2_000_000 }),
          field('obd_kodlari', 'text', 'Arıza kodları', { max_length: 200, required: true }),
          field('kod_durumu', 'select', 'Durum', {
            options: choices({ aktif: 'Aktif', beklemede: 'Beklemede', gecmis: 'Geçmiş' }),
          }),
          field('kodlar_silindi', 'boolean', 'Kodlar silindi'),
          field('tekrar_tarandi', 'boolean', 'Silindikten sonra tekrar tarandı', {
            visible_when: { field: 'kodlar_silindi', equals: true },
          }),
          field('tespit_notu', 'text', 'Tespit notu', { max_length: 500 }),
        ],
      },
      {
        code: 'foto',
        title: 'Tarayıcı ekranı',
        fields: [field('tarayici_foto', 'photo', 'Tarayıcı ekranı', { max_photos: 1 })],
      },
    ],
  },
  {
    code: 'parca_degisim',
    version: 1,
    title: 'Değişen parça (eski parça kanıtı)',
    vehicle_kinds: ['car'],
    sections: [
      {
        code: 'parca',
        title: 'Parça',
        fields: [
          field('parca_adi', 'text', 'Parça', { max_length: 120, required: true }),
          field('parca_marka', 'catalog', 'Marka / parça', { catalog: 'part' }),
          field('parca_tipi', 'select', 'Tip', {
            options: choices({ orijinal: 'Orijinal', oem: 'OEM', muadil: 'Muadil' }),
          }),
          field('eski_parca', 'select', 'Eski parça', {
            options: choices({
              gosterildi: 'Müşteriye gösterildi',
              musteriye_teslim: 'Müşteriye teslim edildi',
              atik: 'Atığa verildi',
            }),
          }),
        ],
      },
      {
        code: 'kanit',
        title: 'Fotoğraf çifti',
        fields: [
          field('eski_parca_foto', 'photo', 'Eski parça', { max_photos: 1 }),
          field('yeni_parca_foto', 'photo', 'Yeni parça', { max_photos: 1 }),
        ],
      },
    ],
  },
];
