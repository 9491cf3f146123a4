/*
 * Runs the whole app in a browser and watches the guided tours as a member sees them. Most of the
 * tests start with tours due, open a page and read the step from the card's text or from the name
 * of its picture, such as "adım 1 / 4". Replies are held back through `network.intercept` where
 * the order of loading and beginning matters, and what was stored is read from `world`.
 */
import { expect, onTestFinished, test } from 'vitest';
import { installPlatform } from '~/platform';
import { startApp } from '~/testing/app';
import { settled } from '~/testing/settled';
import { demoWorld } from '../../../backend/world';
import { tourControllerProvider } from './tourControllerProvider';

test('a new member is shown around the dashboard, and back ends it without leaving the page', async () => {
  const { screen, router, world } = await startApp({ as: 'owner', tours: 'due' });
  // Names are matched by part unless `exact` is set, so a longer label that contains the name
  // would be found too.
  const button = (name: string) => screen.getByRole('button', { name, exact: true });
  await expect.element(screen.getByText('Plakayla başla')).toBeVisible();
  // The next step comes by itself once the time is over.
  const time = () =>
    document
      .getAnimations()
      .find((each) => (each.effect as KeyframeEffect).target?.closest('[data-key="tour-progress"]'));
  // `time` is a function because it looks among the animations that run at the moment of the call.
  // The duration is in milliseconds, so a step lasts six seconds.
  expect(time()?.effect?.getTiming().duration).toBe(6_000);
  // Ending the animation by hand brings the next step at once, without six seconds of waiting.
  time()?.finish();
  await expect.element(screen.getByText(/^Hızlı Kabul'de plaka/)).toBeVisible();
  // A question of the app's lies over the tour, which waits for its end.
  const answer = router.show<string>(<p>Soru</p>);
  // The first back closes only the question, which then answers undefined. The tour below it is
  // still there, as its skip button shows.
  router.back();
  expect(await answer).toBeUndefined();
  await expect.element(button('Atla')).toBeVisible();
  // Now the tour is on top, so this back ends it. It had moved on once, which is why it is stored
  // as skipped at step 2.
  router.back();
  await expect.poll(() => world.tours.get(1)).toMatchObject({ home: { status: 'skipped', step: 2 } });
  // The click shows that nothing lies over the page any more, and the reports page then begins a
  // tour of its own.
  await button('Raporlar').click();
  await expect.element(screen.getByText('Özet kartlar')).toBeVisible();
  expect(router.current?.path).toBe('/reports');
});

test('a tour leaves those who listen to it all the time they need', async () => {
  const { screen } = await startApp({ as: 'owner', tours: 'due', at: '/settings' });
  // `installPlatform` returns the function that undoes it, which runs when the test ends. It has
  // to be in place before the dashboard opens, because the tour begins there.
  onTestFinished(installPlatform({ accessibleNavigation: { isOn: () => true, onChanged: () => () => {} } }));
  await screen.getByRole('button', { name: 'Ana Sayfa' }).click();
  await expect.element(screen.getByRole('img', { name: 'Tanıtım, adım 1 / 4' })).toBeVisible();
  // Without a progress bar no animation can end, so only the button leads on.
  expect(document.querySelector('[data-key="tour-progress"]')).toBeNull();
  const next = screen.getByRole('dialog', { name: 'Tanıtım' }).getByRole('button', { name: 'İleri' });
  await next.click();
  await expect.element(screen.getByRole('img', { name: 'Tanıtım, adım 2 / 4' })).toBeVisible();
  // The locator is looked up anew here, so this holds for the button of step 2: focus has not been
  // lost with the change of step.
  await expect.element(next).toHaveFocus();
});

test('a tour has the steps of what its page loads later', async () => {
  const { screen, router, network } = await startApp({ as: 'owner', tours: 'due', at: '/reports' });
  // The reports page shows its own tour first. It has to be gone before the next page can show
  // one.
  await screen.getByRole('button', { name: 'Atla' }).click();
  await expect.element(screen.getByText('Özet kartlar')).not.toBeInTheDocument();
  const list = Promise.withResolvers<undefined>();
  // Requests for the list wait for the promise. It resolves to undefined, which lets them go on to
  // the usual reply, as it does for the other addresses.
  network.intercept = ({ url }) => (url.includes('/quote-requests') ? list.promise : undefined);
  router.go('/quote-requests');
  await expect.element(screen.getByRole('heading', { name: 'Teklif talepleri' })).toBeVisible();
  // A tour that did not wait for them would have begun.
  await settled();
  list.resolve(undefined);
  await expect.element(screen.getByRole('img', { name: 'Tanıtım, adım 1 / 2' })).toBeVisible();
});

test('a tour leads to a review that waits for an answer, however far down it stands', async () => {
  const world = demoWorld();
  const [waiting] = world.reviews.filter(({ id }) => id === 1);
  // Forty answered copies with the ids 100 to 139 come before the one that waits, which so stands
  // 41st and far below the first screen.
  const answered = Array.from({ length: 40 }, (_, i) => ({ ...waiting!, id: 100 + i, reply_text: 'Sağ olun.' }));
  world.reviews = [...answered, waiting!];
  const { screen, router } = await startApp({ as: 'owner', tours: 'due', at: '/reports', world });
  await screen.getByRole('button', { name: 'Atla' }).click();
  router.go('/reviews');
  await expect.element(screen.getByRole('img', { name: 'Tanıtım, adım 1 / 3' })).toBeVisible();
  // Two clicks lead from step 1 to step 3, the last, where the button is called "Tamam" instead.
  for (const _ of [1, 2]) await screen.getByRole('button', { name: 'İleri' }).click();
  await expect.element(screen.getByText(/^Yorumu yanıtla/)).toBeVisible();
  await expect.element(screen.getByText('Cevap Yaz').first()).toBeInViewport();
  // Whoever goes by keys goes on with the same one.
  await expect.element(screen.getByRole('button', { name: 'Tamam' })).toHaveFocus();
});

test('nobody is shown around while typing', async () => {
  const { screen, network, container } = await startApp({ as: 'owner', tours: 'due', at: '/settings' });
  const typed = Promise.withResolvers<undefined>();
  // Has to be set before the controller is invalidated, or the new load would get its reply at
  // once and the tour could begin before anything is typed.
  network.intercept = ({ url }) => (url.endsWith('/onboarding-tours') ? typed.promise : undefined);
  container.invalidate(tourControllerProvider.controller);
  await screen.getByRole('button', { name: 'Ana Sayfa' }).click();
  const plate = screen.getByRole('textbox', { name: 'Plaka Ara' });
  await plate.fill('34 AB');
  typed.resolve(undefined);
  // Until the tours are loaded there is nothing to show, so a missing card would prove nothing.
  // Afterwards only the focused text field holds the tour back.
  await expect.poll(() => container.read(tourControllerProvider).loaded).toBe(true);
  await expect.element(plate).toHaveFocus();
  expect(document.querySelector('[data-key="tour-card"]')).toBeNull();
});
