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
const MOST_LINES = { plates: 8, everything: 40 };
/** Badges such as "320D" look like plates of some country, but are shorter. */
const FOREIGN_PLATE = 6;
/** Width over height, of a plate that was found together with its band and what stands beside it. */
const LONGEST_PLATE = 10;
/** In parts of the height of a plate: lower text beside it. */
const SMALL_PRINT = 0.6;

export async function readText(picture: Picture, interest: TextInterest): Promise<OcrLine[]> {
  const atAGlance = await readLines(picture, GLANCE, interest);
  const plates = linesOfPlates(atAGlance);
  const { width, height } = sizeOf(picture);
  const enough = interest === 'plates' && (plates.length > 0 || picture instanceof VideoFrame);
  if (enough || Math.max(width, height) <= GLANCE) return atAGlance;

  const closer = await readLines(picture, CLOSER_LOOK, interest);
  const others = closer.filter(({ box }) => !plates.some((plate) => Rect.overlaps(plate.box, box)));
  return [...plates, ...others];
}

async function readLines(picture: Picture, detail: number, interest: TextInterest): Promise<OcrLine[]> {
  const lines: OcrLine[] = [];
  let smallPrint = 0;
  for (const box of (await findLines(picture, detail)).slice(0, MOST_LINES[interest])) {
    const ratio = box.width / box.height;
    // Country codes are small print too, but short.
    const isOther = ratio > LONGEST_PLATE || (ratio > 2 && box.height < smallPrint);
    if (interest === 'plates' && isOther) continue;
    const text = await readLine(picture, box, interest);
    if (!text) continue;
    lines.push({ text, box: TiltedBox.bounds(box) });
    if (smallPrint === 0 && linesOfPlates(lines).length > 0) smallPrint = box.height * SMALL_PRINT;
  }
  return lines;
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
