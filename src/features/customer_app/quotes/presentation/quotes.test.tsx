/*
 * Runs two customer journeys through the whole app against a simulated server and phone: accepting
 * an offer, and deleting a draft when the connection fails. Both check the screen as well as what
 * happened behind it, such as the request body, the stored quote or the current path.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';

/**
 * Both tests sign in as the same customer and differ only in the path they open.
 */
const start = (at: string) => startApp({ mode: 'customer', customer: 1, at });

test('the offer that was chosen is the one the workshop hears of, and its contact appears', async () => {
  const { screen, world, phone, network } = await start('/m/teklifler/1');
  const sent: unknown[] = [];
  // Notes the body of each accept request; returning undefined supplies no response of its own.
  network.intercept = async (request) => {
    if (request.url.endsWith('/accept')) sent.push(await request.json());
    return undefined as never;
  };
  const choose = screen.getByRole('button', { name: 'Bu teklifi seç' });
  await screen.getByRole('button', { name: 'Fiyata göre' }).click();
  // Locators are resolved when used, so last() means the last offer after sorting by price, not
  // the one that was last when the locator was made.
  await choose.last().click();
  await expect.element(screen.getByText('Güven Garaj seçilsin mi?')).toBeVisible();
  const reason = screen.getByRole('button', { name: 'Bana yakın' });
  await reason.click();
  // The second tap takes the reason back, which is why the body checked below holds no reason.
  await reason.click();
  // The exact match is needed because "Bu teklifi seç" also contains this word.
  await screen.getByRole('button', { name: 'Seç', exact: true }).click();
  await expect.element(screen.getByText('Seçtiğin işletme: Güven Garaj')).toBeVisible();
  expect(sent).toEqual([{ offer_id: 2, offer_version: 1 }]);
  expect(world.customerQuotes.find(({ id }) => id === 1)).toMatchObject({ status: 'accepted', accepted_offer: 2 });
  await expect.element(screen.getByText('Yıldız Mekanik')).not.toBeInTheDocument();
  await screen.getByRole('button', { name: "WhatsApp'tan yaz" }).click();
  expect(phone.launched).toEqual([expect.stringMatching(/\/905325550101\?text=Merhaba%2C%20T-1/)]);
});

test('a draft whose deletion got lost on the way back is deleted by the next attempt', async () => {
  const { screen, network, router } = await start('/m/teklifler/2');
  const remove = async () => {
    await screen.getByRole('button', { name: 'Taslağı sil' }).click();
    await screen.getByRole('button', { name: 'Evet, sil' }).click();
  };
  await expect.element(screen.getByText('Bu talep yayınlanmadı')).toBeVisible();
  // The server carries out the deletion but its answer doesn't arrive, so the customer sees an
  // error although the draft is already gone. The second attempt must still end in success.
  network.deaf = true;
  await remove();
  await expect.element(screen.getByText(/^Sunucuya ulaşılamadı/)).toBeVisible();
  network.deaf = false;
  await remove();
  await expect.element(screen.getByText('Taslak silindi.')).toBeVisible();
  expect(router.current?.path).toBe('/m/teklifler');
  // Waiting for another request first proves that the list has loaded; otherwise the deleted one
  // could be missing merely because nothing was shown yet.
  await expect.element(screen.getByText('Mekanik Servis')).toBeVisible();
  await expect.element(screen.getByText('Lastik / Rot-Balans')).not.toBeInTheDocument();
});
