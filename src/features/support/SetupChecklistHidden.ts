import { listOf, onlyText } from '~/core/utils/json';
import { platform } from '~/platform';

const HIDDEN = 'setup.hiddenBusinesses';
const MOST = 20;

async function hiddenBusinesses(): Promise<string[]> {
  return listOf(JSON.parse((await platform.preferences.text(HIDDEN)) ?? '[]'), onlyText);
}

/** The workshops whose first steps somebody does not want to see on this phone any more. */
export const SetupChecklistHidden = {
  async isHidden(businessId: string): Promise<boolean> {
    try {
      return (await hiddenBusinesses()).includes(businessId);
    } catch {
      return false;
    }
  },

  async hide(businessId: string): Promise<void> {
    try {
      const others = (await hiddenBusinesses().catch(() => [])).filter((id) => id !== businessId);
      await platform.preferences.set(HIDDEN, JSON.stringify([...others, businessId].slice(-MOST)));
    } catch {
      // Then they show once more.
    }
  },
};
