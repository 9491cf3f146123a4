import { type JsonObject, list, onlyFlag, onlyText, onlyWholeNumber } from '~/core/utils/json';

const MOST_ATTEMPTS = 50;

/** What came of opening the scanner once. */
export interface PlateScanAttempt {
  readonly ms: number;
  /** Whether a plate was accepted. */
  readonly ok: boolean;
  /** How it was read: "live", "still", "manual", "photo" or "gallery"; "none" without a plate. */
  readonly method: string;
}

export const PlateScanAttempt = {
  toJson: ({ ms, ok, method }: PlateScanAttempt): JsonObject => ({ ms, ok, m: method }),

  fromJson(json: JsonObject): PlateScanAttempt | undefined {
    const ms = onlyWholeNumber(json.ms);
    const ok = onlyFlag(json.ok);
    const method = onlyText(json.m);
    return ms === undefined || ok === undefined || method === undefined ? undefined : { ms, ok, method };
  },
};

/** The last attempts, oldest first. */
export type PlateScanLog = readonly PlateScanAttempt[];

export const PlateScanLog = {
  add: (log: PlateScanLog, attempt: PlateScanAttempt): PlateScanLog => [...log, attempt].slice(-MOST_ATTEMPTS),

  encode: (log: PlateScanLog): string => JSON.stringify(log.map(PlateScanAttempt.toJson)),

  /** Attempts that cannot be read are left out; a text that is no log at all counts as an empty one. */
  decode(stored: string | undefined): PlateScanLog {
    if (!stored) return [];
    try {
      return list(JSON.parse(stored))
        .map(PlateScanAttempt.fromJson)
        .filter((attempt) => attempt !== undefined)
        .slice(-MOST_ATTEMPTS);
    } catch {
      return [];
    }
  },
};
