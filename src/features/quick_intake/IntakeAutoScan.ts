import { platform } from '~/platform';

const SKIPS = 'intake.autoScanSkips';
const MOST_SKIPS = 3;

/** The scanner opens by itself, unless there is no camera or it keeps being closed without a plate. */
export const IntakeAutoScan = {
  isDue: async (): Promise<boolean> =>
    (await IntakeAutoScan.skips()) < MOST_SKIPS && (await platform.cameraAvailable()),

  /** How many times in a row it has opened by itself for nothing. */
  async skips(): Promise<number> {
    try {
      return (await platform.preferences.integer(SKIPS)) ?? 0;
    } catch {
      return MOST_SKIPS;
    }
  },

  async record(foundPlate: boolean): Promise<void> {
    try {
      await platform.preferences.set(SKIPS, foundPlate ? 0 : (await IntakeAutoScan.skips()) + 1);
    } catch {
      // Then it opens by itself once more.
    }
  },
};
