/*
 * Pins how the workshop reader treats missing, mistyped and partly unusable fields. Because
 * toMatchObject is used, each case checks only the fields it names.
 */
import { expect, test } from 'vitest';
import { Business } from './Business';

test('a sparse reply gives a usable workshop', () => {
  expect(Business.fromJson({ id: 3 })).toMatchObject({
    id: '3',
    name: '',
    categories: [],
    vehicleKinds: ['car'],
    quoteCanOffer: true,
    managersCanViewPayments: true,
    onlinePayment: false,
    sharesHistory: false,
  });
});

// Capabilities must be literally true and inside platform_capabilities, so a 1 there fails even
// next to a true at the top level. An absent vehicle list means cars, whereas a list with only
// unknown kinds gives an empty one. A job form without its code is dropped.
test.each([
  [{ platform_capabilities: { loyalty: true, quote_center: 1 }, online_payment: true }, { loyalty: true }],
  [{ platform_capabilities: { quote_center: 1 }, quote_center: true }, { quoteCenter: false }],
  [{ managers_can_view_payments: 0 }, { managersCanViewPayments: false }],
  [{ managers_can_view_payments: 'no' }, { managersCanViewPayments: true }],
  [{ vehicle_kinds: ['truck', 'motorcycle', 4] }, { vehicleKinds: ['motorcycle'] }],
  [{ vehicle_kinds: ['truck'] }, { vehicleKinds: [] }],
  [{ shared_history: { sharing: true, can_read: 1 } }, { sharesHistory: true, canReadSharedHistory: false }],
  [
    { job_forms: [{ trade_key: 'lastik', form_code: 'otel', version: 2.0, hints: ['a', 1] }, { trade_key: 'lastik' }] },
    { jobForms: [{ tradeKey: 'lastik', formCode: 'otel', version: 2, hints: ['a'], prefill: {} }] },
  ],
])('%o reads as %o', (json, expected) => {
  expect(Business.fromJson(json)).toMatchObject(expected);
});
