/*
 * Records a further payment on a priced order. The order is loaded after the choice, and the new
 * total, the recorder and the expected fields all start from that copy. The pause before the save
 * leaves time for the order to change elsewhere.
 */
import { serviceOrderRepositoryProvider } from '~/data/providers/serviceOrderRepositoryProvider';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { PaymentMethod } from '~/domain/enums/PaymentMethod';
import { PaymentStatus } from '~/domain/enums/PaymentStatus';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { withPayment } from '~/features/payments/PaymentChanges';
import { PaymentRecorder } from '~/features/payments/PaymentRecorder';
import { latestOrderProvider, ordersProvider } from '~/features/providers/orders';
import type { Errand } from '../Errand';
import { GaveUp } from '../Page';

const errand: Errand = {
  path: '/orders',
  shares: { serviceOrders: ['payment_note'] },
  async play(page) {
    const access = page.read(currentUserProvider)?.access;
    // Both rights are needed, to see amounts and to edit payments.
    if (!RolePermissions.seesAmounts(access) || !RolePermissions.canEditPayments(access)) throw new GaveUp();
    const { id } = await page.choose(ordersProvider());
    const order = await page.load(latestOrderProvider(id));
    if (!order || !ServiceOrder.isPriced(order)) throw new GaveUp();
    const recorder = new PaymentRecorder(page.read(serviceOrderRepositoryProvider), [order]);
    // This is the new total and not the single payment: 250 paid so far becomes 350.5.
    const changes = { paidAmount: order.paidAmount + 100.5, paymentNote: page.text('Tahsilat') };
    // The changes name neither status nor method, so the expected ones are worked out from the
    // same order and changes that the recorder gets.
    const { paymentStatus, paymentMethod } = withPayment(order, changes);
    await page.pause(2, 40);
    await page.save(() => recorder.save(changes), {
      table: 'serviceOrders',
      id,
      fields: {
        payment_note: changes.paymentNote,
        paid_amount: changes.paidAmount,
        payment_status: PaymentStatus[paymentStatus].wire,
        payment_method: PaymentMethod[paymentMethod!].wire,
      },
      found: { payment_note: order.paymentNote },
    });
  },
};
export default errand;
