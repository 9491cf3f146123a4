/*
 * Tests how the intake form finds a registered vehicle by plate and a registered customer by
 * phone, and how it tells one person from another. The services are stubs whose answers the tests
 * release by hand or give at once, so that late and overtaken answers can be staged. Time is
 * faked: a test types, moves the clock past the typing pause and then reads the state.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Customer } from '~/domain/entities/Customer';
import type { CustomerRepository } from '~/domain/repositories/CustomerRepository';
import { CustomerMatch, isSomebodyElse } from './CustomerMatch';
import { IntakeTexts } from './IntakeTexts';
import { PlateLookup } from './PlateLookup';
import type { KnownVehicle, QuickIntakeService } from './QuickIntakeService';

beforeEach(() => void vi.useFakeTimers());
// Real timers come back after each test, so that the fake clock doesn't leak into the next one.
afterEach(() => void vi.useRealTimers());

function plates() {
  const texts = new IntakeTexts();
  // Holds the resolver of the latest question for each plate. Asking again about the same plate
  // replaces the entry, so a test that needs the older one must take it out first.
  const answers = new Map<string, (known?: KnownVehicle) => void>();
  const ask = vi.fn((plate: string) => new Promise<KnownVehicle | undefined>((resolve) => answers.set(plate, resolve)));
  const lookup = new PlateLookup({ lookup: ask } as unknown as QuickIntakeService, texts.plate);
  // Does what the text field does: the text changes first, then the lookup is told.
  const type = (plate: string) => {
    texts.plate.text = plate;
    lookup.onPlateChanged();
  };
  return { lookup, ask, answers, type };
}
const vehicle = (id: string) => ({ vehicle: { id } }) as KnownVehicle;

test('a plate is looked up once the typing pauses, and only the answer about the latest one counts', async () => {
  const { lookup, ask, answers, type } = plates();
  type('34 ABC 12');
  type('34 ABC 123');
  await vi.advanceTimersByTimeAsync(400);
  type('34 ABC 124');
  await vi.advanceTimersByTimeAsync(400);
  // '34 ABC 12' was replaced before its pause ended, so it was never asked about.
  expect(ask.mock.calls).toEqual([['34 ABC 123'], ['34 ABC 124']]);
  // The answers arrive in reverse order. The late one about '34 ABC 123' must not replace vehicle
  // 2.
  answers.get('34 ABC 124')?.(vehicle('2'));
  answers.get('34 ABC 123')?.(vehicle('1'));
  await vi.advanceTimersByTimeAsync(0);
  expect(lookup.state.known?.vehicle.id).toBe('2');
  // Too little of a plate to look up: the state is cleared at once, without the clock moving.
  type('34A');
  expect(lookup.state).toEqual({ phase: 'idle' });
});

test('who waits to know gets the latest answer, also when news came while a failure was being mended', async () => {
  const { lookup, ask, answers, type } = plates();
  // Only the first call fails, and it leaves no resolver in the map. The one fetched below
  // therefore belongs to a second question, which settle asks by itself.
  ask.mockRejectedValueOnce(new Error('no connection'));
  type('34 ABC 123');
  const known = lookup.settle().then(() => lookup.state.known?.vehicle.id);
  // Moving by 0 ms only lets pending promises run; the typing pause doesn't end here.
  await vi.advanceTimersByTimeAsync(0);
  // Taken before the refresh, whose question about the same plate replaces the entry.
  const overtaken = answers.get('34 ABC 123');
  lookup.refresh();
  // Answers the older question with no vehicle. Had settle taken that for final, the id would be
  // undefined instead of '1'.
  overtaken?.();
  await vi.advanceTimersByTimeAsync(0);
  answers.get('34 ABC 123')?.(vehicle('1'));
  expect(await known).toBe('1');
});

const ayse = { fullName: 'Ayşe Şahin', phone: '+90 533 555 01 02' } as Customer;
const withoutPhone = { ...ayse, phone: '' };

test.each<
  [string, string, { name?: string; dismiss?: boolean; next?: string; found?: Customer }, string | undefined, string]
>([
  ['a registered number, written otherwise', '0533 555 01 02', {}, 'Ayşe Şahin', 'Ayşe Şahin'],
  ['a name typed before', '05335550102', { name: 'Veli' }, 'Ayşe Şahin', 'Veli'],
  ['a number cut short again', '05335550102', { next: '053355501' }, undefined, ''],
  ['somebody else', '05335550102', { dismiss: true, next: '5335550102' }, undefined, ''],
  [
    'somebody else whose number is not shown',
    '05335550102',
    { dismiss: true, next: '5335550102', found: withoutPhone },
    undefined,
    '',
  ],
  [
    'somebody else, then another number',
    '05335550102',
    { dismiss: true, next: '05445550105' },
    'Ayşe Şahin',
    'Ayşe Şahin',
  ],
])('%s', async (_, phone, { name = '', dismiss, next, found = ayse }, expected, expectedName) => {
  const texts = new IntakeTexts();
  // The stub finds the same customer for whatever number is asked, so a row that expects none
  // shows that CustomerMatch itself held the customer back.
  const match = new CustomerMatch({ findByPhone: async () => found } as unknown as CustomerRepository, texts);
  const type = async (typed: string) => {
    texts.phone.text = typed;
    match.onPhoneChanged();
    await vi.advanceTimersByTimeAsync(400);
  };
  // The name is there before the number is typed. A match fills an empty name, but leaves 'Veli'
  // as it is.
  texts.name.text = name;
  await type(phone);
  if (dismiss) match.dismiss();
  // After a dismissal, '5335550102' is the same number as '05335550102' and must not bring the
  // customer back, while '05445550105' is a new question and may.
  if (next) await type(next);
  expect([match.state.customer?.fullName, texts.name.text]).toEqual([expected, expectedName]);
});

const typed = (name: string, phone = '') => ({ name, phone });

// A matching number, the secondary one included, outweighs a different name, and a full number
// that differs outweighs the same name. Where there is no number to compare, the names decide,
// regardless of case and Turkish letters. A placeholder name, a masked number or a number as short
// as '12' is no evidence of somebody else.
test.each([
  [ayse, typed('Veli Er', '0533 555 01 02'), false],
  [{ ...ayse, secondaryPhone: '0216 555 01 02' }, typed('Ayşe', '902165550102'), false],
  [ayse, typed('Ayşe Şahin', '0532 000 11 22'), true],
  [ayse, typed('AYSE SAHIN'), false],
  [withoutPhone, typed('Veli Er', '0533 555 01 02'), true],
  [{ ...withoutPhone, fullName: 'Müşteri · 34 ABC 123' }, typed('Veli Er'), false],
  [{ ...ayse, phone: '0533 *** ** 02' }, typed('Ayşe Şahin', '0533 555 01 02'), false],
  [ayse, typed('', '12'), false],
])('whether %o is somebody else than %o: %s', (customer, bringer, isOther) => {
  expect(isSomebodyElse(customer, bringer)).toBe(isOther);
});
