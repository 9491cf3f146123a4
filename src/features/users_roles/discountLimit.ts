import { clamp } from '~/core/utils/clamp';
import { parseWhole } from '~/core/utils/typedNumbers';

/** A typed limit in percent; none where nothing was typed, which is no limit. */
export function parseDiscountLimit(typed: string): number | undefined {
  const percent = parseWhole(typed);
  return percent === undefined ? undefined : clamp(percent, 0, 100);
}
