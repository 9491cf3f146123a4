import { futureProvider, provider } from '~/core/container';
import { errorType } from '~/core/utils/errors';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { platform } from '~/platform';
import { leaveTrace } from './leaveTrace';

/** Whether a member lets photos of vehicles go to the recognition service. */
export type VehicleAiConsent = 'unknown' | 'granted' | 'denied';

/** What members have answered; `scope` stands for one of them in one workshop. No call fails. */
export interface VehicleAiConsentStore {
  /** What the phone has stored. */
  read(scope: string): Promise<VehicleAiConsent>;
  write(scope: string, consent: VehicleAiConsent): Promise<void>;
  /** Whether photos may be sent without asking. A refusal counts at once, even if the phone fails to store it. */
  allows(scope: string): Promise<boolean>;
}

const keyOf = (scope: string) => `vehicle_ai_consent.${scope}`;

export class PrefsVehicleAiConsentStore implements VehicleAiConsentStore {
  readonly #refusals = new Set<string>();

  async read(scope: string): Promise<VehicleAiConsent> {
    try {
      const stored = await platform.preferences.text(keyOf(scope));
      return stored === 'granted' || stored === 'denied' ? stored : 'unknown';
    } catch (error) {
      leaveTrace('vehicle_ai_consent.read_failed', { error: errorType(error) });
      return 'unknown';
    }
  }

  async write(scope: string, consent: VehicleAiConsent): Promise<void> {
    if (consent === 'denied') this.#refusals.add(scope);
    else this.#refusals.delete(scope);
    try {
      if (consent === 'unknown') await platform.preferences.remove(keyOf(scope));
      else await platform.preferences.set(keyOf(scope), consent);
    } catch (error) {
      leaveTrace('vehicle_ai_consent.write_failed', { error: errorType(error) });
    }
  }

  async allows(scope: string): Promise<boolean> {
    return !this.#refusals.has(scope) && (await this.read(scope)) === 'granted';
  }
}

export const vehicleAiConsentStoreProvider = provider((): VehicleAiConsentStore => new PrefsVehicleAiConsentStore(), {
  name: 'vehicleAiConsentStore',
});

/** None while nobody is signed in. */
export const vehicleAiConsentScope = provider(
  (ref) => {
    const [business, user] = [ref.watch(currentBusinessProvider), ref.watch(currentUserProvider)];
    return business?.id && user?.id ? `${business.id}.${user.id}` : undefined;
  },
  { name: 'vehicleAiConsentScope' },
);

/** What is stored for the member who is signed in. */
export const vehicleAiConsentProvider = futureProvider(
  async (ref): Promise<VehicleAiConsent> => {
    const scope = ref.watch(vehicleAiConsentScope);
    return scope ? ref.watch(vehicleAiConsentStoreProvider).read(scope) : 'unknown';
  },
  { name: 'vehicleAiConsent' },
);
