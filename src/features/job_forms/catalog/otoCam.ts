/*
 * Declares one car form that follows a glass job from start to finish: which glass and what is to
 * be done, the damage, the features of the glass, the glass fitted, adhesive and release of the
 * car, ADAS calibration and warranty. The catalog index registers it under 'oto_cam'. The
 * questions are spread over seven sections, yet answers are looked up by field code alone, so a
 * code must be unique across the whole form and not just within its section.
 */
import { choices, type FormMap, field } from './fields.ts';

/**
 * The five calibration details each repeat the same visible_when. The question they depend on sits
 * in their own section, so one condition on the section would hide kalibrasyon_gerekli as well and
 * leave no way to answer it. yapilmadi among the results covers calibration that was needed but
 * not done, which differs from answering that none is needed. guvenli_sure is in minutes, from 1
 * to 4320, which is 72 hours; montaj_bitis is a datetime because such a span needs a clock time to
 * start from: 14:00 plus 90 minutes is 15:30. ortam_sicakligi goes down to -30 to admit work in
 * frost.
 */
export const otoCam: readonly FormMap[] = [
  {
    code: 'cam_islem',
    version: 1,
    title: 'Cam işlem kartı',
    vehicle_kinds: ['car'],
    sections: [
      {
        code: 'giris',
        title: 'Giriş',
        fields: [
          field('km', 'integer', 'Kilometre', { unit: 'km', min: 0, max: 2_000_000 }),
          field('cam_konumu', 'select', 'Cam', {
            options: choices({
              on: 'Ön cam',
              arka: 'Arka cam',
              sol_on_kapi: 'Sol ön kapı',
              sag_on_kapi: 'Sağ ön kapı',
              sol_arka_kapi: 'Sol arka kapı',
              sag_arka_kapi: 'Sağ arka kapı',
              sol_on_ucgen: 'Sol ön üçgen',
              sag_on_ucgen: 'Sağ ön üçgen',
              sol_arka_sabit: 'Sol arka sabit',
              sag_arka_sabit: 'Sağ arka sabit',
              tavan: 'Tavan',
              sunroof: 'Sunroof',
            }),
          }),
          field('islem', 'select', 'İşlem', { options: choices({ tamir: 'Tamir', degisim: 'Değişim' }) }),
          field('yerinde', 'boolean', 'Yerinde (mobil) hizmet'),
        ],
      },
      {
        code: 'hasar',
        title: 'Hasar',
        fields: [
          field('hasar_tipi', 'select', 'Hasar tipi', {
            options: choices({
              yildiz: 'Yıldız',
              boga_gozu: 'Boğa gözü',
              yarim_ay: 'Yarım ay',
              birlesik: 'Birleşik',
              cizgisel: 'Çizgisel çatlak',
            }),
          }),
          field('hasar_boyu', 'integer', 'Hasar boyu', { unit: 'mm', min: 0, max: 2000 }),
          field('gorus_alaninda', 'boolean', 'Sürücü görüş alanında'),
          field('hasar_foto', 'photo', 'Hasar (yakın, madeni parayla)', { max_photos: 1 }),
        ],
      },
      {
        code: 'sihirbaz',
        title: 'Kamera var mı? (ayna arkası)',
        fields: [
          field('ayna_arkasi_foto', 'photo', 'İç dikiz ayna arkası', { max_photos: 1, shareable_with_customer: false }),
          field('ozellikler', 'multi_select', 'Camın özellikleri', {
            options: choices({
              yagmur_sensoru: 'Yağmur sensörü',
              isik_sensoru: 'Işık sensörü',
              adas_kamera: 'ADAS kamera braketi',
              hud: 'HUD alanı',
              isitmali: 'Isıtmalı (rezistanslı)',
              akustik: 'Akustik',
              solar: 'Solar / UV',
              renk_bandi: 'Renk bandı (üst şerit)',
              anten: 'Anten',
              vin_penceresi: 'VIN penceresi',
            }),
          }),
        ],
      },
      {
        code: 'cam',
        title: 'Takılan cam',
        fields: [
          field('cam_kaynagi', 'select', 'Cam kaynağı', {
            options: choices({ oem: 'OEM (logolu orijinal)', oee: 'OEE (eşdeğer, logosuz)', muadil: 'Muadil' }),
          }),
          field('cam_uretici', 'text', 'Cam üreticisi', { max_length: 60 }),
          field('e_isareti', 'text', 'E işareti (ör. E37 43R)', { max_length: 60 }),
          field('eurocode', 'text', 'Eurocode', { max_length: 30, shareable_with_customer: false }),
          field('takilan_e_foto', 'photo', 'Takılan camın E işareti', { max_photos: 1 }),
          field('cikan_e_foto', 'photo', 'Çıkan camın E işareti', { max_photos: 1 }),
        ],
      },
      {
        code: 'teslim_sayaci',
        title: 'Yapıştırıcı ve güvenli teslim',
        fields: [
          field('yapistirici', 'text', 'Yapıştırıcı (marka · ürün)', { max_length: 80 }),
          field('yapistirici_lot', 'text', 'Yapıştırıcı lot no', { max_length: 40, shareable_with_customer: false }),
          field('ortam_sicakligi', 'number', 'Ortam sıcaklığı', {
            unit: 'celsius',
            min: -30,
            max: 60,
            shareable_with_customer: false,
          }),
          field('nem', 'number', 'Nem', { unit: 'percent', min: 0, max: 100, shareable_with_customer: false }),
          field('guvenli_sure', 'integer', 'Güvenli sürüş süresi (üreticinin)', { unit: 'dakika', min: 1, max: 4320 }),
          field('montaj_bitis', 'datetime', 'Montaj bitişi'),
          field('teslim_zamani', 'datetime', 'Araç teslim edildi', { shareable_with_customer: false }),
          field('sizdirmazlik_testi', 'boolean', 'Sızdırmazlık testi yapıldı'),
        ],
      },
      {
        code: 'kalibrasyon',
        title: 'ADAS kalibrasyonu',
        fields: [
          field('kalibrasyon_gerekli', 'boolean', 'Kalibrasyon gerekli'),
          field('kalibrasyon_tipi', 'select', 'Tip', {
            visible_when: { field: 'kalibrasyon_gerekli', equals: true },
            options: choices({ statik: 'Statik', dinamik: 'Dinamik', ikisi: 'Statik + dinamik' }),
          }),
          field('kalibrasyon_sonucu', 'select', 'Sonuç', {
            visible_when: { field: 'kalibrasyon_gerekli', equals: true },
            options: choices({ basarili: 'Başarılı', basarisiz: 'Başarısız', yapilmadi: 'Yapılmadı' }),
          }),
          field('kalibrasyon_cihazi', 'text', 'Cihaz', {
            max_length: 60,
            visible_when: { field: 'kalibrasyon_gerekli', equals: true },
          }),
          field('kalibrasyon_tarihi', 'date', 'Kalibrasyon tarihi', {
            visible_when: { field: 'kalibrasyon_gerekli', equals: true },
          }),
          field('kalibrasyon_rapor_foto', 'photo', 'Cihaz raporu', {
            max_photos: 2,
            visible_when: { field: 'kalibrasyon_gerekli', equals: true },
          }),
        ],
      },
      {
        code: 'garanti',
        title: 'Garanti',
        fields: [field('garanti_bitis', 'date', 'Sızdırmazlık / işçilik garantisi bitişi')],
      },
    ],
  },
];
