import { PlateFinder } from '~/core/plate/PlateFinder';
import { PlateFinding } from '~/core/plate/PlateFinding';
import type { TextInterest } from '~/core/reading/TextInterest';
import { Rect } from '~/core/utils/Rect';
import { findLines } from './findLines';
import type { OcrLine } from './OcrLine';
import { type Picture, sizeOf } from './pixels';
import { readLine } from './readLine';
import { TiltedBox } from './TiltedBox';

/** How large the finder sees the longer side of the picture: most plates show at a glance, far ones take a closer look. */
const GLANCE = 416;
const CLOSER_LOOK = 832;
/** As large as photos are when they leave the phone: nobody can read more on them than is found here. */
const CLOSEST_LOOK = 1568;
const MOST_LINES = { plates: 8, everything: 40 };
/** Badges such as "320D" look like plates of some country, but are shorter. */
const FOREIGN_PLATE = 6;
/** Width over height, of a plate that was found together with its band and what stands beside it. */
const LONGEST_PLATE = 10;
/** In parts of the height of a plate: lower text beside it. */
const SMALL_PRINT = 0.6;
/** In parts of a line: with so much of it on another one, it is the same. */
const SAME = 0.7;

/** Text that runs up or down, as on a photo taken sideways, is found but not read. */
const isLevel = ({ width, height }: TiltedBox) => width >= height * 0.8;

/** With everything, lines that can't be read are there too, without a text. */
export async function readText(picture: Picture, interest: TextInterest): Promise<OcrLine[]> {
  const atAGlance = await readLines(picture, GLANCE, interest);
  const plates = linesOfPlates(atAGlance);
  const { width, height } = sizeOf(picture);
  const enough = interest === 'plates' && (plates.length > 0 || picture instanceof VideoFrame);
  if (enough || Math.max(width, height) <= GLANCE) return atAGlance;

  const closer = await readLines(picture, CLOSER_LOOK, interest);
  const others = closer.filter(({ box }) => !plates.some((plate) => Rect.overlaps(plate.box, box)));
  const lines = [...plates, ...others];
  if (interest === 'plates' || Math.max(width, height) <= CLOSER_LOOK) return lines;
  return [...lines, ...(await readLines(picture, CLOSEST_LOOK, interest, lines))];
}

/** Leaves out the lines that are `known`. */
async function readLines(
  picture: Picture,
  detail: number,
  interest: TextInterest,
  known: readonly OcrLine[] = [],
): Promise<OcrLine[]> {
  const isNew = (box: TiltedBox) => {
    const bounds = TiltedBox.bounds(box);
    return !known.some((line) => Rect.commonArea(line.box, bounds) > SAME * Rect.area(bounds));
  };
  const unread = new Set((await findLines(picture, detail)).filter(isNew));
  const lines: OcrLine[] = [];
  let smallPrint = 0;
  for (const box of [...unread].filter(isLevel).slice(0, MOST_LINES[interest])) {
    const ratio = box.width / box.height;
    // Country codes are small print too, but short.
    const isOther = ratio > LONGEST_PLATE || (ratio > 2 && box.height < smallPrint);
    if (interest === 'plates' && isOther) continue;
    const text = await readLine(picture, box, interest);
    if (!text) continue;
    unread.delete(box);
    lines.push({ text, box: TiltedBox.bounds(box) });
    if (smallPrint === 0 && linesOfPlates(lines).length > 0) smallPrint = box.height * SMALL_PRINT;
  }
  if (interest === 'plates') return lines;
  return [...lines, ...[...unread].map((box) => ({ text: '', box: TiltedBox.bounds(box) }))];
}

/** The lines in which a whole plate can be read. */
function linesOfPlates(lines: readonly OcrLine[]): OcrLine[] {
  return PlateFinder.findAll(lines, true)
    .filter(isWhole)
    .flatMap(({ reading }) => reading.lineIndices.map((line) => lines[line]!));
}

function isWhole(finding: PlateFinding): boolean {
  const { plate, foreign, incomplete } = finding.reading;
  return PlateFinding.strict(finding) || (foreign && !incomplete && plate.length >= FOREIGN_PLATE);
}
