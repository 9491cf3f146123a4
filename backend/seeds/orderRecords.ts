import { customerMessages } from './customerMessages.ts';
import { intake } from './intake.ts';
import { jobForms } from './jobForms.ts';
import { orderOps } from './orderOps.ts';
import type { OrderRow } from './orders.ts';
import { orderWork } from './orderWork.ts';
import { parking } from './parking.ts';
import { paymentLinks } from './paymentLinks.ts';
import { photos } from './photos.ts';

/** What hangs on the demo workshop's orders, as far as each has come. */
export const orderRecords = (serviceOrders: OrderRow[]) => ({
  ...intake(serviceOrders),
  ...orderOps(serviceOrders),
  ...orderWork(serviceOrders),
  ...jobForms(serviceOrders),
  ...photos(serviceOrders),
  ...customerMessages(serviceOrders),
  ...parking(serviceOrders),
  ...paymentLinks(serviceOrders),
});
