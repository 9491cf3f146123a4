import { orderOpsRepositoryProvider } from '~/data/providers/orderOpsRepositoryProvider';
import { recordData } from '~/features/providers/serverData';

export const deliveryReadinessProvider = recordData('deliveryReadiness', orderOpsRepositoryProvider, (ops, id) =>
  ops.getDeliveryReadiness(id),
);
