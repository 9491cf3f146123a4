import { PlateTextExtractor } from '~/core/plate/PlateTextExtractor';

/** A character as it was recognised. */
export interface Sign {
  readonly character: string;
  /** How certain it is, from 0 to 1, that another one stands there. */
  readonly certaintyOf: (character: string) => number;
}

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
/** On most plates the letter O and the zero are one drawing, whatever the network believes to see. */
const LETTER_O_OR_ZERO = 0.04;

/** Decides between letters and digits that look alike by what stands around them: "34 B0M 34" is "34 BOM 34". */
export function settleLookAlikes(signs: readonly Sign[]): string {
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
  return spellings.reduce((best, next) => (worthOf(next) > worthOf(best) ? next : best)).text;
}

function optionsFor({ character, certaintyOf }: Sign): Spelling[] {
  const asRead = { text: character, likelihood: Math.log(certaintyOf(character)), modest: true };
  const others = PlateTextExtractor.alternativesFor(character)
    .filter((other) => certaintyOf(other) > LEAST_CERTAINTY)
    .map((other) => {
      const pair = [character, other].sort().join('');
      const certainty = Math.max(certaintyOf(other), pair === '0O' ? LETTER_O_OR_ZERO : 0);
      return { text: other, likelihood: Math.log(certainty), modest: pair === '0O' || pair === '1I' };
    });
  return [asRead, ...others];
}

function worthOf({ text, likelihood, modest }: Spelling): number {
  if (PlateTextExtractor.isTurkishPlate(text.replace(/[^A-Z0-9]/g, ''))) return likelihood;
  if (!modest) return Number.NEGATIVE_INFINITY;
  const changes = text.match(/(?<=\d)[A-Z]|(?<=[A-Z])\d/g)?.length ?? 0;
  return likelihood - changes * CHANGE;
}
