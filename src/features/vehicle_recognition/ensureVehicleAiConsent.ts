import type { AppContext } from '~/core/router';
import { StateError } from '~/core/utils/errors';
import { leaveTrace } from './leaveTrace';
import { showVehicleAiConsentDialog } from './presentation/showVehicleAiConsentDialog';
import {
  vehicleAiConsentProvider,
  vehicleAiConsentScope,
  vehicleAiConsentStoreProvider,
} from './VehicleAiConsentStore';

/** Whether photos of vehicles may be sent. Asks for as long as the member has not agreed. */
export async function ensureVehicleAiConsent(context: AppContext): Promise<boolean> {
  const { container } = context;
  const scope = container.read(vehicleAiConsentScope);
  const store = container.read(vehicleAiConsentStoreProvider);
  if (!scope) return false;
  if (await store.allows(scope)) return true;
  if (!context.mounted) return false;
  const allowed = await showVehicleAiConsentDialog(context);
  if (allowed === undefined) return false;
  const consent = allowed ? 'granted' : 'denied';
  await store.write(scope, consent);
  container.invalidate(vehicleAiConsentProvider);
  leaveTrace(`vehicle_ai_consent.${consent}`);
  return allowed;
}

/** Fails when the phone does not store it; until the app ends, no photo is sent unasked all the same. */
export async function revokeVehicleAiConsent({ container }: AppContext): Promise<void> {
  const scope = container.read(vehicleAiConsentScope);
  const store = container.read(vehicleAiConsentStoreProvider);
  if (!scope) return;
  await store.write(scope, 'denied');
  container.invalidate(vehicleAiConsentProvider);
  if ((await store.read(scope)) !== 'denied') throw new StateError('Tekrar deneyin.');
  leaveTrace('vehicle_ai_consent.revoked');
}
