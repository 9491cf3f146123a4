import { expect, onTestFinished, test, vi } from 'vitest';
import { AppClock } from '~/core/utils/AppClock';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { platform } from '~/platform';
import { startSession } from '~/testing/session';
import { settled } from '~/testing/settled';
import { IntakeDraft } from './IntakeDraft';
import { IntakeDraftStore, intakeDraftStoreProvider } from './IntakeDraftStore';
import { intakesProvider } from './intakesProvider';
import { OpenDraft } from './OpenDraft';
import { pendingIntakeDraftProvider } from './pendingIntakeDraftProvider';

const KEY = IntakeDraftStore.keyOf('1', '1');
const begin = (changes: Partial<IntakeDraft> = {}) => ({
  ...IntakeDraft.start('1', '1'),
  plate: '34 ABC 123',
  ...changes,
});
const json = (draft: IntakeDraft) => JSON.stringify(IntakeDraft.toJson(draft));

/** The phone of the demo workshop's owner, member 1 of workshop 1. */
async function start() {
  const session = startSession({ as: 'owner' });
  const auth = session.container.read(authControllerProvider.controller);
  await expect.poll(() => auth.state.user?.id).toBe('1');
  return {
    ...session,
    auth,
    store: session.container.read(intakeDraftStoreProvider),
    stored: session.phone.secureStore,
  };
}

test('what is written last stays, however long the phone takes over each write', async () => {
  const { store } = await start();
  const { write } = platform.secureStore;
  vi.spyOn(platform.secureStore, 'write').mockImplementationOnce(async (key, value) => {
    await settled();
    return write.call(platform.secureStore, key, value);
  });
  const draft = begin();
  await Promise.all([store.save(draft), store.save({ ...draft, phone: '0532' })]);
  expect(await store.load('1', '1')).toMatchObject([{ phone: '0532' }]);
});

test('what was typed a moment ago is stored before the phone may end the app', async () => {
  const { store, phone, container } = await start();
  const open = new OpenDraft(container.read(intakesProvider.controller), begin);
  onTestFinished(() => open.dispose());
  open.scheduleSave();
  phone.hide();
  expect(await store.load('1', '1')).toMatchObject([{ plate: '34 ABC 123' }]);
});

test('several drafts lie beside each other and beside the one that an earlier version has left', async () => {
  const { store, stored } = await start();
  const [former, sent, newer] = [begin(), begin({ plate: '06 XYZ 9' }), begin({ plate: '35 K 1' })];
  stored.entries.set(KEY, json(former));
  for (const draft of [sent, newer, { ...sent, phone: '0532' }]) await store.save(draft);
  await store.delete(newer);
  expect(await store.load('1', '1')).toMatchObject([{ plate: '34 ABC 123' }, { plate: '06 XYZ 9', phone: '0532' }]);
});

test('nothing is written from the sign-out on, nor said to be, until the same member is back', async () => {
  const { store, stored, auth } = await start();
  const draft = begin();
  await store.save(draft);
  const leaving = auth.logout();
  await expect(store.save(draft)).rejects.toThrow();
  expect(stored.entries.has(KEY)).toBe(false);
  await leaving;
  await expect(store.save(draft)).rejects.toThrow();
  expect(stored.entries.has(KEY)).toBe(false);
  await auth.login('kemal@aydinoto.example', 'ravelo123');
  await expect(store.save({ ...draft, userId: '2' })).rejects.toThrow();
  expect(stored.entries.has(IntakeDraftStore.keyOf('1', '2'))).toBe(false);
  await store.save(draft);
  expect(stored.entries.has(KEY)).toBe(true);
});

test('a draft with neither plate nor phone is kept only for a customer whom the server has already', async () => {
  const { store, stored } = await start();
  const empty = begin({ plate: ' ', complaint: 'Fren sesi' });
  await store.save({ ...empty, customerId: '7' });
  expect(stored.entries.has(KEY)).toBe(true);
  await store.save(empty);
  expect(stored.entries.has(KEY)).toBe(false);
});

test('loading removes drafts older than seven days and what cannot be read, of everybody, and nothing else', async () => {
  const { store, stored } = await start();
  const now = Temporal.Instant.from('2025-03-14T09:00:00Z');
  onTestFinished(AppClock.replace(() => now));
  const aged = (hours: number, microseconds = 0) =>
    json(begin({ updatedAt: now.subtract({ hours, microseconds }), userId: '3' }));
  stored.entries
    .set(KEY, json(begin({ updatedAt: now.subtract({ hours: 168 }) })))
    .set('intake_draft.1.3', aged(1))
    .set('intake_draft.1.4', aged(168, 1))
    .set('intake_draft.1.5', '{}')
    .set('intake_draft.1.6', 'draft')
    .set('other', '{}');
  expect(await store.load('1', '1')).toMatchObject([{ plate: '34 ABC 123' }]);
  const left = [...stored.entries.keys()].filter((key) => key.startsWith('intake_draft.') || key === 'other');
  expect(left).toEqual([KEY, 'intake_draft.1.3', 'other']);
});

test("another member's draft under one's own key is not shown, and removed", async () => {
  const { store, stored } = await start();
  stored.entries.set(KEY, json(begin({ userId: '3' })));
  expect(await store.load('1', '1')).toEqual([]);
  expect(stored.entries.has(KEY)).toBe(false);
});

test('a store that fails has no draft and says so only to who wanted to write', async () => {
  const { store } = await start();
  const fail = () => Promise.reject(new Error('locked'));
  Object.assign(platform.secureStore, { read: fail, readAll: fail, write: fail, delete: fail });
  expect(await store.load('1', '1')).toEqual([]);
  await expect(store.save(begin())).rejects.toThrow('locked');
  await store.delete(begin());
  await store.clearAll(undefined);
});

test('the pending draft is the latest that is not on its way, and goes with the session', async () => {
  const { container, auth } = await start();
  const pending = () => container.read(pendingIntakeDraftProvider).value?.plate;
  onTestFinished(container.listen(pendingIntakeDraftProvider, () => {}));
  const intakes = container.read(intakesProvider.controller);
  intakes.keep(begin());
  void intakes.send(begin({ plate: '06 XYZ 9' }), undefined, () => new Promise(() => {}));
  await expect.poll(pending).toBe('34 ABC 123');
  await auth.logout();
  await expect.poll(pending).toBeUndefined();
});
