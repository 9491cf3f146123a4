/*
 * Checks that a change of the data version fetches photos anew but leaves loaded shared history
 * alone.
 */
import { expect, test } from 'vitest';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { photosProvider } from '~/features/providers/photos';
import { signIn } from '~/testing/session';
import { sharedHistoryProvider } from './sharedHistoryProvider';

test('a write reloads the photos, but looks up no shared history again', async () => {
  const { container, world } = await signIn();
  container.read(authControllerProvider);
  // The providers below need a business id, which is there only once the session is restored.
  await expect.poll(() => container.read(authControllerProvider).initializing).toBe(false);
  const { plate_normalized: plate } = world.sharedHistory[0]!;
  // The empty plate stands for a look-up that must yield no records and send no request.
  const shown = [sharedHistoryProvider(plate), sharedHistoryProvider(''), photosProvider({ vehicleId: '2' })];
  for (const provider of shown) container.listen<unknown>(provider, () => {});
  const load = () => Promise.all(shown.map(({ future }) => container.read<Promise<unknown[]>>(future)));
  const [records, none] = await load();
  expect([records!.length > 0, none]).toEqual([true, []]);

  // Forgets the first load, so that what is listed below stems from the new data version alone.
  world.requests = [];
  bumpDataVersionRef(container);
  await load();
  expect(world.requests.map(({ path }) => path)).toEqual(['/api/vehicles/2/photos']);
});
