/*
 * Runs the app against a test world and drives the consent gate through what a member sees:
 * accepting, a failed save, texts that change meanwhile, a refused page, the way back to the
 * customer side, signing out and a failed check. `arrive` brings an owner with pending texts to
 * the gate; the other tests start the app themselves, because they need another person or a gate
 * that is clear at first. What reached the server is read from `world.requests`, and
 * `network.intercept` puts an answer in its place.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';

const arrive = async () => {
  // The location has a query, so that the first test can show that all of it outlives the gate,
  // not just the path.
  const app = await startApp({ as: 'owner', legal: 'pending', at: '/settings?kart=hesap' });
  const check = app.screen.getByRole('checkbox', { name: 'Yukarıdaki metinleri okudum ve kabul ediyorum.' });
  const accept = app.screen.getByRole('button', { name: 'Kabul Et ve Devam Et' });
  // Nothing is ticked yet, so each test that arrives this way first sees that accepting is not
  // possible.
  await expect.element(accept).toBeDisabled();
  return { ...app, check, accept };
};

test('a member reads a text, accepts all of them and goes on to where they were going', async () => {
  const { screen, router, world, check, accept } = await arrive();
  await screen.getByRole('button', { name: 'Veri İşleme Sözleşmesi' }).click();
  await expect.element(screen.getByRole('heading', { name: '5. Veri ihlali' })).toBeInTheDocument();
  await screen.getByRole('button', { name: 'Geri' }).click();

  await check.click();
  await accept.click();
  await expect.poll(() => router.current?.location).toBe('/settings?kart=hesap');
  // Only one text was opened, yet both keys are sent: the single tick stands for all the texts
  // listed.
  expect(world.requests.find(({ path }) => path === '/api/legal/accept')?.body).toEqual({
    documents: ['terms', 'dpa'],
  });
});

test('after a failure the tick stays; when another text comes up it does not count for that one', async () => {
  const { screen, network, check, accept } = await arrive();
  const answerWith = (body: object, status?: number) => {
    // Other requests get `undefined` here, so only accepting is given the prepared answer.
    network.intercept = ({ url }) => (url.endsWith('/accept') ? Response.json(body, { status }) : undefined);
  };
  await check.click();
  answerWith({}, 500);
  await accept.click();
  const notice = screen.getByText(
    'Kabul kaydedilemedi. Sunucuda geçici bir hata var. Birkaç dakika sonra tekrar deneyin.',
  );
  await expect.element(notice).toBeVisible();
  await expect.element(check).toBeChecked();

  // A successful answer that still names a pending text keeps the gate up. `LegalGateBody` keys
  // the form by the pending list, so the changed list mounts a new form, without the old tick and
  // notice.
  answerWith({ data: { pending: [{ key: 'terms', title: 'Kullanım Koşulları', version: '3.1' }] } });
  await accept.click();
  await expect.element(screen.getByText('Sürüm 3.1')).toBeVisible();
  await expect.element(check).not.toBeChecked();
  await expect.element(notice).not.toBeInTheDocument();
});

test('a page that the server refused because of new texts loads once they are accepted', async () => {
  const { screen, router, world } = await startApp({ as: 'owner', at: '/dashboard' });
  // The acceptances vanish on the server after the app has started, so the app learns of it only
  // by asking for the next page.
  world.legalAcceptances = [];
  void router.push('/customers');
  await screen.getByRole('checkbox').click();
  await screen.getByRole('button', { name: 'Kabul Et ve Devam Et' }).click();
  await expect.element(screen.getByText('Ayşe Şahin')).toBeVisible();
});

test('whoever came over from the vehicle owners’ side may go back there', async () => {
  const { screen, router } = await startApp({ customer: 2, mode: 'customer', legal: 'pending', at: '/m/hesap' });
  await screen.getByRole('button', { name: 'Yazılımı aç' }).click();
  await expect.element(screen.getByRole('heading', { name: 'Sözleşme Onayı' })).toBeVisible();
  // The member has a customer session and no page was interrupted, so the back guard switches to
  // the customer side.
  router.back();
  await expect.poll(() => router.current?.path).toBe('/m');
});

test('a double tap signs out once', async () => {
  const { screen, router, world } = await arrive();
  await screen.getByRole('button', { name: 'Çıkış yap' }).dblClick();
  await expect.poll(() => router.current?.path).toBe('/login');
  // Counts the requests, as the path alone would look the same after two.
  expect(world.requests.filter(({ path }) => path === '/api/auth/logout')).toHaveLength(1);
});

test('a member whose check failed can try again', async () => {
  const { screen, network, client, router } = await startApp({ as: 'owner', at: '/settings' });
  await expect.poll(() => router.current?.path).toBe('/settings');
  // A lost connection would be tried again by itself.
  network.intercept = ({ url }) => (url.endsWith('/legal/pending') ? Response.json({}, { status: 500 }) : undefined);
  // Sets off the gate's check without a refused request; it meets the 500 from above and ends in
  // the error view.
  client.onLegalRequired?.();
  const retry = screen.getByRole('button', { name: 'Tekrar dene' });
  await expect.element(retry).toBeVisible();
  expect(router.current?.path).toBe('/legal');
  network.intercept = undefined;
  await retry.click();
  await expect.poll(() => router.current?.path).toBe('/settings');
});
