import { expect, test } from 'vitest';
import { AppClock } from '~/core/utils/AppClock';
import { keptPhotosProvider } from '~/features/photos/keptPhotosProvider';
import { IntakeDraft } from '~/features/quick_intake/IntakeDraft';
import { intakeDraftStoreProvider } from '~/features/quick_intake/IntakeDraftStore';
import { startSession } from '~/testing/session';
import { settled } from '~/testing/settled';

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
    for (const store of [keptPhotosProvider, intakeDraftStoreProvider]) session.container.read<unknown>(store);
    await settled();
    return [keptFiles.files.size, secureStore.entries.has('intake_draft.1.3')];
  };
  return { ...session, start };
}

test.each([
  [167, [2, true]],
  [169, [0, false]],
])('of what a member has left %i hours ago, who never came back, a start leaves %o', async (hours, left) => {
  expect(await startAfter(hours).start()).toEqual(left);
});

test('work that can not be read just now is not taken for old', async () => {
  const { phone, start } = startAfter(1);
  phone.keptFiles.read = () => Promise.reject(new Error('locked'));
  expect(await start()).toEqual([2, true]);
});
