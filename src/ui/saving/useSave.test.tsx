/*
 * Follows one failing save past the life of its page. Text is typed, the write is sent and held
 * open, the member goes back to the list, and only then does the write reject. The failure must be
 * told there under the title of the page that was left, and the text must return with that page
 * alone.
 */
import { expect, test } from 'vitest';
import { renderInApp } from '~/testing/renderInApp';
import { Button } from '~/ui/Button';
import { useTextController } from '~/ui/form/useTextController';
import { Scaffold } from '~/ui/Scaffold';
import { TextField } from '~/ui/TextField';
import { useSave } from './useSave';

function NoteScreen({ id, send }: { id: string; send: () => Promise<void> }) {
  const note = useTextController();
  const { save } = useSave();
  return (
    <Scaffold title={`Not ${id}`}>
      <TextField controller={note} label="Not" />
      <Button onPressed={() => void save(send)}>Kaydet</Button>
    </Scaffold>
  );
}

test('what was typed is there again when its save has failed behind the back of the member', async () => {
  // Settled by hand further down, so that the write is certain to be on its way still when the
  // page is left.
  const sent = Promise.withResolvers<void>();
  const { screen, router } = await renderInApp(<p>Liste</p>, [
    { path: '/notes/:id', build: ({ params }) => <NoteScreen id={params.id!} send={() => sent.promise} /> },
  ]);
  const note = screen.getByRole('textbox', { name: 'Not' });
  void router.push('/notes/1');
  await note.fill('Balata değişti');
  await screen.getByRole('button', { name: 'Kaydet' }).click();
  router.back();
  await expect.element(screen.getByText('Liste')).toBeVisible();
  sent.reject(new TypeError('Failed to fetch'));
  await expect.element(screen.getByText(/^Not 1: Kaydedilemedi.* o ekranda duruyor/)).toBeVisible();
  // The same route with another id starts empty: what was kept belongs to note 1.
  void router.push('/notes/2');
  await expect.element(note).toHaveValue('');
  router.back();
  void router.push('/notes/1');
  await expect.element(note).toHaveValue('Balata değişti');
});
