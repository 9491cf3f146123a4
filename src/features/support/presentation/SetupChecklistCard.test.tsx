import { expect, test } from 'vitest';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';
// Its code is there before the first test begins to wait for it.
import '~/features/dashboard/presentation/DashboardScreen';

test('the open steps lead on, and the card goes when all are done', async () => {
  const world = demoWorld();
  const { screen, router, container } = await startApp({ as: 'owner', world });
  await expect.element(screen.getByRole('heading', { name: 'İlk adımlar · 3/4' })).toBeVisible();
  await expect.element(screen.getByRole('button', { name: 'Vitrininizi yayınlayın' })).not.toBeInTheDocument();
  await screen.getByRole('button', { name: 'Vitrine fotoğraf ekleyin', exact: true }).click();
  expect(router.current?.path).toBe('/marketplace');
  world.showcasePhotos.push({ id: 1, business_id: 1 });
  bumpDataVersionRef(container);
  router.back();
  await expect.element(screen.getByText(/İlk adımlar/)).not.toBeInTheDocument();
});

test('hidden, it stays away from this phone for this workshop', async () => {
  const { screen, phone } = await startApp({ as: 'owner' });
  phone.preferences.entries.set(
    'setup.hiddenBusinesses',
    JSON.stringify(Array.from({ length: 20 }, (_, i) => `b${i}`)),
  );
  await screen.getByRole('button', { name: 'Gizle' }).click();
  await expect.element(screen.getByText(/İlk adımlar/)).not.toBeInTheDocument();
  const hidden = () => JSON.parse(String(phone.preferences.entries.get('setup.hiddenBusinesses')));
  await expect.poll(() => [hidden().length, hidden()[0], hidden().at(-1)]).toEqual([20, 'b1', '1']);
});
