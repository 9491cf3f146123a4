import { IstanbulTime } from '~/core/utils/IstanbulTime';
import type { Moment } from '~/core/utils/moment';
import { toKurus } from '~/core/utils/toKurus';
import type { DashboardCounts } from '~/domain/entities/MobileSummary';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';

export type DayCounts = Omit<DashboardCounts, 'unpaid' | 'remainingTotal'>;

const DAY_MS = 86_400_000;

/** The same question about thousands of times, so it is not asked of the calendar. */
function todayTest(): (t: Moment | undefined) => boolean {
  const begin = IstanbulTime.instant(IstanbulTime.today()).epochMilliseconds;
  return (t) => {
    const passed = t ? IstanbulTime.instant(t).epochMilliseconds - begin : -1;
    return passed >= 0 && passed < DAY_MS;
  };
}

/** What the server's summary would say, for when it can't be had. */
export function countOrders(orders: readonly ServiceOrder[]): DayCounts {
  const active = orders.filter((order) => !ServiceOrder.isClosed(order));
  const isToday = todayTest();
  const inStatus = (wanted: ServiceOrder['status']) => active.filter(({ status }) => status === wanted).length;
  return {
    open: active.length,
    intakeToday: orders.filter(({ intakeAt }) => isToday(intakeAt)).length,
    ready: inStatus('ready'),
    waitingParts: inStatus('waitingParts'),
    waitingApproval: inStatus('waitingCustomerApproval'),
    dueToday: active.filter(({ estimatedDeliveryAt }) => isToday(estimatedDeliveryAt)).length,
  };
}

/** What is still to be paid for the vehicles that are here. */
export function remainingTotal(orders: readonly ServiceOrder[]): number {
  const active = orders.filter((order) => !ServiceOrder.isClosed(order));
  return toKurus(active.reduce((sum, order) => sum + ServiceOrder.remainingAmount(order), 0)) / 100;
}
