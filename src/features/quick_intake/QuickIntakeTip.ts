import { platform } from '~/platform';

const SEEN = 'intake.tipSeen';

/** The three lines that explain the page to whoever opens it for the first time. */
export const QuickIntakeTip = {
  async isSeen(): Promise<boolean> {
    try {
      return (await platform.preferences.flag(SEEN)) ?? false;
    } catch {
      return true;
    }
  },

  async markSeen(): Promise<void> {
    try {
      await platform.preferences.set(SEEN, true);
    } catch {
      // Then it shows once more.
    }
  },
};
