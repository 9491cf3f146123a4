import { withCountry } from './phoneNumbers';

/** "+905321234567" for a Turkish mobile number, however it was typed; none for any other. */
export function toE164(phone: string): string | undefined {
  const number = withCountry(phone);
  return /^905\d{9}$/.test(number) ? `+${number}` : undefined;
}
