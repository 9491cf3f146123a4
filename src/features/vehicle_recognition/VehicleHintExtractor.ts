import { digitsOf } from '~/core/utils/digitsOf';
import { fold } from '~/core/utils/fold';
import { VehicleCatalog } from '~/domain/entities/VehicleCatalog';
import { VehiclePhotoPreparer } from './VehiclePhotoPreparer';

const MOST_HINTS = 8;
const LONGEST_LINE = 30;
const MOST_DIGITS = 4;

/** An engine size such as "1.6", or one of the words that stand on a car's boot. */
const BADGE =
  /(^|[^\p{L}\p{N}])(\d\.\d|tdi|tsi|tfsi|dci|hdi|bluehdi|cdi|crdi|multijet|jtd|e-hdi|hybrid|hev|phev|ev|electric|e-tron|4x4|4motion|quattro|xdrive|4matic|amg|gti|gt|rs|st|turbo|diesel|lpg|sport|cabrio|coupe)($|[^\p{L}\p{N}])/iu;
const BADGE_WORDS = new Set(
  (
    'tdi tsi tfsi dci hdi bluehdi cdi crdi multijet jtd hybrid hev phev ev electric tron 4x4 4motion quattro xdrive ' +
    '4matic amg gti gt rs st turbo diesel lpg sport cabrio coupe'
  ).split(' '),
);

const isNumber = (word: string) => /^[0-9]+$/.test(word);

const wordsOf = (text: string) =>
  text
    .split(/[^\p{L}\p{N}+]+/u)
    .map(fold)
    .filter(Boolean);

/** Whether the words stand in the text next to each other. */
const contains = (text: readonly string[], words: readonly string[]) =>
  text.some((_, start) => words.every((word, i) => text[start + i] === word));

/** Makes and models, as they are recognised among other words. */
class TermIndex {
  /** Each word of any name. */
  readonly vocabulary = new Set<string>();
  readonly #names: string[][] = [];

  constructor(terms: readonly string[]) {
    for (const words of terms.map(wordsOf)) {
      for (const word of words) this.vocabulary.add(word);
      const name = words.join('');
      // A model called "3" would be found on every car.
      if (name.length >= (isNumber(name) ? 3 : 2)) this.#names.push(words);
    }
  }

  matches(words: readonly string[]): boolean {
    return this.#names.some((name) => contains(words, name));
  }
}

/** The line without its ornaments, when it speaks of nothing but a vehicle. */
function qualify(line: string, index: TermIndex): string | undefined {
  const cleaned = line
    .replace(/[^\p{L}\p{N} .+-]/gu, ' ')
    .replace(/\s+/g, ' ')
    .trim();
  const digits = digitsOf(cleaned).length;
  if (cleaned.length < 2 || cleaned.length > LONGEST_LINE || digits > MOST_DIGITS) return undefined;
  if ([line, cleaned].some(VehiclePhotoPreparer.looksLikePlate)) return undefined;

  const words = wordsOf(cleaned);
  const isVehicleWord = (word: string) =>
    word.length <= 2 || isNumber(word) || BADGE_WORDS.has(word) || index.vocabulary.has(word);
  if (!words.every(isVehicleWord)) return undefined;
  return BADGE.test(cleaned) || index.matches(words) ? cleaned : undefined;
}

/** Tells the lines on a photo that name the vehicle from dealers' stickers, shop signs and plates. */
export const VehicleHintExtractor = {
  /** The makes and models that may be read on a vehicle of this kind. */
  catalogTerms(catalog: VehicleCatalog | undefined, kind?: string): string[] {
    const brands = catalog?.brands[VehicleCatalog.effectiveKind(kind)] ?? [];
    return brands.flatMap(({ name, models }) => [name, ...models]);
  },

  /** What helps to recognise the vehicle, each only once. */
  extract(lines: readonly string[], terms: readonly string[]): string[] {
    const index = new TermIndex(terms);
    const hints = new Map<string, string>();
    for (const line of lines) {
      const hint = qualify(line, index);
      const key = hint && fold(hint);
      if (key && !hints.has(key)) hints.set(key, hint);
    }
    return [...hints.values()].slice(0, MOST_HINTS);
  },

  /** The lines that may be seen on the photo, just as they were read. */
  vehicleLines(lines: readonly string[], terms: readonly string[]): string[] {
    const index = new TermIndex(terms);
    return lines.filter((line) => qualify(line, index) !== undefined);
  },
};
