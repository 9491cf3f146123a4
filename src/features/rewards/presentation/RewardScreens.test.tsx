import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
// Their code is there before the first test begins to wait for it.
import '~/features/settings/presentation/SettingsScreen';
import './RewardPointsScreen';
import './RewardRedemptionsScreen';

test('the owner sees where the points came from and what became of the gifts', async () => {
  const { screen, router, world } = await startApp({ as: 'owner', at: '/settings' });
  const [entry] = world.points;
  const free = { available_at: entry!.created_at };
  world.points.push({ ...entry!, points: 0, reason: 'spring_gift', description: '', ...free });
  await screen.getByRole('button', { name: /^Puanlarım/ }).click();
  await expect
    .element(screen.getByText(/^Bekleyen 250 puan \(\d\d\.\d\d\.\d{4} tarihinde açılır\)\. Bu/))
    .toBeVisible();
  await expect.element(screen.getByText('-300', { exact: true })).toBeInTheDocument();
  await expect.element(screen.getByText('spring_gift')).toBeInTheDocument();
  expect(screen.getByText(/Bekliyor · /).elements()).toHaveLength(1);
  router.go('/rewards/redemptions');
  await expect.element(screen.getByText('Usta önlüğü')).toBeVisible();
  await expect.element(screen.getByText(/^Kargo Durumu: Gönderildi/)).toBeVisible();
});

test.each(['/rewards/points', '/rewards/shop', '/rewards/redemptions'])('%s asks nothing for a manager', async (at) => {
  const { screen, world, atRest } = await startApp({ as: 'manager', at });
  await expect.element(screen.getByText('Bu bölüm işletme sahibine özeldir')).toBeVisible();
  await atRest();
  expect(world.requests.filter(({ path }) => path.includes('/rewards/'))).toEqual([]);
});
