import { expect, onTestFinished, test } from 'vitest';
import { AppClock } from '~/core/utils/AppClock';
import { ApiCustomerAccountRepository } from '~/data/api/ApiCustomerAccountRepository';
import { FirebasePhoneCodeGateway } from '~/data/api/FirebasePhoneCodeGateway';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { restartApp, startApp } from '~/testing/app';
import { customerSessionProvider } from '../../session/customerSessionProvider';
import { businessApplicationProvider } from '../businessApplicationProvider';

test('what was typed is there again after the session has ended, and after new terms', async () => {
  const { screen, container, world } = await startApp({ customer: 1, mode: 'customer', at: '/m/isletme-hesabi' });
  const shopName = screen.getByLabelText('Dükkân adı');
  await shopName.fill('Arslan Oto');
  await screen.getByRole('button', { name: 'Kod gönder' }).click();
  const code = () => [...world.sentCodes.values()].at(-1)!.code;
  await screen.getByLabelText('Telefona gelen kod').fill('000');
  await screen.getByRole('button', { name: 'Doğrula' }).click();
  await expect.element(screen.getByText('Kod hatalı.')).toBeVisible();

  world.customerTokens.clear();
  await screen.getByLabelText('Telefona gelen kod').fill(code());
  await screen.getByRole('button', { name: 'Doğrula' }).click();
  await expect.element(screen.getByText('İşletme hesabı açmak için giriş yap')).toBeVisible();
  const again = await new ApiCustomerAccountRepository().login('zeynep@example.com', 'ravelo123');
  await container.read(customerSessionProvider.controller).signIn(again);
  await expect.element(shopName).toHaveValue('Arslan Oto');

  world.customerAccounts[0]!.pending = ['terms'];
  await screen.getByRole('button', { name: 'Doğrula' }).click();
  await screen.getByRole('button', { name: 'Okudum, onaylıyorum' }).click();
  await expect.element(shopName).toHaveValue('Arslan Oto');
  await screen.getByRole('button', { name: 'Doğrula' }).click();
  await expect.element(screen.getByRole('img', { name: 'Doğrulandı' })).toBeVisible();
});

test('a whole application, step by step; back leads to the step before, from the first one out, and takes nothing along', async () => {
  const { screen, router, world, network } = await startApp({ customer: 1, mode: 'customer', at: '/m/hesap' });
  void router.push('/m/isletme-hesabi');
  const next = screen.getByRole('button', { name: 'Devam' });
  const choose = async (field: string, option: string) => {
    await screen.getByRole('button', { name: field }).click();
    await screen.getByRole('button', { name: option, exact: true }).click();
  };
  await next.click();
  await expect.element(screen.getByText('Telefonunu kodla doğrula.')).toBeVisible();
  await screen.getByLabelText('TC kimlik no').fill('10000000146');
  await screen.getByLabelText('Dükkân adı').fill('Arslan Oto');
  await choose('Meslek', 'Kaportacı');
  await screen.getByRole('button', { name: 'Kod gönder' }).click();
  const code = screen.getByLabelText('Telefona gelen kod');
  await expect.element(code).toBeVisible();
  await code.fill([...world.sentCodes.values()].at(-1)!.code);
  await screen.getByRole('button', { name: 'Doğrula' }).click();
  await expect.element(screen.getByRole('img', { name: 'Doğrulandı' })).toBeVisible();
  await next.click();

  await screen.getByRole('button', { name: 'Konumumu al' }).click();
  await expect.element(screen.getByText('Konumun alındı')).toBeVisible();
  router.back();
  await expect.element(screen.getByLabelText('Dükkân adı')).toHaveValue('Arslan Oto');
  router.back();
  expect(router.current?.path).toBe('/m/hesap');
  void router.push('/m/isletme-hesabi');
  await next.click();
  await choose('İlçe', 'Adalar');
  await screen.getByLabelText('Açık adres').fill('Sanayi Caddesi 4');
  await next.click();

  await screen.getByRole('switch', { name: 'Vergi levham yok' }).click();
  const status = Promise.withResolvers<undefined>();
  network.intercept = ({ url, method }) =>
    method === 'GET' && url.endsWith('/business-application') ? status.promise : undefined;
  await screen.getByRole('button', { name: 'Başvuruyu gönder' }).click();
  // What the server has answered is enough.
  await expect.element(screen.getByText('Ekibimiz inceliyor')).toBeVisible();
  status.resolve(undefined);
  expect(world.customerAccounts[0]?.application?.sent).toMatchObject({ city: 'İstanbul', district: 'Adalar' });
  router.back();
  await expect.poll(() => router.current?.path).toBe('/m/hesap');
});

test('a code can still be typed when the phone has ended the app while it was being read', async () => {
  const owner = { customer: 1, mode: 'customer' } as const;
  const former = await startApp({ ...owner, at: '/m/isletme-hesabi' });
  await former.screen.getByRole('button', { name: 'Kod gönder' }).click();
  await expect.element(former.screen.getByLabelText('Telefona gelen kod')).toBeVisible();
  FirebasePhoneCodeGateway.instance.latest = {};
  const { screen, world } = await restartApp(former, owner);
  await screen.getByLabelText('Telefona gelen kod').fill([...world.sentCodes.values()].at(-1)!.code);
  await screen.getByRole('button', { name: 'Doğrula' }).click();
  await expect.element(screen.getByRole('img', { name: 'Doğrulandı' })).toBeVisible();
});

test('a lost connection covers nothing of the form', async () => {
  const app = await startApp({ customer: 1, mode: 'customer', at: '/m/isletme-hesabi' });
  const shopName = app.screen.getByLabelText('Dükkân adı');
  await shopName.fill('Arslan Oto');
  app.network.down = true;
  app.phone.resume();
  await expect.poll(() => app.container.read(businessApplicationProvider).error).toBeDefined();
  await app.atRest();
  await expect.element(shopName).toHaveValue('Arslan Oto');
});

test('what the review team has decided stands there when the page opens, and when the app comes back', async () => {
  const { screen, router, world, phone } = await startApp({ customer: 1, mode: 'customer', at: '/m/hesap' });
  const [account] = world.customerAccounts;
  await expect.element(screen.getByRole('button', { name: 'İşletme hesabı aç' })).toBeVisible();
  account!.application = { status: 'pending' };
  void router.push('/m/isletme-hesabi');
  await expect.element(screen.getByText('Ekibimiz inceliyor')).toBeVisible();
  account!.application = { status: 'info_requested', message: 'Tabelanı da çek.' };
  phone.resume();
  await expect.element(screen.getByText('Tabelanı da çek.')).toBeVisible();

  const answer = screen.getByLabelText('Cevabın');
  await answer.fill('Kapının üstünde.');
  account!.application = { status: 'info_requested', message: 'Vergi dairen hangisi?' };
  onTestFinished(AppClock.replace(() => Temporal.Now.instant().add({ minutes: 1 })));
  phone.resume();
  await expect.element(screen.getByText('Vergi dairen hangisi?')).toBeVisible();
  await expect.element(answer).toHaveValue('');
});

test('once a workshop has been approved, the guide to its showcase opens, but never over something else', async () => {
  const { router, phone, container, atRest } = await startApp({ customer: 2, mode: 'customer', at: '/m/hesap' });
  const { entries } = phone.preferences;
  await expect.poll(() => container.read(businessApplicationProvider).value?.status).toBe('approved');
  expect(router.current?.path).toBe('/m/hesap');
  entries.delete('ravelo_approval_guide_prompted');
  void router.push('/m/hesap/ayarlar');
  container.invalidate(businessApplicationProvider);
  await atRest();
  expect(router.current?.path).toBe('/m/hesap/ayarlar');
  router.back();
  await expect.poll(() => router.current?.path).toBe('/vitrin-rehberi');
  expect(entries.get('ravelo_approval_guide_prompted')).toBe(true);
  expect(entries.get('ravelo_app_mode')).toBe('business');
});

test('whoever has opened the software himself, and signs out of it, is not taken there again', async () => {
  const { router, screen, phone, container, atRest } = await startApp({ customer: 2, mode: 'customer' });
  void router.push('/m/isletme-hesabi');
  phone.preferences.entries.delete('ravelo_approval_guide_prompted');
  await screen.getByRole('button', { name: 'Yazılımı aç' }).click();
  await expect.poll(() => router.current?.path).toBe('/dashboard');
  router.go('/settings');
  await screen.getByRole('button', { name: 'Çıkış Yap' }).click();
  await expect.poll(() => AuthState.isSignedIn(container.read(authControllerProvider))).toBe(false);
  router.go('/m/hesap');
  await expect.element(screen.getByRole('button', { name: 'Yazılımı aç' })).toBeVisible();
  await atRest();
  expect(router.current?.path).toBe('/m/hesap');
});
