import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';
// Its code is there before the first test begins to wait for it.
import './RewardShopScreen';

test('a gift whose reply was lost is asked for again to the letter, and paid once', async () => {
  const { screen, world, network } = await startApp({ as: 'owner', at: '/rewards/shop' });
  const apron = screen.getByRole('button', { name: /^Usta önlüğü/ });
  const recipient = screen.getByRole('textbox', { name: 'Teslim Alacak Kişi' });
  await apron.click();
  await recipient.fill(' Kemal Aydın ');
  network.deaf = true;
  await screen.getByRole('button', { name: 'Talebi Onayla' }).click();
  await expect.element(screen.getByText(/^İnternet bağlantısı yok/)).toBeVisible();

  network.deaf = false;
  await apron.click();
  await expect.element(recipient).toBeDisabled();
  await screen.getByRole('button', { name: 'Tekrar dene' }).click();
  await expect.element(screen.getByText('Usta önlüğü talebi oluşturuldu (-300 puan).')).toBeVisible();
  await expect.element(screen.getByText('150 Puan')).toBeVisible();
  await expect.element(apron).not.toBeInTheDocument();
  const asked = world.redemptions.filter(({ status }) => status === 'pending');
  expect(asked).toMatchObject([{ item_name: 'Usta önlüğü', shipping_name: 'Kemal Aydın' }]);
});

test('a gift that never got through can be given up, and asked for with another recipient', async () => {
  const { screen, world, network } = await startApp({ as: 'owner', at: '/rewards/shop' });
  const apron = screen.getByRole('button', { name: /^Usta önlüğü/ });
  const recipient = screen.getByRole('textbox', { name: 'Teslim Alacak Kişi' });
  await apron.click();
  await recipient.fill('Kemla');
  network.down = true;
  await screen.getByRole('button', { name: 'Talebi Onayla' }).click();
  await expect.element(screen.getByText(/^İnternet bağlantısı yok/)).toBeVisible();
  network.down = false;
  await apron.click();
  await screen.getByRole('button', { name: 'Vazgeç' }).click();
  await expect.element(recipient).not.toBeInTheDocument();

  await apron.click();
  await expect.element(recipient).toHaveValue('Kemla');
  await recipient.fill('Kemal');
  await screen.getByRole('button', { name: 'Talebi Onayla' }).click();
  await expect.element(screen.getByText('Usta önlüğü talebi oluşturuldu (-300 puan).')).toBeVisible();
  const asked = world.redemptions.filter(({ status }) => status === 'pending');
  expect(asked).toMatchObject([{ shipping_name: 'Kemal' }]);
});

test('what was refused can be put right, and a gift that goes nowhere asks for no address', async () => {
  const world = demoWorld();
  world.points.unshift({ ...world.points[0]!, points: 5_000, available_at: null });
  const { screen } = await startApp({ as: 'owner', at: '/rewards/shop', world });
  const recipient = screen.getByRole('textbox', { name: 'Teslim Alacak Kişi' });
  await screen.getByRole('button', { name: /^Lokma takımı/ }).click();
  await screen.getByRole('textbox', { name: 'Telefon' }).fill('5');
  await recipient.fill('Kemal');
  await screen.getByRole('button', { name: 'Talebi Onayla' }).click();
  await expect.element(screen.getByText(/geçerli bir telefon/)).toBeVisible();
  await screen.getByRole('button', { name: /^Lokma takımı/ }).click();
  await expect.element(recipient).toHaveValue('Kemal');
  await screen.getByRole('textbox', { name: 'Telefon' }).fill('0532 111 22 33');
  await screen.getByRole('button', { name: 'Talebi Onayla' }).click();
  await expect.element(screen.getByText(/^Lokma takımı talebi oluşturuldu/)).toBeVisible();

  await screen.getByRole('button', { name: /^Yakıt çeki/ }).click();
  await expect.element(screen.getByText(/kargo bilgisi gerekmez/)).toBeVisible();
  await screen.getByRole('button', { name: 'Talebi Onayla' }).click();
  await expect.element(screen.getByText(/^Yakıt çeki, 500 TL talebi oluşturuldu/)).toBeVisible();
});
