import { controllerProvider, provider, StateController } from '~/core/container';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { platform } from '~/platform';
import { AppHaptics } from './AppHaptics';
import { AppMotion } from './AppMotion';
import type { ThemeMode } from './ThemeRoot';

/** A choice that outlives the app. It counts at once, whether or not it can be stored. */
abstract class PreferenceController<T extends string | boolean> extends StateController<T> {
  #chosen = false;

  /** What was stored never overwrites a choice that was made while it was being read. */
  protected async load(stored: Promise<T | undefined>): Promise<void> {
    const value = await stored.catch(() => undefined);
    if (value !== undefined && !this.#chosen) this.state = value;
  }

  protected async choose(key: string, value: T): Promise<void> {
    this.#chosen = true;
    this.state = value;
    await platform.preferences.set(key, value).catch(() => {});
  }
}

const GLOVE_MODE = 'appearance.gloveMode';
const HAPTICS = 'appearance.haptics';
const FORCE_MOTION = 'motion_pref';
const THEME_MODE = 'appearance.themeMode';

export class GloveModeController extends PreferenceController<boolean> {
  constructor() {
    super(false);
    void this.load(platform.preferences.flag(GLOVE_MODE));
  }

  setEnabled(enabled: boolean): Promise<void> {
    return this.choose(GLOVE_MODE, enabled);
  }
}

export class HapticsPrefController extends PreferenceController<boolean> {
  constructor() {
    super(true);
    this.listen((enabled) => {
      AppHaptics.enabled = enabled;
    });
    void this.load(platform.preferences.flag(HAPTICS));
  }

  setEnabled(enabled: boolean): Promise<void> {
    return this.choose(HAPTICS, enabled);
  }
}

export class MotionPrefController extends PreferenceController<boolean> {
  constructor() {
    super(false);
    this.listen((forced) => {
      AppMotion.forceMotion = forced;
    });
    void this.load(platform.preferences.flag(FORCE_MOTION));
  }

  setForceMotion(forced: boolean): Promise<void> {
    return this.choose(FORCE_MOTION, forced);
  }
}

/** Two people who share a phone each keep their own theme. Nobody signed in: light, and nothing to choose. */
export class ThemeModeController extends PreferenceController<ThemeMode> {
  constructor(readonly account: string | undefined) {
    super('light');
    if (account !== undefined) void this.load(storedThemeMode(account));
  }

  static prefsKeyFor(account: string): string {
    return `${THEME_MODE}.${account}`;
  }

  async setMode(mode: ThemeMode): Promise<void> {
    if (this.account !== undefined) await this.choose(ThemeModeController.prefsKeyFor(this.account), mode);
  }
}

async function storedThemeMode(account: string): Promise<ThemeMode> {
  const own = await platform.preferences.text(ThemeModeController.prefsKeyFor(account));
  const stored = own ?? (await adoptSharedThemeMode(account));
  return stored === 'dark' || stored === 'system' ? stored : 'light';
}

/** An older version kept one theme for everybody: it goes to the first who signs in. */
async function adoptSharedThemeMode(account: string): Promise<string | undefined> {
  const shared = await platform.preferences.text(THEME_MODE);
  if (shared === undefined) return undefined;
  await platform.preferences.set(ThemeModeController.prefsKeyFor(account), shared);
  await platform.preferences.remove(THEME_MODE);
  return shared;
}

/** Whose theme counts. The workshop's side goes before the vehicle owner's. */
export const themeAccountProvider = provider(
  (ref) => {
    const staff = ref.watch(authControllerProvider, (state) =>
      AuthState.isSignedIn(state) ? state.user?.id : undefined,
    );
    if (staff !== undefined) return `b:${staff}`;
    const customer = ref.watch(customerSessionProvider, ({ account }) => account?.id);
    return customer === undefined ? undefined : `c:${customer}`;
  },
  { name: 'themeAccount' },
);

export const themeModeProvider = controllerProvider((ref) => new ThemeModeController(ref.watch(themeAccountProvider)), {
  name: 'themeMode',
});
export const gloveModeProvider = controllerProvider(() => new GloveModeController(), { name: 'gloveMode' });
export const hapticsPrefProvider = controllerProvider(() => new HapticsPrefController(), { name: 'hapticsPref' });
export const motionPrefProvider = controllerProvider(() => new MotionPrefController(), { name: 'motionPref' });
