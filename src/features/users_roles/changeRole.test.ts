/*
 * Plays two people editing one role: it is opened, changed in the fake server's data as a
 * colleague would, and then saved from the older state while the first reply gets lost.
 */
import { expect, test } from 'vitest';
import { Repetition } from '~/core/network/repeatLost';
import { RoleDirectory } from '~/domain/entities/RoleDirectory';
import { signIn } from '~/testing/session';
import { changeRole, typedIn } from './changeRole';
import { roleDirectoryProvider } from './roleDirectoryProvider';

test('what a colleague has changed in the same role meanwhile stays, also when a reply is lost', async () => {
  const { container, world, network } = await signIn();
  const opened = RoleDirectory.byKey(await container.read(roleDirectoryProvider.future), 'custom:1')!;
  const [role] = world.roles;
  const { permissions } = opened;
  // Changes the server's own object after the directory was read, so `opened` is out of date from
  // here on.
  Object.assign(role!, {
    name: 'Karşılama',
    permissions: ['discount.apply', ...permissions.filter((key) => key !== 'customers.phone')],
    discount_limit_percent: 10,
  });

  const ticks = new Map([
    ['quotes.send', true],
    ['orders.deliver', false],
  ]);
  // A pause of zero keeps the repetition from slowing the test.
  Repetition.pausesMs = [0];
  let losses = 0;
  network.intercept = ({ method }) => {
    // The counter moves only on a PUT, so the first PUT alone loses its reply; the flag is set
    // anew for each request.
    network.deaf = method === 'PUT' && losses++ === 0;
    return undefined;
  };
  // Once trimmed, the name equals the opened one and counts as untouched, so the colleague's name
  // must win.
  await changeRole(container, opened, [typedIn(opened)], { name: ` ${opened.label} `, ticks });
  expect(role).toMatchObject({ name: 'Karşılama', discount_limit_percent: 10 });
  const gone = ['customers.phone', 'orders.deliver'];
  const stays = permissions.filter((key) => !gone.includes(key));
  expect(new Set(role!.permissions)).toEqual(new Set([...stays, 'discount.apply', 'quotes.send']));
});
