import { platform } from '~/platform';

const SEEN = 'whatsnew.seenVersion';

/** The version whose news somebody has put away on this phone. */
export const WhatsNewPrefs = {
  async seen(): Promise<string | undefined> {
    try {
      return await platform.preferences.text(SEEN);
    } catch {
      return undefined;
    }
  },

  async markSeen(version: string): Promise<void> {
    try {
      await platform.preferences.set(SEEN, version);
    } catch {
      // Then they show once more.
    }
  },
};
