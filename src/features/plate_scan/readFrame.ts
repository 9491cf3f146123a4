import { PlateFinder } from '~/core/plate/PlateFinder';
import type { PlateFinding } from '~/core/plate/PlateFinding';
import { PlateGeometry } from '~/core/plate/PlateGeometry';
import { Rect, type Size } from '~/core/utils/Rect';
import type { MlkitLiveTextReader } from '~/data/services/MlkitLiveTextReader';
import type { Camera } from '~/platform/camera';
import { CameraFrameInput } from './CameraFrameInput';
import type { FrameQuality } from './FrameQuality';

/** What the camera's picture covers on the screen, and where the plate should be in it. */
interface Aim {
  readonly view: Size;
  readonly guide: Rect;
  readonly motorcycle: boolean;
}

interface FrameReading {
  /** Of the frame, in which the plate's box is. */
  readonly size: Size;
  readonly quality?: FrameQuality;
  readonly plate?: PlateFinding;
  readonly textInGuide: boolean;
}

/** Reads what the camera sees now. */
export async function readFrame(reader: MlkitLiveTextReader, camera: Camera, aim: Aim): Promise<FrameReading> {
  const { image, size, quality } = await CameraFrameInput.from(camera.frame());
  const lines = await reader.read(image);
  const guide = PlateGeometry.screenToImage(aim.guide, size, camera.size, aim.view);
  return {
    size,
    quality,
    plate: PlateFinder.best(lines, guide, size, aim.motorcycle),
    textInGuide: lines.some(({ box }) => Rect.isEmpty(guide) || Rect.overlaps(box, guide)),
  };
}
