import { controllerProvider, provider } from '~/core/container';
import type { ThemeMode } from '~/core/theme/ThemeRoot';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { platform } from '~/platform/basics';
import { PreferenceController } from '~/platform/PreferenceController';

const THEME_MODE = 'appearance.themeMode';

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
