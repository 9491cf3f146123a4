import { FrameQuality } from './FrameQuality';
import type { Size } from './Rect';

/** A frame as the camera gives it. In the format "nv21", luminance comes first, one byte per pixel. */
export interface CameraFrame extends Size {
  readonly format: string;
  readonly planes: readonly { readonly bytes: Uint8Array; readonly bytesPerRow: number }[];
}

export interface CameraDescription {
  readonly lensDirection: 'front' | 'back' | 'external';
  /** How far its picture is turned when the phone stands upright, in degrees. */
  readonly sensorOrientation: number;
}

const DEVICE_ROTATION = { portraitUp: 0, landscapeLeft: 90, portraitDown: 180, landscapeRight: 270 };

export type DeviceOrientation = keyof typeof DEVICE_ROTATION;

/** A frame of the camera, ready to be read. */
export interface CameraFrameInput {
  readonly image: Size & {
    readonly bytes: Uint8Array;
    readonly bytesPerRow: number;
    /** By how much to turn it clockwise to have it upright: 0, 90, 180 or 270. */
    readonly rotation: number;
  };
  /** Of the upright frame. */
  readonly size: Size;
  readonly quality: FrameQuality;
}

export const CameraFrameInput = {
  /** None when the frame cannot be read. */
  from(frame: CameraFrame, camera: CameraDescription, orientation: DeviceOrientation): CameraFrameInput | undefined {
    const { format, width, height, planes } = frame;
    const [plane, ...more] = planes;
    const turned = DEVICE_ROTATION[orientation] * (camera.lensDirection === 'front' ? 1 : -1);
    const rotation = (camera.sensorOrientation + turned + 360) % 360;
    if (format !== 'nv21' || !plane || more.length > 0 || rotation % 90 !== 0) return undefined;

    const { bytes, bytesPerRow } = plane;
    return {
      image: { bytes, bytesPerRow, width, height, rotation },
      size: rotation % 180 === 0 ? { width, height } : { width: height, height: width },
      quality: FrameQuality.fromLuma(bytes, height, bytesPerRow, width),
    };
  },
};
