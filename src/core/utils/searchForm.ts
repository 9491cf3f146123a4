import { lowerTurkish } from './turkish.ts';

/**
 * What a search compares. "ISIK" finds "Işık", whatever keyboard it was typed on. Records are saved without invisible
 * characters and doubled blanks, which come along with what is pasted.
 */
export const searchForm = (text: string): string =>
  lowerTurkish(text)
    .replaceAll('ı', 'i')
    .replace(/\p{Cf}/gu, '')
    .replace(/\s+/g, ' ')
    .trim();
