import { FormatUtils } from '~/core/utils/FormatUtils';
import { parseDecimal } from '~/core/utils/json';
import { turkishNumber } from '~/core/utils/turkishNumber';

const THOUSANDS = /^\d{1,3}(\.\d{3})+$/;

/** A number as Turkish writes it: "1.234,5", "1.500" and "12.5". None for anything else. */
export function parseTrNumber(text: string): number | undefined {
  const typed = text.trim();
  if (typed.includes(',')) return parseDecimal(typed.replaceAll('.', '').replace(',', '.'));
  return parseDecimal(THOUSANDS.test(typed) ? typed.replaceAll('.', '') : typed);
}

const isNearlyWhole = (n: number, tolerance: number) => Math.abs(n - Math.round(n)) < tolerance;

function decimalsOf(n: number): number {
  if (isNearlyWhole(n, 0.005)) return 0;
  return isNearlyWhole(n * 10, 0.05) ? 1 : 2;
}

/** "1.234.567", "12,5", "10,05" */
export function loyaltyNumber(n: number): string {
  const decimals = decimalsOf(n);
  return turkishNumber({ least: decimals, most: decimals })(n);
}

/** "₺250", "₺1.234,50" */
export const loyaltyMoney = (n: number): string => FormatUtils.tl(isNearlyWhole(n, 0.005) ? Math.round(n) : n);
