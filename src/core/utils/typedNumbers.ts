import { parseDecimal } from './json';

const GROUPED = /^[+-]?[1-9]\d{0,2}(\.\d{3})+(,\d*)?$/;

/** A typed quantity or measurement: "2,5" and "2.5" are the same, "1.250" is one and a quarter. None for no number. */
export const parseQuantity = (text: string): number | undefined => parseDecimal(text.trim().replaceAll(',', '.'));

/** What a field begins with whose text is read as money: after a point, three decimals would be thousands. */
export const amountText = (amount: number | undefined): string => String(amount ?? '').replace(/\.(?=\d{3}$)/, ',');

/**
 * A typed sum of money. The app writes 1250 as "1.250" itself, so that points between groups of three part thousands.
 */
export function parseAmount(text: string): number | undefined {
  const typed = text.trim();
  return parseQuantity(GROUPED.test(typed) ? typed.replaceAll('.', '') : typed);
}
