import type { Attestation } from './attestation';
import { browserHaptics, type Haptics } from './haptics';
import { type AppLifecycle, browserLifecycle } from './lifecycle';
import { BrowserOtherWindows, type OtherWindows } from './otherWindows';
import { builtPackageInfo, type PackageInfo } from './packageInfo';
import { BrowserPreferences, type Preferences } from './preferences';
import type { PushMessaging } from './push';
import { type SecureStore, secureStore } from './secureStore';
import { MemoryShortcuts, type PluginShortcutsBridge } from './shortcuts';

/** What the start itself needs of the phone. `~/platform` has the rest as well, and comes with the pages. */
export interface Basics {
  readonly secureStore: SecureStore;
  readonly preferences: Preferences;
  readonly lifecycle: AppLifecycle;
  readonly haptics: Haptics;
  readonly otherWindows: OtherWindows;
  readonly packageInfo: () => Promise<PackageInfo>;
  readonly shortcuts: PluginShortcutsBridge;
  /** None where the phone can't vouch for the app. */
  readonly attestation: Attestation | undefined;
  /** None where there is no messaging service. */
  readonly push: PushMessaging | undefined;
}

export const platform: Basics = {
  secureStore,
  preferences: new BrowserPreferences(),
  lifecycle: browserLifecycle,
  haptics: browserHaptics,
  otherWindows: new BrowserOtherWindows(),
  packageInfo: builtPackageInfo,
  shortcuts: new MemoryShortcuts(),
  attestation: undefined,
  push: undefined,
};

/** For whoever has nothing else of the phone yet; `~/platform` does the same for all of it. */
export function installPlatform(parts: Partial<Basics>): () => void {
  const former = { ...platform };
  Object.assign(platform, parts);
  return () => Object.assign(platform, former);
}
