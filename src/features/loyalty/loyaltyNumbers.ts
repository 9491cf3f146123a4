/*
 * Writes loyalty numbers and lira amounts the Turkish way, dropping decimals that would round
 * away.
 */
import { FormatUtils } from '~/core/utils/FormatUtils';
import { turkishNumber } from '~/core/utils/turkishNumber';

export { parseAmount as parseTrNumber } from '~/core/utils/typedNumbers';

const isNearlyWhole = (n: number, tolerance: number) => Math.abs(n - Math.round(n)) < tolerance;

/**
 * The second tolerance is ten times the first because `n` is too. 12.5 becomes 125 and needs one
 * decimal; 10.05 becomes 100.5 and needs two, while 2.999 needs none.
 */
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
