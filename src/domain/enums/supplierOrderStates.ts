import { openVocabulary } from './openVocabulary';

export const supplierStatusLabels = openVocabulary({
  submitted: 'Gönderildi',
  accepted: 'Kabul edildi',
  rejected: 'Reddedildi',
  preparing: 'Hazırlanıyor',
  ready: 'Hazır, gelip alabilirsiniz',
  picked_up: 'Teslim alındı',
  cancelled: 'İptal edildi',
});

/** How the workshop means to pay in the supplier's shop. The app takes no money for it. */
export const supplierPaymentMethods = [
  { key: 'cash', label: 'Gelince nakit' },
  { key: 'card', label: 'Gelince kart' },
  { key: 'transfer', label: 'Havale / EFT' },
] as const;

export type SupplierPaymentMethod = (typeof supplierPaymentMethods)[number]['key'];
