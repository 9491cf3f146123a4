/*
 * Runs the token store, the queue of owed sign-outs and the device id against the fake phone from
 * `startSession`, whose secure store and preferences can be filled and read directly. Each test
 * plants or breaks some state, goes through the client or `DeviceIdentity`, then looks at what is
 * left in storage. Failures are made by replacing single methods of the secure store.
 */
import { expect, test } from 'vitest';
import { platform } from '~/platform';
import { startSession } from '~/testing/session';
import { settled } from '~/testing/settled';
import { DeviceIdentity } from './DeviceIdentity';

/**
 * The marker lives in the preferences, so a row without it stands for an app that was removed.
 */
const installed = { ravelo_install_marker: '1' };

test.each([
  ['an ordinary start', installed, 't'],
  ['a start after signing out', { ...installed, ravelo_logged_out: true }, undefined],
  ['a start after the app was removed and installed again', {}, undefined],
])('%s: the stored token reads as expected', async (_, preferences, expected) => {
  const { client, phone } = startSession();
  for (const [key, value] of Object.entries(preferences)) phone.preferences.entries.set(key, value);
  // The id equals the marker, '1'. In the last row it has no marker beside it, and that alone
  // makes `read` delete 't'.
  phone.secureStore.entries.set('ravelo_install_id', '1').set('ravelo_api_token', 't');
  expect(await client.tokenStore.read()).toBe(expected);
  expect(phone.secureStore.entries.get('ravelo_api_token')).toBe(expected);
});

test("an older version's token is used even when it can't be moved, and moved as soon as it can", async () => {
  const { client, phone } = startSession();
  phone.preferences.entries.set('solmera_api_token', 'old');
  const { write } = platform.secureStore;
  platform.secureStore.write = () => Promise.reject(new Error('full'));
  expect([await client.tokenStore.read(), phone.preferences.entries.has('solmera_api_token')]).toEqual(['old', true]);
  platform.secureStore.write = write;
  expect([await client.tokenStore.read(), phone.preferences.entries.has('solmera_api_token')]).toEqual(['old', false]);
  expect(phone.secureStore.entries.get('ravelo_api_token')).toBe('old');
});

test('a token that cannot be deleted takes the whole store with it, but not the mark of this installation', async () => {
  const { client, phone } = startSession();
  // Leaves a marker and an install id behind, which the wipe below needs in order to put the id
  // back.
  await client.tokenStore.read();
  await client.setToken('t');
  // `deleteAll` still works, so the fallback empties the store and then rewrites the id from the
  // marker.
  platform.secureStore.delete = () => Promise.reject(new Error('broken'));
  await client.setToken(undefined);
  expect([...phone.secureStore.entries.keys()]).toEqual(['ravelo_install_id']);
});

test('a phone that is slow to forget one session keeps the next', async () => {
  const { client, phone } = startSession();
  await client.setToken('old');
  phone.secureStore.delete = async (key) => {
    await settled();
    phone.secureStore.entries.delete(key);
  };
  // Not awaited, so the sign-in starts while the delete still hangs. Out of turn, the late delete
  // would take 'new' away.
  const forgotten = client.setToken(undefined);
  await client.setToken('new');
  await forgotten;
  expect(await client.tokenStore.read()).toBe('new');
});

test('the queue of owed sign-outs holds five, each once, the newest last', async () => {
  const { client } = startSession();
  // After 'e' the queue is full. The second 'b' moves to the end, giving a, c, d, e, b, and 'f'
  // then pushes out 'a'.
  for (const token of ['a', 'b', 'c', 'd', 'e', 'b', 'f']) await client.revokeQueue.add(token);
  expect(await client.revokeQueue.read()).toEqual(['c', 'd', 'e', 'b', 'f']);
});

test('the device keeps its id; a store that fails gives none and is asked again', async () => {
  startSession();
  const { read } = platform.secureStore;
  platform.secureStore.read = () => Promise.reject(new Error('locked'));
  expect(await DeviceIdentity.read()).toBeUndefined();
  platform.secureStore.read = read;
  const id = await DeviceIdentity.read();
  expect(id).toMatch(/^[0-9a-f-]{36}$/);
  DeviceIdentity.forget();
  expect(await DeviceIdentity.read()).toBe(id);
});
