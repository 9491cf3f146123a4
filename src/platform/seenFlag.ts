import { platform } from '~/platform';

/** Whether what explains itself only once has been seen. Kept on the phone under `key`. */
export const seenFlag = (key: string) => ({
  async isSeen(): Promise<boolean> {
    try {
      return (await platform.preferences.flag(key)) ?? false;
    } catch {
      return true;
    }
  },

  async markSeen(): Promise<void> {
    try {
      await platform.preferences.set(key, true);
    } catch {
      // Then it shows once more.
    }
  },
});
