/** What may be said about a lead, by the keys that the server knows, in the order in which it is offered. */

export const vehicleStatuses = {
  calisiyor: 'Çalışıyor',
  calismiyor: 'Çalışmıyor',
  cekici_gerekli: 'Çekici gerekli',
};

export const kmBands = {
  '0_50k': '0–50 bin km',
  '50_100k': '50–100 bin km',
  '100_200k': '100–200 bin km',
  '200k_plus': '200 bin km üzeri',
};

export const budgetBands = {
  unspecified: 'Belirtilmedi',
  '0_5k': '5 bin ₺ altı',
  '5_15k': '5–15 bin ₺',
  '15_50k': '15–50 bin ₺',
  '50k_plus': '50 bin ₺ üzeri',
};

export const cancelReasons = {
  isi_kendim_yaptim: 'İşi kendim yaptım',
  baska_kanaldan_cozuldu: 'Başka kanaldan çözüldü',
  arac_satildi: 'Araç satıldı',
  yanlis_ilan: 'Yanlış ilan',
  teklifler_yetersiz: 'Teklifler yetersiz',
  diger: 'Diğer',
};

export const leadReportReasons = {
  iletisim_bilgisi: 'İletişim bilgisi paylaşıyor',
  yaniltici_ilan: 'Yanıltıcı ilan',
  mukerrer_ilan: 'Mükerrer ilan',
  uygunsuz_icerik: 'Uygunsuz içerik',
  sahte_ilan: 'Sahte ilan',
  diger: 'Diğer',
};

/** None for a key that is not among them. */
export const labelIn = (labels: Readonly<Record<string, string>>, key = '') =>
  Object.hasOwn(labels, key) ? labels[key] : undefined;
