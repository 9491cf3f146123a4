/*
 * Turns the keys of states into Turkish labels, for tasks, parts, approvals, collection and
 * availability. Each export is a function made by `openVocabulary`, not an enum, so it takes any
 * string. Keys are matched exactly, in snake_case where they have several words.
 */
import { openVocabulary } from './openVocabulary';

export const orderTaskStatusLabelTr = openVocabulary({
  pending: 'Bekliyor',
  started: 'Başladı',
  paused: 'Duraklatıldı',
  completed: 'Tamamlandı',
  blocked: 'Engellendi',
  canceled: 'İptal',
});

/**
 * 'at_supplier' gives 'Tedarikçide', but 'atSupplier' has no entry and would show as 'atSupplier'.
 */
export const orderPartStatusLabelTr = openVocabulary({
  requested: 'Talep Edildi',
  ordered: 'Sipariş Verildi',
  at_supplier: 'Tedarikçide',
  shipping: 'Kargoda',
  arrived: 'Geldi',
  installed: 'Takıldı',
  canceled: 'İptal',
  returned: 'İade',
});

export const approvalStatusLabelTr = openVocabulary({
  pending: 'Bekliyor',
  approved: 'Onaylandı',
  rejected: 'Reddedildi',
  expired: 'Süresi Doldu',
  phone_approved: 'Telefonla Onaylandı',
  canceled: 'İptal',
});

/** How far the workshop is with collecting what a customer owes on an order. */
export const collectionStatusLabelTr = openVocabulary({
  pending: 'Bekliyor',
  promised: 'Söz Alındı',
  partial: 'Kısmi Tahsilat',
  collected: 'Tahsil Edildi',
  written_off: 'Silindi',
});

export const availabilityStatusLabelTr = openVocabulary({
  available_today: 'Bugün müsait',
  busy: 'Yoğun',
  appointment_only: 'Randevu ile çalışıyor',
  accepts_emergency: 'Acil iş alıyor',
  closed_today: 'Bugün iş kabul etmiyor',
});
