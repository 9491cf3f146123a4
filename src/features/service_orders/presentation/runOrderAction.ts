import type { AppContext } from '~/core/router';
import { path } from '~/core/utils/path';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { photoCaptureLocation } from '~/features/photos/photoCaptureLocation';
import { createAndShareReviewInvite } from '~/features/reviews/presentation/createAndShareReviewInvite';
import { OrderAction } from '../OrderAction';
import { runOrderStatusFlow } from './runOrderStatusFlow';
import { showTrackingLink } from './showTrackingLink';

/** Does what was tapped on the page of an order. Most of it has a page of its own, named like the action. */
export async function runOrderAction(
  context: AppContext,
  action: OrderAction,
  order: ServiceOrder,
  vehicle: Vehicle | undefined,
): Promise<void> {
  const { router } = context;
  const { id, vehicleId, status } = order;
  switch (action) {
    case 'status':
      return runOrderStatusFlow(context, order);
    case 'tracking':
      return showTrackingLink(context, order, vehicle);
    case 'reviewInvite':
      return createAndShareReviewInvite(context, id);
    case 'photo':
      void router.push(photoCaptureLocation(vehicleId, id));
      return;
    case 'delivery':
      // To deliver a canceled order is to reopen it.
      if (status === 'canceled') return runOrderStatusFlow(context, order, { preselected: 'delivered' });
  }
  void router.push(path`/orders/${id}/${OrderAction[action].key}`);
}
