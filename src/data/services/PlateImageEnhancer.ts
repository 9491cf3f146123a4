import { Rect, type Size } from '~/core/utils/Rect';
import { inBackground } from '~/platform/background';
import { browserImageCodec } from '~/platform/imageCodec';

export interface EnhancedPlate {
  readonly png: Blob;
  /** Which part of the picture it shows, in pixels, and how many times larger. */
  readonly part: Rect;
  readonly scale: number;
  /** Which of the boxes was enlarged; none when only the hint told where to look. */
  readonly targetIndex?: number;
}

export interface EnhanceTask {
  readonly picture: Blob;
  readonly boxes: readonly Rect[];
  readonly hint?: Rect;
}

/** In parts of the picture. */
const HINT_MARGIN = 0.08;
/** In parts of the plate's width and height. */
const SIDE_MARGIN = 0.25;
const TOP_MARGIN = 0.6;
const SMALLEST: Size = { width: 24, height: 8 };
const WANTED_WIDTH = 1600;
const MOST_ENLARGED = 2;
/** The darkest and the brightest pixels don't count. */
const OUTLIERS = 0.02;
const FLAT = 7;

/** Cuts the plate out of a picture, larger and with more contrast, for a second look. */
export const PlateImageEnhancer = {
  /** In the background. None when there is nothing to look at. */
  async process(picture: Blob, boxes: readonly Rect[], hint?: Rect): Promise<EnhancedPlate | undefined> {
    if (boxes.length === 0 && !hint) return undefined;
    const worker = new Worker(new URL('./enhancePlate.worker.ts', import.meta.url), { type: 'module' });
    return inBackground<EnhanceTask, EnhancedPlate | undefined>(worker, { picture, boxes, hint });
  },

  /** The plate that the hint points to, or else the first; without any plate, where the hint points. */
  pickTarget(
    boxes: readonly Rect[],
    hint: Rect | undefined,
    picture: Size,
  ): { readonly box: Rect; readonly index?: number } | undefined {
    if (picture.width <= 0 || picture.height <= 0) return undefined;
    if (boxes.length === 0) {
      if (!hint || Rect.isEmpty(hint)) return undefined;
      const { left, top, right, bottom } = hint;
      const wider = {
        left: Math.max(0, left - HINT_MARGIN),
        top: Math.max(0, top - HINT_MARGIN),
        right: Math.min(1, right + HINT_MARGIN),
        bottom: Math.min(1, bottom + HINT_MARGIN),
      };
      return { box: PlateImageEnhancer.denormalize(wider, picture) };
    }
    if (!hint) return { box: boxes[0]!, index: 0 };
    const aim = PlateImageEnhancer.denormalize(hint, picture);
    const distances = boxes.map((box) =>
      Math.hypot(Rect.centerX(box) - Rect.centerX(aim), Rect.centerY(box) - Rect.centerY(aim)),
    );
    const index = distances.indexOf(Math.min(...distances));
    return { box: boxes[index]!, index };
  },

  /** From parts of the picture to pixels. */
  denormalize: ({ left, top, right, bottom }: Rect, { width, height }: Size): Rect => ({
    left: left * width,
    top: top * height,
    right: right * width,
    bottom: bottom * height,
  }),

  /** From pixels of the enlarged part to those of the picture. */
  inPicture: ({ left, top, right, bottom }: Rect, { part, scale }: EnhancedPlate): Rect => ({
    left: part.left + left / scale,
    top: part.top + top / scale,
    right: part.left + right / scale,
    bottom: part.top + bottom / scale,
  }),

  /** The plate with some room around it, in whole pixels; none when too little is left to read. */
  cropRect(box: Rect, picture: Size): Rect | undefined {
    if (Rect.isEmpty(box)) return undefined;
    const [sides, above] = [Rect.width(box) * SIDE_MARGIN, Rect.height(box) * TOP_MARGIN];
    const crop = {
      left: Math.floor(Math.max(0, box.left - sides)),
      top: Math.floor(Math.max(0, box.top - above)),
      right: Math.ceil(Math.min(picture.width, box.right + sides)),
      bottom: Math.ceil(Math.min(picture.height, box.bottom + above)),
    };
    const isLargeEnough = Rect.width(crop) >= SMALLEST.width && Rect.height(crop) >= SMALLEST.height;
    return isLargeEnough ? crop : undefined;
  },

  enhance(picture: ImageBitmap, crop: Rect): OffscreenCanvasRenderingContext2D {
    const scale = Math.max(1, Math.min(MOST_ENLARGED, WANTED_WIDTH / Rect.width(crop)));
    const size = { width: Math.round(Rect.width(crop) * scale), height: Math.round(Rect.height(crop) * scale) };
    const context = browserImageCodec.draw(picture, crop, size);
    const pixels = context.getImageData(0, 0, size.width, size.height);
    PlateImageEnhancer.stretch(pixels.data);
    context.putImageData(pixels, 0, 0);
    return context;
  },

  /** Turns the pixels grey, and stretches them from black to white unless they are all but one shade. */
  stretch(pixels: Uint8ClampedArray): void {
    const counts = new Uint32Array(256);
    for (let i = 0; i < pixels.length; i += 4) {
      const grey = Math.round(0.299 * pixels[i]! + 0.587 * pixels[i + 1]! + 0.114 * pixels[i + 2]!);
      pixels.fill(grey, i, i + 3);
      counts[grey]!++;
    }
    const darkest = levelAt(counts, OUTLIERS);
    const range = levelAt(counts, 1 - OUTLIERS) - darkest;
    if (range <= FLAT) return;
    for (let i = 0; i < pixels.length; i += 4) pixels.fill(((pixels[i]! - darkest) * 255) / range, i, i + 3);
  },
};

/** The shade up to which this part of all pixels lies. */
function levelAt(counts: Uint32Array, part: number): number {
  let rest = Math.floor(part * counts.reduce((sum, count) => sum + count, 0));
  const level = counts.findIndex((count) => {
    rest -= count;
    return rest < 0;
  });
  return level < 0 ? 255 : level;
}
