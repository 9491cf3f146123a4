import type { Rect } from '~/core/utils/Rect';
import type { PlateReading } from './PlateReading';
import { PlateTextExtractor } from './PlateTextExtractor';

/** One plate found in a picture. */
export interface PlateFinding {
  readonly reading: PlateReading;
  /** Around all lines that the plate was read from, in pixels of the picture. */
  readonly box: Rect;
  readonly inGuide: boolean;
}

export const PlateFinding = {
  /** Whether it is a Turkish plate without any doubt about its form. */
  strict: ({ reading }: PlateFinding): boolean =>
    !reading.foreign && !reading.incomplete && PlateTextExtractor.isTurkishPlate(reading.plate),
};
