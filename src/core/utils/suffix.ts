import { lowerTurkish } from './turkish.ts';

const ONES = ['sıfır', 'bir', 'iki', 'üç', 'dört', 'beş', 'altı', 'yedi', 'sekiz', 'dokuz'];
const TENS = ['sıfır', 'on', 'yirmi', 'otuz', 'kırk', 'elli', 'altmış', 'yetmiş', 'seksen', 'doksan'];

const VOWELS = 'aıoueiöü';
/** What a narrow vowel becomes after each of them. */
const NARROW = 'ııuuiiüü';

/** What is heard last: "iki" of "34 KLM 482", "elli" of 50. */
function lastWord(text: string): string {
  const [, digit = '', zeros = ''] = /(\d)(0*)$/.exec(text) ?? [];
  if (digit) {
    const place = '0123456789'.indexOf(digit);
    return [ONES[place], TENS[place], 'yüz', 'bin', 'bin', 'bin'][zeros.length] ?? 'milyon';
  }
  const [word = ''] = /\p{L}*$/u.exec(lowerTurkish(text)) ?? [];
  // Letters without a vowel are spelt, and all their names end in one: "tr" is "te re".
  return /[aeıioöuü]/.test(word) ? word : 'e';
}

/**
 * A suffix as it is said after a number, a time or a name: "DA" is "te" after "10:15" and "da" after "Ravelo". Capitals
 * stand for the letters that change; the N is there after a vowel only.
 */
export function suffix(after: string | number, form: 'DA' | 'DAki' | 'DAn' | 'NIn' | 'mI'): string {
  const word = lastWord(String(after));
  const vowel = VOWELS.indexOf(word.replace(/[^aeıioöuü]/g, '').slice(-1));
  return form
    .replace('D', /[çfhkpsşt]$/.test(word) ? 't' : 'd')
    .replace('N', /[aeıioöuü]$/.test(word) ? 'n' : '')
    .replace('A', vowel < 4 ? 'a' : 'e')
    .replace('I', NARROW[vowel]!);
}
