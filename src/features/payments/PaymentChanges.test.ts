import { expect, test } from 'vitest';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { type PaymentChanges, withPayment } from './PaymentChanges';

const amounts = { laborAmount: 1000, partsAmount: 500, discountAmount: 200, paidAmount: 0 };
const order = { ...ServiceOrder.fromJson({}), ...amounts };

test.each<[PaymentChanges, string, remaining: number]>([
  [{}, 'unpaid', 1300],
  [{ laborAmount: 1200 }, 'unpaid', 1500],
  [{ paidAmount: 300 }, 'partiallyPaid', 1000],
  [{ paidAmount: 1300 }, 'paid', 0],
  [{ paidAmount: 1500 }, 'paid', 0],
  [{ paidAmount: 1500, discountAmount: 2000 }, 'unpaid', 0],
  [{ laborAmount: 0.1, partsAmount: 0.2, discountAmount: 0, paidAmount: 0.3 }, 'paid', 0],
  [{ paidAmount: 1300, openAccount: true }, 'openAccount', 0],
])('%o makes the order %s', (changes, status, remaining) => {
  const changed = withPayment(order, changes);
  expect([changed.paymentStatus, ServiceOrder.remainingAmount(changed)]).toEqual([status, remaining]);
});

test('an open account stays one until somebody closes it', () => {
  const onAccount = withPayment(order, { openAccount: true });
  expect(withPayment(onAccount, { paidAmount: 300 }).paymentStatus).toBe('openAccount');
  expect(withPayment(onAccount, { paidAmount: 300, openAccount: false }).paymentStatus).toBe('partiallyPaid');
});

test('a note leaves the payment as the server knows it', () => {
  const paidElsewhere = { ...order, paymentStatus: 'paid' } as const;
  const noted = { paymentNote: 'Kalan teslimde' };
  expect(withPayment(paidElsewhere, noted)).toEqual({ ...paidElsewhere, ...noted });
});
