import { parseDecimal } from '~/core/utils/json';

const THOUSANDS = /^\d{1,3}(\.\d{3})+$/;

/** A typed price in lira: "1.250,50 ₺", "12.345" and "1500.5" alike. None for what is no number. */
export function parseQuoteAmount(typed: string): number | undefined {
  const text = typed.replace(/[₺\s]/g, '');
  if (text.includes(',')) return parseDecimal(text.replaceAll('.', '').replaceAll(',', '.'));
  return parseDecimal(THOUSANDS.test(text) ? text.replaceAll('.', '') : text);
}
