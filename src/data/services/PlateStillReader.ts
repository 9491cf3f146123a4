import { PlateFinder } from '~/core/plate/PlateFinder';
import { PlateFinding } from '~/core/plate/PlateFinding';
import type { Rect } from '~/core/utils/Rect';
import type { MlkitLiveTextReader } from './MlkitLiveTextReader';
import { PlateImageEnhancer } from './PlateImageEnhancer';

/** The plates of one picture. */
export interface StillReading {
  readonly plain: readonly PlateFinding[];
  /** From a second look at one of them, with more contrast. */
  readonly enhanced: readonly PlateFinding[];
  /** The one that the second look was for. */
  readonly primary?: PlateFinding;
}

export const StillReading = {
  findings: ({ plain, enhanced }: StillReading): PlateFinding[] => PlateFinder.merge(plain, enhanced),
};

const isClean = (finding: PlateFinding) => PlateFinding.strict(finding) && finding.reading.fixedFrom.size === 0;

export class PlateStillReader {
  readonly #reader: MlkitLiveTextReader;

  constructor(reader: MlkitLiveTextReader) {
    this.#reader = reader;
  }

  /** `hint` is where the plate should be, in parts of the picture's width and height. */
  async read(picture: Blob, motorcycle: boolean, { hint }: { hint?: Rect } = {}): Promise<StillReading> {
    const plain = await this.#plates(picture, motorcycle);
    const [first] = plain;
    const atOnce = { plain, enhanced: [], primary: first };
    const clean = first !== undefined && isClean(first);
    // A hint can only point to another plate when there is one.
    if (clean && (!hint || plain.length === 1)) return atOnce;

    const boxes = plain.map((finding) => finding.box);
    const closer = await PlateImageEnhancer.process(picture, boxes, hint).catch(() => undefined);
    if (!closer || (clean && closer.targetIndex === 0)) return atOnce;
    const enlarged = await this.#plates(closer.png, motorcycle).catch(() => []);
    const enhanced = enlarged.map((plate) => ({ ...plate, box: PlateImageEnhancer.inPicture(plate.box, closer) }));
    return { plain, enhanced, primary: closer.targetIndex === undefined ? undefined : plain[closer.targetIndex] };
  }

  async #plates(picture: Blob, motorcycle: boolean): Promise<PlateFinding[]> {
    return PlateFinder.forPhoto(PlateFinder.findAll(await this.#reader.readFile(picture), motorcycle));
  }
}
