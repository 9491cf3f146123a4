/*
 * Runs the whole app against a demo world to check both sides of the right to see colleagues: the
 * owner gets cards and a map, the manager a locked page.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

test('colleagues at work are shown with their last place, if there is one', async () => {
  const world = demoWorld();
  const [first] = world.shifts;
  // The time is the present one because the card is expected to say "az önce" below.
  first!.location = { latitude: 41, longitude: 29.1587, task_context: '', pinged_at: new Date().toISOString() };
  const { phone, screen } = await startApp({ as: 'owner', at: '/settings', world });
  await screen.getByRole('button', { name: /^Canlı Ekip/ }).click();
  await expect.element(screen.getByText('Selin Kaya')).toBeVisible();
  await expect.element(screen.getByText('Son konum: az önce')).toBeVisible();
  await expect.element(screen.getByText('Henüz konum gelmedi')).toBeVisible();
  expect(screen.getByText(/^Dükkâna ~\d+ dk$/).elements()).toHaveLength(2);
  const maps = screen.getByRole('button', { name: 'Haritada Aç' });
  expect(maps.elements()).toHaveLength(2);
  await maps.first().click();
  // The whole number 41 is written as 41.0, and the blank in the name as %20.
  expect(phone.launched).toEqual(['geo:41.0,29.1587?q=41.0,29.1587(Mustafa%20Demir)']);
});

test('where colleagues are is nothing for those who do not lead them', async () => {
  const { screen, world, atRest } = await startApp({ as: 'manager', at: '/team/live' });
  await expect.element(screen.getByText(/^Personel konumlarını KVKK gereği/)).toBeVisible();
  await atRest();
  // A locked page alone would not show that nothing was fetched, so the requests are counted once
  // the app is at rest.
  expect(world.requests.filter(({ path }) => path.includes('live'))).toEqual([]);
});
