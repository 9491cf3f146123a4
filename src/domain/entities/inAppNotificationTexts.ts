import { FormatUtils } from '~/core/utils/FormatUtils';

/**
 * Holds whatever numbers came with the event. A name that was not sent reads as undefined,
 * whatever the type says, so the functions below allow for that at each lookup.
 */
export type EventNumbers = Readonly<Record<string, number>>;

/** What each event is called in the inbox, and what it says; a name in braces stands for one of its numbers. */
const TEXTS = new Map<string, readonly [title: string, body: string]>(
  Object.entries({
    job_lead_published: ['İlanınız yayınlandı', 'İş ilanınız havuzda görünür durumda.'],
    relevant_job_lead_found: ['Uygun iş ilanı', 'Mesleğinize uygun yeni bir ilan var.'],
    job_offer_received: ['Yeni teklif', 'İlanınıza bir teklif geldi.'],
    job_offer_accepted: ['Teklifiniz kabul edildi', 'Verdiğiniz teklif kabul edildi.'],
    job_lead_reopened: ['İlan yeniden açıldı', 'Takip ettiğiniz ilan yeniden açıldı.'],
    job_lead_expiring: ['İlan süresi doluyor', 'İlanınızın süresi dolmak üzere.'],
    job_lead_expired: ['İlan süresi doldu', 'İlanınızın süresi doldu.'],
    job_completion_requested: ['Tamamlama onayı istendi', 'İş için tamamlama onayı bekleniyor.'],
    job_completed: ['İş tamamlandı', 'İş başarıyla tamamlandı.'],
    job_question_asked: ['İlanınıza soru soruldu', 'Bir usta ilanınız hakkında soru sordu. Dokunup yanıtlayın.'],
    job_question_answered: ['Sorunuz cevaplandı', 'İlan sahibi sorunuzu yanıtladı.'],
    job_lead_hidden: [
      'İlanınız incelemeye alındı',
      'İlanınız geçici olarak havuzda gösterilmiyor; inceleme sonrası yeniden yayına alınabilir.',
    ],
    appointment_request_received: [
      'Randevu / teklif talebi',
      'Vitrininizden yeni bir talep geldi. Dokunup yanıtlayın.',
    ],
    appointment_withdrawn: ['Talep geri çekildi', 'Müşteri randevu talebini geri çekti.'],
    booking_changed: ['Randevu değişti', 'Müşteri randevusunu iptal etti ya da saatini değiştirdi.'],
    booking_expired: [
      'Yanıtlanmayan randevu düştü',
      'Onay süresi dolan randevu talebi kapandı; müşteriye haber verildi.',
    ],
    bookings_due_today: ['Bugünün randevuları', 'Bugünkü randevularınızı görmek için dokunun.'],
    customer_approval_received: ['Müşteri kararı geldi', 'Müşteri ek işlem kararını verdi; iş emrini açıp devam edin.'],
    deliveries_due_today: ['Bugün teslim', '{count} araç teslim edilecek.'],
    order_waiting_parts_long: [
      'Parça bekleyen iş',
      'Bir araç {days} gündür parça bekliyor. Parça geldiyse durumu güncelleyin.',
    ],
    payment_outstanding: [
      'Tahsil edilmemiş ödeme',
      'Teslim edilen araçta {amount} tahsil edilmedi. WhatsApp ile hatırlatın.',
    ],
    review_received: ['Yeni müşteri yorumu', '{rating} yıldızlı yeni bir yorum aldınız. Yanıtlayın.'],
    boost_activated: ['Reklam aktif', 'Reklamınız yayında; vitrinde öne çıkıyorsunuz.'],
    boost_expiring: ['Reklamınız bitiyor', 'Reklamınız 24 saat içinde bitiyor. Ayrıntı için dokunun.'],
    boost_scheduled: [
      'Reklamınız sıraya alındı',
      'Hesabınıza tanımlanan reklam sıraya alındı; yayındaki reklamınız bitince başlayacak.',
    ],
    boost_expired: ['Reklamınız bitti', 'Reklamınız bitti. Reklamlarınızı görmek için dokunun.'],
    boost_canceled: ['Reklamınız durduruldu', 'Reklamınız Ravelo tarafından durduruldu.'],
    campaign_hidden: [
      'Kampanya metniniz kaldırıldı',
      'Kampanya metniniz yayından kaldırıldı. Gerekçeyi görmek için dokunun.',
    ],
    showcase_moderated: [
      'Vitrin profiliniz yayından kaldırıldı',
      'Vitrin profiliniz yayından kaldırıldı. Gerekçeyi görmek için dokunun.',
    ],
    ad_publication_update: ['Reklam yayın durumu', 'Reklamınızın yayın durumu değişti. Ayrıntı için dokunun.'],
    daily_summary: ['Günlük özet', '{intake_count} araç girdi, {delivered_count} teslim, {collected_amount} tahsilat.'],
    review_unanswered_reminder: [
      'Cevap bekleyen yorumlar',
      '{count} müşteri yorumu cevabınızı bekliyor. Kısa bir teşekkür bile güven verir.',
    ],
    loyalty_reward_available: ['Sadakat ödülü', 'Bir araç sadakat ödülü kazandı. İndirimi iş emrinde uygulayın.'],
    support_replied: ['Destek talebinize yanıt', 'Yanıtı Destek bölümünde görebilirsiniz.'],
    monthly_card: [
      'Ayın karnesi hazır',
      '{month}/{year}: {orders_count} iş emri, {delivered_count} teslim, {new_customers} yeni müşteri.',
    ],
    quote_request_received: ['Yeni teklif talebi', 'Bir müşteri aracının fotoğrafını gönderdi. Dokunup teklif verin.'],
    quote_request_expiring: ['Teklif süresi doluyor', 'Sizi seçen müşterinin talebine henüz teklif vermediniz.'],
    quote_offer_accepted: ['Teklifiniz kabul edildi', 'Müşterinin telefonu açıldı. Dokunup arayın.'],
    quote_offer_not_selected: [
      'Teklifiniz seçilmedi',
      'Müşteri bu talepte başka bir teklifi seçti ya da seçim yapmadı.',
    ],
    quote_request_cancelled: ['Talep geri çekildi', 'Müşteri teklif talebini geri çekti.'],
    trust_badge_earned: [
      'Yeni güven rozeti',
      'Yeni bir güven rozeti kazandınız. Hangisi olduğunu görmek için dokunun.',
    ],
    trust_badge_lost: [
      'Güven rozeti düştü',
      'Bir güven rozetiniz düştü. Nedenini Vitrin > Güven rozetleri bölümünde görebilirsiniz.',
    ],
    trust_badges_suspended: [
      'Güven rozetleri askıda',
      'Güven rozetleriniz askıya alındı. Gerekçe ve süre Vitrin > Güven rozetleri bölümünde.',
    ],
    trust_badges_unsuspended: ['Rozet askısı kaldırıldı', 'Rozet askısı kaldırıldı; rozetleriniz yeniden hesaplandı.'],
    industrial_site_decided: ['Sanayi sitesi', 'Sanayi sitesi talebiniz sonuçlandı. Ayrıntı için dokunun.'],
    industrial_site_live: [
      'Sanayi sitesi sayfası yayında',
      'Sanayi sitenizin sayfası yayında: {member_count} doğrulanmış dükkân.',
    ],
    supplier_order_updated: ['Parça talebi', 'Parça talebi durumu güncellendi.'],
    genel_servis_verification_decided: [
      'Genel Servis doğrulaması',
      'Genel Servis doğrulama isteğiniz reddedildi. Gerekçeyi Ayarlar > Meslekler bölümünde görebilirsiniz.',
    ],
    prices_stale: [
      'Vitrin fiyatları eski',
      'Karşılaştırılabilir vitrin fiyatlarınız 6 aydan eski ya da hiç onaylanmadı; bölge fiyat bilgisine katılmıyor. Güncelse Vitrin bölümünde “Fiyatlarım hâlâ geçerli”ye dokunun.',
    ],
  }),
);

/** What became of an ad's publication, by its step. */
const AD_STEPS = new Map([
  [1, 'Reklam görseliniz onaylandı.'],
  [2, 'Reklam görseliniz onaylanmadı. Gerekçeyi görmek için dokunun.'],
  [3, 'Reklamınız için yeni bir görsel yüklemeniz gerekiyor. Ayrıntı için dokunun.'],
  [11, 'Reklamınız onaylandı. Başlangıç zamanını görmek için dokunun.'],
  [12, 'Reklamınız onaylanmadı. Gerekçeyi görmek için dokunun.'],
  [
    13,
    'Reklamınız için düzeltme istendi; düzeltip yeniden gönderin, reklam hakkınız korunuyor. Gerekçeyi görmek için dokunun.',
  ],
]);

/** What the supplier says, by the order's status. */
const SUPPLIER_ORDER = new Map([
  [2, 'Parçacı parça talebinizi kabul etti.'],
  [3, 'Parçacı parça talebinizi reddetti; gerekçe talep sayfasında.'],
  [4, 'Parça talebiniz hazırlanıyor.'],
  [5, 'Parçanız hazır, gelip alabilirsiniz.'],
  [6, 'Parça teslim alındı olarak işaretlendi.'],
  [7, 'Parçacı parça talebinizi iptal etti; gerekçe talep sayfasında.'],
]);

/** Says something else once a number of the event is above 0. */
const INSTEAD = [
  {
    event: 'boost_activated',
    number: 'not_visible',
    body: 'Reklamınız başladı ama vitrininiz şu an sitede görünmediği için reklamınız da görünmüyor; süre işliyor.',
  },
  {
    event: 'genel_servis_verification_decided',
    number: 'approved',
    body: 'Genel Servis doğrulandı; Mekanik ve Oto Elektrik işleri de açıldı.',
  },
];

/** Added once a number of the event is above 0, some only for one value. */
const ADDED: readonly { event: string; number: string; only?: number; sentence: string }[] = [
  { event: 'daily_summary', number: 'pending_requests', sentence: ' {pending_requests} talep yanıt bekliyor.' },
  { event: 'daily_summary', number: 'unanswered_reviews', sentence: ' {unanswered_reviews} yorum cevap bekliyor.' },
  { event: 'boost_canceled', number: 'points_refunded', sentence: ' {points_refunded} puan iade edildi.' },
  { event: 'boost_activated', number: 'granted_by', only: 1, sentence: ' Bu reklamı Ravelo tanımladı.' },
  { event: 'boost_activated', number: 'granted_by', only: 2, sentence: ' Bu reklamı bayiniz tanımladı.' },
  {
    event: 'boost_activated',
    number: 'campaign_editable',
    sentence: ' Kampanya metni size ait değilse Reklam ekranından düzeltilebilir.',
  },
];

/**
 * Names of numbers that are money and are written in lira. A new placeholder for an amount must be
 * added here too, or it appears as a bare number: 12500 instead of ₺12.500.
 */
const AMOUNTS = new Set(['amount', 'collected_amount']);

const shown = (name: string, value: number | undefined) => {
  // Only a missing number becomes a dash; 0 is a value and appears as "0".
  if (value === undefined) return '—';
  // Other numbers stay ungrouped, which keeps a year such as 2025 from turning into "2.025".
  return AMOUNTS.has(name) ? FormatUtils.tl(value) : String(value);
};

/**
 * Picks the base text, still with its braces. The two special cases come first because they depend
 * on a missing number or an exact value, which the INSTEAD table can't express: that one only
 * knows "above 0".
 */
function pattern(event: string, numbers: EventNumbers): string {
  // Without a count the usual sentence would read "— doğrulanmış dükkân", so the count is dropped
  // altogether. A count of 0 is kept and shown.
  if (event === 'industrial_site_live' && numbers.member_count === undefined)
    return 'Sanayi sitenizin sayfası yayında.';
  // Exactly 1 has a wording of its own without a placeholder; 3 gets the usual text with "3"
  // filled in.
  if (event === 'review_unanswered_reminder' && numbers.count === 1) {
    return 'Bir müşteri yorumu 2 gündür cevabınızı bekliyor. Kısa bir teşekkür bile güven verir.';
  }
  // A missing number counts as 0 and changes nothing. With not_visible at 1, boost_activated gets
  // the text about the hidden showcase; with 0 or nothing it keeps the one in TEXTS.
  const instead = INSTEAD.find((other) => other.event === event && (numbers[other.number] ?? 0) > 0);
  // The last resort is for events that TEXTS doesn't hold, so an event added on the server still
  // gets a readable body.
  return instead?.body ?? TEXTS.get(event)?.[1] ?? 'Ayrıntı için dokunun.';
}

/**
 * Joins the extra sentences in the order of the ADDED table. They follow whichever base text was
 * picked, so a replaced body gets them as well: not_visible 1 with granted_by 2 gives the hidden
 * showcase text and then the sentence about the dealer.
 */
function additions(event: string, numbers: EventNumbers): string {
  const fitting = ADDED.filter(({ event: of, number, only }) => {
    const value = numbers[number] ?? 0;
    // Without "only" the value is compared with itself, so being above 0 is enough. With it the
    // value must match: granted_by 3 passes the first test but equals neither 1 nor 2, and no
    // sentence is added.
    return of === event && value > 0 && (only ?? value) === value;
  });
  // Each sentence brings its own leading space, hence the empty separator; a new one without it
  // would stick to the text before.
  return fitting.map(({ sentence }) => sentence).join('');
}

/**
 * The title depends on the event alone: an ad_publication_update is headed the same whether the ad
 * was approved or refused, and only the body tells them apart.
 */
export const inAppNotificationTitle = (event: string): string => TEXTS.get(event)?.[0] ?? 'Yeni bildirim';

export function inAppNotificationBody(event: string, numbers: EventNumbers): string {
  // Neither table has a key 0, so a missing number finds nothing, just as an unknown step does,
  // and the general text of the event is used. Step 12 gives the refusal; step 5 goes on to TEXTS.
  const decided =
    (event === 'ad_publication_update' && AD_STEPS.get(numbers.step ?? 0)) ||
    (event === 'supplier_order_updated' && SUPPLIER_ORDER.get(numbers.supplier_order_status ?? 0));
  // These sentences are returned as they stand, without additions or filling in, so a placeholder
  // put into AD_STEPS or SUPPLIER_ORDER would show its braces.
  if (decided) return decided;
  // The additions must be joined before the replacement below, because they hold placeholders too,
  // such as {pending_requests}.
  const text = pattern(event, numbers) + additions(event, numbers);
  // For daily_summary, {collected_amount} with 3000 becomes "₺3.000" and {intake_count} with 4
  // becomes "4". A placeholder whose number was not sent becomes a dash, so braces around a plain
  // name never reach the reader.
  return text.replace(/\{(\w+)\}/g, (_, name: string) => shown(name, numbers[name]));
}
