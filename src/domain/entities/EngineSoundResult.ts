/** An engine as it was recorded. */
export interface EngineSoundResult {
  readonly bytes: Blob;
  readonly durationMs: number;
  /** Its ending says what the recording is: "motor-sesi.m4a". */
  readonly fileName: string;
}
