import { StateController } from '~/core/container';
import { PlateGeometry } from '~/core/plate/PlateGeometry';
import type { PlateLock } from '~/core/plate/PlateLock';
import { PlateScanMode } from '~/core/plate/PlateScanMode';
import { PlateScanResult } from '~/core/plate/PlateScanResult';
import { MessageError } from '~/core/utils/errors';
import { Rect, type Size } from '~/core/utils/Rect';
import { MlkitLiveTextReader } from '~/data/services/MlkitLiveTextReader';
import type { PlateOcrService } from '~/data/services/PlateOcrService';
import { PlateStillReader, StillReading } from '~/data/services/PlateStillReader';
import { platform } from '~/platform';
import { AppHaptics } from '~/platform/AppHaptics';
import { type Camera, CameraDeniedError } from '~/platform/camera';
import type { TextRecognizer } from '~/platform/textRecognizer';
import { CheckedPlate } from './CheckedPlate';
import { FrameTurns } from './FrameTurns';
import { PlateScanStatsStore } from './PlateScanStatsStore';
import type { PlateSuggestion } from './PlateSuggestion';
import { ReaderLoading } from './ReaderLoading';
import { readFrame } from './readFrame';
import { hintFor, type ScanHint } from './ScanHint';
import { ScannerZoom } from './ScannerZoom';
import { ScanVotes } from './ScanVotes';
import { type FindSimilarPlates, suggestionsFor } from './suggestionsFor';

const FRAME_INTERVAL_MS = 320;
const CLOSE_RANGE_INTERVAL_MS = 220;

/** "capturing" reads a still picture, "gallery" one that the user picks, "photo" one of the phone's own camera app. */
export type ScanPhase =
  'starting' | 'live' | 'capturing' | 'gallery' | 'photo' | 'photoEmpty' | 'result' | 'denied' | 'failed';

/** The app is in the background, or another page lies over the scanner. */
type Cover = 'background' | 'page';

type ScanMethod = 'live' | 'still' | 'manual' | 'gallery' | 'photo';

interface PlateScannerState {
  readonly phase: ScanPhase;
  /** None while it is off. */
  readonly camera?: Camera;
  /** What the camera's picture covers on the screen. */
  readonly view: Size;
  readonly torchOn: boolean;
  readonly hint: ScanHint;
  /** Where the last frame showed a plate, in pixels of that frame. */
  readonly plate?: Rect;
  readonly frame?: Size;
  /** How near the plate is to being settled, from 0 to 1. */
  readonly progress: number;
  /** Whether the still picture was taken without being asked for. */
  readonly automaticStill: boolean;
  /** The plate that was read, as far as the user has checked it. */
  readonly checked?: CheckedPlate;
  readonly suggestions: readonly PlateSuggestion[];
}

interface PlateScannerOptions {
  /** Closed with the scanner. */
  readonly recognizer: TextRecognizer;
  readonly ocr: PlateOcrService;
  readonly mode: PlateScanMode;
  readonly findSimilarPlates?: FindSimilarPlates;
  /** Tells the user what went wrong. */
  readonly notify: (message: string) => void;
}

/** One opening of the plate scanner, from the first frame until it is closed. */
export class PlateScanner extends StateController<PlateScannerState> {
  readonly mode: PlateScanMode;
  readonly zoom = new ScannerZoom();
  readonly readerLoading: ReaderLoading;

  readonly #options: PlateScannerOptions;
  readonly #openedAt = performance.now();
  readonly #votes = new ScanVotes();
  readonly #turns = new FrameTurns();
  readonly #reader: MlkitLiveTextReader;
  readonly #stopListening: readonly (() => void)[];
  #method: ScanMethod = 'live';
  readonly #covers = new Set<Cover>();
  #starting = false;
  #closeRange = false;

  constructor(options: PlateScannerOptions) {
    super({
      phase: 'starting',
      view: { width: 0, height: 0 },
      torchOn: false,
      hint: 'aim',
      progress: 0,
      automaticStill: false,
      suggestions: [],
    });
    this.#options = options;
    this.mode = options.mode;
    this.#reader = new MlkitLiveTextReader(options.recognizer);
    this.readerLoading = new ReaderLoading(options.recognizer);
    void this.#turns.whileBusy(() => this.readerLoading.finish());
    this.#stopListening = [
      platform.lifecycle.onHidden(() => this.cover('background')),
      platform.lifecycle.onResumed(() => this.uncover('background')),
    ];
  }

  /** Where the plate should be on the screen. */
  get guide(): Rect {
    return PlateGeometry.guideRect(this.state.view, PlateScanMode.aspectRatio(this.mode));
  }

  get #motorcycle(): boolean {
    return PlateScanMode.motorcycle(this.mode);
  }

  resize(view: Size): void {
    this.#show({ view });
  }

  /** Turns on the camera. */
  async start(): Promise<void> {
    if (this.#starting || !this.mounted) return;
    this.#starting = true;
    this.#show({ phase: 'starting' });
    try {
      const camera = await platform.openCamera({
        onFrame: () => this.#onFrame(),
        onLost: () => this.#onLost(),
      });
      if (!this.mounted || this.#covers.size > 0) camera.close();
      else this.#goLive(camera);
    } catch (error) {
      if (error instanceof CameraDeniedError) this.#show({ phase: 'denied' });
      // Phones keep the camera from apps in the background; on the way back there is another try.
      else if (this.#covers.size === 0) this.#show({ phase: 'failed' });
    }
    this.#starting = false;
  }

  async toggleTorch(): Promise<void> {
    const { camera, torchOn } = this.state;
    if (!camera) return;
    try {
      await camera.setTorch(!torchOn);
      if (this.state.camera === camera) this.#show({ torchOn: !torchOn });
    } catch {
      if (this.mounted) this.#options.notify('Bu cihazda fener açılamadı.');
    }
  }

  /** Each coordinate from 0 to 1, of the camera's picture. */
  focusAt(x: number, y: number): void {
    this.state.camera?.focusAt(x, y).catch(() => {});
  }

  /** Reads what the camera sees now, without waiting for the votes. */
  async capture(): Promise<void> {
    const { camera, phase } = this.state;
    if (!camera || phase !== 'live') return;
    const still = await this.#readStill(camera);
    if (!this.#isOn(camera)) return;
    const finding = still?.primary ?? (still && StillReading.findings(still)[0]);
    if (!finding) {
      this.#options.notify('Plakayı bulamadım — biraz yaklaşıp tekrar deneyin.');
      this.#show({ phase: 'live' });
      return;
    }
    this.#settle(this.#votes.settleOn(finding.reading), 'manual');
  }

  async pickFromGallery(): Promise<void> {
    this.#show({ phase: 'gallery' });
    const { ocr, notify } = this.#options;
    let nothing = 'Bu fotoğrafta plaka bulamadım. Plakanın net göründüğü bir fotoğraf seçin.';
    const scan = await ocr.scanGallery(this.mode).catch((error) => {
      if (error instanceof MessageError) nothing = error.message;
      return { cancelled: false, result: undefined };
    });
    if (!this.mounted) return;
    if (scan.result) {
      this.#showResult(scan.result, 'gallery');
      return;
    }
    if (!scan.cancelled) notify(this.readerLoading.state ?? nothing);
    if (this.state.camera) this.#show({ phase: 'live' });
    else await this.start();
  }

  /** Lets the phone's own camera app take the picture. */
  async takePhoto(): Promise<void> {
    this.#show({ phase: 'photo' });
    const result = await this.#options.ocr.scanPhoto(this.mode).catch(() => undefined);
    if (result) this.#showResult(result, 'photo');
    else this.#show({ phase: 'photoEmpty' });
  }

  async restart({ closeRange = false } = {}): Promise<void> {
    this.#closeRange = closeRange;
    this.#votes.restart(closeRange);
    this.#show({ checked: undefined, suggestions: [], plate: undefined, hint: 'aim', progress: 0 });
    const { camera } = this.state;
    if (!camera) return this.start();
    camera.resume();
    this.zoom.restart(closeRange);
    this.#show({ phase: 'live' });
  }

  /** The user has corrected the plate, or chosen another one. */
  check(checked: CheckedPlate): void {
    this.#show({ checked });
  }

  /** Gives the camera back for as long as nobody can see its picture. */
  cover(by: Cover): void {
    this.#covers.add(by);
    this.#release();
  }

  uncover(by: Cover): void {
    this.#covers.delete(by);
    const { camera, phase } = this.state;
    const goesOn = phase === 'live' || phase === 'starting' || phase === 'capturing';
    if (this.#covers.size === 0 && !camera && goesOn) void this.start();
  }

  /** Gives back all that it holds. `accepted` is the plate that the user took over, if any. */
  leave(accepted: PlateScanResult | undefined): void {
    const ms = Math.round(performance.now() - this.#openedAt);
    void PlateScanStatsStore.add({ ms, ok: !!accepted, method: accepted ? this.#method : 'none' });
    for (const stop of this.#stopListening) stop();
    // From here on the page keeps its last look, which it shows while it fades.
    this.dispose();
    this.zoom.dispose();
    this.readerLoading.dispose();
    this.state.camera?.close();
    this.#reader.close();
  }

  /** Whether an answer about this camera's picture is still wanted. */
  #isOn(camera: Camera): boolean {
    return this.mounted && this.state.camera === camera;
  }

  #show(changes: Partial<PlateScannerState>): void {
    this.state = { ...this.state, ...changes };
    if (this.state.phase !== 'live') this.zoom.hold();
  }

  #goLive(camera: Camera): void {
    this.zoom.attach(camera);
    this.zoom.restart(this.#closeRange);
    this.#show({ phase: 'live', camera, torchOn: false });
  }

  #release(): void {
    this.state.camera?.close();
    this.zoom.attach(undefined);
    this.#show({ camera: undefined, torchOn: false });
  }

  #onLost(): void {
    const { phase } = this.state;
    this.#release();
    if (phase === 'live' || phase === 'capturing') this.#show({ phase: 'failed' });
  }

  #onFrame(): void {
    const { camera, phase } = this.state;
    const interval = this.#closeRange ? CLOSE_RANGE_INTERVAL_MS : FRAME_INTERVAL_MS;
    if (camera && phase === 'live' && this.#turns.isDue(interval)) void this.#turns.take(() => this.#process(camera));
  }

  async #process(camera: Camera): Promise<void> {
    const aim = { view: this.state.view, guide: this.guide, motorcycle: this.#motorcycle };
    const read = await this.readerLoading.read(() => readFrame(this.#reader, camera, aim));
    const { phase, torchOn } = this.state;
    if (!read || !this.#isOn(camera) || phase !== 'live') return;
    const { size, quality, plate, textInGuide } = read;

    const lock = this.#votes.addFrame(plate?.reading);
    const plateWidth = plate && Rect.width(plate.box) / size.width;
    this.#show({
      plate: plate?.box,
      frame: size,
      progress: this.#votes.progress,
      hint: hintFor({ quality, torchOn, plateWidth, textInGuide }),
    });
    if (lock) {
      this.#settle(lock, 'live');
      return;
    }
    this.zoom.follow(plate?.box, size);
    if (plate && this.#votes.takesStill()) void this.#tryStill(camera);
  }

  async #tryStill(camera: Camera): Promise<void> {
    const still = await this.#readStill(camera, { automatic: true });
    if (!this.#isOn(camera)) return;
    const lock = this.#votes.addStill(still);
    if (lock) this.#settle(lock, 'still');
    else this.#show({ phase: 'live' });
  }

  async #readStill(camera: Camera, { automatic = false } = {}): Promise<StillReading | undefined> {
    const { plate, frame } = this.state;
    const hint = plate && frame && partOf(frame, plate);
    this.#show({ phase: 'capturing', automaticStill: automatic });
    try {
      const picture = await camera.takePicture();
      return await new PlateStillReader(this.#reader).read(picture, this.#motorcycle, { hint });
    } catch {
      return undefined;
    }
  }

  #settle(lock: PlateLock, method: ScanMethod): void {
    this.#showResult(PlateScanResult.fromLock(lock), method);
  }

  #showResult(result: PlateScanResult, method: ScanMethod): void {
    if (!this.mounted) return;
    void AppHaptics.confirm();
    this.#method = method;
    this.state.camera?.pause();
    this.#show({ phase: 'result', checked: CheckedPlate.of(result), suggestions: [] });
    void this.#suggestFor(result);
  }

  async #suggestFor(result: PlateScanResult): Promise<void> {
    const { findSimilarPlates } = this.#options;
    const suggestions = findSimilarPlates && (await suggestionsFor(result, findSimilarPlates));
    if (suggestions && this.state.checked?.result === result) this.#show({ suggestions });
  }
}

/** The rectangle in parts of the frame's width and height. */
function partOf({ width, height }: Size, { left, top, right, bottom }: Rect): Rect {
  return { left: left / width, top: top / height, right: right / width, bottom: bottom / height };
}
