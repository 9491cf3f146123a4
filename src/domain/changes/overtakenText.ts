import type { Overtaken } from '~/core/data/merge';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { collectionStatusLabelTr } from '~/domain/enums/stateLabels';

/** As the forms call them. */
const LABELS: Readonly<Record<string, string>> = {
  fullName: 'Ad Soyad',
  name: 'Ad',
  title: 'Başlık',
  label: 'Ad',
  phone: 'Telefon',
  secondaryPhone: 'İkinci Telefon',
  email: 'E-posta',
  note: 'Not',
  notes: 'Notlar',
  internalNotes: 'İç not',
  customerNote: 'Müşteriye not',
  customerComplaint: 'Şikâyet',
  paymentNote: 'Ödeme Notu',
  paymentMethod: 'Ödeme yöntemi',
  address: 'Adres',
  city: 'İl',
  district: 'İlçe',
  taxNumber: 'Vergi No',
  brand: 'Marka',
  model: 'Model',
  year: 'Model yılı',
  color: 'Renk',
  nickname: 'Takma ad',
  mileage: 'Kilometre',
  chassisNo: 'Şasi no',
  engineNo: 'Motor no',
  fuelType: 'Yakıt',
  transmission: 'Vites',
  customerId: 'Müşteri',
  plateDisplay: 'Plaka',
  vehicleKind: 'Araç türü',
  keyCount: 'Anahtar sayısı',
  accessoriesNote: 'Aksesuar notu',
  engineCc: 'Motor hacmi',
  size: 'Lastik ölçüsü',
  dot: 'Lastik DOT',
  plannedWork: 'Yapılacak iş',
  estimatedHours: 'Tahmini süre',
  amount: 'Tutar',
  amountMax: 'Üst tutar',
  slot: 'Saat',
  items: 'Kalemler',
  quantity: 'Adet',
  body: 'Metin',
  price: 'Fiyat',
  defaultMinutes: 'Süre',
  discountLimitPercent: 'İndirim üst sınırı',
  permissions: 'Yetkiler',
  dueDate: 'Vade',
  promisedPaymentDate: 'Söz verilen',
  collectionStatus: 'Tahsilat durumu',
  confirmMode: 'Onay',
  quietStart: 'Başlangıç',
  quietEnd: 'Bitiş',
};

/** What is kept as a key, which nobody reads. */
const KEYS: Readonly<Record<string, (key: string) => string>> = {
  collectionStatus: collectionStatusLabelTr,
  confirmMode: () => '',
  customerId: () => '',
  vehicleKind: () => '',
};

function wordsOf({ field, value }: Overtaken): string {
  if (value instanceof Temporal.PlainDate) return FormatUtils.date(value);
  if (value instanceof Temporal.Instant) return FormatUtils.dateTime(value);
  if (typeof value === 'string') return KEYS[field]?.(value) ?? value;
  return typeof value === 'number' ? String(value) : '';
}

function textOf(news: Overtaken): string {
  const words = wordsOf(news);
  return joined([LABELS[news.field], words && `«${words}»`], ' ') || 'aynı bilgi';
}

/**
 * What others have put where somebody is about to write something else. Members and vehicle owners read it, whom the
 * app addresses in different ways.
 */
export const overtakenText = (news: readonly Overtaken[]): string =>
  `Bu arada değişti: ${news.map(textOf).join(', ')}. Yazılanı kontrol edip yeniden kaydetmek gerekiyor.`;
