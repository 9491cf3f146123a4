import { digitsOf } from '~/core/utils/digitsOf';

const NAMELESS = 'Müşteri';
const BEFORE_PLATE = `${NAMELESS} · `;

/** What to call a customer who gave no name: every record has one. */
export function fallbackName(name: string, phone: string, plate: string): string {
  return name || phone || (plate ? BEFORE_PLATE + plate : NAMELESS);
}

/** Also a former one, or one that the member may not see beside it. */
const isNumber = (name: string) => digitsOf(name).length >= 10 && !/\p{L}/u.test(name);

/** For greetings and forms: empty where the name is no more than a `fallbackName`. */
export const givenName = (name = ''): string =>
  isNumber(name) || name === NAMELESS || name.startsWith(BEFORE_PLATE) ? '' : name;

/** For lists. Whoever may not see a phone number doesn't read it in place of the name either. */
export const listedName = (name: string, phone = ''): string => (isNumber(name) ? phone || NAMELESS : name);
