import { Rect, type Size } from '~/core/utils/Rect';

const GUIDE_WIDTH = 0.84;
const GUIDE_HEIGHT = 0.4;
const GUIDE_CENTER = 0.42;
const EDGE = 0.015;

export const PlateGeometry = {
  /** The aiming guide in a view of this size. `aspectRatio` is the plate's width over its height. */
  guideRect(view: Size, aspectRatio: number): Rect {
    const width = view.width * GUIDE_WIDTH;
    const height = Math.min(width / aspectRatio, view.height * GUIDE_HEIGHT);
    const left = (view.width - width) / 2;
    const top = view.height * GUIDE_CENTER - height / 2;
    return { left, top, right: left + width, bottom: top + height };
  },

  /** From the view to the pixels of the picture. The preview covers the view, centred; what sticks out is not seen. */
  screenToImage(rect: Rect, image: Size, preview: Size, view: Size): Rect {
    if (Math.min(image.width, image.height, preview.width, preview.height) <= 0) {
      return { left: 0, top: 0, right: 0, bottom: 0 };
    }
    const scale = Math.max(view.width / preview.width, view.height / preview.height);
    const hiddenX = (view.width - preview.width * scale) / 2;
    const hiddenY = (view.height - preview.height * scale) / 2;
    const x = (value: number) => (((value - hiddenX) / scale) * image.width) / preview.width;
    const y = (value: number) => (((value - hiddenY) / scale) * image.height) / preview.height;
    return { left: x(rect.left), top: y(rect.top), right: x(rect.right), bottom: y(rect.bottom) };
  },

  linesTouching: (boxes: readonly Rect[], rect: Rect): number[] =>
    [...boxes.keys()].filter((line) => Rect.overlaps(boxes[line]!, rect)),

  /** So close to the picture's edge that a part of the plate may lie outside. */
  touchesEdge(box: Rect, image: Size): boolean {
    const marginX = image.width * EDGE;
    const marginY = image.height * EDGE;
    return (
      box.left <= marginX ||
      box.top <= marginY ||
      box.right >= image.width - marginX ||
      box.bottom >= image.height - marginY
    );
  },

  /**
   * Whether a country code stands where the band of this plate would be: close by on its left, and no higher than it.
   */
  bandBeside(band: Rect, plate: Rect): boolean {
    const height = Rect.height(plate);
    const center = Rect.centerY(band);
    return (
      height > 0 &&
      Rect.centerX(band) < plate.left + Rect.width(plate) * 0.15 &&
      plate.left - band.right <= height * 1.5 &&
      center >= plate.top - height * 0.5 &&
      center <= plate.bottom + height * 0.5 &&
      Rect.height(band) <= height * 1.8
    );
  },
};
