/*
 * Holds the content of the guided tours: which controls each one points at, in what order, with
 * what text, and for whom. It is plain data; `TourDefinition.stepsFor` applies the condition of
 * the tour first and then those of its steps, keeping their order. `TourRun` walks through the
 * steps it is given and passes over a control that is not on the page. A target is therefore found
 * by its key in the page, not by its title, and a step can drop out for two reasons: the member's
 * access or a missing control.
 */
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { TourKeys } from '~/shared/tours/TourKeys';
import type { TourDefinition } from './TourDefinition';
import type { TourId } from './TourId';

/**
 * These are passed on as functions, not called here: the table is built once, while the answer is
 * worked out for the access that `stepsFor` receives. Taken off `RolePermissions` like this, they
 * are called without it as `this`, so they must not depend on it.
 */
const { canCreateOrders, canEditPayments, canUpdateOrderStatus, canViewAmounts } = RolePermissions;

/**
 * The `Record` over `TourId` makes the compiler ask for an entry for each id, so a new id needs
 * its tour here. A condition on the tour outweighs those on its steps: when it fails, `stepsFor`
 * returns an empty list without asking them. In `home`, a member who may not create orders is left
 * with two of the four steps, the plate field and the menu. In `reports`, one who may view reports
 * but no amounts gets the first and the third step. The bodies quote labels of the app as plain
 * text, so a renamed button has to be renamed here too.
 */
export const allTours: Readonly<Record<TourId, TourDefinition>> = {
  home: {
    kind: 'firstVisit',
    steps: [
      {
        target: TourKeys.homePlateField,
        title: 'Plakayla başla',
        body: 'Plakayı yaz ya da kamerayla okut; kayıtlı araç ve müşteri hemen gelir.',
      },
      {
        target: TourKeys.homeQuickIntake,
        title: 'Araç Kabul Et',
        body: "Hızlı Kabul'de plaka, araç, müşteri ve şikâyet tek ekranda; kaydedince iş emri açılır.",
        when: canCreateOrders,
      },
      {
        target: TourKeys.navBar,
        title: 'Menü',
        body: 'Araçlar, İş Emirleri ve Raporlar arasında buradan geçersin.',
      },
      {
        target: TourKeys.fab,
        title: 'Yeni İş Emri',
        body: 'Yeni iş emri buradan da açılır; araç kayıtlı değilse o da birlikte kaydedilir.',
        when: canCreateOrders,
      },
    ],
  },
  intakeCamera: {
    kind: 'firstVisit',
    steps: [
      {
        target: TourKeys.intakeStepChips,
        title: 'Sırayla çek',
        body: 'Ön çapraz, Gösterge, Sağ, Arka, Sol: çekilecek açıyı üstteki adım gösterir.',
      },
      { target: TourKeys.intakeShutter, title: 'Fotoğraf çek', body: 'Açıyı kadraja al ve bas.' },
      {
        target: TourKeys.intakeCloseUp,
        title: 'Hasar ekle',
        body: 'Çizik ya da göçük varsa bas, yaklaşıp çek; o kare hasar çekimi olur.',
      },
      {
        target: TourKeys.intakeDone,
        title: 'Çekimi bitir',
        body: "Çekim bitince Bitti'ye bas; Kabul özeti açılır, kabulü oradan tamamlarsın.",
      },
    ],
  },
  serviceOrder: {
    kind: 'firstVisit',
    steps: [
      {
        target: TourKeys.orderStatus,
        title: 'Durumu güncelle',
        body: 'Araç Alındı → Kontrol Ediliyor → Teslime Hazır: durumu buradan değiştir.',
        when: canUpdateOrderStatus,
      },
      {
        target: TourKeys.orderTrackingLink,
        title: 'Takip Linki',
        body: "Diğer işlemler'deki Takip Linki'ni WhatsApp'tan gönder; müşteri aracın durumunu görür.",
        when: canViewAmounts,
      },
      {
        target: TourKeys.orderPayment,
        title: 'Tahsilat',
        body: "Ödeme düğmesi altta ya da Diğer işlemler'de; kalan tutar Ödeme Özeti'nde görünür.",
        // A step takes a single condition, so two permissions are joined in one function. Both are
        // needed because the text speaks of the payment button and of the remaining amount. A
        // member who may edit payments but not view amounts loses this step and the one before it,
        // and keeps at most the status step.
        when: (access) => canEditPayments(access) && canViewAmounts(access),
      },
    ],
  },
  vehicleRecognition: {
    kind: 'firstVisit',
    steps: [
      {
        target: TourKeys.recognitionPhoto,
        title: 'Fotoğrafla doldur',
        body: 'Aracın fotoğrafını çek; boş alanlara marka, model, yıl ve renk önerilir.',
      },
      {
        target: TourKeys.recognitionConfirm,
        title: 'Sen onaylarsın',
        body: 'Öneri yanlışsa düzelt; onaylamadan kaydedilmez.',
      },
    ],
  },
  reports: {
    kind: 'firstVisit',
    when: RolePermissions.canViewReports,
    steps: [
      {
        target: TourKeys.reportsScorecard,
        title: 'Özet kartlar',
        body: 'Teslimler, açık işler, bekleyen ödemeler ve ciro tahmini; karta dokununca liste açılır.',
      },
      {
        target: TourKeys.reportsHighlights,
        title: 'Tahsilat Merkezi',
        body: 'Vadesi gelen ve geciken ödemeleri görür, müşteriye hatırlatma gönderirsin.',
        when: canViewAmounts,
      },
      {
        target: TourKeys.reportsMonthPicker,
        title: 'Tarih aralığı',
        body: "Durum Dağılımı'nı buradan seçtiğin tarih aralığına göre süzersin.",
      },
    ],
  },
  profile: {
    kind: 'firstVisit',
    when: RolePermissions.canManageShowcase,
    steps: [
      {
        target: TourKeys.profilePhotos,
        title: 'Fotoğraflar',
        body: 'Profili kaydedince dükkânının ve işlerinin fotoğraflarını buraya eklersin.',
      },
      {
        target: TourKeys.profileServices,
        title: 'Hizmet ve fiyat',
        body: "Yaptığın işleri seç, fiyatları aşağıya yaz; sonra Profili Kaydet'e bas.",
      },
    ],
  },
  reviews: {
    kind: 'firstVisit',
    steps: [
      {
        target: TourKeys.reviewsList,
        title: 'Yorumlar',
        body: 'Yorum, gönderdiğin davet linkiyle yazılır; iş kaydından gelenin etiketi "İşe bağlı" olur.',
      },
      {
        target: TourKeys.reviewsInvite,
        title: 'Yorum iste',
        body: "Teslim edilen işte Yorum Daveti'ne bas ya da yorum linkini WhatsApp'tan gönder.",
      },
      {
        target: TourKeys.reviewsReply,
        title: 'Cevap Yaz',
        body: 'Yorumu yanıtla; cevabın vitrinde, yorumun altında görünür.',
        when: RolePermissions.canManageReviews,
      },
    ],
  },
  quotes: {
    kind: 'firstVisit',
    when: RolePermissions.canViewQuoteRequests,
    steps: [
      {
        target: TourKeys.quotesList,
        title: 'Teklif talepleri',
        body: 'Araç sahiplerinin fiyat soruları Yeni sekmesine düşer.',
      },
      {
        target: TourKeys.quotesOffer,
        title: 'Teklif ver',
        body: "Talebe dokun, Teklif ver'e bas; fiyatı ve teslim süresini yazıp gönder.",
        when: RolePermissions.canSendQuotes,
      },
    ],
  },
  teamRoles: {
    kind: 'firstVisit',
    when: RolePermissions.canManageUsers,
    steps: [
      {
        target: TourKeys.teamStaff,
        title: 'Ekibin',
        body: 'Çalışanlarını Davet Et ile ekle; her biri kendi hesabıyla girer.',
      },
      {
        target: TourKeys.teamRoles,
        title: 'Kim neyi görür',
        body: "Roller ve yetkiler'de kimin tutar göreceğini, kimin tahsilat alacağını belirlersin.",
      },
    ],
  },
  whatsNewTours: {
    kind: 'whatsNew',
    steps: [
      {
        target: TourKeys.navSettings,
        title: 'Tanıtım turları',
        body: "Ekranları tanıtan kısa turlar geldi; Ayarlar'dan istediğin zaman yeniden izlersin.",
      },
    ],
  },
};
