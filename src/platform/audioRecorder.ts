export interface RecordingOptions {
  /** Of the file, without the ending, which tells what kind of recording it is: ".m4a" or ".webm". */
  readonly name: string;
  /** How loud it is, every 90 ms; in dBFS, where 0 is as loud as can be recorded. */
  readonly onLevel: (dbfs: number) => void;
  /** A call has taken the microphone, or given it back: what lies between is not recorded. */
  readonly onPaused: (isPaused: boolean) => void;
  /** It ended by itself: the microphone was unplugged or taken away. `stop` gives what was heard until then. */
  readonly onLost: () => void;
}

/** A microphone that is on, until one of these turns it off. */
export interface Recording {
  /** None when nothing could be recorded. */
  stop(): Promise<File | undefined>;
  /** Forgets what was heard. */
  cancel(): void;
}

/** The phone, or its user, does not let the app have the microphone. */
export class MicrophoneDeniedError extends Error {
  override name = 'MicrophoneDeniedError';
}

export interface AudioRecorder {
  /** Asks for the microphone first, where that is still open. */
  start(options: RecordingOptions): Promise<Recording>;
}
