/*
 * Tests the page on which two photos of an order are joined for the showcase. Each test opens it
 * without the customer's consent, acts as one role and compares the page with the demo world. They
 * cover parting and joining a pair, a refusal caused by a colleague, and a role that may only
 * look.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

/** Delivered, with a pair of photos and others. */
const ORDER = 101;

async function open(as: 'owner' | 'accounting' = 'owner') {
  const world = demoWorld();
  const order = world.serviceOrders.find(({ id }) => id === ORDER)!;
  // Set before the app starts, so that each test begins with consent still awaited.
  order.photo_consent = false;
  const app = await startApp({ as, at: `/orders/${ORDER}/showcase-pair`, world });
  await expect.element(app.screen.getByText('Müşteri onayı bekleniyor')).toBeVisible();
  const button = (name: string) => app.screen.getByRole('button', { name, exact: true });
  // Reads the world anew at each call, so it shows the state after the latest action.
  const paired = () => world.photos.filter((photo) => photo.service_order_id === ORDER && photo.pair_key);
  return { ...app, order, button, paired };
}

test('two photos become a pair, which shows once the customer has agreed, and are parted again', async () => {
  const { screen, button, paired, order } = await open();
  await button('Çifti boz').click();
  await expect.element(screen.getByText('Çift vitrinden çıkarıldı.')).toBeVisible();
  await expect.element(screen.getByText(/^Henüz önce\/sonra çifti yok/)).toBeVisible();
  expect(paired()).toEqual([]);

  await expect.element(button('Vitrine ekle')).toBeDisabled();
  // The order of the clicks matters: the first photo becomes the before picture, the second the
  // after picture.
  await button('Fotoğraf').nth(1).click();
  await expect.element(screen.getByText('Şimdi sonra karesini seçin')).toBeVisible();
  await button('Fotoğraf').nth(0).click();
  // A double click must still yield a single pair, hence the two paired photos expected below.
  await button('Vitrine ekle').dblClick();
  await expect.element(screen.getByText('Çift hazır. Müşteri onayı verilene kadar vitrinde görünmez.')).toBeVisible();
  expect(paired().map(({ category }) => category)).toHaveLength(2);

  // A colleague has changed the order meanwhile.
  order.labor_amount = 4321;
  await screen.getByRole('switch', { name: 'Müşteri onayı yok' }).click();
  await expect.element(screen.getByText('Vitrinde görünüyor')).toBeVisible();
  // Recording consent must leave the colleague's amount of 4321 alone rather than write back the
  // order as the page had loaded it.
  expect(order).toMatchObject({ photo_consent: true, labor_amount: 4321 });
});

test('a refusal is told, and the page shows how things stand', async () => {
  const { screen, button, world } = await open();
  await button('Fotoğraf').nth(0).click();
  await button('Fotoğraf').nth(1).click();
  // Gives a key only to photos that have none, so that both chosen ones are taken by the time the
  // pair is sent.
  for (const photo of world.photos) if (photo.service_order_id === ORDER) photo.pair_key ??= 'colleague';
  await button('Vitrine ekle').click();
  const told = 'İşlem tamamlanamadı. Fotoğraflardan biri zaten bir çiftte.';
  await expect.element(screen.getByText(told)).toBeVisible();
  await expect.element(button('Vitrine ekle')).not.toBeInTheDocument();
});

test('who may neither deliver nor record consent only looks', async () => {
  const { screen, button } = await open('accounting');
  await expect.element(screen.getByText(/^Onay yok — «Ortak araç geçmişi/)).toBeVisible();
  // These lookups don't wait, so the sentence above must be visible first; otherwise an unfinished
  // page would pass as well.
  expect([...button('Çifti boz').elements(), ...button('Vitrine ekle').elements()]).toEqual([]);
});
