/*
 * Covers what `Saver` does around a write: refusing a second one meanwhile, raising the data
 * version, telling of the outcome, and marking entries as saved. Each test gets a page of its own
 * from `openPage`, which can be left while a write is under way. The version and the text of the
 * notice then show what came of it.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, onTestFinished, test, vi } from 'vitest';
import { Container } from '~/core/container';
import { dataVersionProvider, setRootDataVersionController } from '~/core/data/dataVersion';
import { AppRouter } from '~/core/router/AppRouter';
import { SnackMessenger } from '~/core/router/SnackMessenger';
import { installMemoryPlatform } from '~/testing/memoryPlatform';
import { TextController } from '~/ui/form/TextController';
import { type SaveOptions, Saver } from './Saver';

/** A page with a button that writes. */
function openPage() {
  // The root data version controller is shared by all tests, so it is taken away again at the end,
  // along with the messenger.
  installMemoryPlatform();
  const container = new Container();
  const messenger = new SnackMessenger();
  setRootDataVersionController(container.read(dataVersionProvider.controller));
  onTestFinished(() => {
    setRootDataVersionController(undefined);
    messenger.dispose();
  });
  const router = new AppRouter({ routes: [], notFound: () => null });
  router.go('/');
  const [place] = router.stack.state;
  // Stands before the message of a failure, unless `about` is given.
  place!.title.state = 'Müşteri';
  const page = { container, messenger, router, place, mounted: true };
  const leave = () => {
    // Both belong to leaving: the context no longer counts as mounted, and the router shows
    // another address.
    page.mounted = false;
    router.go('/settings');
  };
  const told = () => {
    const { content } = messenger.state ?? {};
    // Drops the tags to leave the words; undefined while there is no notice.
    return content && renderToStaticMarkup(content).replace(/<[^>]+>/g, '');
  };
  return { page, saver: new Saver(page), version: () => container.read(dataVersionProvider), told, leave };
}

test('a second tap in the same frame writes nothing; a later one does', async () => {
  const { saver, version } = openPage();
  const write = vi.fn(async () => {});
  // Both calls are made without an `await` between them, so the second finds the first still busy
  // and answers false.
  const taps = [saver.save(write), saver.save(write)];
  expect(saver.state).toBe(true);
  expect(await Promise.all(taps)).toEqual([true, false]);
  await saver.save(write);
  // Two writes for three calls, and a version raised once for each write.
  expect([write.mock.calls.length, version(), saver.state]).toEqual([2, 2, false]);
});

test('what was written after the page has gone loads anew, and nothing more happens', async () => {
  const { leave, saver, version, told } = openPage();
  const onSaved = vi.fn();
  const saved = saver.save(async () => {}, { done: 'Kaydedildi.', onSaved });
  // The write has begun but its outcome is not handled yet, so the page is gone by the time `save`
  // goes on.
  leave();
  expect([await saved, version(), told()]).toEqual([true, 1, undefined]);
  expect(onSaved).not.toHaveBeenCalled();
});

test('a failure is told wherever the member is by then, and what it is about', async () => {
  const { leave, saver, version, told } = openPage();
  const fail = (options?: SaveOptions<void>) => saver.save(() => Promise.reject(new Error()), options);
  const saved = fail();
  leave();
  // The version rises to 1 although the write was rejected.
  expect([await saved, version(), told()]).toEqual([false, 1, expect.stringMatching(/^Müşteri: Kaydedilemedi\./)]);
  // The page is still gone here, so `onFailed` is passed over and the notice appears instead, with
  // `about` in place of the title.
  await fail({ failed: () => 'Olmadı.', onFailed: () => expect.unreachable(), about: 'Cevabınız:' });
  expect(told()).toBe('Cevabınız: Olmadı.');
});

test('what is typed is saved by the form that is submitted, and by no other button on its page', async () => {
  const { page, saver } = openPage();
  const { entries } = page.place!;
  const note = new TextController();
  entries.join({ memory: note, read: () => note.text, put: () => {} });
  note.enter('Balata değişti');
  await saver.save(async () => {});
  // This save was not started through `submitting`, so the note still counts as changed.
  expect(entries.isChanged).toBe(true);
  const isSure = async () => true;
  const saved = new Promise<void>((onSaved) => {
    const submit = async () => {
      // Puts a pause before the save, as a question to the user would: the save must still be
      // known as the form's own after it.
      await isSure();
      void saver.save(async () => {}, { onSaved });
    };
    void entries.submitting({}, submit);
  });
  await saved;
  expect(entries.isChanged).toBe(false);
});

test('a page may tell of a failure itself', async () => {
  const { saver, told } = openPage();
  const onFailed = vi.fn();
  await saver.save(() => Promise.reject(new Error()), { failed: () => 'Olmadı.', onFailed });
  // On a mounted page `onFailed` receives the text that `failed` made, and no notice is shown.
  expect([onFailed.mock.calls, told()]).toEqual([[['Olmadı.']], undefined]);
});

test('a failure is no longer told once it is tried again', async () => {
  const { saver, told } = openPage();
  await saver.save(() => Promise.reject(new Error()), { failed: () => 'Olmadı.' });
  expect(told()).toBe('Olmadı.');
  // Succeeds without a `done` text, so nothing takes the place of the notice that it removes.
  await saver.save(async () => {});
  expect(told()).toBeUndefined();
});
