import type { OcrLine } from '~/core/reading/OcrLine';
import { digitsOf } from '~/core/utils/digitsOf';
import { Rect } from '~/core/utils/Rect';

const ODOMETER = new Set(['ODO', 'ODOMETER', 'TOTAL', 'TOT', 'TOPLAM']);
/** What else a dashboard counts: trips, range, consumption, service, time, speed and temperature. */
const OTHERS = new Set(
  (
    'TRIP TRP A B MENZIL RANGE KALAN MESAFE DTE AVG ORT ORTALAMA TUKETIM ECO SERVIS SERVICE BAKIM BAKIMA INSPECTION ' +
    'OIL YAG GUNLUK YOLCULUK SURE SAAT DK HIZ TEMP SICAKLIK DIS L LT MI MILE MILES MPH RPM KMH'
  ).split(' '),
);

const OTHER_UNIT = /KM\s*\/\s*H|\/\s*MIN\b|X\s*1000|L\s*\/\s*100/;
/** Times, temperatures, percentages and decimal numbers. */
const NO_READINGS = [
  /(?<!\d)\d{1,2}\s*:\s*\d{2}(?!\d)/g,
  /-?\d+(?:[.,]\d+)?\s*°\s*[CF]?/g,
  /\d+(?:[.,]\d+)?\s*%/g,
  /(?<![\d.,])\d+(?:\.\d{1,2}|,\d+)(?![\d.,])/g,
];
const NUMBER = /(?<![\d.,])\d{1,3}(?:\.\d{3})+(?![\d.,])|(?<![\d.,])\d+(?![\d.,])/g;
/** Where nothing else can be meant, thousands may also be set off by blanks. */
const SPACED_NUMBER = /(?<![\d.,])\d{1,3}(?:[ .]\d{3})+(?![\d.,])|(?<![\d.,])\d+(?![\d.,])/g;
const KM_FOLLOWS = /^\s*KM\b/;
const NOTHING_ELSE = /^(?:\d{1,3}(?:\.\d{3})+|\d+)$/;

const MOST_DIGITS = 7;
const HIGHEST = 2_000_000;
/** Lower numbers beside "km" are rather trips or ranges. */
const LEAST_WITH_UNIT = 2_000;
const LEAST_WITHOUT = 10_000;
/** How many times larger than the next one a reading must be to be the odometer's. */
const FAR_LARGER = 10;
const LONGEST_LABEL = 3;

const MARKED = 'ıİişŞğĞüÜöÖçÇ';
const PLAIN = 'IIISSGGUUOOCC';

const capitalsOf = (text: string) =>
  text
    .replace(/[ıİişŞğĞüÜöÖçÇ]/g, (letter) => PLAIN[MARKED.indexOf(letter)]!)
    .toUpperCase()
    .trim();

const hasDigit = (text: string) => /[0-9]/.test(text);

/** "123456KM" also counts as "KM". */
function wordsOf(text: string): string[] {
  const words = text.split(/[^A-Z0-9]+/).filter(Boolean);
  return [...new Set(words.flatMap((word) => (word.endsWith('KM') ? [word, 'KM'] : [word])))];
}

/** The number that stands beside the label, in the same row. */
function nearestNumber(label: Rect, numbers: readonly OcrLine[]): OcrLine | undefined {
  if (Rect.isEmpty(label)) return undefined;
  const gapTo = ({ box }: OcrLine) => Math.max(0, label.left - box.right, box.left - label.right);
  const beside = numbers.filter((line) => {
    const { box } = line;
    if (Rect.isEmpty(box)) return false;
    const height = Math.max(Rect.height(label), Rect.height(box));
    return Math.abs(Rect.centerY(label) - Rect.centerY(box)) <= 0.6 * height && gapTo(line) <= 3 * height;
  });
  return beside.toSorted((a, b) => gapTo(a) - gapTo(b))[0];
}

/** What is written right above the number, such as "Bakıma kalan". */
function captionOf({ box }: OcrLine, lines: readonly OcrLine[]): string[] {
  const gapTo = (other: OcrLine) => box.top - other.box.bottom;
  const [nearest] = lines
    .filter((line) => line.box.left < box.right && box.left < line.box.right && Rect.centerY(line.box) < box.top)
    .sort((a, b) => gapTo(a) - gapTo(b));
  if (!nearest || hasDigit(nearest.text)) return [];
  const height = Math.max(Rect.height(nearest.box), Rect.height(box));
  return gapTo(nearest) <= 1.5 * height ? wordsOf(nearest.text) : [];
}

/** The readings that a line may show, and whether it says that they are the odometer's. */
function readingsIn(text: string, labels: readonly string[], caption: readonly string[]) {
  const words = [...wordsOf(text), ...labels];
  const isNamed = words.some((word) => ODOMETER.has(word));
  const isOther = [...words, ...(isNamed ? [] : caption)].some((word) => OTHERS.has(word));
  if (isOther || OTHER_UNIT.test(text)) return { isNamed, readings: [] };

  const cleaned = NO_READINGS.reduce((rest, pattern) => rest.replace(pattern, ' ; '), text);
  const hasUnit = words.includes('KM');
  const numbers = [...cleaned.matchAll(isNamed || hasUnit ? SPACED_NUMBER : NUMBER)];
  const isSingle = numbers.length === 1;
  const leastFor = (end: number) => {
    if (isNamed && isSingle) return 1;
    if (KM_FOLLOWS.test(cleaned.slice(end)) || (hasUnit && isSingle)) return LEAST_WITH_UNIT;
    return isSingle && NOTHING_ELSE.test(text) ? LEAST_WITHOUT : Infinity;
  };
  const readings = numbers.flatMap(({ 0: number, index }) => {
    const digits = digitsOf(number);
    const reading = Number(digits);
    const isPossible = digits.length <= MOST_DIGITS && reading <= HIGHEST;
    return isPossible && reading >= leastFor(index + number.length) ? [reading] : [];
  });
  return { isNamed: isNamed && isSingle, readings };
}

/** Tells the total of kilometres from all else that a dashboard shows. */
export const OdometerExtractor = {
  /** None rather than a guess. */
  extract(lines: readonly OcrLine[]): number | undefined {
    const folded = lines.map(({ text, box }) => ({ text: capitalsOf(text), box }));
    const numbers = folded.filter(({ text }) => hasDigit(text));
    // "ODO" and "km" often stand apart from their number.
    const labels = new Map<OcrLine, string[]>();
    for (const { text, box } of folded) {
      const words = hasDigit(text) ? [] : wordsOf(text);
      const number = words.length > 0 && words.length <= LONGEST_LABEL ? nearestNumber(box, numbers) : undefined;
      if (number) labels.set(number, [...(labels.get(number) ?? []), ...words]);
    }

    const found = numbers.map((line) => readingsIn(line.text, labels.get(line) ?? [], captionOf(line, folded)));
    const distinct = (named: boolean) => [
      ...new Set(found.filter(({ isNamed }) => isNamed === named).flatMap(({ readings }) => readings)),
    ];
    const named = distinct(true);
    if (named.length > 0) return named.length === 1 ? named[0] : undefined;
    const [largest, next = 0] = distinct(false).sort((a, b) => b - a);
    return largest !== undefined && largest >= FAR_LARGER * next ? largest : undefined;
  },
};
