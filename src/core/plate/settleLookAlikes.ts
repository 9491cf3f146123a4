import type { OcrLine, Sign } from '~/core/reading/OcrLine';
import { inForeignForm, type Mark } from './foreignForms';
import { PlateFormatter } from './PlateFormatter';
import { PlateTextExtractor } from './PlateTextExtractor';

interface Spelling {
  readonly text: string;
  readonly likelihood: number;
  /** Only such characters were exchanged as are hardly told apart on any plate. */
  readonly modest: boolean;
}

const LEAST_CERTAINTY = 0.001;
const MOST_SPELLINGS = 64;
/** What a change between letters and digits within a group costs: it makes the spelling 30 times less likely. */
const CHANGE = Math.log(30);
/**
 * On most plates these pairs are one drawing, whatever the recogniser believes to see: how certain the other one is.
 */
const ONE_DRAWING: Readonly<Record<string, number>> = { '0O': 0.04, '1I': 0.01 };
/** Badges such as "320D" look like plates of some country, but are shorter. */
export const SHORTEST_PLATE = 6;
const LONGEST_PLATE = 10;

const SMALL_LETTER = /[a-z]/;
const LETTER = /[A-Z]/;
const ON_PLATES = /^[A-Z0-9 ·•.:-]+$/;
/** "123.456", "1.6" and "12:45" stand on no plate. */
const AMOUNT = /\d[.,:]\d{1,3}(?!\d)/;
const TURKISH_GROUPS = /^ *\d{2} *[A-Z]{1,3} *\d{2,5} *$/;

/**
 * Decides between letters and digits that look alike by what stands around them: "34 B0M 34" is "34 BOM 34". A line
 * that holds no whole plate stays as it is written.
 */
export function settleLookAlikes({ text, signs = signsOf(text), box }: OcrLine): OcrLine {
  const characters = signs.filter(({ character }) => /[A-Z0-9]/.test(character));
  if (characters.length > LONGEST_PLATE || AMOUNT.test(text)) return { text, box };
  const likeliest = likeliestPlate(signs);
  const isForeign = characters.some(({ character }) => LETTER.test(character)) && !holdsTurkish(likeliest);
  const settled = (isForeign && inForeignForm(marksOf(signs))) || likeliest;
  const { plate = '' } = PlateTextExtractor.read([settled]) ?? {};
  // "87874 km" and "i20 Active" would make foreign plates, if it weren't for their small letters.
  const isPlate =
    PlateTextExtractor.isTurkishPlate(plate) || (plate.length >= SHORTEST_PLATE && !SMALL_LETTER.test(text));
  return { text: isPlate ? settled.replace(/ +/g, ' ').trim() : text, box };
}

/** For a recogniser that gives no more than the text. */
const signsOf = (text: string): Sign[] =>
  Array.from(ON_PLATES.test(text) ? text : '', (character) => ({ character, certainties: new Map([[character, 1]]) }));

function likeliestPlate(signs: readonly Sign[]): string {
  let spellings: Spelling[] = [{ text: '', likelihood: 0, modest: true }];
  for (const sign of signs) {
    const options = optionsFor(sign);
    spellings = spellings
      .flatMap(({ text, likelihood, modest }) =>
        options.map((option) => ({
          text: text + option.text,
          likelihood: likelihood + option.likelihood,
          modest: modest && option.modest,
        })),
      )
      .sort((a, b) => b.likelihood - a.likelihood)
      .slice(0, MOST_SPELLINGS);
  }
  const best = spellings.reduce((a, b) => (worthOf(b) > worthOf(a) ? b : a));
  // Digits alone may be the letters "O" and "I" of a Turkish plate; as a foreign one they would be a mere guess.
  const onlyDigits = signs.every(({ character }) => !LETTER.test(character));
  if (!onlyDigits && !isTurkish(best)) return best.text;
  // "34 A0 1234" has a blank where "34 A 01234" has none.
  const grouped = spellings.find((spelling) => isTurkish(spelling) && TURKISH_GROUPS.test(spelling.text));
  return grouped?.text ?? (onlyDigits ? '' : best.text);
}

const holdsTurkish = (text: string) => PlateTextExtractor.extractFromLines([text]) !== undefined;

function marksOf(signs: readonly Sign[]): Mark[] {
  const marks: Mark[] = [];
  let gap: Mark['gap'] = '';
  for (const sign of signs) {
    if (/[A-Z0-9]/.test(sign.character)) {
      marks.push({
        characters: optionsFor(sign)
          .map(({ text }) => text)
          .join(''),
        gap,
      });
      gap = '';
    } else if (gap !== '-') gap = sign.character === ' ' ? ' ' : '-';
  }
  return marks;
}

const isTurkish = ({ text }: Spelling) => PlateTextExtractor.isTurkishPlate(PlateFormatter.normalize(text));

function optionsFor({ character, certainties }: Sign): Spelling[] {
  if (!/[A-Z0-9-]/.test(character)) return [{ text: ' ', likelihood: 0, modest: true }];
  const asRead = { text: character, likelihood: Math.log(certainties.get(character) ?? 1), modest: true };
  const others = PlateTextExtractor.alternativesFor(character).map((other) => {
    const least = ONE_DRAWING[[character, other].sort().join('')];
    const certainty = Math.max(certainties.get(other) ?? 0, least ?? 0);
    return { text: other, likelihood: Math.log(certainty), modest: least !== undefined };
  });
  return [asRead, ...others.filter(({ likelihood }) => likelihood > Math.log(LEAST_CERTAINTY))];
}

function worthOf(spelling: Spelling): number {
  const { text, likelihood, modest } = spelling;
  if (isTurkish(spelling)) return likelihood;
  if (!modest) return Number.NEGATIVE_INFINITY;
  const changes = text.match(/(?<=\d)[A-Z]|(?<=[A-Z])\d/g)?.length ?? 0;
  return likelihood - changes * CHANGE;
}
