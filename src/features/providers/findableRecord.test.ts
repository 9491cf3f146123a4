/*
 * Checks what becomes of a single record when its load fails, first with a value already shown,
 * then with none. Each test signs in to a session of its own, cuts the connection by
 * `network.down` and reads the outcome from the container.
 */
import { expect, test } from 'vitest';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { signIn } from '~/testing/session';
import { customerProvider } from './customers';
import { vehicleProvider } from './vehicles';

async function start() {
  const session = await signIn();
  // Resolves to the provider's state after the reload; the rejection is swallowed because the
  // tests look at the error in that state.
  const reload = async (provider: ReturnType<typeof vehicleProvider>) => {
    bumpDataVersionRef(session.container);
    await session.container.read(provider.future).catch(() => {});
    return session.container.read(provider);
  };
  return { ...session, reload };
}

test('a record on the screen outlives a failed reload, and goes when the server says that it is gone', async () => {
  const { container, network, world, reload } = await start();
  const provider = vehicleProvider('7');
  container.listen(provider, () => {});
  await container.read(provider.future);

  network.down = true;
  // Two rounds, since the value must also survive a reload that starts from an already failed
  // state.
  for (const _ of 'ab') {
    const { value, error } = await reload(provider);
    expect([value?.plateDisplay, Boolean(error)]).toEqual(['06 BRK 719', true]);
  }
  network.down = false;
  expect(await reload(provider)).toMatchObject({ value: { id: '7' }, error: undefined });

  // An empty list is an answer rather than a failure, so the value goes and no error remains.
  world.vehicles = [];
  expect(await reload(provider)).toMatchObject({ value: undefined, error: undefined });
});

test('a record that cannot be loaded at first is not there', async () => {
  const { container, network } = await start();
  network.down = true;
  const found = [vehicleProvider('1'), customerProvider('1')].map(({ future }) =>
    container.read<Promise<unknown>>(future),
  );
  expect(await Promise.all(found)).toEqual([undefined, undefined]);
});
