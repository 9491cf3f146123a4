/*
 * Loads what hangs on a single order, such as its tasks and parts, by the order's id. Each is a
 * provider with its own request, so one that fails leaves the others usable, and a new data
 * version has them load again.
 */
import { StateError } from '~/core/utils/errors';
import { orderOpsRepositoryProvider } from '~/data/providers/orderOpsRepositoryProvider';
import { recordData } from './serverData';

export const orderTasksProvider = recordData('orderTasks', orderOpsRepositoryProvider, (ops, id) => ops.getTasks(id));

export const orderPartsProvider = recordData('orderParts', orderOpsRepositoryProvider, (ops, id) => ops.getParts(id));

export const orderApprovalsProvider = recordData('orderApprovals', orderOpsRepositoryProvider, (ops, id) =>
  ops.getApprovals(id),
);

/** None for members whom the server refuses the figures. */
export const orderProfitabilityProvider = recordData('orderProfitability', orderOpsRepositoryProvider, (ops, id) =>
  ops.getProfitability(id).catch((error) => {
    if (error instanceof StateError) return undefined;
    // Any other error goes on, so that a failure is not taken for a refusal.
    throw error;
  }),
);

export const deliveryReadinessProvider = recordData('deliveryReadiness', orderOpsRepositoryProvider, (ops, id) =>
  ops.getDeliveryReadiness(id),
);
