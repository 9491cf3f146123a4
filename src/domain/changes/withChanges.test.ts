/*
 * Checks what happens when the server stores a change but its reply is lost, and the user then
 * puts the old value back. Each form passes the same `known` array, or the same `creation`, to all
 * its saves, because the record as opened can't show that a different value was sent in between.
 */
import { expect, test } from 'vitest';
import type { KnownVersions } from '~/core/data/KnownVersions';
import { ApiCustomerRepository } from '~/data/api/ApiCustomerRepository';
import { ApiUserRepository } from '~/data/api/ApiUserRepository';
import type { Customer } from '~/domain/entities/Customer';
import type { User } from '~/domain/entities/User';
import { newCustomer } from '~/features/customers/newCustomer';
import { signIn } from '~/testing/session';

type Session = Awaited<ReturnType<typeof signIn>>;

/** Saves, and the server writes it, but nobody hears of that. */
async function saveUnheard({ network }: Session, save: () => Promise<unknown>) {
  // Replies are lost from the first PUT on, and `||=` keeps it so for the requests after it; those
  // before it are still answered.
  network.intercept = ({ method }) => {
    network.deaf ||= method === 'PUT';
    return undefined;
  };
  await expect(save()).rejects.toThrow();
  // Both are reset, or the next save would go unheard too.
  network.intercept = undefined;
  network.deaf = false;
}

test('a text that is put back after a lost reply is stored again; what colleagues did since stays', async () => {
  const session = await signIn();
  const row = session.world.customers[0]!;
  const customers = new ApiCustomerRepository();
  const customer = (await customers.getCustomer('1'))!;
  const known: KnownVersions<Customer> = [customer];
  const save = (fullName: string) => customers.updateCustomer({ ...customer, fullName }, false, known);
  await saveUnheard(session, () => save('Yanlış Ad'));
  expect(row.full_name).toBe('Yanlış Ad');
  // Written straight into the server's row, so `customer` still holds the old note and the next
  // save must not send that back as a change.
  row.note = 'Sabah aransın.';
  // The name equals the opened one again. Compared with `customer` alone it would look unchanged,
  // and the wrong name would stay stored.
  await save(customer.fullName);
  expect(row).toMatchObject({ full_name: customer.fullName, note: 'Sabah aransın.' });
});

test('so is one in a record that is as new as its form', async () => {
  const session = await signIn();
  const typed = { ...(await new ApiCustomerRepository().getCustomer('1'))!, phone: '05325550199' };
  const creation = newCustomer(session.container);
  // Deaf before the first request, as `saveUnheard` would wait for a PUT.
  session.network.deaf = true;
  await expect(creation.save(typed)).rejects.toThrow();
  session.network.deaf = false;
  await saveUnheard(session, () => creation.save({ ...typed, fullName: 'Yanlış Ad' }));
  await creation.save(typed);
  // Exactly one row after the first 30: saving three times has not made a second customer, and the
  // first name is back.
  expect(session.world.customers.slice(30)).toMatchObject([{ full_name: typed.fullName }]);
});

test("a role goes back as a name does, and one that was refused doesn't", async () => {
  const session = await signIn();
  const users = new ApiUserRepository();
  const [owner, , employee] = await users.getUsers('1');
  const known: KnownVersions<User> = [employee!];
  await saveUnheard(session, () => users.updateUser({ ...employee!, roleKey: 'manager' }, known));
  await users.updateUser(employee!, known);
  expect((await users.getUsers('1'))[2]).toEqual(employee);

  const ownersVersions: KnownVersions<User> = [owner!];
  await expect(users.updateUser({ ...owner!, roleKey: 'manager' }, ownersVersions)).rejects.toThrow('422');
  // The refused role was never stored, so there is nothing to put back, and this save has to
  // succeed with only the name changed.
  await users.updateUser({ ...owner!, fullName: 'Kemal A.' }, ownersVersions);
});
