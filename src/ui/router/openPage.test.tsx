/*
 * Walks through the started app as an owner, by taps, by the router and by keys. It checks that
 * the focus lands on the main region of the page that was reached, and that this region takes the
 * keys for scrolling.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { startApp } from '~/testing/app';

test('whoever opens a page or goes back is told which one is there, and the browser keeps no plate', async () => {
  const { router, screen } = await startApp({ as: 'owner', at: '/settings' });
  const press = (name: string) => screen.getByRole('button', { name, exact: true }).click();
  // `title` differs from `name` where the heading holds a plate: the region is called "34 KLM
  // 482", the document just "Araç".
  const isAt = async (name: string, title = name) => {
    await expect.element(screen.getByRole('main', { name, exact: true })).toHaveFocus();
    await expect.poll(() => document.title).toBe(title);
  };
  await isAt('Ayarlar');
  await press('Araçlar');
  await isAt('Araçlar');
  void router.push('/vehicles/1');
  await isAt('34 KLM 482', 'Araç');
  void router.push('/customers/new');
  await isAt('Yeni Müşteri');
  router.back();
  await isAt('34 KLM 482', 'Araç');
});

test.each([
  ['the page itself', '/kvkk'],
  ['a list below a search field', '/customers'],
])('keys scroll %s', async (_, at) => {
  const { screen } = await startApp({ as: 'owner', at });
  await expect.element(screen.getByRole('main')).toHaveFocus();
  // Takes the furthest of all, since either the region itself or a list within it may scroll.
  const scrolled = () => Math.max(...[...document.querySelectorAll('main, main *')].map(({ scrollTop }) => scrollTop));
  await expect
    .poll(async () => {
      await userEvent.keyboard('{PageDown}');
      return scrolled();
    })
    .toBeGreaterThan(100);
});
