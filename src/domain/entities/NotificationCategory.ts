/** What a member may do, as far as it decides on what they are told. */
export interface NotificationAccess {
  /**
   * Each flag opens the category that names it in needs; this one opens genel_servis. Renaming a
   * flag means renaming it there too, which keyof lets the type checker enforce.
   */
  readonly tradeChange: boolean;
  /**
   * Opens appointments, whose events cover bookings as well as requests.
   */
  readonly requestsView: boolean;
  readonly loyalty: boolean;
  readonly quotes: boolean;
  /**
   * Opens supplier_orders only. The parts category, about orders that wait for parts, has no needs
   * and is shown without this flag.
   */
  readonly partsOrdering: boolean;
}

/** Events that are turned on and off together. */
export interface NotificationCategory {
  /**
   * daily_summary and monthly_card are each both a key and the name of their one event, so a bare
   * string doesn't tell which of the two is meant.
   */
  readonly key: string;
  readonly title: string;
  readonly description: string;
  /**
   * One flag at most. When it is left out, the category is shown whatever the member may do, as
   * with reviews and support.
   */
  readonly needs?: keyof NotificationAccess;
  /**
   * Wins over needs: a hidden category isn't returned even to a member with every flag. Only
   * job_pool uses it, and its events stay listed all the same.
   */
  readonly hidden?: boolean;
  /**
   * No event stands in two categories, so each belongs to one switch. Keep it so when adding an
   * event.
   */
  readonly events: readonly string[];
}

/**
 * The order here is the order of the result, since filter keeps it. Titles and descriptions are
 * Turkish texts for people, while keys and events are identifiers and mustn't be translated.
 */
const CATEGORIES: readonly NotificationCategory[] = [
  {
    key: 'appointments',
    title: 'Randevu talepleri',
    description: 'Vitrinden gelen randevu ve fiyat sorma talepleri; müşteri talebini geri çekerse',
    needs: 'requestsView',
    events: [
      'appointment_request_received',
      'appointment_withdrawn',
      'booking_changed',
      'booking_expired',
      'bookings_due_today',
    ],
  },
  {
    key: 'quotes',
    title: 'Teklif talepleri',
    description: 'Müşterilerin fotoğraflı teklif talepleri ve sonuçları',
    needs: 'quotes',
    events: [
      'quote_request_received',
      'quote_request_expiring',
      'quote_offer_accepted',
      'quote_offer_not_selected',
      'quote_request_cancelled',
    ],
  },
  {
    key: 'approvals',
    title: 'Müşteri onayı',
    description: 'Müşteri ek işlemi onayladı ya da reddetti',
    events: ['customer_approval_received'],
  },
  {
    key: 'deliveries',
    title: 'Teslim hatırlatması',
    description: 'Sabah 08:30 — bugün teslim edilecek araçlar',
    events: ['deliveries_due_today'],
  },
  {
    key: 'parts',
    title: 'Parça bekleyen uyarısı',
    description: '3 günden uzun parça bekleyen iş emirleri',
    events: ['order_waiting_parts_long'],
  },
  {
    key: 'payments',
    title: 'Tahsilat hatırlatması',
    description: 'Teslimden 24 saat sonra kalan tutar varsa',
    events: ['payment_outstanding'],
  },
  {
    key: 'reviews',
    title: 'Müşteri yorumları',
    description: 'Yeni yorum geldiğinde',
    events: ['review_received', 'review_unanswered_reminder'],
  },
  {
    key: 'boosts',
    title: 'Reklam ve vitrin',
    description: 'Reklam başladı, sıraya alındı, bitiyor, bitti ya da durduruldu; vitrin uyarıları',
    events: [
      'boost_activated',
      'boost_expiring',
      'ad_publication_update',
      'boost_scheduled',
      'boost_expired',
      'boost_canceled',
      'campaign_hidden',
      'showcase_moderated',
    ],
  },
  {
    key: 'job_pool',
    title: 'İş havuzu',
    description: 'Uygun ilan, teklif, kabul ve süre bildirimleri',
    hidden: true,
    events: [
      'job_lead_published',
      'relevant_job_lead_found',
      'job_offer_received',
      'job_offer_accepted',
      'job_lead_reopened',
      'job_lead_expiring',
      'job_lead_expired',
      'job_completion_requested',
      'job_completed',
      'job_question_asked',
      'job_question_answered',
      'job_lead_hidden',
    ],
  },
  {
    key: 'daily_summary',
    title: 'Günlük özet',
    description: 'Akşam 18:30 tek bildirim: giren, teslim, tahsilat, yanıt bekleyen talepler',
    events: ['daily_summary'],
  },
  {
    key: 'monthly_card',
    title: 'Ayın karnesi',
    description: "Ayın 1'i: geçen ayın özeti (Patron, Müdür ve Usta'ya e-postayla da)",
    events: ['monthly_card'],
  },
  {
    key: 'showcase_trust',
    title: 'Vitrin: rozet, sanayi sitesi, fiyat',
    description: 'Güven rozeti kazanma/düşme, sanayi sitesi kararı, eski fiyat hatırlatması',
    events: [
      'trust_badge_earned',
      'trust_badge_lost',
      'trust_badges_suspended',
      'trust_badges_unsuspended',
      'industrial_site_decided',
      'industrial_site_live',
      'prices_stale',
    ],
  },
  {
    key: 'loyalty',
    title: 'Sadakat',
    description: 'İş emrinde uygulanacak sadakat ödülleri',
    needs: 'loyalty',
    events: ['loyalty_reward_available'],
  },
  {
    key: 'support',
    title: 'Destek yanıtları',
    description: 'Destek talebinize yanıt geldiğinde',
    events: ['support_replied'],
  },
  {
    key: 'supplier_orders',
    title: 'Parça talepleri',
    description: 'Parçacı parça talebinizi kabul edince, reddedince ya da iptal edince ve parça hazır olunca',
    needs: 'partsOrdering',
    events: ['supplier_order_updated'],
  },
  {
    key: 'genel_servis',
    title: 'Genel Servis doğrulaması',
    description: 'Doğrulama isteğiniz onaylanınca ya da reddedilince',
    needs: 'tradeChange',
    events: ['genel_servis_verification_decided'],
  },
];

/**
 * Of the 16 categories, job_pool always drops out, and so do those whose flag is false. With every
 * flag false 10 remain, with every flag true 15. The array is new on each call, but its elements
 * are the shared objects of CATEGORIES.
 */
export const visibleNotificationCategories = (access: NotificationAccess): NotificationCategory[] =>
  CATEGORIES.filter(({ needs, hidden }) => !hidden && (!needs || access[needs]));
