/*
 * Declares the body repair form for cars as plain data: one form whose sections run from intake
 * and damage map through the work plan, paint handover, chassis measurement, insurance file and
 * extra damage to delivery. The catalog index registers the array under 'kaportaci'. The panel
 * questions draw on the two shared lists in panels.ts, so a panel carries the same code in the
 * damage map, the work plan and the paint handover. Everything is built once, when the module
 * loads, by the calls to choices and field.
 */
import { choices, type FormMap, field } from './fields.ts';
import { ALL_PANELS, BODY_PANELS } from './panels.ts';

/**
 * Damage, work plan and extra damage offer ALL_PANELS, while the paint handover offers only
 * BODY_PANELS: sol_podye can be marked as replaced but cannot be picked for paint. Four ilave
 * questions hang on ilave_var being true, so renaming that code means changing their visible_when
 * too. The whole insurance section is kept from the customer except onay_durumu, which leaves the
 * flag out; a new insurance question needs shareable_with_customer: false to match its neighbours.
 * The two 'tl' amounts fall under the seesAmounts option of checkValues: above 100_000_000 is an
 * error for someone who sees amounts, and none for someone who doesn't.
 */
export const kaportaci: readonly FormMap[] = [
  {
    code: 'kaporta_hasar',
    version: 1,
    title: 'Hasar haritası ve onarım',
    vehicle_kinds: ['car'],
    sections: [
      {
        code: 'giris',
        title: 'Giriş',
        fields: [
          field('km', 'integer', 'Kilometre', { unit: 'km', min: 0, max: 2_000_000 }),
          field('dosya_turu', 'select', 'Dosya türü', {
            options: choices({
              kasko: 'Kasko',
              karsi_trafik: 'Karşı taraf trafik',
              kendi_trafik: 'Kendi trafik (rücu)',
              ucretli: 'Ücretli (sigortasız)',
              mini_onarim: 'Mini onarım',
            }),
          }),
        ],
      },
      {
        code: 'harita',
        title: 'Hasar haritası',
        fields: [
          field('hasarli_paneller', 'multi_select', 'Hasarlı paneller', { options: ALL_PANELS }),
          field('hasar_tipi', 'multi_select', 'Hasar tipi', {
            options: choices({
              gocuk: 'Göçük',
              ezik: 'Ezik',
              cizik: 'Çizik',
              surtme: 'Sürtme',
              yirtik: 'Yırtık / delik',
              katlanma: 'Katlanma',
              catlak: 'Çatlak (plastik)',
              kirik: 'Kırık',
              pas: 'Paslanma',
              dolu: 'Dolu',
            }),
          }),
          field('gocuk_boyutu', 'select', 'En büyük göçük', {
            options: choices({ '0_2': '0–2 cm', '2_5': '2–5 cm', '5_10': '5–10 cm', '10_ustu': '10 cm üstü' }),
          }),
          field('hasar_foto', 'photo', 'Hasar (genel + yakın)', { max_photos: 2 }),
        ],
      },
      {
        code: 'karar',
        title: 'Karar (iş planı)',
        fields: [
          field('degisecek_paneller', 'multi_select', 'Değişecek paneller', { options: ALL_PANELS }),
          field('onarilacak_paneller', 'multi_select', 'Onarılacak paneller (macunlu)', { options: ALL_PANELS }),
          field('pdr_paneller', 'multi_select', 'Boyasız göçük düzeltme (PDR)', { options: ALL_PANELS }),
          field('parca_kaynagi', 'select', 'Parça kaynağı', {
            options: choices({ oem: 'Orijinal (OEM)', esdeger: 'Eşdeğer', yan_sanayi: 'Yan sanayi', cikma: 'Çıkma' }),
          }),
        ],
      },
      {
        code: 'boya_devir',
        title: 'Boyaya devir',
        fields: [
          field('boyaya_giden_paneller', 'multi_select', 'Boyaya gidecek paneller', { options: BODY_PANELS }),
          field('renk_kodu', 'text', 'Renk kodu (biliniyorsa)', { max_length: 30 }),
        ],
      },
      {
        code: 'sasi',
        title: 'Şasi ölçümü',
        fields: [
          field('sasi_sapma', 'number', 'Şasi sapması', {
            unit: 'mm',
            min: 0,
            max: 100,
            shareable_with_customer: false,
          }),
          field('sasi_cikti_foto', 'photo', 'Ölçüm çıktısı', { max_photos: 1, shareable_with_customer: false }),
        ],
      },
      {
        code: 'sigorta',
        title: 'Sigorta / eksper dosyası',
        fields: [
          field('sigorta_sirketi', 'text', 'Sigorta şirketi', { max_length: 80, shareable_with_customer: false }),
          field('hasar_dosya_no', 'text', 'Hasar dosya no', { max_length: 40, shareable_with_customer: false }),
          field('police_no', 'text', 'Poliçe no', { max_length: 40, shareable_with_customer: false }),
          field('kaza_tarihi', 'date', 'Kaza tarihi', { shareable_with_customer: false }),
          field('ihbar_tarihi', 'date', 'İhbar tarihi', { shareable_with_customer: false }),
          field('tutanak_var', 'boolean', 'Kaza tespit tutanağı var', { shareable_with_customer: false }),
          field('eksper', 'text', 'Eksper (firma / kişi)', { max_length: 80, shareable_with_customer: false }),
          field('atama_kanali', 'select', 'Eksper atama kanalı', {
            shareable_with_customer: false,
            options: choices({ eksist: 'EKSİST (sıralı atama)', sirket: 'Sigorta şirketi' }),
          }),
          field('inceleme_sekli', 'select', 'İnceleme şekli', {
            shareable_with_customer: false,
            options: choices({ yerinde: 'Yerinde', uzaktan: 'Uzaktan', evrak: 'Evrak üzerinden' }),
          }),
          field('anlasmali_servis', 'boolean', 'Anlaşmalı servis', { shareable_with_customer: false }),
          field('onay_durumu', 'select', 'Sigorta onayı', {
            options: choices({
              bekliyor: 'Bekliyor',
              onaylandi: 'Onaylandı',
              kismi: 'Kısmen onaylandı',
              reddedildi: 'Reddedildi',
            }),
          }),
          field('onaylanan_tutar', 'number', 'Onaylanan tutar', {
            unit: 'tl',
            min: 0,
            max: 100_000_000,
            shareable_with_customer: false,
          }),
          field('muafiyet', 'number', 'Muafiyet', {
            unit: 'tl',
            min: 0,
            max: 100_000_000,
            shareable_with_customer: false,
          }),
          field('deger_kaybi_destek', 'boolean', 'Değer kaybı başvurusu için belge istendi', {
            shareable_with_customer: false,
          }),
        ],
      },
      {
        code: 'ilave',
        title: 'İlave (ek hasar)',
        fields: [
          field('ilave_var', 'boolean', 'Söküm sırasında ek hasar çıktı'),
          field('ilave_paneller', 'multi_select', 'Ek hasarlı paneller', {
            visible_when: { field: 'ilave_var', equals: true },
            options: ALL_PANELS,
          }),
          field('ilave_not', 'text', 'Ek hasar notu', {
            max_length: 300,
            visible_when: { field: 'ilave_var', equals: true },
          }),
          field('ilave_foto', 'photo', 'Ek hasar fotoğrafı', {
            max_photos: 2,
            visible_when: { field: 'ilave_var', equals: true },
          }),
          field('ilave_eksper_onayi', 'select', 'Eksper ek onayı', {
            shareable_with_customer: false,
            visible_when: { field: 'ilave_var', equals: true },
            options: choices({ bekliyor: 'Bekliyor', onaylandi: 'Onaylandı', reddedildi: 'Reddedildi' }),
          }),
        ],
      },
      {
        code: 'teslim',
        title: 'Teslim ve garanti',
        fields: [
          field('sonra_foto', 'photo', 'Onarım sonrası', { max_photos: 2 }),
          field('iscilik_garanti_bitis', 'date', 'İşçilik garantisi bitişi'),
          field('garanti_notu', 'text', 'Garanti kapsamı', { max_length: 300 }),
        ],
      },
    ],
  },
];
