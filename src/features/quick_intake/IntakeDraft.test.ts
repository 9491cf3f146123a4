import { expect, test } from 'vitest';
import { IntakeDraft } from './IntakeDraft';

const full = IntakeDraft.copyWith(IntakeDraft.start('1', '2'), {
  plate: '34 ABC 123',
  vehicleKind: 'motorcycle',
  phone: '0532 111 22 33',
  kvkk: true,
  templateId: 12,
  hasPhotos: true,
  customerId: '7',
  registered: { id: '5', plate: '34 ABC 123', customerId: '7', ownerName: 'Ali', ownerPhone: '' },
  seenOrderId: '9',
  sent: IntakeDraft.start('1', '2'),
});

const stored = (changes: object = {}) => JSON.parse(JSON.stringify({ ...IntakeDraft.toJson(full), ...changes }));

test('a draft comes back from the store as it was, and with the same keys for the server', () => {
  const restored = IntakeDraft.fromJson(stored());
  expect(restored && IntakeDraft.toJson(restored)).toEqual(IntakeDraft.toJson(full));
  expect(restored && IntakeDraft.keyFor(restored, 'vehicle')).toBe(`intake-${full.uuid}-vehicle`);
});

test.each<[string, object, Partial<IntakeDraft> | undefined]>([
  ['another version', { v: 2 }, { plate: '34 ABC 123' }],
  ['a template id as text', { template_id: '12' }, { templateId: 12 }],
  ['a template id that is no number', { template_id: 'fren' }, { templateId: undefined }],
  ['consent that is not plainly given', { kvkk: 'true' }, { kvkk: false }],
  ['an empty kind', { vehicle_kind: '' }, { vehicleKind: undefined }],
  ['a plate that is no text', { plate: 34 }, { plate: '' }],
  ['nobody it belongs to', { user_id: '' }, undefined],
  ['a time that is no number', { updated_at_us: '1' }, undefined],
])('read with %s', (_, changes, expected) => {
  const draft = IntakeDraft.fromJson(stored(changes));
  if (expected) expect(draft).toMatchObject(expected);
  else expect(draft).toBeUndefined();
});

test('a change to none clears what may be absent and keeps what was typed', () => {
  const changed = IntakeDraft.copyWith(full, { customerId: undefined, plate: undefined, model: 'Clio' });
  expect(changed).toEqual({ ...full, customerId: undefined, model: 'Clio' });
});

test.each([
  [['car'], undefined, 'car', false],
  [['motorcycle'], undefined, 'motorcycle', false],
  [['motorcycle'], 'car', 'car', false],
  [['motorcycle', 'car'], undefined, 'car', true],
  [['motorcycle', 'car'], 'truck', 'car', true],
])('a workshop that takes %j, with %s chosen, is handed a %s', (kinds, chosen, expected, asks) => {
  expect([IntakeDraft.resolveVehicleKind(kinds, chosen), IntakeDraft.asksVehicleKind(kinds)]).toEqual([expected, asks]);
});
