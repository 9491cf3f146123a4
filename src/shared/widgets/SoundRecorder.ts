import { StateController } from '~/core/container';
import { AppClock } from '~/core/utils/AppClock';
import { normalizeLevel, pushLevel } from '~/core/utils/voiceLevels';
import { platform } from '~/platform';
import { MicrophoneDeniedError, type Recording } from '~/platform/audioRecorder';

const TICK_MS = 250;

export interface SoundRecorderState {
  readonly phase: 'idle' | 'starting' | 'recording';
  readonly elapsedMs: number;
  /** How loud it was in the last moments, from 0 to 1. */
  readonly levels: readonly number[];
  readonly error?: string;
}

export interface RecordedSound {
  readonly file: File;
  readonly durationMs: number;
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
  #startedAt = AppClock.now();
  #limit: ReturnType<typeof setTimeout> | undefined;
  #ticker: ReturnType<typeof setInterval> | undefined;
  #attempt = 0;

  constructor(options: SoundRecorderOptions) {
    super(IDLE);
    this.#options = options;
  }

  get longestMs(): number {
    return this.#options.longestMs;
  }

  readonly start = async (): Promise<void> => {
    if (this.state.phase !== 'idle') return;
    this.state = { ...IDLE, phase: 'starting' };
    const attempt = this.#attempt;
    const onLevel = (dbfs: number) => {
      const { levels } = this.state;
      if (this.#recording) this.state = { ...this.state, levels: pushLevel(levels, normalizeLevel(dbfs)) };
    };
    try {
      const { name, longestMs } = this.#options;
      const recording = await platform.audioRecorder.start({ name, onLevel, onLost: this.stop });
      if (attempt !== this.#attempt) return recording.cancel();
      this.#recording = recording;
      this.#startedAt = AppClock.now();
      this.#limit = setTimeout(this.stop, longestMs);
      this.#ticker = setInterval(() => {
        this.state = { ...this.state, elapsedMs: this.#elapsedMs() };
      }, TICK_MS);
      this.state = { ...IDLE, phase: 'recording' };
    } catch (error) {
      if (attempt !== this.#attempt) return;
      const isDenied = error instanceof MicrophoneDeniedError;
      this.#fail(
        isDenied
          ? 'Mikrofon izni verilmedi. Ayarlardan izin verip tekrar deneyin.'
          : 'Kayıt başlatılamadı, tekrar deneyin.',
      );
    }
  };

  /** The button and the limit may come at the same moment. */
  readonly stop = async (): Promise<void> => {
    const recording = this.#takeRecording();
    if (!recording) return;
    const attempt = this.#attempt;
    const file = await recording.stop().catch(() => undefined);
    if (attempt !== this.#attempt) return;
    const { mostBytes, tooLarge, onRecorded } = this.#options;
    if (!file) return this.#fail('Kayıt alınamadı, tekrar deneyin.');
    if (file.size > mostBytes) return this.#fail(tooLarge);
    const durationMs = Math.max(1, this.#elapsedMs());
    this.state = IDLE;
    onRecorded({ file, durationMs });
  };

  /** Turns the microphone off. What is being recorded is thrown away. */
  release(): void {
    this.#attempt++;
    this.#takeRecording()?.cancel();
    this.state = IDLE;
  }

  #takeRecording(): Recording | undefined {
    const recording = this.#recording;
    this.#recording = undefined;
    clearTimeout(this.#limit);
    clearInterval(this.#ticker);
    return recording;
  }

  #elapsedMs(): number {
    const elapsed = AppClock.now().epochMilliseconds - this.#startedAt.epochMilliseconds;
    return Math.min(Math.max(elapsed, 0), this.longestMs);
  }

  #fail(error: string): void {
    this.state = { ...IDLE, error };
  }
}
