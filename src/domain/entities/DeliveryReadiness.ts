import { type JsonObject, sentFlag, sentObjects } from '~/core/utils/json';
import { ReadinessCheck } from './ReadinessCheck';

/** Whether a vehicle can be handed over, as the server judges it. */
export interface DeliveryReadiness {
  readonly checks: readonly ReadinessCheck[];
  readonly ready: boolean;
  /** The workshop insists on the blocking checks. */
  readonly strictMode: boolean;
}

export const DeliveryReadiness = {
  fromJson: (json: JsonObject): DeliveryReadiness => ({
    checks: sentObjects(json.checks).map(ReadinessCheck.fromJson),
    ready: sentFlag(json.ready) ?? false,
    strictMode: sentFlag(json.strict_mode) ?? false,
  }),
};
