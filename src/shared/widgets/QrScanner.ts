import { StateController } from '~/core/container';
import type { CodeKind } from '~/core/reading/readCodes';
import { platform } from '~/platform';
import type { Camera } from '~/platform/camera';
import type { QrReader } from '~/platform/qrReader';

/** Between two looks: without a rest, the phone grows warm. */
const REST_MS = 100;
/** Until the reader is asked again after a failure, such as a download that broke off. */
const NEXT_TRY_MS = 2_000;

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

interface QrScannerState {
  /** None while it is off. */
  readonly camera?: Camera;
  /** Whether it can't be had, or was taken away. */
  readonly failed: boolean;
  readonly torchOn: boolean;
}

const OFF: QrScannerState = { failed: false, torchOn: false };

type OnDetect = (texts: readonly string[]) => void;

/** Reads QR codes, or codes of any kind, with the camera. `QrScannerView` starts and stops it. */
export class QrScanner extends StateController<QrScannerState> {
  readonly #kind: CodeKind;
  #onDetect: OnDetect = () => {};
  /** None unless it is started. */
  #reader: QrReader | undefined;
  #attempt = 0;
  #lookingThrough: Camera | undefined;

  constructor(kind: CodeKind = 'qr') {
    super(OFF);
    this.#kind = kind;
  }

  /** `onDetect` hears what the codes in sight hold, again and again for as long as they are. */
  start(onDetect: OnDetect): void {
    this.#onDetect = onDetect;
    this.#reader ??= platform.openQrReader(this.#kind);
    void this.restart();
  }

  /** Turns the camera on anew, for instance once it has been allowed. */
  async restart(): Promise<void> {
    if (!this.#reader) return;
    this.#release();
    const attempt = this.#attempt;
    const isWanted = () => attempt === this.#attempt;
    const fail = () => {
      if (!isWanted()) return;
      this.#release();
      this.state = { ...OFF, failed: true };
    };
    try {
      const camera = await platform.openCamera({ onFrame: () => void this.#look(), onLost: fail });
      if (isWanted()) this.state = { ...OFF, camera };
      else camera.close();
    } catch {
      fail();
    }
  }

  stop(): void {
    this.#release();
    this.#reader?.close();
    this.#reader = undefined;
  }

  /** Fails where the camera has no torch. */
  async toggleTorch(): Promise<void> {
    const { camera, torchOn } = this.state;
    if (!camera) return;
    await camera.setTorch(!torchOn);
    if (this.state.camera === camera) this.state = { ...this.state, torchOn: !torchOn };
  }

  #release(): void {
    this.#attempt++;
    this.state.camera?.close();
    this.state = OFF;
  }

  /** One look at a time: a frame that waited for its turn would be an old one. */
  async #look(): Promise<void> {
    const { camera } = this.state;
    if (!camera || !this.#reader || this.#lookingThrough === camera) return;
    this.#lookingThrough = camera;
    try {
      const texts = await this.#reader.read(camera.frame());
      if (this.state.camera === camera && texts.length > 0) this.#onDetect(texts);
      await pause(REST_MS);
    } catch {
      await pause(NEXT_TRY_MS);
    }
    if (this.#lookingThrough === camera) this.#lookingThrough = undefined;
  }
}
