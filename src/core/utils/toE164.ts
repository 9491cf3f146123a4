import { digitsOf } from './digitsOf';
/** "+905321234567" for a Turkish mobile number, however it was typed; none for any other. */
export function toE164(phone: string): string | undefined {
  const digits = digitsOf(phone);
  const national = digits.length === 12 ? digits.replace(/^90/, '') : digits;
  const subscriber = national.replace(/^0/, '');
  return /^5\d{9}$/.test(subscriber) ? `+90${subscriber}` : undefined;
}
