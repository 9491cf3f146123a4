import { FormatUtils } from './FormatUtils';
import { parseDecimal } from './json';

/** Amounts come as texts and are shown, never added up: the server has done the sums. */
export function tlAmount(amount: string | undefined): string | undefined {
  const lira = parseDecimal(amount ?? '');
  return lira === undefined ? undefined : FormatUtils.tl(lira);
}
