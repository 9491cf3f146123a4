import { clamp } from '~/core/utils/clamp';

/** How many levels the meter of a recording shows. */
export const VOICE_LEVELS = 32;

/** A microphone level in dBFS as a bar from 0 to 1; -50 and quieter is silence. */
export function normalizeLevel(dbfs: number): number {
  return Number.isFinite(dbfs) ? clamp((dbfs + 50) / 50, 0, 1) : 0;
}

export function pushLevel(levels: readonly number[], level: number): number[] {
  return [...levels, level].slice(-VOICE_LEVELS);
}
