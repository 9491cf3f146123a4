import { digitsOf } from '~/core/utils/digitsOf';
import { dialled } from '~/core/utils/phoneNumbers';

/** A workshop's number as WhatsApp wants it; none when nobody could be reached by it. */
export function whatsappNumber(text: string): string | undefined {
  const digits = digitsOf(dialled(text)).replace(/^0/, '90');
  const number = /^5\d{9}$/.test(digits) ? `90${digits}` : digits;
  return number.length >= 11 && number.length <= 15 ? number : undefined;
}
