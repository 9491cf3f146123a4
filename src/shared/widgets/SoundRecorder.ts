/*
 * Takes a recording from the microphone through the phases idle, starting and recording, and hands
 * the finished file to `onRecorded`. `stop()`, the time limit and a lost microphone all meet in
 * `#end`, where the first to come takes the recording and the others find none. Time is counted
 * only while the microphone hears, in stretches added up in `#heardMs`. `release()` may come
 * during any wait: it raises `#attempt`, and whatever was waiting compares the number and gives
 * up.
 */
import { StateController } from '~/core/container';
import { AppClock } from '~/core/utils/AppClock';
import { clamp } from '~/core/utils/clamp';
import { platform } from '~/platform';
import { MicrophoneDeniedError, type Recording } from '~/platform/audioRecorder';
import { normalizeLevel, pushLevel } from './voiceLevels';

const TICK_MS = 250;

interface SoundRecorderState {
  readonly phase: 'idle' | 'starting' | 'recording';
  readonly elapsedMs: number;
  /** How loud it was in the last moments, from 0 to 1. */
  readonly levels: readonly number[];
  readonly error?: string;
}

export interface RecordedSound {
  readonly file: File;
  readonly durationMs: number;
  /** A call or the like came between, and it was not the user who ended it. */
  readonly isCutShort: boolean;
}

interface SoundRecorderOptions {
  /** Of the file, without its ending. */
  readonly name: string;
  /** It stops by itself then. */
  readonly longestMs: number;
  readonly mostBytes: number;
  readonly tooLarge: string;
  readonly onRecorded: (sound: RecordedSound) => void;
}

const IDLE: SoundRecorderState = { phase: 'idle', elapsedMs: 0, levels: [] };

/** Records one short sound. `SoundRecorderView` shows it, and lets go of the microphone. */
export class SoundRecorder extends StateController<SoundRecorderState> {
  readonly #options: SoundRecorderOptions;
  #recording: Recording | undefined;
  /** Until the microphone was last taken away. */
  #heardMs = 0;
  /** None while it is taken away. */
  #hearsSince: Temporal.Instant | undefined;
  #isInterrupted = false;
  #limit: ReturnType<typeof setTimeout> | undefined;
  #ticker: ReturnType<typeof setInterval> | undefined;
  /**
   * Raised by `release()`. Code that goes on after an `await` must compare it before it touches
   * the state.
   */
  #attempt = 0;

  constructor(options: SoundRecorderOptions) {
    super(IDLE);
    this.#options = options;
  }

  get longestMs(): number {
    return this.#options.longestMs;
  }

  readonly start = async (): Promise<void> => {
    // The phase changes before the first `await`, so a second tap ends here.
    if (this.state.phase !== 'idle') return;
    this.state = { ...IDLE, phase: 'starting' };
    const attempt = this.#attempt;
    const onLevel = (dbfs: number) => {
      const { levels } = this.state;
      // Levels that come before the recording is held, or after it was taken, are dropped.
      if (this.#recording) this.state = { ...this.state, levels: pushLevel(levels, normalizeLevel(dbfs)) };
    };
    try {
      const { name } = this.#options;
      const onPaused = (isPaused: boolean) => {
        this.#isInterrupted = true;
        // Pausing also removes the limit; going on sets it anew for the time that is left. Without
        // a recording the clock must stay still.
        if (isPaused) this.#stopClock();
        else if (this.#recording) this.#runClock();
      };
      const onLost = () => {
        this.#isInterrupted = true;
        void this.#end();
      };
      const recording = await platform.audioRecorder.start({ name, onLevel, onPaused, onLost });
      // Released while the phone was still asking: nobody else knows of this recording, so it has
      // to be cancelled here.
      if (attempt !== this.#attempt) return recording.cancel();
      this.#recording = recording;
      // Both are reset before `#runClock`, which works out the limit from the time already heard.
      this.#heardMs = 0;
      this.#isInterrupted = false;
      this.#runClock();
      this.state = { ...IDLE, phase: 'recording' };
    } catch (error) {
      // A failure that comes after `release()` must not put an error into a state that has been
      // cleared.
      if (attempt !== this.#attempt) return;
      const isDenied = error instanceof MicrophoneDeniedError;
      this.#fail(
        isDenied
          ? 'Mikrofon izni verilmedi. Ayarlardan izin verip tekrar deneyin.'
          : 'Kayıt başlatılamadı, tekrar deneyin.',
      );
    }
  };

  stop(): Promise<void> {
    // The user ends it, so an earlier interruption no longer counts as cutting it short.
    this.#isInterrupted = false;
    return this.#end();
  }

  /** The button and the limit may come at the same moment. */
  async #end(): Promise<void> {
    // Taken before the first `await`, so a second caller gets nothing. It also stops the clock, so
    // the time spent waiting for the file is not counted. The phase stays 'recording' until then,
    // which keeps `start` from beginning another.
    const recording = this.#takeRecording();
    if (!recording) return;
    const attempt = this.#attempt;
    // A failed stop is treated like a missing file, and told as an error below.
    const file = await recording.stop().catch(() => undefined);
    if (attempt !== this.#attempt) return;
    const { mostBytes, tooLarge, onRecorded } = this.#options;
    if (!file) return this.#fail('Kayıt alınamadı, tekrar deneyin.');
    if (file.size > mostBytes) return this.#fail(tooLarge);
    this.state = IDLE;
    // The state is idle already, so the receiver may start again at once. A sound has at least 1
    // ms, even when none was counted.
    onRecorded({ file, durationMs: Math.max(1, this.#heardMs), isCutShort: this.#isInterrupted });
  }

  /** Turns the microphone off. What is being recorded is thrown away. */
  release(): void {
    // Must go up even when no recording is held, as a start or a stop may still be waiting.
    this.#attempt++;
    this.#takeRecording()?.cancel();
    this.state = IDLE;
  }

  #takeRecording(): Recording | undefined {
    const recording = this.#recording;
    this.#recording = undefined;
    this.#stopClock();
    return recording;
  }

  #runClock(): void {
    this.#hearsSince = AppClock.now();
    // Only what is left: with 10,000 ms allowed and 3,000 heard, it ends after 7,000 more.
    this.#limit = setTimeout(() => void this.#end(), this.longestMs - this.#heardMs);
    this.#ticker = setInterval(() => {
      this.state = { ...this.state, elapsedMs: this.#elapsedMs() };
    }, TICK_MS);
  }

  #stopClock(): void {
    // Has to come before `#hearsSince` is cleared, or the current stretch would be lost. A second
    // call adds nothing.
    this.#heardMs = this.#elapsedMs();
    this.#hearsSince = undefined;
    clearTimeout(this.#limit);
    clearInterval(this.#ticker);
  }

  #elapsedMs(): number {
    const now = AppClock.now().epochMilliseconds;
    // While nothing is heard, `now` is taken from itself and only `#heardMs` remains. The clamp
    // keeps a late timer from telling more than the limit.
    const elapsed = this.#heardMs + now - (this.#hearsSince?.epochMilliseconds ?? now);
    return clamp(elapsed, 0, this.longestMs);
  }

  #fail(error: string): void {
    this.state = { ...IDLE, error };
  }
}
