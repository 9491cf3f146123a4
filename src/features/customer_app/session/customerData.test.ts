/*
 * Checks that customer data follows the session it belongs to. `start` opens the app with a staff
 * and a customer session and notes each loaded identities answer beside the account name of that
 * moment, so a mix-up of owners shows as a wrong pair. One test changes owners while the token
 * can't be stored; the other runs both sessions side by side and ends them in turn.
 */
import { expect, test } from 'vitest';
import { customerAccountRepositoryProvider } from '~/data/providers/customerAccountRepositoryProvider';
import { vehicleRepositoryProvider } from '~/data/providers/vehicleRepositoryProvider';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { identitiesProvider } from '~/features/customer_app/settings/accountSettings';
import { startSession } from '~/testing/session';
import { customerSessionProvider } from './customerSessionProvider';

function start() {
  const session = startSession({ as: 'owner', customer: 2 });
  const { container } = session;
  /** Whose name stood over which answer. */
  const seen: [name: string | undefined, businessLinked: boolean][] = [];
  container.listen(identitiesProvider, ({ value }) => {
    const { account } = container.read(customerSessionProvider);
    if (value) seen.push([account?.name, value.businessLinked]);
  });
  return { ...session, seen };
}

test('nobody is shown what belongs to another, not even when the next session could not be stored', async () => {
  const { container, seen, phone } = start();
  await expect.poll(() => seen).toContainEqual(['Kemal Aydın', true]);
  // Only pairs from the change of owner onwards are to count.
  seen.length = 0;

  const zeynep = await container.read(customerAccountRepositoryProvider).login('zeynep@example.com', 'ravelo123');
  // `signIn` sets the token in memory before it writes, so this failure leaves the new token in
  // use but no account in the state.
  phone.secureStore.write = () => Promise.reject(new Error('full'));
  const customers = container.read(customerSessionProvider.controller);
  await expect(customers.signIn(zeynep)).rejects.toThrow('full');
  expect(customers.state.account).toBeUndefined();
  // The token in memory is enough to read the new owner's account, though it was never stored.
  await customers.refresh();
  await expect.poll(() => seen).toContainEqual(['Zeynep Arslan', false]);
  expect(seen).not.toContainEqual(['Zeynep Arslan', true]);
});

test('the two sides of the app each ask with their own session, and end it alone', async () => {
  const { container, world, seen } = start();
  const staff = container.read(authControllerProvider.controller);
  const customers = container.read(customerSessionProvider.controller);
  // Both sessions are restored in the background, so the requests below have to wait for them.
  await expect.poll(() => [AuthState.isSignedIn(staff.state), seen.length]).toEqual([true, 1]);
  await container.read(vehicleRepositoryProvider).getVehicles();
  const sender = (path: string) =>
    path.startsWith('/api/customer-account') ? 'Bearer mst_first' : 'Bearer token-owner';
  const signed = world.requests.filter(({ headers }) => headers.authorization);
  // Without this, the loop below would also pass over an empty list.
  expect(signed.length).toBeGreaterThan(3);
  for (const { path, headers } of signed) expect([path, headers.authorization]).toEqual([path, sender(path)]);

  await customers.signOut();
  expect([AuthState.isSignedIn(staff.state), customers.state.account]).toEqual([true, undefined]);
  // Gives the staff's logout a customer session that it could wrongly end.
  await customers.signIn(
    await container.read(customerAccountRepositoryProvider).login('zeynep@example.com', 'ravelo123'),
  );
  await staff.logout();
  expect([AuthState.isSignedIn(staff.state), customers.state.account?.name]).toEqual([false, 'Zeynep Arslan']);
});
