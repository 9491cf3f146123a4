/*
 * Checks how customers are found, saved and created on the test backend. Updates get the versions
 * that the user has seen, and the tests change world.customers or the member's permissions behind
 * the repository's back to see that values nobody edited survive. Bodies in world.requests show
 * what was really sent.
 */
import { expect, test } from 'vitest';
import type { KnownVersions } from '~/core/data/KnownVersions';
import type { Customer } from '~/domain/entities/Customer';
import { signIn } from '~/testing/session';
import { ApiCustomerRepository } from './ApiCustomerRepository';

const customers = new ApiCustomerRepository();

test('a phone number finds its customer however it was typed, and nobody when it is unknown', async () => {
  const { network } = await signIn();
  expect(await customers.findByPhone('+90 533 555 01 02')).toMatchObject({ fullName: 'Ayşe Şahin' });
  expect(await customers.findByPhone('0533 000 00 00')).toBeUndefined();
  // Being offline must not look like an unknown number, or a customer who exists might be entered
  // again.
  network.down = true;
  await expect(customers.findByPhone('05335550102')).rejects.toThrow('connectionError');
});

test('a vehicle without an owner asks for nobody', async () => {
  const { world } = await signIn();
  // An empty id is answered with undefined before any request is made.
  expect(await customers.getCustomer('')).toBeUndefined();
  expect(world.requests).toEqual([]);
});

test('every field is sent, and the consent given again only when it was', async () => {
  const { world } = await signIn();
  const withdrawn = (await customers.getCustomer('6'))!;
  const consenting = { ...withdrawn, email: undefined, note: '', marketingConsent: true };
  const known: KnownVersions<Customer> = [withdrawn];
  // The customer had withdrawn the marketing consent. Switching it on without saying that it was
  // obtained again is refused with 422.
  await expect(customers.updateCustomer(consenting, false, known)).rejects.toMatchObject({ status: 422 });
  expect(await customers.updateCustomer(consenting, true, known)).toMatchObject({
    marketingConsent: true,
    marketingOptOutAt: undefined,
  });
  // A cleared field goes out as null, whether it was undefined like the email or '' like the note;
  // left out, it could not be told from one that was not meant to change.
  const sent = {
    full_name: 'Zeynep Doğan',
    phone: '05525550106',
    secondary_phone: null,
    email: null,
    note: null,
    kvkk_consent: true,
    marketing_consent: true,
  };
  // The refused try sends no marketing_consent_reobtained at all, not even false.
  expect(world.requests.filter(({ method }) => method === 'PUT').map(({ body }) => body)).toEqual([
    sent,
    { ...sent, marketing_consent_reobtained: true },
  ]);
});

test('what colleagues have done to an opened customer stays', async () => {
  const { world } = await signIn();
  const loaded = (await customers.getCustomer('1'))!;
  // Changed after loading, so the edit below still carries the old phone number. Since it equals
  // the known one, it does not count as an edit, and the colleague's number stays.
  Object.assign(world.customers[0]!, { phone: '05325550199' });
  await customers.updateCustomer({ ...loaded, secondaryPhone: '', note: 'Sabah aransın.' }, false, [loaded]);
  expect(world.customers[0]).toMatchObject({ phone: '05325550199', note: 'Sabah aransın.' });
});

test('a new customer is registered once per key', async () => {
  const { world } = await signIn('employee');
  const customer = { ...(await customers.getCustomer('1'))!, fullName: 'Deniz Er', phone: '05325550199' };
  const options = { idempotencyKey: 'intake-1-customer' };
  const created = await customers.createCustomer(customer, options);
  // The repeated call gives back the same customer instead of registering another.
  expect(await customers.createCustomer(customer, options)).toEqual(created);
  expect([created.editScope, world.customers.length]).toEqual(['contact', 31]);
});

test('a number that the member is not shown stays until another one is typed', async () => {
  const { world } = await signIn('accounting');
  const [customer] = world.customers;
  const place = world.memberships.find(({ user_id }) => user_id === 4)!;
  // May edit customers but is not shown their numbers, so the loaded phone is ''.
  place.permissions = ['customers.edit'];
  const loaded = (await customers.getCustomer('1'))!;
  const typed = { ...loaded, secondaryPhone: '', note: 'Sabah aransın.' };
  await customers.updateCustomer(typed, false, [loaded]);
  // The hidden number came in blank and goes back blank, which must not wipe the stored one.
  expect([loaded.phone, customer]).toMatchObject(['', { phone: '05325550101', note: 'Sabah aransın.' }]);
  // A typed number differs from the known '' and therefore replaces the stored one.
  await customers.updateCustomer({ ...typed, phone: '05325550199' }, false, [loaded]);
  expect(customer!.phone).toBe('05325550199');
});
