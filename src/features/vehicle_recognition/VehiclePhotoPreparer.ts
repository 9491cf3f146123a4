import { PlateFinder } from '~/core/plate/PlateFinder';
import { PlateTextExtractor } from '~/core/plate/PlateTextExtractor';
import type { OcrLine } from '~/core/reading/OcrLine';
import { clamp } from '~/core/utils/clamp';
import { digitsOf } from '~/core/utils/digitsOf';
import { Rect, type Size } from '~/core/utils/Rect';
import { inBackground } from '~/platform/background';
import { browserImageCodec } from '~/platform/imageCodec';
import { type PhotoMaskRefusal, PhotoMaskRefused } from './PhotoMaskRefused';

/** What was found on a photo, in pixels of it when it stands upright. */
export interface PhotoFindings {
  readonly lines?: readonly OcrLine[];
  /** Where plates were read, also those that only a second look made out. */
  readonly plates?: readonly Rect[];
  readonly plateRead?: boolean;
  readonly faces?: readonly Rect[];
  /** Texts of lines that may be seen. */
  readonly keepTexts?: readonly string[];
  readonly motorcycle?: boolean;
}

export interface PreparationTask {
  readonly photo: Blob;
  readonly findings: PhotoFindings;
}

export type Preparation = { readonly prepared?: Blob } | { readonly refusal: PhotoMaskRefusal };

/** In parts of the picture's width and height, and in pixels: boxes are no more exact than this. */
const TOLERANCE = 0.05;
const TOLERATED_PIXELS = 2;
/** In parts of the box, on each side. */
const TEXT_MARGIN = 0.2;
const FACE_MARGIN = 0.35;
/** In parts of the picture. */
const LARGEST_PLATE = 0.15;
/** In parts of a plate: one of its lines covers as much, the name of a dealer below it does not. */
const LINE_OF_PLATE = 0.3;
const LONGEST_SIDE = 1568;
const QUALITY = 0.8;

const isFilled = (rect: Rect) => !Rect.isEmpty(rect);

const digitsIn = (text: string) => digitsOf(text).length;

function findPlates(lines: readonly OcrLine[], motorcycle: boolean, image: Size): Rect[] {
  try {
    return PlateFinder.findAll(lines, motorcycle, { image }).map(({ box }) => box);
  } catch {
    // The lines are covered all the same.
    return [];
  }
}

/** Covers on a photo of a vehicle whatever tells who it belongs to, before it leaves the phone. */
export const VehiclePhotoPreparer = {
  /** None when it is no picture. Fails with `PhotoMaskRefused` when not everything can be covered for certain. */
  async prepareInBackground(photo: Blob, findings: PhotoFindings = {}): Promise<Blob | undefined> {
    const worker = new Worker(new URL('./preparePhoto.worker.ts', import.meta.url), { type: 'module' });
    const outcome = await inBackground<PreparationTask, Preparation>(worker, { photo, findings });
    if ('refusal' in outcome) throw new PhotoMaskRefused(outcome.refusal);
    return outcome.prepared;
  },

  /** Covers it here and now. The copy is smaller, and has no notes of the camera on it. */
  async prepare(photo: Blob, findings: PhotoFindings = {}): Promise<Blob | undefined> {
    const upright = await browserImageCodec.decode(photo).catch(() => undefined);
    if (!upright) return undefined;
    const { width, height } = upright;
    const plan = VehiclePhotoPreparer.maskPlan({ width, height }, findings);
    const whole = { left: 0, top: 0, right: width, bottom: height };
    const context = browserImageCodec.draw(upright, whole, { width, height });
    upright.close();
    for (const rect of plan) VehiclePhotoPreparer.pixelate(context, rect);

    const scale = Math.min(1, LONGEST_SIDE / Math.max(width, height));
    const size = { width: Math.max(1, Math.round(width * scale)), height: Math.max(1, Math.round(height * scale)) };
    const { canvas } = browserImageCodec.draw(context.canvas.transferToImageBitmap(), whole, size);
    return canvas.convertToBlob({ type: 'image/jpeg', quality: QUALITY });
  },

  /** What to paint over, in this order. */
  maskPlan(size: Size, findings: PhotoFindings = {}): Rect[] {
    const { lines = [], plates = [], plateRead = false, faces = [] } = findings;
    const found = [...lines.map(({ box }) => box), ...plates, ...faces].filter(isFilled);
    if (!found.every((rect) => VehiclePhotoPreparer.inFrame(rect, size))) throw new PhotoMaskRefused('boxOutOfFrame');

    const targets = VehiclePhotoPreparer.blurTargets(size, findings).filter(isFilled);
    const isCovered = (plate: Rect) =>
      targets.some((target) => Rect.commonArea(target, plate) > LINE_OF_PLATE * Rect.area(plate));
    if (plateRead && !(plates.length > 0 && plates.every(isCovered))) throw new PhotoMaskRefused('plateNotLocated');
    return [
      ...targets.map((target) => VehiclePhotoPreparer.padded(target, size)),
      ...faces.filter(isFilled).map((face) => VehiclePhotoPreparer.padded(face, size, FACE_MARGIN)),
    ];
  },

  /** The plates, and every line of text but the words that say which vehicle it is. */
  blurTargets(size: Size, findings: PhotoFindings = {}): Rect[] {
    const { lines = [], plates = [], keepTexts = [], motorcycle = false } = findings;
    const area = size.width * size.height;
    if (area <= 0) return [];
    const texts = lines.filter(({ box }) => isFilled(box));
    // What is too large for a plate was put together from lines that stand far apart.
    const placesOf = (plate: Rect) =>
      Rect.area(plate) <= LARGEST_PLATE * area
        ? [plate]
        : texts.filter(({ box }) => Rect.overlaps(box, plate)).map(({ box }) => box);
    const maySee = (text: string) =>
      keepTexts.includes(text) && digitsIn(text) < 2 && !VehiclePhotoPreparer.looksLikePlate(text);
    return [
      ...[...findPlates(lines, motorcycle, size), ...plates].filter(isFilled).flatMap(placesOf),
      ...texts.filter(({ text }) => !maySee(text)).map(({ box }) => box),
    ];
  },

  /** Rather too often than not often enough. */
  looksLikePlate(text: string): boolean {
    const characters = text.toUpperCase().replace(/[^A-Z0-9]/g, '');
    if (characters.length < 5 || characters.length > 11) return false;
    const digits = digitsIn(characters);
    if (digits >= 3) return true;
    return digits === 2 && PlateTextExtractor.read([text]) !== undefined;
  },

  /** Larger on each side by this part of its width and height, as far as the picture goes, in whole pixels. */
  padded({ left, top, right, bottom }: Rect, { width, height }: Size, pad = TEXT_MARGIN): Rect {
    const [byX, byY] = [(right - left) * pad, (bottom - top) * pad];
    const within = (position: number, length: number) => clamp(position, 0, length);
    return {
      left: Math.floor(within(left - byX, width)),
      top: Math.floor(within(top - byY, height)),
      right: Math.ceil(within(right + byX, width)),
      bottom: Math.ceil(within(bottom + byY, height)),
    };
  },

  inFrame({ left, top, right, bottom }: Rect, { width, height }: Size): boolean {
    const [byX, byY] = [width * TOLERANCE + TOLERATED_PIXELS, height * TOLERANCE + TOLERATED_PIXELS];
    return left >= -byX && top >= -byY && right <= width + byX && bottom <= height + byY;
  },

  /** Makes it one flat patch of its own mean colour, from which nothing can be brought back. */
  pixelate(context: OffscreenCanvasRenderingContext2D, rect: Rect): void {
    const { width, height } = context.canvas;
    const { left, top, right, bottom } = VehiclePhotoPreparer.padded(rect, { width, height }, 0);
    if (left >= right || top >= bottom) return;
    const { data } = context.getImageData(left, top, right - left, bottom - top);
    const sums = [0, 0, 0];
    for (let i = 0; i < data.length; i += 4) for (const colour of [0, 1, 2]) sums[colour]! += data[i + colour]!;
    const mean = sums.map((sum) => Math.round(sum / (data.length / 4)));
    context.fillStyle = `rgb(${mean.join()})`;
    context.fillRect(left, top, right - left, bottom - top);
  },
};
