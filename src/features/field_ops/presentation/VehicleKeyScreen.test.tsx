/*
 * Drives the key screen in a started app against a demo world, checking both what is shown and
 * what is sent. The first test goes from a vehicle without key records to its first status; the
 * second gives the screen a status that has no label. Each test changes its own world before the
 * app starts, so the first load already sees the change.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

test('a key is followed from the first status that somebody enters', async () => {
  const world = demoWorld();
  // Without moves the vehicle has no key record, which brings up the empty text expected below.
  world.keyMoves = [];
  const { screen } = await startApp({ as: 'employee', at: '/vehicles/7/key', world });
  const button = (name: string) => screen.getByRole('button', { name });
  await expect.element(screen.getByText('Anahtar kaydı yok. Aşağıdan ilk durumu girin.')).toBeVisible();
  // Nothing is chosen yet, so the form answers with a message, and the list of PUT requests
  // further down shows that this click sent none.
  await button('Kaydet').click();
  await expect.element(screen.getByText('Önce yeni durumu seçin.')).toBeVisible();

  const [holder, slot, note] = ['Kimde? (isim, opsiyonel)', 'Dolap / slot no (opsiyonel)', 'Not (opsiyonel)'].map(
    (label) => screen.getByLabelText(label),
  );
  await button('Personelde').click();
  await holder!.fill(' Emre ');
  // Blanks alone count as nothing: the slot is missing from the body below, while " Emre " arrives
  // there as "Emre".
  await slot!.fill('  ');
  await note!.fill('Yol testi');
  // The double click must still end in a single PUT.
  await button('Kaydet').dblClick();
  await expect.element(screen.getByText('Anahtar durumu güncellendi.')).toBeVisible();
  expect(world.requests.filter(({ method }) => method === 'PUT').map(({ body }) => body)).toEqual([
    { to_status: 'with_staff', holder_text: 'Emre', note: 'Yol testi' },
  ]);
  await expect.element(screen.getByText('Emre · Yol testi')).toBeVisible();
  // Only the note belongs to one move and is emptied; the holder stays exactly as typed, spaces
  // included, and so does the chosen status.
  await expect.element(note!).toHaveValue('');
  await expect.element(holder!).toHaveValue(' Emre ');
  await expect.element(button('Personelde')).toHaveAttribute('aria-pressed', 'true');
});

test('what the app has no word for is shown as it came', async () => {
  const world = demoWorld();
  const [move] = world.keyMoves;
  // 11:07 UTC is expected as 14:07, three hours ahead, so the test also holds the conversion to
  // local time.
  const changed_at = '2026-03-05T11:07:00Z';
  world.keyMoves = [{ ...move!, vehicle_id: 7, from_status: 'office', to_status: 'at_gate', changed_at }];
  const { screen } = await startApp({ as: 'owner', at: '/vehicles/7/key', world });
  await expect.element(screen.getByText('at_gate', { exact: true })).toBeVisible();
  await expect.element(screen.getByText('Ofiste → at_gate')).toBeVisible();
  await expect.element(screen.getByText('05.03 14:07')).toBeVisible();
});
