import { parseAmount } from '~/core/utils/typedNumbers';

/** For fields that may stay empty, but hold no text that would count as nothing. */
export const checkAmount = (text: string): string | undefined =>
  !text.trim() || parseAmount(text) !== undefined ? undefined : 'Geçerli bir tutar girin';
