const TEXTS = new Map([
  ['quote_center_disabled', 'Teklif talepleri şu an kullanılamıyor.'],
  ['quote_center_banned', "İşletmeniz Teklif Merkezi'nden çıkarıldı; teklif veremezsiniz."],
  ['business_inactive', "İşletmeniz şu an Ravelo'da aktif değil; teklif veremezsiniz."],
  ['window_closed', 'Bu talebin teklif süresi doldu.'],
  ['deadline_passed', 'Size ayrılan teklif süresi doldu. Süreler hesaptan hesaba değişir.'],
  ['dismissed', 'Bu talebi pas geçtiniz; teklif veremezsiniz.'],
  ['not_found', 'Bu talep artık size açık değil.'],
]);

/** Why the workshop can't offer; none for a code that the app does not know. */
export const quoteOfferBlockerText = (code: string | undefined): string | undefined => TEXTS.get(code ?? '');
