/*
 * Drives the real screen in a browser through its address and its plate field, and checks when a
 * search leaves the app. What the page shows is compared with the requests that the demo world
 * recorded, so a needless search fails a test just as a missing one does.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

type App = Awaited<ReturnType<typeof startApp>>;

/**
 * Plates as they were sent, in order. The part after the equals sign has no spaces any more: '34
 * hb 7364' in the address is '34HB7364' here.
 */
const lookedUp = ({ world }: App) =>
  world.requests
    .filter(({ path }) => path.startsWith('/api/shared-history/search'))
    .map(({ path }) => path.split('=')[1]);

test('a plate is looked up when it is handed over or submitted, and again after a failure', async () => {
  const app = await startApp({ as: 'owner' });
  const { screen, network, router } = app;
  // Only searches fail; `undefined` lets the other requests through to the world.
  network.intercept = ({ url }) =>
    url.includes('search') ? Response.json({ message: 'Bakım var.' }, { status: 503 }) : undefined;
  router.go('/shared-history?plate=34%20hb%207364');
  const field = screen.getByLabelText('Plaka Sorgula');
  await expect.element(field).toHaveValue('34 HB 7364');
  await expect.element(screen.getByText('Bakım var.')).toBeVisible();

  network.intercept = undefined;
  await screen.getByRole('button', { name: 'Tekrar dene' }).click();
  await expect.element(screen.getByText('2 kayıt bulundu — 34 HB 7364')).toBeVisible();

  await field.fill('34 cyr 215');
  await expect.element(screen.getByText('2 kayıt bulundu — 34 HB 7364')).toBeVisible();
  // The search answered with 503 never reached the world, so the single entry is the retry. It
  // also proves that typing another plate sends nothing before Enter.
  expect(lookedUp(app)).toEqual(['34HB7364']);
  await userEvent.keyboard('{Enter}');
  await expect.element(screen.getByText('1 kayıt bulundu — 34 CYR 215')).toBeVisible();
});

test('a plate too short to be one is not looked up', async () => {
  const app = await startApp({ as: 'owner', at: '/shared-history?plate=34%20A' });
  await expect.element(app.screen.getByText('Plaka sorgulayın')).toBeVisible();
  // Without this wait, a search sent late would slip past the empty list below.
  await app.atRest();
  expect(lookedUp(app)).toEqual([]);
});

test('a workshop that may not read learns why, and nothing is asked for', async () => {
  const world = demoWorld();
  world.businesses[0]!.shared_history = { can_read: false, message: 'Deneme hesabında kapalı.' };
  const app = await startApp({ as: 'owner', at: '/shared-history?plate=34HB7364', world });
  await expect.element(app.screen.getByText('Deneme hesabında kapalı.')).toBeVisible();
  await expect.element(app.screen.getByText('Neler Görürsünüz?')).toBeVisible();
  await app.atRest();
  expect(app.world.requests.filter(({ path }) => path.includes('shared-history'))).toEqual([]);
});
