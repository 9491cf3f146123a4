import { clamp } from '~/core/utils/clamp';
import { numbers } from '~/ui/form/numbers';

/** A typed limit in percent; none where nothing was typed, which is no limit. */
export function parseDiscountLimit(typed: string): number | undefined {
  const percent = numbers.whole.read(typed);
  return percent === undefined ? undefined : clamp(percent, 0, 100);
}
