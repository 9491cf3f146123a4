/** A camera that is on. */
export interface Camera {
  /** Shows what it sees, upright. */
  readonly preview: HTMLElement;
  /** Of what it sees, in pixels. */
  readonly size: { readonly width: number; readonly height: number };
  /** Both 1 when it cannot zoom. */
  readonly zoomRange: { readonly min: number; readonly max: number };
  /** What it sees now. Whoever takes it closes it. */
  frame(): VideoFrame;
  /** Its best, for which most cameras take their time. */
  takePicture(): Promise<Blob>;
  /** What it sees at this moment, as a JPEG picture. It stands upright however the phone is held. */
  snap(): Promise<Blob>;
  setZoom(level: number): Promise<void>;
  setTorch(on: boolean): Promise<void>;
  /** Focuses and exposes for this point of the picture, each coordinate from 0 to 1. */
  focusAt(x: number, y: number): Promise<void>;
  /** Holds the preview still, and no frames come. */
  pause(): void;
  resume(): void;
  close(): void;
}

export interface CameraListeners {
  /** There is a new frame. */
  readonly onFrame: () => void;
  /** The camera went off by itself: it was unplugged, or another app took it. */
  readonly onLost: () => void;
}

/** The phone, or its user, does not let the app have the camera. */
export class CameraDeniedError extends Error {
  override name = 'CameraDeniedError';
}

/** Turns on the camera at the back, or else the first there is. */
export type OpenCamera = (listeners: CameraListeners) => Promise<Camera>;

/** Whether there is a camera to turn on. */
export type CameraAvailable = () => Promise<boolean>;
