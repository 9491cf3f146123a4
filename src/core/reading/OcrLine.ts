import type { Rect } from '~/core/utils/Rect';

/** One line of text found in a picture. */
export interface OcrLine {
  /** As it is written. */
  readonly text: string;
  /** In pixels of the upright picture. */
  readonly box: Rect;
  /** The text as capitals and digits, where that is about as likely. Not every recogniser can tell. */
  readonly signs?: readonly Sign[];
}

/** A recognised character. */
export interface Sign {
  readonly character: string;
  /** From 0 to 1: how certain it is, and any other one that may stand there instead. */
  readonly certainties: ReadonlyMap<string, number>;
}
