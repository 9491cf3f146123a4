/*
 * Runs writes through a `Saver` on a page made of plain objects, and checks what they leave
 * behind: the returned boolean, the data version and the snack bar. `openPage` makes the
 * container's own version counter the root one as well, so that `version()` also sees a write that
 * ends after the page has gone. The tests close the page by clearing its `mounted` flag.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { installMemoryPlatform } from '~/testing/memoryPlatform';
import { Container } from '../container';
import type { AppRouter } from '../router';
import { SnackMessenger } from '../widgets/SnackMessenger';
import { dataVersionProvider, setRootDataVersionController } from './dataVersion';
import { Saver } from './Saver';

/** A page with a button that writes. */
function openPage() {
  const phone = installMemoryPlatform();
  const container = new Container();
  const messenger = new SnackMessenger();
  setRootDataVersionController(container.read(dataVersionProvider.controller));
  // The root controller sits in a module variable and would otherwise outlast the test that set
  // it.
  onTestFinished(() => {
    setRootDataVersionController(undefined);
    messenger.dispose();
    phone.restore();
  });
  const page = { container, messenger, mounted: true, router: undefined as unknown as AppRouter };
  const isToldOf = () => messenger.state !== undefined;
  return { page, saver: new Saver(page), version: () => container.read(dataVersionProvider), isToldOf };
}

test('a second tap in the same frame writes nothing; a later one does', async () => {
  const { saver, version } = openPage();
  const write = vi.fn(async () => {});
  // The first call sets the state to true before it awaits anything, so the second finds it set
  // and returns false without calling `write`.
  const taps = [saver.save(write), saver.save(write)];
  expect(saver.state).toBe(true);
  expect(await Promise.all(taps)).toEqual([true, false]);
  await saver.save(write);
  expect([write.mock.calls.length, version(), saver.state]).toEqual([2, 2, false]);
});

test('what was written after the page has gone loads anew, and nothing more happens', async () => {
  const { page, saver, version, isToldOf } = openPage();
  const onSaved = vi.fn();
  const saved = saver.save(async () => {}, { done: 'Kaydedildi.', onSaved });
  // The write has begun, but what follows its `await` runs after this line and finds the page
  // gone.
  page.mounted = false;
  expect([await saved, version(), isToldOf()]).toEqual([true, 1, false]);
  expect(onSaved).not.toHaveBeenCalled();
});

test.each([false, true])(
  'of a failure after the page has gone, people hear only if they have to: %s',
  async (always) => {
    const { page, saver, version, isToldOf } = openPage();
    const saved = saver.save(() => Promise.reject(new Error()), { alwaysTellFailure: always });
    page.mounted = false;
    // A rejected write skips the bump, hence version 0 in both cases.
    expect([await saved, version(), isToldOf()]).toEqual([false, 0, always]);
  },
);

test('a page that tells of a failure itself does so while it is there', async () => {
  const { page, saver, isToldOf } = openPage();
  const words: string[] = [];
  const fail = () =>
    saver.save(() => Promise.reject(new Error()), {
      failed: () => 'Olmadı.',
      onFailed: (said) => words.push(said),
      alwaysTellFailure: true,
    });
  await fail();
  expect([words, isToldOf()]).toEqual([['Olmadı.'], false]);
  page.mounted = false;
  // `onFailed` is passed over now, and `alwaysTellFailure` sends the words to the snack bar
  // instead.
  await fail();
  expect([words.length, isToldOf()]).toEqual([1, true]);
});
