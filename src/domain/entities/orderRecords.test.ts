/*
 * Checks how order, reminder and reward records are read from loose JSON, and the rules that rest
 * on the values read. Most tests build a record with fromJson and then ask one question of it; the
 * damage mark goes the other way, through toJson. The tests share no state.
 */
import { expect, test } from 'vitest';
import { ApprovalRequest } from './ApprovalRequest';
import { DamageMark } from './DamageMark';
import { MaintenanceReminder } from './MaintenanceReminder';
import { OrderPart } from './OrderPart';
import { OrderWorkItem } from './OrderWorkItem';
import { RewardShopItem } from './RewardShopItem';
import { SharedHistorySettings } from './SharedHistorySettings';
import { WorkCatalogEntry } from './WorkCatalogEntry';

// The sale price stays undefined instead of becoming 0, so that a missing one can be told from a
// free part.
test('a part without a readable quantity is one piece, with a price that is no number costs nothing', () => {
  expect(OrderPart.fromJson({ quantity: 'birkaç', purchase_price: '?' })).toMatchObject({
    quantity: 1,
    purchasePrice: 0,
    salePrice: undefined,
  });
});

test('work is cancelled in its own spelling', () => {
  const cancelled = (status: string) => OrderWorkItem.isCancelled(OrderWorkItem.fromJson({ status }));
  expect([cancelled('cancelled'), cancelled('canceled')]).toEqual([true, false]);
});

// A van passes as a car. An empty list fits a motorcycle too, and a vehicle of unknown kind is not
// refused.
test.each([
  [['car'], 'car', true],
  [['car'], 'van', true],
  [['car'], 'motorcycle', false],
  [['motorcycle'], 'car', false],
  [['motorcycle'], undefined, true],
  [[], 'motorcycle', true],
])('work for %o on a %s: %s', (vehicle_kinds, kind, fits) => {
  expect(WorkCatalogEntry.fitsVehicleKind(WorkCatalogEntry.fromJson({ vehicle_kinds }), kind)).toBe(fits);
});

// Permission is assumed when the field is missing, but a message of blanks cannot be sent even
// with permission.
test.each([
  [{ suggested_message: 'Yağ zamanı' }, true],
  [{ suggested_message: 'Yağ zamanı', customer_can_message: false }, false],
  [{ suggested_message: '  ', customer_can_message: true }, false],
  [{}, false],
])('reminder %o can be sent: %s', (json, can) => {
  expect(MaintenanceReminder.canSendSuggestedMessage(MaintenanceReminder.fromJson(json))).toBe(can);
});

// A photo id that is still local must leave out the key itself: toStrictEqual would also fail on a
// photo_id that is present but undefined.
test('a damage mark names its photo once the server knows it', () => {
  const mark = { x: 0.25, y: 0.5, type: 'dent' };
  expect(DamageMark.toJson({ ...mark, photoId: '12', note: 'Kapı' })).toStrictEqual({
    ...mark,
    note: 'Kapı',
    photo_id: 12,
  });
  expect(DamageMark.toJson({ ...mark, photoId: 'local-1' })).toStrictEqual(mark);
});

// A null among the items is skipped, while an object in place of the list throws, so that an
// approval is not shown without what it asks for.
test('an approval keeps its items, and is refused when they cannot be read', () => {
  const items = [{ name: 'Balata', amount: '750.50' }, null];
  expect(ApprovalRequest.fromJson({ items })).toMatchObject({ items: [{ name: 'Balata', amount: 750.5 }], events: [] });
  expect(() => ApprovalRequest.fromJson({ items: { 0: items[0] } })).toThrow();
});

// 21:30Z on 31 December is 00:30 on 1 January in Istanbul. The outer field goes before the one
// under access, and a fixed day stands in when both are missing.
test.each([
  [{}, '12.11.2026'],
  [{ access: { mandatory_since: '2026-12-31T21:30:00Z' } }, '01.01.2027'],
  [{ mandatory_since: '2027-02-01', access: { mandatory_since: '2026-12-31' } }, '01.02.2027'],
])('shared history is compulsory from the Istanbul day: %o', (json, label) => {
  expect(SharedHistorySettings.mandatorySinceLabel(SharedHistorySettings.fromJson(json))).toBe(label);
});

// An explicit false holds even where purchase consents are required.
test.each([
  [{ requires_commercial_waiver: false, requires_purchase_consents: true }, false],
  [{ requires_commercial_waiver: 'yes', requires_purchase_consents: true }, true],
  [{}, false],
])('reward %o needs a waiver: %s', (json, needs) => {
  expect(RewardShopItem.fromJson(json).requiresCommercialWaiver).toBe(needs);
});
