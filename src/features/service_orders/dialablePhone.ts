/** The number as a dialer takes it; none for one that is hidden behind asterisks, or too short to be one. */
export function dialablePhone(phone: string | undefined): string | undefined {
  if (!phone || phone.includes('*')) return undefined;
  const dialable = phone.replace(/[^0-9+]/g, '');
  return dialable.replaceAll('+', '').length >= 10 ? dialable : undefined;
}
