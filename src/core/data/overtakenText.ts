import type { Overtaken } from './merge';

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
  mileage: 'Kilometre',
  chassisNo: 'Şasi no',
  engineNo: 'Motor no',
  fuelType: 'Yakıt',
  transmission: 'Vites',
  customerId: 'Müşteri',
  plateDisplay: 'Plaka',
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
};

function textOf({ field, value }: Overtaken): string {
  const shown = typeof value === 'string' || typeof value === 'number' ? `«${value}»` : '';
  return [LABELS[field], shown].filter(Boolean).join(' ') || 'aynı bilgi';
}

/** What colleagues have put where somebody is about to write something else. */
export const overtakenText = (news: readonly Overtaken[]): string =>
  `Bu arada değişti: ${news.map(textOf).join(', ')}. Yazdığınızı kontrol edip yeniden kaydedin.`;
