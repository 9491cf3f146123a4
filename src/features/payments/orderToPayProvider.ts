import { serviceOrderRepositoryProvider } from '~/data/providers/serviceOrderRepositoryProvider';
import { recordData } from '~/features/providers/serverData';

/** Asked for afresh by each payment page: what the order's own page shows below it may be hours old. */
export const orderToPayProvider = recordData('orderToPay', serviceOrderRepositoryProvider, (orders, id) =>
  orders.findOrder(id),
);
