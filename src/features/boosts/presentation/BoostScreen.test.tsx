/*
 * Runs the two ad pages in the real app against a demo backend held in memory. Each test prepares
 * a world, opens a page as one of its members, and then checks both the screen and what the
 * backend has stored or been asked. Replies are changed through network.intercept, where undefined
 * lets a request through as usual. Changes to a world's rights or showcase come before openPage,
 * so the app starts with them.
 */
import type { ReactNode } from 'react';
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import type { BoostRow } from '../../../../backend/seeds/boosts';
import { demoWorld } from '../../../../backend/world';
import { AdSubmissionsScreen } from './AdSubmissionsScreen';
import { BoostScreen } from './BoostScreen';

/**
 * A day is 86,400,000 ms, so inDays(-2) lies two days back and inDays(0) is now.
 */
const inDays = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString();

/** The workshop with one ad that runs. */
function worldWithAd() {
  const world = demoWorld();
  // Copies a seeded row under its own id, two days into a run of seven.
  const ad: BoostRow = { ...world.boosts[0]!, id: 900, status: 'active', starts_at: inDays(-2), ends_at: inDays(5) };
  world.boosts.push(ad);
  // The ad is the very object in world.boosts, so a test can read the backend's state from it or
  // change it behind the app's back.
  return { world, ad };
}

/** The guards lead away from the addresses of these pages. */
async function openPage(page: ReactNode, options: Parameters<typeof startApp>[0]) {
  const app = await startApp(options);
  // Start-up has to settle on the dashboard first, as the page is shown directly instead of
  // through its address.
  await expect.poll(() => app.router.current?.path).toBe('/dashboard');
  // Not awaited, so the page may still be loading when the helper returns; the tests wait for what
  // they look for.
  void app.router.show(page);
  return app;
}

test('the owner stops an ad, and sees what became of it though the reply was lost', async () => {
  const { world, ad } = worldWithAd();
  const { screen, network, atRest } = await openPage(<BoostScreen />, { as: 'owner', world });
  const stop = screen.getByRole('button', { name: 'Reklamı Durdur' });
  await stop.click();
  await screen.getByRole('button', { name: 'Vazgeç' }).click();
  await atRest();
  // Backing out of the dialog must leave the stored ad as it was.
  expect(ad.status).toBe('active');

  // The stop takes effect in the backend, yet the answer is a 500. Other methods pass, so a later
  // read finds the ad canceled, and the page has to show that in spite of the error.
  network.intercept = ({ method }) => {
    if (method !== 'POST') return undefined;
    Object.assign(ad, { status: 'canceled', canceled_at: inDays(0) });
    return new Response('', { status: 500 });
  };
  await stop.click();
  // Without exact, "Durdur" would also match the button "Reklamı Durdur".
  await screen.getByRole('button', { name: 'Durdur', exact: true }).click();
  await expect.element(screen.getByText(/^Durduruldu · /)).toBeInTheDocument();
  await expect.element(stop).not.toBeInTheDocument();
});

test('a corrected campaign stays open until it has got through, and then reads as it was sent', async () => {
  const { world, ad } = worldWithAd();
  const moderation = { hidden: true, reason: 'Telefon var.' };
  ad.campaign = { title: 'Kış bakımı', text: 'Bizi arayın', moderation };
  const { screen, network } = await openPage(<BoostScreen />, { as: 'owner', world });
  const edit = screen.getByRole('button', { name: 'Metni düzelt' });
  const send = screen.getByRole('button', { name: 'Düzeltmeyi gönder' });
  const text = screen.getByRole('textbox', { name: 'Kampanya metni' });
  await edit.click();
  await text.fill('Antifriz ve akü');
  // Refuses the correction without storing it, so the typed text has to survive in the form along
  // with the reason.
  network.intercept = ({ method }) => (method === 'PUT' ? new Response('', { status: 500 }) : undefined);
  await send.click();
  await expect.element(screen.getByText(/^Sunucuda geçici bir hata var/)).toBeVisible();
  await expect.element(text).toHaveValue('Antifriz ve akü');
  await expect.element(screen.getByRole('dialog').getByText(/Gerekçe: Telefon var\./)).toBeVisible();
  // The page hears no more of it than the reply.
  network.intercept = ({ method }) => (method === 'GET' ? new Promise(() => {}) : undefined);
  // The new intercept has replaced the failing one, so this PUT gets through, while reads hang for
  // good. The new text can therefore not come from a reload.
  await send.click();
  await expect.element(screen.getByText(/^Kampanya metniniz güncellendi; birkaç saniye içinde/)).toBeVisible();
  await expect.element(screen.getByText('Antifriz ve akü')).toBeVisible();
  // The moderation entry must be gone as well, not just the old text.
  expect(ad.campaign).toEqual({ title: 'Kış bakımı', text: 'Antifriz ve akü' });
});

test('a manager sees the ads and can neither buy nor stop one', async () => {
  const { world } = worldWithAd();
  const manager = world.memberships.find(({ user_id }) => user_id === 2)!;
  // Leaves the manager the showcase right alone: enough to open the page, not to act on the ads.
  manager.permissions = ['showcase.manage'];
  const { screen } = await openPage(<BoostScreen />, { as: 'manager', world });
  await expect.element(screen.getByText('Reklamı Patron durdurabilir.')).toBeVisible();
  await expect.element(screen.getByRole('button', { name: 'Puanla Al' }).first()).toBeDisabled();
  // The balance is a button only for the owner, so its absence shows that the link to earning
  // points is gone.
  await expect.element(screen.getByRole('button', { name: /^Puan bakiyeniz/ })).not.toBeInTheDocument();
});

test('without the right nothing is loaded', async () => {
  const { screen, world, atRest } = await openPage(<BoostScreen />, { as: 'employee' });
  await expect.element(screen.getByText(/«Vitrin ve reklam» yetkisi ister/)).toBeVisible();
  // Waits until the app is quiet; otherwise the check could pass merely because a request had not
  // gone out yet.
  await atRest();
  expect(world.requests.filter(({ path }) => path.includes('/my-boosts'))).toEqual([]);
});

test('a showcase that nobody can see is published from the list of what ads need', async () => {
  const world = demoWorld();
  world.showcase.is_published = false;
  const { screen } = await openPage(<BoostScreen />, { as: 'owner', world });
  await expect.element(screen.getByRole('button', { name: 'Eksikleri tamamla' }).first()).toBeVisible();
  // The double click tries to publish twice, and the count of POST requests below must still be 1.
  await screen.getByRole('button', { name: 'Yayına al' }).dblClick();
  await expect.element(screen.getByText('Vitrin yayına alındı.')).toBeVisible();
  await expect.element(screen.getByText('Reklamınızın görünmesi için')).not.toBeInTheDocument();
  expect(world.requests.filter(({ method }) => method === 'POST')).toHaveLength(1);
});

test('an ad that came back from its review is corrected on the computer', async () => {
  const { screen, phone } = await openPage(<AdSubmissionsScreen />, { as: 'owner' });
  await screen.getByRole('button', { name: /^Düzelt ve yeniden gönder/ }).click();
  // Compares the whole list, so a second launch would fail the test. The pattern is tied to the
  // end of the address and leaves the host open.
  await expect.poll(() => phone.launched).toEqual([expect.stringMatching(/\/panel\/vitrin#reklam-hazirlik$/)]);
});
