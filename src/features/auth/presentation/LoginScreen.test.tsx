/*
 * Drives the whole app through the sign-in page, with a demo server that records requests. Checked
 * are a refused and then a successful attempt, the notice after an expired session, and the ways
 * from here to the customer side.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { authControllerProvider } from '../authControllerProvider';

test('a refused sign-in says why and keeps what was typed, to the letter', async () => {
  const { screen, router, world } = await startApp();
  const loginName = screen.getByLabelText('E-posta veya Telefon');
  // Asked for by role, because the button "Şifreyi göster" begins with the same letters.
  const password = screen.getByRole('textbox', { name: 'Şifre' });
  await loginName.fill('0532 111 22 33');
  // The space at the end is the point: the same password without it is accepted below, so trimming
  // anywhere would let this first attempt through.
  await password.fill('ravelo123 ');
  await screen.getByRole('button', { name: 'Giriş Yap' }).click();
  const refusal = screen.getByText('Bilgiler eşleşmiyor. Kontrol edip tekrar deneyin.');
  await expect.element(refusal).toBeVisible();
  await expect.element(loginName).toHaveValue('0532 111 22 33');
  await expect.element(password).toHaveValue('ravelo123 ');
  // Looks at the last request sent, to show that the space also survived the way to the server.
  expect(world.requests.at(-1)?.body).toMatchObject({ phone: '0532 111 22 33', password: 'ravelo123 ' });

  await password.fill('ravelo123');
  await screen.getByRole('button', { name: 'Giriş Yap' }).click();
  await expect.poll(() => router.current?.path).toBe('/dashboard');
  await expect.element(refusal).not.toBeInTheDocument();
});

test('a session that ran out is announced once', async () => {
  const { screen, router, container } = await startApp({ as: 'owner', at: '/settings' });
  const notice = screen.getByText('Oturumunuzun süresi doldu. Lütfen yeniden giriş yapın.');
  // Ends the session from within, as the app would, so the notice has to travel through the
  // controller's state to the sign-in page.
  container.read(authControllerProvider.controller).sessionExpired();
  await expect.element(notice).toBeVisible();
  await screen.getByRole('button', { name: 'Kapat' }).click();

  // Leaving and coming back mounts the sign-in page anew, so its effect asks for an error again
  // and must find none.
  router.go('/m/hesap');
  router.go('/login');
  // Typing and pressing a button give a second notice time to appear, since `query()` below looks
  // once and does not wait.
  await screen.getByLabelText('E-posta veya Telefon').fill('0532');
  await screen.getByRole('button', { name: 'Şifreyi göster' }).click();
  expect(notice.query()).toBeNull();
});

test('back leads to the customer account, and the door for workshops opens the application there', async () => {
  const { screen, router } = await startApp();
  router.back();
  expect(router.current?.path).toBe('/m/hesap');

  router.go('/login');
  await screen.getByRole('button', { name: 'Yeni İşletme Kaydı Oluştur' }).click();
  // Polled, as the path need not have changed yet when the click resolves.
  await expect.poll(() => router.current?.path).toBe('/m/isletme-hesabi');
  router.back();
  expect(router.current?.path).toBe('/m/hesap');
});
