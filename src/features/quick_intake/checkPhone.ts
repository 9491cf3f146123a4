import { digitsOf } from '~/core/utils/digitsOf';

/** What is wrong with a customer's phone number, if anything. None at all is fine. */
export function checkPhone(phone: string): string | undefined {
  const digits = digitsOf(phone).length;
  return digits > 0 && digits < 10 ? 'Geçerli telefon girin' : undefined;
}
