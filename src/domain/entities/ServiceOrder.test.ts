/*
 * Checks how ServiceOrder computes its amounts, reads what the server sends and writes it back.
 * The cases go through fromJson, so they cover the reading of the raw values as well.
 */
import { expect, test } from 'vitest';
import { ServiceOrder } from './ServiceOrder';

const order = (json: Record<string, unknown> = {}) => ServiceOrder.fromJson({ id: 1, ...json });

// A discount of 200 on 150 stops at 0. With 100 + 50 - 30 = 120 and 150 paid, 0 is left, not -30.
// Adding 0.1 and 0.2 works out exactly because it is done in kuruş: 10 + 20 = 30. A canceled order
// brings in the 20.5 that was paid. A null amount was still sent, so the amounts are known and 0;
// with none sent, they are unknown.
test.each([
  [{ labor_amount: 100, parts_amount: 50, discount_amount: 200 }, 0, 0, 0],
  [{ labor_amount: 100, parts_amount: 50, discount_amount: 30, paid_amount: 150 }, 120, 120, 0],
  [{ labor_amount: '100.00', parts_amount: 50, discount_amount: 30, paid_amount: 20 }, 120, 120, 100],
  [{ labor_amount: 0.1, parts_amount: 0.2, paid_amount: 0.3 }, 0.3, 0.3, 0],
  [{ labor_amount: 100, paid_amount: 20.5, status: 'canceled' }, 100, 20.5, 0],
  [{ labor_amount: null }, 0, 0, 0],
  [{}, undefined, undefined, undefined],
])('%o comes to %d, brings in %d and leaves %d to pay', (sent, ...expected) => {
  const { totalAmount, revenueAmount, remainingAmount } = ServiceOrder;
  expect([totalAmount, revenueAmount, remainingAmount].map((amount) => amount(order(sent)))).toEqual(expected);
});

// An unknown payment method becomes cash, but null stays undefined. A known pool such as
// "not_shared" wins over the excluded flag, which decides only when the pool is unknown.
test.each([
  [{ payment_method: 'bank_transfer' }, { paymentMethod: 'bankTransfer' }],
  [{ payment_method: 'crypto' }, { paymentMethod: 'cash' }],
  [{ payment_method: null }, { paymentMethod: undefined }],
  [{ status: 'on_hold' }, { status: 'received' }],
  [{ shared_history_pool: 'secret', shared_history_excluded: true }, { sharedHistoryPool: 'hidden' }],
  [{ shared_history_pool: 'not_shared', shared_history_excluded: true }, { sharedHistoryPool: 'not_shared' }],
  [{ shared_history_pool: 'secret' }, { sharedHistoryPool: 'joins' }],
  [
    { owner_phone: 5321234567, photo_consent: 1 },
    { ownerPhone: '5321234567', photoConsent: true },
  ],
])('%o reads as %o', (json, expected) => {
  expect(order(json)).toMatchObject(expected);
});

// The error comes from fromJson itself, as these fields are read at once, unlike the times, which
// wait until they are asked for.
test.each([{ owner_phone: ['5321234567'] }, { photo_consent: 2 }])('%o is refused rather than guessed at', (json) => {
  expect(() => order(json)).toThrow();
});

// The intake time must survive the way through a Moment and back as the same text.
test('an order goes out in the form that it came in; status and payments only when it is new', () => {
  const sent = {
    customer_id: 4,
    intake_at: '2025-03-14T09:30:00.000Z',
    estimated_delivery_at: null,
    planned_work: 'Balata',
    labor_amount: 1250.5,
    payment_method: 'bank_transfer',
    payment_note: null,
  };
  // These three keys are added by toCreateJson. The loop below checks that toJson leaves them out,
  // so that an update can't overwrite them.
  const forNew = { vehicle_id: 9, status: 'waiting_parts', paid_amount: 100 };
  const read = order({ ...sent, ...forNew });
  expect(ServiceOrder.toCreateJson(read)).toMatchObject({ ...sent, ...forNew });
  const update = ServiceOrder.toJson(read);
  expect(update).toMatchObject(sent);
  for (const key of Object.keys(forNew)) expect(update).not.toHaveProperty(key);
});
