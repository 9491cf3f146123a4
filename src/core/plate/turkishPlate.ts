import { PlateFormatter } from './PlateFormatter';

/** A Turkish plate found in recognised text. */
interface TurkishMatch {
  /** Compact. */
  readonly plate: string;
  readonly fixedFrom: ReadonlyMap<number, string>;
  readonly lineIndices: readonly number[];
  /** The text runs straight on behind it. */
  readonly incomplete: boolean;
}

/** Lines read as one text, compact. */
interface Candidate {
  readonly text: string;
  /** The text with all that may be a digit read as one, and with all that may be a letter. */
  readonly digits: string;
  readonly letters: string;
  /** Where in the text something stood between two characters. */
  readonly breaks: ReadonlySet<number>;
  readonly lineIndices: readonly number[];
}

/** How many digits may follow one, two and three letters, the most first. */
const DIGIT_COUNTS = [
  [5, 4],
  [4, 3],
  [4, 3, 2],
];
const MOST_FIXES = 2;

const table = (pairs: string) => new Map(pairs.split(' ').map((pair) => [pair[0], pair[1]]));

const DIGIT_FOR = table('O0 D0 Q0 U0 I1 L1 J1 Z2 S5 G6 T7 B8');
const LETTER_FOR = table('0O 1I 2Z 4A 5S 6G 7T 8B');

const PLATE = /^(\d{2})([A-Z]{1,3})(\d{2,5})$/;
const START = /^(\d{2})[A-Z]{1,3}\d*$/;
const END = /^\d?[A-Z]{1,3}\d{2,5}$/;
const PROVINCE = /^(0[1-9]|[1-7]\d|8[01])$/;
const DIGIT = /\d/;
const DIGITS = /^\d+$/;
const LETTERS = /^[A-Z]+$/;
const BETWEEN_CHARACTERS = /[^A-Za-z0-9ıİ]+/;

const asDigits = (text: string) => text.replace(/[A-Z]/g, (letter) => DIGIT_FOR.get(letter) ?? letter);
const asLetters = (text: string) => text.replace(/\d/g, (digit) => LETTER_FOR.get(digit) ?? digit);

/** Two digits, letters, digits: whether such a plate can exist is another question. */
export const hasTurkishForm = (plate: string): boolean => PLATE.test(plate);

/** Stricter than `PlateFormatter.isValid`: the number of digits has to suit the letters. */
export function isTurkishPlate(plate: string): boolean {
  const [, province = '', letters = '', digits = ''] = PLATE.exec(plate) ?? [];
  return PROVINCE.test(province) && DIGIT_COUNTS[letters.length - 1]!.includes(digits.length);
}

/** Whether it looks like a Turkish plate with its beginning or its end missing. */
export function isPartOfTurkishPlate(plate: string): boolean {
  if (plate.length < 4 || plate.length > 9) return false;
  const province = START.exec(plate)?.[1];
  return province ? PROVINCE.test(province) && !isTurkishPlate(plate) : END.test(plate);
}

function readAsOne(text: string, lineIndices: readonly number[]): Candidate {
  const breaks = new Set<number>();
  let compact = '';
  for (const group of text.split(BETWEEN_CHARACTERS)) {
    breaks.add(compact.length);
    compact += PlateFormatter.normalize(group);
  }
  return { text: compact, digits: asDigits(compact), letters: asLetters(compact), breaks, lineIndices };
}

/** Every line, and every two and three that follow each other: plates may be written on several lines. */
function candidates(lines: readonly string[], reversedPairs: boolean): Candidate[] {
  const found = lines.map((line, i) => readAsOne(line, [i]));
  for (let i = 0; i + 1 < lines.length; i++) {
    const [first, second, third] = lines.slice(i, i + 3);
    found.push(readAsOne(`${first} ${second}`, [i, i + 1]));
    if (reversedPairs) found.push(readAsOne(`${second} ${first}`, [i, i + 1]));
    if (third !== undefined) found.push(readAsOne(`${first} ${second} ${third}`, [i, i + 1, i + 2]));
  }
  return found;
}

const isBetter = (a: TurkishMatch, b: TurkishMatch | undefined) =>
  !b ||
  (Number(a.incomplete) - Number(b.incomplete) ||
    a.fixedFrom.size - b.fixedFrom.size ||
    b.plate.length - a.plate.length ||
    a.lineIndices.length - b.lineIndices.length) < 0;

function matchAt(candidate: Candidate, start: number): TurkishMatch | undefined {
  const { text, breaks, lineIndices } = candidate;
  const lettersAt = start + 2;
  const province = candidate.digits.slice(start, lettersAt);
  if (!PROVINCE.test(province) || DIGIT.test(text.charAt(start - 1))) return undefined;

  let best: TurkishMatch | undefined;
  for (const [i, digitCounts] of DIGIT_COUNTS.entries()) {
    const numberAt = lettersAt + i + 1;
    const letters = candidate.letters.slice(lettersAt, numberAt);
    if (numberAt > text.length || !LETTERS.test(letters)) break;
    const onlyFixes = DIGITS.test(text.slice(lettersAt, numberAt));
    const number = onlyFixes ? undefined : readNumber(candidate, numberAt, digitCounts);
    if (!number) continue;

    const plate = province + letters + number;
    const end = start + plate.length;
    const fixedFrom = differences(plate, text.slice(start, end));
    const match = { plate, fixedFrom, lineIndices, incomplete: end < text.length && !breaks.has(end) };
    if (isBetter(match, best)) best = match;
  }
  return best && best.fixedFrom.size <= MOST_FIXES ? best : undefined;
}

/** The digits that end a plate. Here, and not in the province, an "A" may be a 4. */
function readNumber({ text, digits }: Candidate, start: number, digitCounts: readonly number[]): string | undefined {
  for (const count of digitCounts) {
    const end = start + count;
    if (end > text.length || DIGIT.test(text.charAt(end))) continue;
    const number = digits.slice(start, end).replaceAll('A', '4');
    if (DIGITS.test(number)) return number;
  }
  return undefined;
}

function differences(plate: string, recognised: string): Map<number, string> {
  const fixes = new Map<number, string>();
  for (let i = 0; i < plate.length; i++) {
    if (plate[i] !== recognised[i]) fixes.set(i, recognised[i]!);
  }
  return fixes;
}

/** The Turkish plate that the lines hold most plainly. */
export function bestTurkish(
  lines: readonly string[],
  { reversedPairs = false }: { reversedPairs?: boolean } = {},
): TurkishMatch | undefined {
  let best: TurkishMatch | undefined;
  for (const candidate of candidates(lines, reversedPairs)) {
    for (let start = 0; start < candidate.text.length; start++) {
      const match = matchAt(candidate, start);
      if (match && isBetter(match, best)) best = match;
    }
  }
  return best;
}
