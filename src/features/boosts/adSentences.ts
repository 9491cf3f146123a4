/** What several places say of an ad, in the same words. */
export const QUEUE_FULL =
  'Bu türde bir reklamınız yayında, bir tane de sırada. Sıradaki başladıktan sonra yenisini alabilirsiniz.';

export const TOO_FEW_POINTS = 'Puanınız bu paket için yetmiyor.';

export const NO_REFUND_BEFORE_START =
  'Başlamadan geri çekebilirsiniz; kendi isteğinizle geri çekerseniz harcanan puan iade edilmez.';

export const REVIEW_HOURS = 'Görselleri aynı iş günü içinde inceliyoruz (Pazartesi-Cumartesi 09.00-18.00).';
