/*
 * Runs the service district settings in a started app against a demo world and checks what that
 * world holds afterwards. The cases cover choosing from a catalog, the question about unsaved
 * changes, and typing names when there is no catalog.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

const at = '/settings/service-districts';

// Ataşehir and Ümraniye are chosen at the start, so the first tap takes Ümraniye away and the
// second adds Pendik. Waiting for the message ensures that the save is through before the world is
// read.
test('districts are chosen from the list of the server', async () => {
  const { screen, world } = await startApp({ as: 'owner', at });
  await screen.getByRole('button', { name: 'Ümraniye' }).click();
  await screen.getByRole('button', { name: 'Pendik' }).click();
  await screen.getByRole('button', { name: 'Kaydet' }).click();
  await expect.element(screen.getByText('Hizmet bölgeleriniz güncellendi.')).toBeVisible();
  expect(world.poolDistricts.service_districts).toEqual(['Ataşehir', 'Pendik']);
});

// The page is pushed on top of the settings so that there is somewhere to go back to. One tap
// changes the choice and brings up the question. The second restores the same districts in another
// order, which must count as unchanged.
test('only other districts are asked about on the way back, however often they were tapped', async () => {
  const { screen, router } = await startApp({ as: 'owner', at: '/settings' });
  void router.push(at);
  const district = screen.getByRole('button', { name: 'Ümraniye' });
  await district.click();
  router.back();
  await expect.element(screen.getByRole('heading', { name: 'Yazdıklarınız kaydedilmedi' })).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await district.click();
  router.back();
  await expect.poll(() => router.current?.path).not.toBe(at);
});

// An empty catalog switches the form to text entry. The blanks around Gebze show that Enter leaves
// the field untouched and that the stored name is trimmed. The final check polls, because saving
// takes a moment.
test('where it has none, they are typed; Enter adds nothing', async () => {
  const world = demoWorld();
  Object.assign(world.poolDistricts, { catalog: [], city: null });
  const { screen } = await startApp({ as: 'owner', at, world });
  await expect.element(screen.getByText(/tüm şehir ilanları/)).toBeVisible();
  const name = screen.getByRole('textbox', { name: 'İlçe ekle' });
  await name.fill(' Gebze ');
  await userEvent.keyboard('{Enter}');
  await expect.element(name).toHaveValue(' Gebze ');
  await screen.getByRole('button', { name: 'Bölgeyi ekle' }).click();
  await screen.getByRole('button', { name: 'Ümraniye: kaldır' }).click();
  await screen.getByRole('button', { name: 'Kaydet' }).click();
  await expect.poll(() => world.poolDistricts.service_districts).toEqual(['Ataşehir', 'Gebze']);
});
