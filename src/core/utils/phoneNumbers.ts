import { digitsOf } from './digitsOf.ts';

/** A number without what nobody dials: invisible characters, and the zero of "+90 (0) 532". */
export const typedPhone = (text: string): string => text.replace(/\p{Cf}/gu, '').replace(/(?<=\d\D*)\(0\) */, '');

/**
 * As a dialer takes it: "05321234567", or "+905321234567" where the country was typed. "*" and "#" would make an order
 * to the phone of it.
 */
export const dialled = (phone: string): string =>
  typedPhone(phone)
    .replace(/[^\d+]/g, '')
    .replace(/^00/, '+');

/** "905321234567": with the country that was typed, else with Turkey's. */
export function withCountry(phone: string): string {
  const number = dialled(phone);
  return /^(\+|90)/.test(number) ? digitsOf(number) : `90${number.replace(/^0/, '')}`;
}
