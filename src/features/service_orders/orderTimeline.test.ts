import { expect, test } from 'vitest';
import type { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';
import { buildTimelineSteps } from './orderTimeline';

const at = (hour: number) => Temporal.Instant.from(`2026-03-02T${String(hour).padStart(2, '0')}:00:00Z`);

/** Such as "received passed 8". */
const steps = (status: ServiceOrderStatus, ...reached: [ServiceOrderStatus, number?][]) =>
  buildTimelineSteps(
    status,
    reached.map(([stage, hour]) => ({ status: stage, at: hour === undefined ? undefined : at(hour) })),
  ).map((step) => {
    const hour = step.at && (step.at as Temporal.Instant).toZonedDateTimeISO('UTC').hour;
    return [step.status, step.state, hour].filter((part) => part !== undefined).join(' ');
  });

test('stages without a time behind the order were skipped, those ahead have none whatever is recorded', () => {
  expect(
    steps('inProgress', ['received', 7], ['received', 8], ['inspection', 9], ['waitingParts'], ['ready', 11]),
  ).toEqual([
    'received passed 8',
    'inspection passed 9',
    'waitingCustomerApproval unrecorded',
    'waitingParts unrecorded',
    'inProgress current',
    'ready upcoming',
    'delivered upcoming',
  ]);
});

test('a canceled order ends where it was canceled', () => {
  expect(steps('canceled', ['canceled', 10], ['received', 8], ['inspection'])).toEqual([
    'received passed 8',
    'canceled current 10',
  ]);
  expect(steps('canceled')).toEqual(['canceled current']);
});
