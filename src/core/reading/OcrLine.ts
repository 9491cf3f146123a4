import type { Rect } from '~/core/utils/Rect';

/** One line of text found in a picture. */
export interface OcrLine {
  readonly text: string;
  /** In pixels of the upright picture. */
  readonly box: Rect;
}
