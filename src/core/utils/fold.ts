import { lowerTurkish } from './turkish.ts';

const ACCENTED = 'çğıöşüâîûéèëáàäóòíúš';
const PLAIN = 'cgiosuaiueeeaaaooius';

/** What names are compared by: "Citroën" and "CİTROEN" are one, "C" and "C+" are two. */
export const fold = (text: string): string =>
  lowerTurkish(text).replace(/[^a-z0-9+]/g, (letter) => PLAIN[ACCENTED.indexOf(letter)] ?? '');
