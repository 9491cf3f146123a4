/*
 * Pins down how supplier orders are read from incomplete or odd JSON, how a cancellation is
 * worded, and in which order the history runs. The tables use `toMatchObject`, so a row checks
 * only the fields that it names.
 */
import { expect, test } from 'vitest';
import { SupplierOrder, SupplierOrderResult } from './SupplierOrder';

// A status named 'constructor' must come back as itself, which guards the label lookup against
// properties that every object inherits. Malformed values are not guessed at: '1.250,50' becomes 0
// and a `can_cancel` of 1 is not true.
test.each([
  [{ id: 42 }, { reference: 'PRC-000042', paymentLabel: '', itemCount: 0, total: 0 }],
  [{ id: ' 1234567 ' }, { reference: 'PRC-1234567' }],
  [{ status: 'ready' }, { statusLabel: 'Hazır, gelip alabilirsiniz' }],
  [{ status: 'constructor', status_label: ' ' }, { statusLabel: 'constructor' }],
  [{ payment_method: 'transfer' }, { paymentLabel: 'Havale / EFT' }],
  [{ payment_method: 'cheque' }, { paymentLabel: 'cheque' }],
  [
    { items: [{ unit_price_try: '1250.5' }, 'x', {}] },
    { itemCount: 2, items: [{ quantity: 1, unitPrice: 1250.5 }, {}] },
  ],
  [
    { total_try: '1.250,50', can_cancel: 1, created_at: 5 },
    { total: 0, canCancel: false, createdAt: undefined },
  ],
])('an order from %j', (json, order) => {
  expect(SupplierOrder.fromJson(json)).toMatchObject(order);
});

// The row is spread after the default status, so the last one can replace 'cancelled' and show
// that `cancelled_by` alone is not enough.
test.each([
  [{ cancelled_by: 'business' }, 'İşletme iptal etti'],
  [{ cancelled_by: 'supplier', cancel_reason: ' Kırık çıktı. ' }, 'Parçacı iptal etti: Kırık çıktı.'],
  [{ cancelled_by: 'supplier', cancel_reason: ' ' }, 'Parçacı iptal etti'],
  [{ cancelled_by: 'Supplier' }, undefined],
  [{ cancelled_by: 'supplier', status: 'ready' }, undefined],
])('called off, %j', (json, text) => {
  expect(SupplierOrder.cancelText(SupplierOrder.fromJson({ status: 'cancelled', ...json }))).toBe(text);
});

// Creation and acceptance share 08:00 and must keep their listed order; ready at 09:00 precedes
// preparing at 10:00, though the usual course is the reverse.
test('its history goes by the times, whatever status it has now', () => {
  const order = SupplierOrder.fromJson({
    status: 'submitted',
    status_label: 'Yolda',
    created_at: '2027-03-01T08:00:00Z',
    preparing_at: '2027-03-01T10:00:00Z',
    ready_at: '2027-03-01T09:00:00Z',
    accepted_at: '2027-03-01T08:00:00Z',
  });
  expect(SupplierOrder.timeline(order).map(({ label }) => label)).toEqual([
    'Gönderildi',
    'Kabul edildi',
    'Hazır, gelip alabilirsiniz',
    'Hazırlanıyor',
  ]);
});

test('a page in place of JSON is no order that was taken', () => {
  expect(() => SupplierOrderResult.fromReply('<html>Giriş</html>', 'Gönderildi.')).toThrow('JSON');
  expect(SupplierOrderResult.fromReply({ message: ' ', id: 7 }, 'Gönderildi.')).toMatchObject({
    message: 'Gönderildi.',
    order: { id: 7 },
  });
});
