import { envelope, listOf, moment, onlyObject } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { parseOrderStatus } from '~/domain/enums/parseOrderStatus';
import type { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';

/** When an order entered a status. */
export interface OrderStageTime {
  readonly status: ServiceOrderStatus;
  readonly at?: Moment;
}

export function parseOrderStages(body: unknown): OrderStageTime[] {
  return listOf(envelope(body).stages, (element) => {
    const stage = onlyObject(element);
    const status = parseOrderStatus(stage?.status);
    return status && { status, at: moment(stage?.at) };
  });
}
