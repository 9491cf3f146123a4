/** How good and how large a copy of a picture may be. */
export interface PictureLimits {
  /** From 0 to 100. */
  readonly quality: number;
  /** In pixels. */
  readonly maxWidth: number;
  readonly maxHeight?: number;
}
