import { Rect } from '~/core/utils/Rect';
import { Detail, findLines } from './findLines';
import { type Raster, sizeOf } from './pixels';
import { platesIn } from './platesIn';
import { type ReadLine, readLine } from './readLine';
import { glanceForPlates, joinLooks, wholePlatesIn } from './readPlates';
import { TiltedBox } from './TiltedBox';
import { turnedBack } from './turnedBack';
import { withPlateCountry } from './withPlateCountry';

const MOST_LINES = 40;
/** In parts of a line: with so much of it on another one, it is the same. */
const SAME = 0.7;

/** All words and numbers. Lines that can't be read are there too, without a text. */
export async function readEverything(picture: Raster): Promise<readonly ReadLine[]> {
  const plates = await glanceForPlates(picture);
  const settled = wholePlatesIn(plates).map(({ place }) => place);
  const lines = await readLines(picture, Detail.closerLook, [], settled);
  const { width, height } = sizeOf(picture);
  if (Math.max(width, height) > Detail.closerLook) {
    lines.push(...(await readLines(picture, Detail.closestLook, lines, settled)));
  }
  const read = await withPlateCountry(picture, joinLooks(plates, lines));
  return platesIn(read).length > 0 ? read : [...read, ...(await linesOnTheSide(picture, read))];
}

/** Of a picture that lies on its side, in which many lines are overlooked. They can't be read, but covered. */
async function linesOnTheSide(picture: Raster, upright: readonly ReadLine[]): Promise<ReadLine[]> {
  const places = await findLines({ raster: picture, quarters: 1 }, Detail.closerLook, 'everything');
  const found = places.filter(TiltedBox.isLevel);
  const areaOf = (places: readonly TiltedBox[]) => places.reduce((sum, { width, height }) => sum + width * height, 0);
  if (areaOf(found) <= areaOf(upright.map(({ place }) => place).filter(TiltedBox.isLevel))) return [];
  const boxes = found.map((line) => turnedBack(TiltedBox.bounds(line), 1, sizeOf(picture)));
  return boxes.filter(isMissingIn(upright)).map((box) => {
    const [width, height] = [Rect.width(box), Rect.height(box)];
    return { text: '', place: { x: Rect.centerX(box), y: Rect.centerY(box), width, height, angle: 0 } };
  });
}

function isMissingIn(known: readonly ReadLine[]): (box: Rect) => boolean {
  const boxes = known.map(({ place }) => TiltedBox.bounds(place));
  return (box) => !boxes.some((line) => Rect.commonArea(line, box) > SAME * Rect.area(box));
}

/** Leaves out the lines that are `known`, and doesn't read what lies in a `settled` place. */
async function readLines(
  picture: Raster,
  detail: number,
  known: readonly ReadLine[],
  settled: readonly TiltedBox[],
): Promise<ReadLine[]> {
  const isMissing = isMissingIn(known);
  const lines: ReadLine[] = [];
  let read = 0;
  const places = await findLines(picture, detail, 'everything');
  for (const place of places.filter((line) => isMissing(TiltedBox.bounds(line)))) {
    const isSettled = settled.some((line) => TiltedBox.contains(line, place));
    const canBeRead = !isSettled && TiltedBox.isLevel(place) && read++ < MOST_LINES;
    lines.push(canBeRead ? await readLine(picture, place) : { text: '', place });
  }
  return lines;
}
