import { platform } from '~/platform';
import { controllerProvider, StateController } from '../container';

const KEY = 'appearance.foregroundPushSound';

/** Whether messages that arrive while the app is open make a sound. */
export class SoundPrefController extends StateController<boolean> {
  #chosen = false;

  constructor() {
    super(true);
    void this.#load();
  }

  /** Counts at once, and until the app ends when it can't be stored. */
  async setEnabled(enabled: boolean): Promise<void> {
    this.#chosen = true;
    this.state = enabled;
    await platform.preferences.set(KEY, enabled).catch(() => {});
  }

  async #load(): Promise<void> {
    const stored = await platform.preferences.flag(KEY).catch(() => undefined);
    if (stored !== undefined && !this.#chosen) this.state = stored;
  }
}

export const soundPrefProvider = controllerProvider(() => new SoundPrefController(), { name: 'soundPref' });
