import { digitsOf } from '~/core/utils/digitsOf';
import { atLeast } from '~/ui/form/atLeast';

/** What is wrong with a customer's phone number, if anything. None at all is fine. */
export function checkPhone(phone: string): string | undefined {
  const digits = digitsOf(phone);
  // The zero that is dialled first is none of the ten.
  return digits && digits.replace(/^0/, '').length < 10 ? 'Geçerli telefon girin' : undefined;
}

const checkLength = atLeast(10, 'Geçerli telefon girin');

/** For a form that needs one. */
export const requirePhone = (phone: string): string | undefined => checkLength(phone) ?? checkPhone(phone);
