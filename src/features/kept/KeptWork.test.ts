import { expect, test } from 'vitest';
import { AppClock } from '~/core/utils/AppClock';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { IntakeDraft } from '~/features/quick_intake/IntakeDraft';
import { intakeDraftStoreProvider } from '~/features/quick_intake/IntakeDraftStore';
import { startSession } from '~/testing/session';
import { settled } from '~/testing/settled';
import { keptWorkProvider } from './KeptWork';

/** A phone on which a photo and a draft of Emre's have waited for so long. Nobody is signed in. */
function startAfter(hours: number) {
  const session = startSession();
  const keptAt = AppClock.now().subtract({ hours });
  const { keptFiles, secureStore } = session.phone;
  const folder = 'photo-uploads/3@1/a';
  keptFiles.files.set(`${folder}/record`, new Blob([JSON.stringify({ keptAt })]));
  keptFiles.files.set(`${folder}/picture`, new Blob(['Zeynep']));
  const draft = IntakeDraft.toJson({ ...IntakeDraft.start('1', '3'), plate: '34 ABC 12', updatedAt: keptAt });
  secureStore.entries.set('intake_draft.1.3', JSON.stringify(draft));
  const start = async () => {
    for (const store of [keptWorkProvider, intakeDraftStoreProvider]) session.container.read<unknown>(store);
    await settled();
    return [keptFiles.files.size, secureStore.entries.has('intake_draft.1.3')];
  };
  return { ...session, start };
}

test.each([
  [7 * 24 - 1, [2, true]],
  [7 * 24 + 1, [2, false]],
  [60 * 24 + 1, [0, false]],
])('of what a member has left %i hours ago, who never came back, a start leaves %o', async (hours, left) => {
  expect(await startAfter(hours).start()).toEqual(left);
});

test('work of the member who is here stays, also when the phone had the wrong time', async () => {
  const { phone, start } = startAfter(60 * 24 + 1);
  phone.preferences.entries.set('ravelo_member', '3@1');
  expect(await start()).toEqual([2, false]);
});

test('work that can not be read just now is not taken for old', async () => {
  const { phone, start } = startAfter(1);
  phone.keptFiles.read = () => Promise.reject(new Error('locked'));
  expect(await start()).toEqual([2, true]);
});

test('a photo that was just taken waits for no earlier state to be written, and is there only once it is', async () => {
  const { container, phone, atRest } = startSession({ as: 'owner' });
  const kept = container.read(keptWorkProvider).of('guided-intakes', '1@1');
  container.read(authControllerProvider);
  await atRest();
  const { files, write } = phone.keptFiles;
  const written: string[] = [];
  phone.keptFiles.write = async (name, file) => {
    written.push(name.split('/').at(-1)!);
    await settled();
    await write.call(phone.keptFiles, name, file);
  };
  const save = (km: number, ...names: string[]) => {
    const photos = new Map(names.map((name) => [name, URL.createObjectURL(new Blob([name]))]));
    return kept.save({ uuid: 'a', record: { km }, photos });
  };
  void save(1);
  await settled();
  for (const km of [2, 3, 4]) void save(km);
  await save(5, 'k1');
  expect([written, files.has('guided-intakes/1@1/a/k1')]).toEqual([['record', 'k1', 'record'], true]);

  void save(6, 'k1');
  void kept.delete('a');
  await save(7, 'k2');
  expect([...files.keys()]).toEqual(['guided-intakes/1@1/a/k2', 'guided-intakes/1@1/a/record']);
});
