import { PlateCountries } from '~/core/plate/PlateCountries';
import { PlateFinder } from '~/core/plate/PlateFinder';
import { PlateFinding } from '~/core/plate/PlateFinding';
import { SHORTEST_PLATE, settleLookAlikes } from '~/core/plate/settleLookAlikes';
import { Rect, type Size } from '~/core/utils/Rect';
import { findLines } from './findLines';
import type { OcrLine } from './OcrLine';
import { type Picture, sizeOf } from './pixels';
import { PLATE_WIDTH, type ReadLine, readLine } from './readLine';
import type { TextInterest } from './TextInterest';
import { TiltedBox } from './TiltedBox';

/** How many pixels of the picture the finder sees first: a plate that fills a good part of it shows at once. */
const FIRST_SIGHT = 65_000;
/** How certain each character has to be for a plate that needs no other look, and for a country's code. */
const CERTAIN = 0.5;
/** How large the finder sees the longer side of the picture: most plates show at a glance, far ones take a closer look. */
const GLANCE = 416;
const CLOSER_LOOK = 832;
/** As large as photos are when they leave the phone: nobody can read more on them than is found here. */
const CLOSEST_LOOK = 1568;
const MOST_LINES = 40;
const MOST_LINES_FOR_PLATES = 8;
/** A plate has no more. */
const ONE_PLATE_LINES = 2;
/** Width over height, of a plate that was found together with its band and what stands beside it. */
const LONGEST_PLATE = 10;
/** As the reader sees it: a country's code that is stretched like a plate is taken for another one. */
const CODE_WIDTH = 96;
/** In parts of the height of a plate: lower text beside it. */
const SMALL_PRINT = 0.6;
/** The same, of the other lines of a plate. */
const ONE_PLATE = 0.75;
/** In parts of a line: with so much of it on another one, it is the same. */
const SAME = 0.7;
/** Where the country's code may be, from the left end of a plate's characters, in parts of their height. */
const BANDS = [
  { x: -0.1, y: 0.25, width: 0.8, height: 0.4 },
  { x: -0.35, y: 0.25, width: 0.65, height: 0.4 },
];

/** With everything, lines that can't be read are there too, without a text. */
export async function readText(picture: Picture, interest: TextInterest): Promise<OcrLine[]> {
  if (interest === 'plates') {
    const atFirstSight = await readPlates(picture, longerSideAt(FIRST_SIGHT, sizeOf(picture)), ONE_PLATE_LINES);
    const isCertain = ({ reading }: PlateFinding) =>
      reading.lineIndices.every((line) => certaintyOf(atFirstSight[line]!) >= CERTAIN);
    if (platesIn(atFirstSight).some((plate) => isWhole(plate) && isCertain(plate))) {
      return (await withBand(picture, atFirstSight)).map(toOcrLine);
    }
  }

  const atAGlance = await withBand(picture, await readPlates(picture, GLANCE));
  const plates = platesIn(atAGlance);
  // After a frame, the next one comes soon.
  const isEnough = interest === 'plates' && (plates.some(isWhole) || picture instanceof VideoFrame);
  if (isEnough) return atAGlance.map(toOcrLine);

  const closer = interest === 'plates' ? await readPlates(picture, CLOSER_LOOK) : await readEverything(picture);
  const within = ({ place }: ReadLine) => closer.filter((line) => TiltedBox.contains(place, line.place));
  // From close by, a large plate falls into pieces.
  const better = plates.flatMap((plate) =>
    plate.reading.lineIndices
      .map((line) => atAGlance[line]!)
      .filter((line) => isWhole(plate) || within(line).length !== 1),
  );
  const worse = new Set(better.flatMap(within));
  const lines = [...new Set(better), ...closer.filter((line) => !worse.has(line))];
  return (await withBand(picture, lines)).map(toOcrLine);
}

const longerSideAt = (pixels: number, { width, height }: Size) =>
  Math.sqrt((pixels * Math.max(width, height)) / Math.min(width, height));

async function readEverything(picture: Picture): Promise<ReadLine[]> {
  const lines = await readLines(picture, CLOSER_LOOK);
  const { width, height } = sizeOf(picture);
  if (Math.max(width, height) <= CLOSER_LOOK) return lines;
  return [...lines, ...(await readLines(picture, CLOSEST_LOOK, lines))];
}

/** Leaves out the lines that are `known`. */
async function readLines(picture: Picture, detail: number, known: readonly ReadLine[] = []): Promise<ReadLine[]> {
  const knownBounds = known.map(({ place }) => TiltedBox.bounds(place));
  const isNew = (place: TiltedBox) => {
    const bounds = TiltedBox.bounds(place);
    return !knownBounds.some((line) => Rect.commonArea(line, bounds) > SAME * Rect.area(bounds));
  };
  const lines: ReadLine[] = [];
  let read = 0;
  for (const place of (await findLines(picture, detail)).filter(isNew)) {
    const canBeRead = TiltedBox.isLevel(place) && read++ < MOST_LINES;
    lines.push(canBeRead ? await readLine(picture, place) : { text: '', place });
  }
  return lines;
}

/** Reads as little as it takes to find plates, and gives up after so many lines without one. */
async function readPlates(
  picture: Picture,
  detail: number,
  patience = MOST_LINES_FOR_PLATES,
): Promise<readonly ReadLine[]> {
  const lines: ReadLine[] = [];
  let smallPrint = 0;
  const places = (await findLines(picture, detail)).filter(TiltedBox.isLevel);
  for (const place of places.slice(0, MOST_LINES_FOR_PLATES)) {
    if (smallPrint === 0 && lines.length >= patience) break;
    const ratio = place.width / place.height;
    // Country codes are small print too, but short.
    if (ratio > LONGEST_PLATE || (ratio > 2 && place.height < smallPrint)) continue;
    const line = await readLine(picture, place, PLATE_WIDTH);
    if (!line.text) continue;
    lines.push(line);
    if (smallPrint === 0 && platesIn(lines).some(isWhole)) smallPrint = place.height * SMALL_PRINT;
  }
  return withoutStrays(lines);
}

/** The lines of one plate are about equally high: what is much lower than the rest of it was never on it. */
function withoutStrays(lines: readonly ReadLine[]): readonly ReadLine[] {
  const [best] = platesIn(lines);
  const heights = best?.reading.lineIndices.map((line) => lines[line]!.place.height) ?? [];
  const lowest = Math.min(...heights);
  if (lowest >= Math.max(...heights) * ONE_PLATE) return lines;
  return withoutStrays(lines.filter(({ place }) => place.height !== lowest));
}

/**
 * The lines, and the country's code beside the best plate among them: what looks like a part of a Turkish plate may be a
 * whole one from elsewhere. The finder mostly overlooks so short a text.
 */
async function withBand(picture: Picture, lines: readonly ReadLine[]): Promise<readonly ReadLine[]> {
  const [best] = platesIn(lines);
  if (!best || best.reading.country || PlateFinding.strict(best)) return lines;
  const { place } = lines[best.reading.lineIndices[0]!]!;
  const codes: ReadLine[] = [];
  for (const band of BANDS) codes.push(await readLine(picture, TiltedBox.beside(place, band), CODE_WIDTH));
  const [code] = codes
    .filter((line) => PlateCountries.normalizeCode(line.text) && certaintyOf(line) >= CERTAIN)
    .sort((a, b) => certaintyOf(b) - certaintyOf(a));
  return code ? [...lines, { ...code, place: besideLine(TiltedBox.bounds(place)) }] : lines;
}

/** A tilted plate's bounds are much higher than its code's; here the finder of plates sees that they belong together. */
function besideLine(line: Rect): TiltedBox {
  const side = Rect.height(line) / 2;
  return { x: line.left - side / 2, y: Rect.centerY(line) + side * 0.55, width: side, height: side, angle: 0 };
}

/** Of the least certain character; 0 for what is rather no plate. */
const certaintyOf = ({ signs }: ReadLine) =>
  signs ? Math.min(1, ...signs.map(({ character, certainties }) => certainties.get(character) ?? 1)) : 0;

const toOcrLine = ({ text, signs, place }: ReadLine): OcrLine => ({ text, signs, box: TiltedBox.bounds(place) });

const platesIn = (lines: readonly ReadLine[]): PlateFinding[] =>
  PlateFinder.findAll(lines.map(toOcrLine).map(settleLookAlikes), true);

function isWhole(finding: PlateFinding): boolean {
  const { plate, foreign, incomplete } = finding.reading;
  return PlateFinding.strict(finding) || (foreign && !incomplete && plate.length >= SHORTEST_PLATE);
}
