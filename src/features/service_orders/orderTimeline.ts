import { enumValues } from '~/core/utils/enums';
import type { Moment } from '~/core/utils/moment';
import type { OrderStageTime } from '~/domain/entities/OrderStageTime';
import { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';

/** `unrecorded`: lies behind the order, which skipped it or was not watched there. */
export type TimelineStepState = 'passed' | 'current' | 'upcoming' | 'unrecorded';

export interface TimelineStep {
  readonly status: ServiceOrderStatus;
  readonly state: TimelineStepState;
  readonly at?: Moment;
}

const stages = enumValues(ServiceOrderStatus).filter((status) => status !== 'canceled');

/** The way of an order through the workshop. One that was canceled shows what it passed, and ends there. */
export function buildTimelineSteps(status: ServiceOrderStatus, times: readonly OrderStageTime[]): TimelineStep[] {
  const reached = new Map(times.map((time) => [time.status, time.at]));
  const current: TimelineStep = { status, state: 'current', at: reached.get(status) };
  if (status === 'canceled') {
    const passed = stages.filter((stage) => reached.get(stage));
    return [...passed.map((stage) => ({ status: stage, state: 'passed' as const, at: reached.get(stage) })), current];
  }
  const position = stages.indexOf(status);
  return stages.map((stage, i) => {
    if (i === position) return current;
    if (i > position) return { status: stage, state: 'upcoming' };
    const at = reached.get(stage);
    return { status: stage, state: at ? 'passed' : 'unrecorded', at };
  });
}
