// Placeholder so that the app builds while the recognizer's author finishes. To be replaced whole.
import { PlateFinder } from '~/core/plate/PlateFinder';
import type { PlateFinding } from '~/core/plate/PlateFinding';
import type { Rect } from '~/core/plate/Rect';
import type { MlkitLiveTextReader } from './MlkitLiveTextReader';

export interface StillReading {
  readonly plain: readonly PlateFinding[];
  readonly enhanced: readonly PlateFinding[];
  readonly primary?: PlateFinding;
}

export const StillReading = {
  findings: ({ plain, enhanced }: StillReading): readonly PlateFinding[] => PlateFinder.merge(plain, enhanced),
};

export class PlateStillReader {
  constructor(readonly reader: MlkitLiveTextReader) {}

  async read(picture: Blob, motorcycle: boolean, _options?: { hint?: Rect }): Promise<StillReading> {
    const plain = PlateFinder.forPhoto(PlateFinder.findAll(await this.reader.readFile(picture), motorcycle));
    return { plain, enhanced: [], primary: plain[0] };
  }
}
