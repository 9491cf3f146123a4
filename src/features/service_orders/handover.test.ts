import { expect, test } from 'vitest';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { missingHandover } from './handover';

const OTHERS = 'Araç bu arada başka bilgilerle teslim edilmiş.';

test.each([
  ['0532 123 45 67', '+905321234567', undefined],
  ['532 123 45 67', '0532 123 45 67', undefined],
  ['', null, undefined],
  ['0532 123 45 67', '05321234568', OTHERS],
  ['0532 123 45 67', null, OTHERS],
  ['+49 532 123 45 67', '0532 123 45 67', OTHERS],
])('who types "%s" and finds %s is told: %s', (deliveredToPhone, delivered_to_phone, expected) => {
  const at = Temporal.Instant.from('2025-03-14T09:30:00Z');
  const order = ServiceOrder.fromJson({
    status: 'delivered',
    delivered_to_name: 'Ali Er',
    delivered_to_phone,
    actual_delivery_at: '2025-03-14T09:30:00Z',
  });
  const typed = { deliveredToName: 'Ali Er', deliveredToPhone, actualDeliveryAt: at, deliveryNote: '' };
  expect(missingHandover(order, typed)).toBe(expected);
});
