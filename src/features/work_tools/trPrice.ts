import { parseDecimal } from '~/core/utils/json';

const PRICE = /^\d{1,3}(\.\d{3})*(,\d{1,2})?$|^\d+([.,]\d{1,2})?$/;
const GROUPED = /^\d{1,3}(\.\d{3})+$/;

/** "1.250,5", without a currency. */
export function formatTrPrice(price: number): string {
  const [whole, hundredths] = price.toFixed(2).split('.') as [string, string];
  const decimals = hundredths.replace(/0+$/, '');
  return whole.replace(/\B(?=(\d{3})+$)/g, '.') + (decimals && `,${decimals}`);
}

/** None for an empty text, `NaN` for one that is no price. */
export function parseTrPrice(text: string): number | undefined {
  const typed = text.replace(/\s|₺|TL/gi, '');
  if (!typed) return undefined;
  if (!PRICE.test(typed)) return Number.NaN;
  const areThousands = typed.includes(',') || GROUPED.test(typed);
  return parseDecimal((areThousands ? typed.replaceAll('.', '') : typed).replace(',', '.'));
}
