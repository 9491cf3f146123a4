/*
 * Loses the reply to a role's creation, saves a second role through the same creation and compares
 * the names that the server has gained.
 */
import { expect, test } from 'vitest';
import { signIn } from '~/testing/session';
import { newRole } from './newRole';

const role = (name: string, ...permissions: string[]) => ({ name, rights: { permissions } });
const till = role('Kasa defteri', 'orders.status');

// 'Vezne' differs from the first role in its name alone and counts as a correction; 'Boya' differs
// in name and rights and so becomes a role of its own.
test.each([
  ['is the one that was corrected, twice unheard', role('Vezne', 'orders.status'), ['Vezne']],
  ['stays beside the next one', role('Boya', 'quotes.view'), ['Kasa defteri', 'Boya']],
])('a role that was made though nobody heard of it %s', async (_, next, names) => {
  const { container, network, backend, world } = await signIn();
  const count = world.roles.length;
  const creation = newRole(container);
  const lost = ['POST', 'PUT'];
  network.intercept = async (request) => {
    // The server handles the request before the reply is thrown away, so the role exists although
    // the caller sees a failure. One POST is lost first, then one PUT.
    const reply = await backend.fetch(request);
    if (request.method !== lost[0]) return reply;
    lost.shift();
    throw new TypeError('Failed to fetch');
  };
  await expect(creation.save(till)).rejects.toThrow();
  await creation.save(next).catch(() => creation.save(next));
  expect(world.roles.slice(count).map(({ name }) => name)).toEqual(names);
});
