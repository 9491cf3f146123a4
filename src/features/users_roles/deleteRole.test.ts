/*
 * Tries to delete a role under three conditions: while a member holds it, while replies are lost,
 * and with the network whole again.
 */
import { expect, test } from 'vitest';
import { signIn } from '~/testing/session';
import { deleteRole } from './deleteRole';
import { roleDirectoryProvider } from './roleDirectoryProvider';

test('a role whose deletion nobody heard of is deleted all the same; one that somebody holds stays', async () => {
  const { container, network, world } = await signIn();
  const role = (await container.read(roleDirectoryProvider.future)).roles.find(({ system }) => !system)!;
  const membership = world.memberships[2]!;
  const { role_key: before } = membership;
  membership.role_key = role.key;
  await expect(deleteRole(container, role)).rejects.toThrow('Bu rolde personel var.');
  membership.role_key = before;
  // The lookup that follows the failed deletion gets no reply either, so the error is passed on.
  network.deaf = true;
  await expect(deleteRole(container, role)).rejects.toThrow();
  network.deaf = false;
  // Now the directory can be read, and a role missing from it counts as deleted.
  await deleteRole(container, role);
  expect(world.roles.filter(({ id }) => id === role.id)).toEqual([]);
});
