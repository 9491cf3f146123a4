import { FormatUtils } from '~/core/utils/FormatUtils';
import type { ReviewInvite } from '~/domain/entities/ReviewInvite';

const BY_HAND = "Linki WhatsApp'tan ya da kopyalayarak gönderin.";

/** Whether the customer has the invite by e-mail already; none when the server doesn't say. */
export function reviewInviteEmailStatus({ emailState, emailedAt }: ReviewInvite): string | undefined {
  switch (emailState) {
    case 'sent':
      return emailedAt ? `E-postayla gönderildi (${FormatUtils.date(emailedAt)}).` : 'E-postayla gönderildi.';
    case 'no_email':
      return `E-posta gönderilmedi: müşterinin e-posta adresi kayıtlı değil. ${BY_HAND}`;
    case 'no_consent':
      return `E-posta gönderilmedi: müşterinin yorum ricası (ticari ileti) izni yok. ${BY_HAND}`;
    default:
      return undefined;
  }
}
