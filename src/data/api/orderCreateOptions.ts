import { creates } from './creates';
import type { Act } from './HttpRequest';

/** What goes with every new order: the key that recognises a repetition, and how long the intake took. */
export function orderCreateOptions(idempotencyKey?: string, intakeMetrics?: string): Act {
  const act = creates(idempotencyKey);
  return intakeMetrics ? { ...act, headers: { ...act.headers, 'X-Intake-Metrics': intakeMetrics } } : act;
}
