/*
 * Runs the store against the real IndexedDB of a browser, and takes the database away in different
 * ways: cleared, closed on leaving the page, out of space, refused. DevTools commands clear the
 * storage and set its quota. What is checked each time is whether the store opens the database
 * again, passes the error on or falls back to memory.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { cdp } from 'vitest/browser';
import { BrowserSecureStore } from './secureStore';

const { origin } = location;
const clear = () => cdp().send('Storage.clearDataForOrigin', { origin, storageTypes: 'indexeddb' });

test('a database that the browser has closed is opened again', async () => {
  const store = new BrowserSecureStore();
  await store.write('token', 'first');
  await clear();
  // Both writes start on the same dead connection. Whichever fails first drops it; the other must
  // then join the new one instead of dropping that as well.
  await Promise.all([store.write('token', 'second'), store.write('id', '1')]);
  expect(await store.readAll()).toEqual({ token: 'second', id: '1' });
  expect(await store.readAll('to')).toEqual({ token: 'second' });
});

test('a page that is left and kept holds up nobody, and goes on once somebody comes back to it', async () => {
  const store = new BrowserSecureStore();
  await store.write('token', 'first');
  // Not awaited: the page is hidden before this write has its transaction. It then finds the
  // database closed, and its next attempt opens a new one behind the deletion.
  const writing = store.write('token', 'second');
  dispatchEvent(new PageTransitionEvent('pagehide', { persisted: true }));
  const clearing = indexedDB.deleteDatabase('ravelo-secure');
  await new Promise((resolve, reject) => {
    clearing.onsuccess = resolve;
    // Fires if a connection is still open, which is how the next page would be held up.
    clearing.onblocked = reject;
  });
  await writing;
  expect(await store.read('token')).toBe('second');
});

test('a phone without space says so, and takes what comes once there is some', async () => {
  await clear();
  await cdp().send('Storage.overrideQuotaForOrigin', { origin, quotaSize: 1 });
  const makeRoom = () => cdp().send('Storage.overrideQuotaForOrigin', { origin });
  onTestFinished(async () => void (await makeRoom()));
  const store = new BrowserSecureStore();
  // The error has to come through: a store that fell back to memory here would report success and
  // lose the value with the window.
  await expect(store.write('token', 'first')).rejects.toMatchObject({ name: 'QuotaExceededError' });
  await makeRoom();
  await store.write('token', 'second');
  // A second store has nothing in memory, so the value must come from the database.
  expect(await new BrowserSecureStore().read('token')).toBe('second');
});

test('a window without a database, such as a private one, keeps secrets for as long as it is open', async () => {
  const refusal = new DOMException('The user denied permission to access the database.', 'UnknownError');
  const opening = vi.spyOn(indexedDB, 'open').mockImplementation(() => {
    throw refusal;
  });
  onTestFinished(() => opening.mockRestore());
  const store = new BrowserSecureStore();
  expect(await store.read('token')).toBeUndefined();
  await Promise.all([store.write('token', 'first'), store.write('id', '1')]);
  await store.delete('id');
  expect([await store.read('token'), await store.readAll()]).toEqual(['first', { token: 'first' }]);
  // A key has no substitute in memory, so the refusal itself comes out once the attempts are used
  // up.
  await expect(store.withKey(async () => {})).rejects.toBe(refusal);
});
