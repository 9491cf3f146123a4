/*
 * Declares three car forms for the auto electrician: a fault diagnosis by warning lamps and codes,
 * a battery test with an optional replacement, and a measurement of the current drawn while the
 * car sleeps. The catalog index registers them under 'oto_elektrik'. The diagnosis shares several
 * field codes with the mechanic's one, but the two are separate declarations, so a change to one
 * leaves the other as it was. Derived figures are not declared here: measured values are entered
 * one by one, in the unit that each field names.
 */
import { choices, type FormMap, field } from './fields.ts';

/**
 * In the battery form the tested battery and its replacement have separate fields, so the new
 * values don't overwrite the old. Both pairs use the same 0 to 400 range and the same four
 * technology codes; a new technology has to be added to both lists. The yeni_ fields, kodlama and
 * eski_aku appear once aku_degisti is true. In kacak_akim the units differ by a thousand: draw is
 * in milliamperes, capacity in ampere-hours. For example, 50 mA is 0.05 A, and 60 Ah divided by
 * that is 1200 hours, or 50 days. The limit of 20_000 mA equals 20 A.
 */
export const otoElektrik: readonly FormMap[] = [
  {
    code: 'elektrik_ariza',
    version: 1,
    title: 'Arıza tespiti (elektrik)',
    vehicle_kinds: ['car'],
    sections: [
      {
        code: 'giris',
        title: 'Giriş',
        fields: [
          field('km', 'integer', 'Kilometre', { unit: 'km', min: 0, max: 2_000_000 }),
          field('ikaz_lambalari', 'multi_select', 'Yanan ikaz lambaları', {
            options: choices({
              motor_ariza: 'Motor arıza',
              aku: 'Akü / şarj',
              abs: 'ABS',
              airbag: 'Airbag',
              epc: 'EPC',
              kizdirma: 'Kızdırma',
              fren: 'Fren',
              yag_basinci: 'Yağ basıncı',
            }),
          }),
          field('hv_isi', 'boolean', 'Yüksek gerilim (hibrit / elektrikli) sistemine dokunuluyor', {
            shareable_with_customer: false,
          }),
        ],
      },
      {
        code: 'tarama',
        title: 'Tarama',
        fields: [
          field('obd_kodlari', 'text', 'Arıza kodları', { max_length: 200, required: true }),
          field('kod_durumu', 'select', 'Durum', {
            options: choices({ aktif: 'Aktif', beklemede: 'Beklemede', gecmis: 'Geçmiş' }),
          }),
          field('tarayici', 'text', 'Tarayıcı cihaz', { max_length: 60, shareable_with_customer: false }),
          field('kodlar_silindi', 'boolean', 'Kodlar silindi'),
          field('tekrar_tarandi', 'boolean', 'Silindikten ve test sürüşünden sonra tekrar tarandı', {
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
    code: 'aku_test',
    version: 1,
    title: 'Akü testi ve değişimi',
    vehicle_kinds: ['car'],
    sections: [
      {
        code: 'test',
        title: 'Akü testi',
        fields: [
          field('km', 'integer', 'Kilometre', { unit: 'km', min: 0, max: 2_000_000 }),
          field('aku_marka', 'catalog', 'Akü (marka · model)', { catalog: 'product' }),
          field('kapasite_ah', 'number', 'Kapasite', { unit: 'amper_saat', min: 0, max: 400 }),
          field('cca_nominal', 'integer', 'Nominal CCA (EN)', { unit: 'amper', min: 0, max: 2000 }),
          field('cca_olculen', 'integer', 'Ölçülen CCA', { unit: 'amper', min: 0, max: 2000 }),
          field('dinlenme_voltaji', 'number', 'Dinlenme voltajı', { unit: 'volt', min: 0, max: 20 }),
          field('soh', 'number', 'Sağlık (SOH)', { unit: 'percent', min: 0, max: 100 }),
          field('teknoloji', 'select', 'Teknoloji', {
            options: choices({ sulu: 'Sulu (standart)', efb: 'EFB', agm: 'AGM', lityum: 'Lityum' }),
          }),
          field('test_sonucu', 'select', 'Test sonucu', {
            options: choices({ yesil: 'İyi', sari: 'Şarj edilmeli', kirmizi: 'Değiştirilmeli' }),
          }),
        ],
      },
      {
        code: 'mars_sarj',
        title: 'Marş ve şarj',
        fields: [
          field('mars_voltaji', 'number', 'Marş anında voltaj', { unit: 'volt', min: 0, max: 20 }),
          field('mars_akimi', 'number', 'Marş akımı', { unit: 'amper', min: 0, max: 2000 }),
          field('sarj_rolanti', 'number', 'Rölantide şarj voltajı', { unit: 'volt', min: 0, max: 20 }),
          field('sarj_yuk', 'number', 'Yük altında şarj voltajı', { unit: 'volt', min: 0, max: 20 }),
          field('fis_foto', 'photo', 'Test cihazı fişi', { max_photos: 1 }),
        ],
      },
      {
        code: 'degisim',
        title: 'Akü değişimi',
        fields: [
          field('aku_degisti', 'boolean', 'Akü değişti'),
          field('yeni_aku', 'catalog', 'Yeni akü (marka · model)', {
            catalog: 'product',
            visible_when: { field: 'aku_degisti', equals: true },
          }),
          field('yeni_kapasite_ah', 'number', 'Yeni akü kapasitesi', {
            unit: 'amper_saat',
            min: 0,
            max: 400,
            visible_when: { field: 'aku_degisti', equals: true },
          }),
          field('yeni_teknoloji', 'select', 'Yeni akü teknolojisi', {
            visible_when: { field: 'aku_degisti', equals: true },
            options: choices({ sulu: 'Sulu (standart)', efb: 'EFB', agm: 'AGM', lityum: 'Lityum' }),
          }),
          field('kodlama', 'select', 'Akü kodlama (BMS kaydı)', {
            visible_when: { field: 'aku_degisti', equals: true },
            options: choices({ yapildi: 'Yapıldı', gerekmiyor: 'Gerekmiyor', yapilmadi: 'Yapılmadı' }),
          }),
          field('eski_aku', 'select', 'Eski akü', {
            visible_when: { field: 'aku_degisti', equals: true },
            options: choices({ teslim_alindi: 'Teslim alındı', musteride: 'Müşteride kaldı' }),
          }),
        ],
      },
      {
        code: 'garanti',
        title: 'Garanti',
        fields: [
          field('seri_no', 'text', 'Akü seri no', { max_length: 60 }),
          field('garanti_baslangic', 'date', 'Garanti başlangıcı'),
          field('garanti_bitis', 'date', 'Garanti bitişi'),
        ],
      },
    ],
  },
  {
    code: 'kacak_akim',
    version: 1,
    title: 'Uykuda akü tüketimi (kaçak akım)',
    vehicle_kinds: ['car'],
    sections: [
      {
        code: 'olcum',
        title: 'Ölçüm',
        fields: [
          field('uyku_akimi', 'number', 'Uyku modunda çekiş', {
            unit: 'milliamper',
            min: 0,
            max: 20_000,
            required: true,
          }),
          field('bekleme_suresi', 'integer', 'Uykuya geçtikten sonra ölçüm', { unit: 'dakika', min: 0, max: 600 }),
          field('aku_kapasitesi', 'number', 'Akü kapasitesi', { unit: 'amper_saat', min: 0, max: 400 }),
          field('olcum_foto', 'photo', 'Ölçü aleti', { max_photos: 1 }),
        ],
      },
      {
        code: 'sonuc',
        title: 'Sonuç',
        fields: [
          field('kaynak', 'text', 'Kaçağın kaynağı', { max_length: 200 }),
          field('onarim_sonrasi', 'number', 'Onarım sonrası çekiş', { unit: 'milliamper', min: 0, max: 20_000 }),
        ],
      },
    ],
  },
];
