import type { HttpOptions } from './HttpRequest';

/** What goes with every new order: the key that recognises a repetition, and how long the intake took. */
export function orderCreateOptions(idempotencyKey = '', intakeMetrics = ''): HttpOptions | undefined {
  const headers = {
    ...(idempotencyKey && { 'Idempotency-Key': idempotencyKey }),
    ...(intakeMetrics && { 'X-Intake-Metrics': intakeMetrics }),
  };
  return Object.keys(headers).length > 0 ? { headers } : undefined;
}
