/*
 * Plays a camera by hand: the app's requests, apart from `frame`, are noted as text in `calls`, in
 * order, and a test fires the listeners through `tick` and `lose`. Closing only adds a note, so a
 * closed camera still answers and still reports frames.
 */
import type { Camera, CameraListeners } from '~/platform/camera';

/** A camera that the test plays. */
export class MemoryCamera implements Camera {
  /**
   * Undefined where there is no document, as in Node.js.
   */
  readonly preview = globalThis.document?.createElement('div');
  readonly size = { width: 1080, height: 1920 };
  readonly zoomRange = { min: 1, max: 10 };
  /** What the app did with it, such as "zoom 2". */
  readonly calls: string[] = [];
  readonly #listeners: CameraListeners;

  constructor(listeners: CameraListeners) {
    this.#listeners = listeners;
  }

  /**
   * Read from the notes, so a test that empties `calls` also makes this false again.
   */
  get closed(): boolean {
    return this.calls.includes('close');
  }

  /** There is a new frame. */
  tick(): void {
    this.#listeners.onFrame();
  }
  lose(): void {
    this.#listeners.onLost();
  }

  frame(): VideoFrame {
    return { displayWidth: this.size.width, displayHeight: this.size.height, format: null, close() {} } as VideoFrame;
  }
  async takePicture() {
    this.calls.push('picture');
    return new Blob();
  }
  async snap() {
    this.calls.push('snap');
    // A quarter of `size` each way, 1080 / 4 = 270 and 1920 / 4 = 480, which keeps its
    // proportions.
    const canvas = new OffscreenCanvas(270, 480);
    canvas.getContext('2d')!.fillRect(0, 0, canvas.width, canvas.height);
    return canvas.convertToBlob({ type: 'image/jpeg' });
  }
  async setZoom(level: number) {
    this.calls.push(`zoom ${level}`);
  }
  async setTorch(on: boolean) {
    this.calls.push(`torch ${on}`);
  }
  async focusAt(x: number, y: number) {
    this.calls.push(`focus ${x} ${y}`);
  }
  pause() {
    this.calls.push('pause');
  }
  resume() {
    this.calls.push('resume');
  }
  close() {
    this.calls.push('close');
  }
}
