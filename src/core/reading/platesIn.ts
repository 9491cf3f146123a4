import { PlateFinder } from '~/core/plate/PlateFinder';
import { PlateFinding } from '~/core/plate/PlateFinding';
import { SHORTEST_PLATE, settleLookAlikes } from '~/core/plate/settleLookAlikes';
import type { OcrLine } from './OcrLine';
import type { ReadLine } from './readLine';
import { TiltedBox } from './TiltedBox';

export const toOcrLine = ({ text, signs, place }: ReadLine): OcrLine => ({ text, signs, box: TiltedBox.bounds(place) });

/** The best one first. Whoever asks later may look for cars only, but has the same lines. */
export const platesIn = (lines: readonly ReadLine[]): PlateFinding[] =>
  PlateFinder.findAll(lines.map(toOcrLine).map(settleLookAlikes), true);

/** Whether nothing more is to be expected from another look. */
export function isWhole(finding: PlateFinding): boolean {
  const { plate, foreign, incomplete } = finding.reading;
  return PlateFinding.strict(finding) || (foreign && !incomplete && plate.length >= SHORTEST_PLATE);
}
