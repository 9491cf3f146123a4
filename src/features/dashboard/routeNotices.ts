/** Why a guard turned somebody away, by the code that it sends along. */
export const routeNotices: ReadonlyMap<string, string> = new Map([
  [
    'kayit-yetki',
    'Araç kabulü ve iş emri açmak «İş emri açma», araç kaydı «Araç kaydı ve fotoğraf» yetkisi ister. Yetki için işletme sahibinize başvurun.',
  ],
  ['reklam-yetki', 'Bu bölüm «Vitrin ve reklam» yetkisi ister. Yetki için işletme sahibinize başvurun.'],
  [
    'teklif-yetki',
    'Teklif taleplerini görmek için «Teklif taleplerini ve randevuları görme» yetkisi gerekir. Yetki için işletme sahibinize başvurun.',
  ],
  ['teklif-kapali', 'Teklif talepleri şu an kullanılamıyor.'],
  [
    'randevu-yetki',
    'Randevuları görmek için «Teklif taleplerini ve randevuları görme» yetkisi gerekir. Yetki için işletme sahibinize başvurun.',
  ],
]);
