import { clamp } from '~/core/utils/clamp';
import { parseInteger } from '~/core/utils/json';

/** A typed limit in percent; none where nothing was typed, which is no limit. */
export function parseDiscountLimit(typed: string): number | undefined {
  const percent = parseInteger(typed.trim());
  return percent === undefined ? undefined : clamp(percent, 0, 100);
}

/** What cannot be read must not pass for no limit at all. */
export const discountLimitError = (typed: string): string | undefined =>
  !typed.trim() || parseDiscountLimit(typed) !== undefined ? undefined : 'Tam sayı yazın ya da boş bırakın.';
