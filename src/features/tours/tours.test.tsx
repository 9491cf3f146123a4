import { expect, onTestFinished, test } from 'vitest';
import { installPlatform } from '~/platform';
import { startApp } from '~/testing/app';

test('a new member is shown around the dashboard, and back ends it without leaving the page', async () => {
  const { screen, router, world } = await startApp({ as: 'owner', tours: 'due' });
  const button = (name: string) => screen.getByRole('button', { name, exact: true });
  await expect.element(screen.getByText('Plakayla başla')).toBeVisible();
  // The next step comes by itself once the time is over.
  const time = () =>
    document
      .getAnimations()
      .find((each) => (each.effect as KeyframeEffect).target?.closest('[data-key="tour-progress"]'));
  expect(time()?.effect?.getTiming().duration).toBe(6_000);
  time()?.finish();
  await expect.element(screen.getByText(/^Hızlı Kabul'de plaka/)).toBeVisible();
  // A question of the app's lies over the tour, which waits for its end.
  const answer = router.show<string>(<p>Soru</p>);
  router.back();
  expect(await answer).toBeUndefined();
  await expect.element(button('Atla')).toBeVisible();
  router.back();
  await expect.poll(() => world.tours.get(1)).toMatchObject({ home: { status: 'skipped', step: 2 } });
  await button('Raporlar').click();
  await expect.element(screen.getByText('Özet kartlar')).toBeVisible();
  expect(router.current?.path).toBe('/reports');
});

test('a tour leaves those who listen to it all the time they need', async () => {
  const { screen } = await startApp({ as: 'owner', tours: 'due', at: '/settings' });
  onTestFinished(installPlatform({ accessibleNavigation: { isOn: () => true, onChanged: () => () => {} } }));
  await screen.getByRole('button', { name: 'Ana Sayfa' }).click();
  await expect.element(screen.getByRole('img', { name: 'Tanıtım, adım 1 / 4' })).toBeVisible();
  expect(document.querySelector('[data-key="tour-progress"]')).toBeNull();
});
