import { inBackground } from './background';
import { type Camera, CameraDeniedError, type CameraListeners } from './camera';
import { startCopier } from './copyPicture';
import type { CopyTask } from './copyPicture.worker';
import { PhoneTilt } from './PhoneTilt';

/** What phones add to the settings of a camera; desktops mostly know none of it. */
interface PhoneSettings {
  zoom?: number;
  torch?: boolean;
  focusMode?: 'continuous';
  pointsOfInterest?: { x: number; y: number }[];
}
type PhoneCapabilities = MediaTrackCapabilities & { zoom?: { min: number; max: number }; torch?: boolean };

const WANTED = {
  facingMode: 'environment',
  width: { ideal: 1920 },
  height: { ideal: 1080 },
  // Unless it is asked for, browsers keep the zoom to themselves.
  zoom: true,
};

export class BrowserCamera implements Camera {
  readonly preview = document.createElement('video');
  readonly #track: MediaStreamTrack;
  readonly #listeners: CameraListeners;
  readonly #tilt = new PhoneTilt();
  /** For the next picture, which then waits for nothing. */
  #copier: Worker | undefined;

  private constructor(stream: MediaStream, listeners: CameraListeners) {
    this.#track = stream.getVideoTracks()[0]!;
    this.#track.onended = () => {
      // Ends a start that still waits for the first picture.
      this.preview.srcObject = null;
      this.#tilt.close();
      listeners.onLost();
    };
    this.#listeners = listeners;
    this.preview.muted = true;
    this.preview.playsInline = true;
    this.preview.srcObject = stream;
  }

  static async open(listeners: CameraListeners): Promise<Camera> {
    const stream = await navigator.mediaDevices.getUserMedia({ video: WANTED, audio: false }).catch((cause) => {
      const denied = cause instanceof DOMException && ['NotAllowedError', 'SecurityError'].includes(cause.name);
      throw denied ? new CameraDeniedError('The camera is not allowed', { cause }) : cause;
    });
    const camera = new BrowserCamera(stream, listeners);
    try {
      await camera.preview.play();
    } catch (error) {
      camera.close();
      throw error;
    }
    camera.#awaitFrame();
    camera.#set({ focusMode: 'continuous' }).catch(() => {});
    return camera;
  }

  get size() {
    return { width: this.preview.videoWidth, height: this.preview.videoHeight };
  }

  get zoomRange() {
    return this.#capabilities.zoom ?? { min: 1, max: 1 };
  }

  frame(): VideoFrame {
    return new VideoFrame(this.preview);
  }

  async takePicture(): Promise<Blob> {
    try {
      return await new ImageCapture(this.#track).takePhoto();
    } catch {
      // Not every camera takes photos, while all of them film.
      return this.snap();
    }
  }

  async snap(): Promise<Blob> {
    const picture = this.frame();
    const { quarterTurns } = this.#tilt;
    const copier = this.#copier ?? startCopier();
    this.#copier = startCopier();
    try {
      const limits = { quality: 85, maxWidth: Infinity };
      return await inBackground<CopyTask, Blob>(copier, { picture, limits, quarterTurns });
    } finally {
      picture.close();
    }
  }

  setZoom(zoom: number): Promise<void> {
    return this.#set({ zoom });
  }

  async setTorch(torch: boolean): Promise<void> {
    // Browsers pass over in silence what the camera does not have.
    if (!this.#capabilities.torch) throw new Error('The camera has no torch');
    await this.#set({ torch });
  }

  focusAt(x: number, y: number): Promise<void> {
    return this.#set({ pointsOfInterest: [{ x, y }] });
  }

  pause(): void {
    this.preview.pause();
  }

  resume(): void {
    this.preview.play().catch(() => {});
  }

  close(): void {
    this.#track.onended = null;
    this.#track.stop();
    this.#tilt.close();
    this.#copier?.terminate();
  }

  get #capabilities(): PhoneCapabilities {
    return this.#track.getCapabilities?.() ?? {};
  }

  #set(settings: PhoneSettings): Promise<void> {
    return this.#track.applyConstraints({ advanced: [settings as MediaTrackConstraintSet] });
  }

  #awaitFrame(): void {
    this.preview.requestVideoFrameCallback(() => {
      if (this.#track.readyState === 'ended') return;
      this.#awaitFrame();
      this.#listeners.onFrame();
    });
  }
}
