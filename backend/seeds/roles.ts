/*
 * Describes what a role can be allowed, in words for the screen, and seeds the one role that the
 * demo workshop made for itself. The permission keys are the same plain strings that `staffRoles`
 * grants in `people.ts`, where the owner holds every key listed here. No type ties the two lists
 * together, so a new permission has to be entered in both, or it can be granted without being
 * described.
 */
import type { Row } from '../Row.ts';

/** What one workshop has made of a built-in role, or a role of its own. */
export type RoleRow = Row & {
  /**
   * A row belongs to one workshop, so changing it leaves the built-in roles of others as they are.
   */
  readonly business_id: number;
  /**
   * Either a key from `staffRoles` or, for a role of the workshop's own, a key like 'custom:1', in
   * which the seeded row repeats its id.
   */
  readonly role_key: string;
  /**
   * A role of the workshop's own needs a name here, since `staffRoles` has a label for built-in
   * keys only.
   */
  readonly name: string | null;
  /**
   * The full list and not a difference: 'Ön büro' names each of its seven permissions and inherits
   * none.
   */
  permissions: string[];
  /**
   * A limit to the permission 'discount.apply'. 'Ön büro' lacks that permission, and its limit is
   * null.
   */
  discount_limit_percent: number | null;
};

/** Everything that a role can be allowed. */
export const permissionGroups: Record<string, [key: string, label: string, description: string][]> = {
  'İş emirleri': [
    ['orders.create', 'İş emri açma', 'Aracı kabul eder, iş emrini düzenler.'],
    ['orders.status', 'Durum değiştirme', 'İşi bir sonraki adıma geçirir.'],
    ['work_items.manage', 'İşlem ve parça ekleme', 'Yapılan işleri ve parçaları yazar.'],
    ['orders.deliver', 'Aracı teslim etme', 'Aracı müşteriye teslim eder.'],
    ['orders.reopen', 'Kapanmış işi yeniden açma', 'Teslim edilmiş ya da iptal edilmiş işe döner.'],
  ],
  'Araç ve müşteri': [
    ['vehicles.manage', 'Araç kaydı ve fotoğraf', 'Araç ekler, fotoğraf çeker.'],
    ['customers.edit', 'Müşteri bilgisi düzenleme', 'Müşteri ekler ve düzenler.'],
    ['customers.phone', 'Müşteri telefonunu görme', 'Numarayı görür ve arar.'],
    ['shared_history.use', 'Ortak araç geçmişi ve fotoğraf rızası', 'Aracın başka servislerdeki geçmişine bakar.'],
    ['records.delete', 'Kayıt silme', 'Araç, müşteri ve iş emri siler.'],
  ],
  Para: [
    ['amounts.view', 'Tutarları görme', 'Fiyatları ve kalan borcu görür.'],
    ['prices.edit', 'Fiyat belirleme ve değiştirme', 'İşçilik ve parça fiyatı yazar.'],
    ['discount.apply', 'İndirim yapma', 'Belirlediğiniz orana kadar indirim yapar.'],
    ['payments.edit', 'Tahsilat alma ve düzenleme', 'Ödeme alır, ödeme linki gönderir.'],
    ['reports.view', 'Genel ve finansal raporlar', 'Ciroyu ve raporları görür.'],
  ],
  'Randevu ve vitrin': [
    ['quotes.view', 'Teklif taleplerini ve randevuları görme', 'Gelen talepleri ve ajandayı görür.'],
    ['quotes.send', 'Teklif gönderme', 'Taleplere fiyat verir.'],
    ['appointments.respond', 'Randevulara cevap verme', 'Randevuyu onaylar ya da geri çevirir.'],
    ['booking.settings', 'Takvim ve müsaitlik', 'Randevu saatlerini ve kapalı günleri belirler.'],
    ['showcase.manage', 'Vitrin ve reklam', 'Vitrini düzenler, reklam verir.'],
    ['reviews.reply', 'Yorumlara cevap yazma', 'Müşteri yorumlarını cevaplar.'],
  ],
  İşletme: [
    ['staff.manage', 'Personel ekleme ve rol verme', 'Davet eder, rol verir, pasifleştirir.'],
    ['settings.manage', 'İşletme ayarları', 'İşletme bilgilerini düzenler.'],
    ['workshop.manage', 'Dükkân düzeni', 'Meslekleri ve park alanlarını düzenler.'],
    ['cards.manage', 'Bakım kartları', 'Kart ister ve araçlara tanımlar.'],
    ['loyalty.manage', 'Sadakat programı', 'Müşteri puanlarını yönetir.'],
  ],
};

/**
 * Keyed like `staffRoles`. A key such as 'custom:1' finds nothing here, so whoever looks one up
 * must expect undefined, though the type does not say so.
 */
export const roleSummaries: Readonly<Record<string, string>> = {
  owner: 'Her şeyi görür ve yapar.',
  manager: 'İşi baştan sona yürütür, fiyat verir.',
  employee: 'İşini yapar, durumunu günceller.',
  accounting: 'Tahsilatı ve raporları yürütür.',
};

/** Additions that are often made to a built-in role. */
export const rolePresets = [
  {
    key: 'employee_intake',
    label: 'Araç kabul de yapar',
    role: 'employee',
    adds: ['orders.create', 'customers.phone'],
  },
  { key: 'manager_cashier', label: 'Tahsilat da alır', role: 'manager', adds: ['payments.edit'] },
];

/** What the demo workshop has changed: it has a role of its own. */
export const roles = () => ({
  roles: [
    {
      id: 1,
      business_id: 1,
      role_key: 'custom:1',
      name: 'Ön büro',
      permissions: [
        'orders.create',
        'orders.deliver',
        'vehicles.manage',
        'customers.edit',
        'customers.phone',
        'quotes.view',
        'appointments.respond',
      ],
      discount_limit_percent: null,
    },
  ] as RoleRow[],
});
