import { StateController } from '~/core/container';
import { platform } from '~/platform/basics';
import type { AppMode, AppModeState } from './AppMode';

const KEY = 'ravelo_app_mode';

export class AppModeController extends StateController<AppModeState> {
  constructor() {
    super({ ready: false });
    void this.#load();
  }

  /** Counts at once; a choice that can't be stored holds until the app ends. */
  async set(mode: AppMode): Promise<void> {
    if (this.state.ready && this.state.mode === mode) return;
    this.state = { ready: true, mode };
    await platform.preferences.set(KEY, mode).catch(() => {});
  }

  async #load(): Promise<void> {
    const stored = await platform.preferences.text(KEY).catch(() => undefined);
    if (this.state.ready) return;
    this.state = { ready: true, mode: stored === 'business' || stored === 'customer' ? stored : undefined };
  }
}
