import type { ReviewOpenLink } from '~/domain/entities/ReviewOpenLink';

/** What must be said wherever a workshop asks for a review. */
export const ASKING_RULE =
  'Yorum yalnız karşılıksız rica edilebilir: indirim, puan ya da başka bir menfaat karşılığında yorum istemek yasaktır.';

const SEND_IT = "Müşterilerinize WhatsApp'tan bu linki gönderin; linke tıklayan yorum yazabilir.";

/** What the link is for, and when customers see what is written with it. */
export const reviewLinkPurpose = ({ publishesImmediately }: ReviewOpenLink): string =>
  publishesImmediately
    ? `${SEND_IT} Bu yorumlar vitrinde “Davetle” etiketiyle görünür. İş kaydından gelen yorumlarda “İşe bağlı” yazar.`
    : `${SEND_IT} Bu yorumlar “Davetle” etiketini taşır ama hizmet alımı doğrulanana kadar vitrininizde ve puanınızda ` +
      'görünmez; aşağıda “Doğrulama bekliyor (yayında değil)” olarak durur. İş kaydından gelen (“İşe bağlı”) yorumlar ' +
      'hemen yayınlanır.';

export const reviewLinkLimits = ({ cooldownDays, dailyCap }: ReviewOpenLink): string =>
  `Aynı cihazdan işletmenize ${cooldownDays} günde bir yorum yazılabilir; günde en çok ${dailyCap} link yorumu ` +
  `alınır. ${ASKING_RULE}`;
