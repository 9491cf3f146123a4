import { lowerTurkish } from './turkish.ts';

/**
 * What a search compares. "ISIK" finds "Işık", whatever keyboard it was typed on. Records are saved without invisible
 * characters and doubled blanks, which come along with what is pasted, like marks that are apart from their letters.
 */
export const searchForm = (text: string): string =>
  lowerTurkish(text)
    .normalize('NFD')
    .replaceAll('ı', 'i')
    .replace(/[\p{M}\p{Cf}]/gu, '')
    .replace(/\s+/g, ' ')
    .trim();
