const STEP = 8;

/** How well a frame of the camera can be read. */
export interface FrameQuality {
  /** From 0 to 255. */
  readonly brightness: number;
  /** How much neighbouring pixels differ: little in a blurred frame. */
  readonly sharpness: number;
}

const NONE: FrameQuality = { brightness: 0, sharpness: 0 };

export const FrameQuality = {
  /** From the frame's luminance, one byte per pixel; every eighth pixel of every eighth row is looked at. */
  fromLuma(luma: Uint8Array | Uint8ClampedArray, rows: number, bytesPerRow: number, columns: number): FrameQuality {
    let samples = 0;
    let brightness = 0;
    let sharpness = 0;
    for (let row = 0; row < rows; row += STEP) {
      const start = row * bytesPerRow;
      const end = Math.min(start + columns - 1, luma.length - 2);
      for (let i = start; i < end; i += STEP) {
        const pixel = luma[i]!;
        brightness += pixel;
        sharpness += Math.abs(pixel - luma[i + 1]!);
        samples++;
      }
    }
    return samples > 0 ? { brightness: brightness / samples, sharpness: sharpness / samples } : NONE;
  },
};
