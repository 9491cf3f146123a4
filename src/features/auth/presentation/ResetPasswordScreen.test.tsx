/*
 * Walks one user from the sign-in page through a forgotten password to a new one, with a failure
 * at each stage: invalid input, a wrong code and a reply that never arrives. The same form is
 * submitted again after each, so what was typed has to survive.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';

test('a forgotten password is replaced, also after a mistyped code and a lost reply', async () => {
  const { screen, router, world, network } = await startApp();
  const loginName = screen.getByRole('textbox', { name: 'E-posta veya Telefon' });
  await loginName.fill(' kemal@aydinoto.example ');
  await screen.getByRole('button', { name: 'Şifremi unuttum' }).click();
  // The field on the next page bears the same label, so the locator now finds that one. The
  // missing outer spaces show that the name was carried over trimmed.
  await expect.element(loginName).toHaveValue('kemal@aydinoto.example');
  await screen.getByRole('button', { name: 'Kod Gönder' }).click();

  const email = screen.getByLabelText('E-posta *');
  const code = screen.getByLabelText('6 haneli kod *');
  const password = screen.getByRole('textbox', { name: 'Yeni şifre *' });
  const confirmation = screen.getByRole('textbox', { name: 'Yeni şifre (tekrar) *' });
  const update = screen.getByRole('button', { name: 'Şifreyi Güncelle' });
  await expect.element(email).toHaveValue('kemal@aydinoto.example');
  // Five digits are one too few, and the confirmation below differs from the password by a single
  // space, so both messages must appear.
  await code.fill('12345');
  // Exactly eight characters, the least allowed: four letters, two spaces and two digits. The
  // double space would reveal any tidying on the way.
  await password.fill('yeni  12');
  await confirmation.fill('yeni  12 ');
  await update.click();
  await expect.element(screen.getByText('6 haneli kodu girin')).toBeVisible();
  await expect.element(screen.getByText('Şifreler eşleşmiyor')).toBeVisible();

  world.resetCodes.set(1, '123456');
  await code.fill('654321');
  await confirmation.fill('yeni  12');
  await update.click();
  await expect.element(screen.getByText('Kod geçersiz ya da süresi dolmuş.')).toBeVisible();
  await expect.element(password).toHaveValue('yeni  12');

  await code.fill('123456');
  // From here the reply is lost, so the app cannot tell whether the password was changed.
  network.deaf = true;
  await update.click();
  await expect.element(screen.getByText(/^Şifre güncellenemedi/)).toBeVisible();
  network.deaf = false;
  // Nobody has heard of a session whose reply was lost.
  world.tokens.clear();
  // Sends the same code and password a second time, which must end in success.
  await update.click();
  await screen.getByRole('button', { name: 'Giriş ekranına dön' }).click();
  // The sign-in page must be the only entry left. Anything on the stack that is not a page would
  // show up as false in this list.
  expect(router.stack.state.map((page) => page.kind === 'page' && page.state.path)).toEqual(['/login']);
  expect(world.users[0]).toMatchObject({ password: 'yeni  12' });
  await expect.poll(() => world.tokens.size).toBe(0);
});
