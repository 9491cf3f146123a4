/**
 * Turns the coded answers to a trade's questions into pairs of label and value that can be shown
 * as they are. A code without an entry in these tables is passed on unchanged, so an unknown
 * question still shows up.
 */
const QUESTIONS: Readonly<Record<string, string>> = {
  talep_turu: 'İş türü',
  hasarli_yerler: 'Hasarlı yerler',
  sigorta: 'Sigortadan yapılacak',
  sigorta_sirketi: 'Sigorta şirketi',
  parca_sayisi: 'Boyanacak parça sayısı',
  ozel_renk: 'Metalik ya da sedefli renk',
  kilometre: 'Kilometre',
  yuruyor: 'Araç yürüyor',
  cam: 'Hangi cam?',
  catlak_boyu: 'Çatlağın boyu',
  sensor: 'Camda yağmur sensörü ya da kamera var',
  adet: 'Lastik sayısı',
  ebat: 'Lastik ebadı',
  nereye: 'Nereye çekilecek?',
  tekerler_donuyor: 'Tekerlekler dönüyor',
};

/**
 * Looked up by the answer as a string, which is how the boolean true finds its word. A list is
 * joined: `['on', 'sag']` becomes 'Ön, Sağ yan', and a number such as 4 stays '4'.
 */
const CHOICES: Readonly<Record<string, string>> = {
  gocuk: 'Göçük düzeltme',
  parca_degisimi: 'Parça değişimi',
  kaza: 'Kaza onarımı',
  ariza: 'Arıza',
  periyodik_bakim: 'Periyodik bakım',
  yeni_lastik: 'Yeni lastik',
  mevsim_degisimi: 'Mevsim değişimi',
  rot_balans: 'Rot ve balans',
  on: 'Ön',
  arka: 'Arka',
  sag: 'Sağ yan',
  sol: 'Sol yan',
  yan: 'Yan',
  tavan: 'Tavan',
  true: 'Evet',
};

/** The answers to a trade's own questions, in words for both sides. */
export const wordedAnswers = (answers: Readonly<Record<string, unknown>>) =>
  Object.entries(answers).map(([code, answer]) => ({
    label: QUESTIONS[code] ?? code,
    value: [answer]
      .flat()
      .map((value) => CHOICES[String(value)] ?? String(value))
      .join(', '),
  }));
