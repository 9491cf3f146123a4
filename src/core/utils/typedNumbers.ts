import { parseDecimal } from './json';

/** Thousands in groups of three, and what stands between them: never the same as before the decimals. */
const GROUPED = /^[+-]?[1-9]\d{0,2}([\s.,])\d{3}(?:\1\d{3})*(?:(?!\1)[.,]\d*)?$/;
/** One point or comma before three digits may part either. */
const UNCLEAR = /^[+-]?[1-9]\d{0,2}[.,]\d{3}$/;
const CURRENCY = /^([+-]?)\s*(?:₺|TL)\s*|\s*(?:₺|TL)$/gi;

function numberIn(typed: string): number | undefined {
  const [, separator = ''] = GROUPED.exec(typed) ?? [];
  const number = parseDecimal(typed.replaceAll(separator, '').replace(',', '.'));
  return Number.isFinite(number) ? number : undefined;
}

/** A typed quantity or measurement: "2,5" and "2.5" are the same, "1.250" is one and a quarter. None for no number. */
export function parseQuantity(text: string): number | undefined {
  const typed = text.trim();
  return UNCLEAR.test(typed) ? parseDecimal(typed.replace(',', '.')) : numberIn(typed);
}

/**
 * A typed sum of money, also as the app writes it: "₺1.250,50". None for "1,250": where kuruş have two digits, it may
 * well be meant for a thousand times as much.
 */
export function parseAmount(text: string): number | undefined {
  const typed = text.trim().replace(CURRENCY, '$1');
  return UNCLEAR.test(typed) && typed.includes(',') ? undefined : numberIn(typed);
}

/** A typed number of kilometres, days or pieces: "120.000" and "120 000" are the same. None for a fraction. */
export function parseWhole(text: string): number | undefined {
  const number = parseAmount(text);
  return Number.isInteger(number) ? number : undefined;
}

/** What a field begins with whose text is read as money: after a point, three decimals would be thousands. */
export const amountText = (amount: number | undefined): string => String(amount ?? '').replace(/\.\d{3}$/, '$&0');
