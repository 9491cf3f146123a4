import { expect, test } from 'vitest';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { OrderFilter } from './OrderFilter';

test.each([
  ['ready', 'ready'],
  ['waiting_customer_approval', 'waitingCustomerApproval'],
  ['WaitingParts', 'waitingParts'],
  ['kapalı', 'open'],
  ['', 'open'],
  [undefined, 'open'],
])('an address that says "%s" begins with %s', (durum, filter) => {
  expect(OrderFilter.fromRoute(durum, false)).toBe(filter);
  expect(OrderFilter.fromRoute(durum, true)).toBe('dueToday');
});

test('due today is what is still open and promised for this day in Istanbul', () => {
  const orders = [
    ['this evening', 'ready', '2025-03-15T20:59:59Z'],
    ['the same day, without a time', 'received', '2025-03-15'],
    ['after midnight', 'ready', '2025-03-15T21:00:00Z'],
    ['yesterday', 'in_progress', '2025-03-14T20:59:59Z'],
    ['delivered', 'delivered', '2025-03-15T09:00:00Z'],
    ['canceled', 'canceled', '2025-03-15T09:00:00Z'],
    ['never promised', 'ready', null],
  ].map(([id, status, estimated_delivery_at]) => ServiceOrder.fromJson({ id, status, estimated_delivery_at }));
  const listed = OrderFilter.apply('dueToday', orders, Temporal.PlainDate.from('2025-03-15')).map(({ id }) => id);
  expect(listed).toEqual(['this evening', 'the same day, without a time']);
});
