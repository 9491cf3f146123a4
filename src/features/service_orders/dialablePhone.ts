import { dialled } from '~/core/utils/phoneNumbers';

/** The number as a dialer takes it; none for one that is hidden behind asterisks, or too short to be one. */
export function dialablePhone(phone: string | undefined): string | undefined {
  if (!phone || phone.includes('*')) return undefined;
  const dialable = dialled(phone);
  return dialable.replaceAll('+', '').length >= 10 ? dialable : undefined;
}
