import type { Size } from '~/core/utils/Rect';
import { FrameQuality } from './FrameQuality';

/** A frame of the camera, ready to be read. */
export interface CameraFrameInput {
  readonly image: VideoFrame;
  readonly size: Size;
  /** None when the browser keeps the pixels to itself. */
  readonly quality?: FrameQuality;
}

export const CameraFrameInput = {
  /** Browsers turn the frames upright themselves. */
  async from(image: VideoFrame): Promise<CameraFrameInput> {
    const size = { width: image.displayWidth, height: image.displayHeight };
    return { image, size, quality: await qualityOf(image).catch(() => undefined) };
  },
};

async function qualityOf(image: VideoFrame): Promise<FrameQuality | undefined> {
  // In these formats the luminance comes first, one byte per pixel.
  if (!image.visibleRect || !/^(I4|NV)/.test(image.format ?? '')) return undefined;
  const { width, height } = image.visibleRect;
  const bytes = new Uint8Array(image.allocationSize());
  const [luma] = await image.copyTo(bytes);
  return luma && FrameQuality.fromLuma(bytes.subarray(luma.offset), height, luma.stride, width);
}
