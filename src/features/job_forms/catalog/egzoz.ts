/*
 * Describes the exhaust shop's job card as plain data: complaint, work on the exhaust line,
 * emissions and noise. Measurements use "before_after" fields, which hold both readings under one
 * code, while the sound recordings are two separate fields. Nothing opts out of sharing, so the
 * customer may be shown any answer that is ticked, and an internal field added here would have to
 * set `shareable_with_customer` to false.
 */
import { choices, type FormMap, field } from './fields.ts';

/**
 * No field has a condition, so the opacity reading is offered whatever fuel is chosen, and its
 * label alone says that it is for diesel. Only `hc` has the value type "integer", which makes
 * `JobFormFieldDef.isInteger` true for it and false for the other readings. `dpf_var` is a choice
 * and not a boolean, so that "bilinmiyor" can be told from a question nobody answered. Replaced
 * and repaired parts share values such as "flex", but they are saved under separate field codes,
 * so one part can be in both lists.
 */
export const egzoz: readonly FormMap[] = [
  {
    code: 'egzoz_islem',
    version: 1,
    title: 'Egzoz işlem kartı',
    vehicle_kinds: ['car'],
    sections: [
      {
        code: 'giris',
        title: 'Giriş',
        fields: [
          field('km', 'integer', 'Kilometre', { unit: 'km', min: 0, max: 2_000_000 }),
          field('yakit', 'select', 'Yakıt', {
            options: choices({ benzin: 'Benzin', dizel: 'Dizel', lpg: 'Benzin + LPG', hibrit: 'Hibrit' }),
          }),
          field('sikayet', 'multi_select', 'Şikâyet', {
            options: choices({
              ses: 'Ses',
              koku: 'Koku',
              duman_siyah: 'Siyah duman',
              duman_mavi: 'Mavi duman',
              duman_beyaz: 'Beyaz duman',
              ariza_lambasi: 'Arıza lambası',
              dpf_uyarisi: 'DPF uyarısı',
              muayene: 'Muayeneden kaldı',
              kopma: 'Kopma / sarkma',
              tikirti: 'Tıkırtı',
            }),
          }),
          field('dpf_var', 'select', 'DPF var', {
            options: choices({ evet: 'Evet', hayir: 'Hayır', bilinmiyor: 'Bilinmiyor' }),
          }),
        ],
      },
      {
        code: 'hat',
        title: 'Hat şeması',
        fields: [
          field('degisen_parcalar', 'multi_select', 'Değişen parçalar', {
            options: choices({
              manifold: 'Manifold',
              katalizor: 'Katalizör',
              dpf: 'DPF',
              flex: 'Flex boru',
              ara_boru: 'Ön / ara boru',
              orta_susturucu: 'Orta susturucu',
              arka_susturucu: 'Arka susturucu',
              uc: 'Egzoz ucu',
              aski: 'Askı / takoz',
              kelepce: 'Kelepçe / conta',
              sensor: 'Sensör',
            }),
          }),
          field('kaynak_yapilan', 'multi_select', 'Kaynak / onarım yapılan', {
            options: choices({
              manifold: 'Manifold',
              flex: 'Flex boru',
              ara_boru: 'Ön / ara boru',
              orta_susturucu: 'Orta susturucu',
              arka_susturucu: 'Arka susturucu',
              isi_kalkani: 'Isı kalkanı',
            }),
          }),
          field('parca_kaynagi', 'select', 'Parça kaynağı', {
            options: choices({
              orijinal: 'Orijinal',
              esdeger: 'Eşdeğer',
              paslanmaz: 'Paslanmaz imalat',
              cikma: 'Çıkma',
            }),
          }),
          field('alt_foto', 'photo', 'Alttan egzoz hattı', { max_photos: 2 }),
        ],
      },
      {
        code: 'emisyon',
        title: 'Emisyon ön ölçümü',
        fields: [
          field('co', 'before_after', 'CO', { unit: 'percent', min: 0, max: 15 }),
          field('hc', 'before_after', 'HC', { unit: 'ppm', value_type: 'integer', min: 0, max: 100_000 }),
          field('co2', 'before_after', 'CO₂', { unit: 'percent', min: 0, max: 25 }),
          field('o2', 'before_after', 'O₂', { unit: 'percent', min: 0, max: 25 }),
          field('opasite', 'before_after', 'Duman opasitesi (dizel)', { unit: 'm_inv', min: 0, max: 20 }),
        ],
      },
      {
        code: 'ses',
        title: 'Ses (önce / sonra)',
        fields: [
          field('ses_db', 'before_after', 'Ses (yaklaşık, resmî değil)', { unit: 'db', min: 0, max: 200 }),
          field('ses_once', 'audio', 'Ses kaydı — önce'),
          field('ses_sonra', 'audio', 'Ses kaydı — sonra'),
        ],
      },
    ],
  },
];
