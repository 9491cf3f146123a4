import { orderOpsRepositoryProvider } from '~/data/providers/orderOpsRepositoryProvider';
import { noneIfRefused, recordData } from '~/features/providers/serverData';

export const orderTasksProvider = recordData('orderTasks', orderOpsRepositoryProvider, (ops, id) => ops.getTasks(id));

export const orderPartsProvider = recordData('orderParts', orderOpsRepositoryProvider, (ops, id) => ops.getParts(id));

export const orderApprovalsProvider = recordData('orderApprovals', orderOpsRepositoryProvider, (ops, id) =>
  ops.getApprovals(id),
);

export const orderWorkItemsProvider = recordData('orderWorkItems', orderOpsRepositoryProvider, (ops, id) =>
  ops.getWorkItems(id),
);

/** What tells whether an order's price lacks something. A page that says so needs them first, or it would move. */
export const priceSources = (orderId: string) => [
  orderWorkItemsProvider(orderId),
  orderPartsProvider(orderId),
  orderApprovalsProvider(orderId),
];

/** None for members whom the server refuses the figures. */
export const orderProfitabilityProvider = recordData('orderProfitability', orderOpsRepositoryProvider, (ops, id) =>
  noneIfRefused(ops.getProfitability(id)),
);
