import { expect, test } from 'vitest';
import { businessSignupIntentProvider } from '~/features/customer_app/business_application/openBusinessSignup';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { restartApp, startApp } from '~/testing/app';

async function start() {
  const app = await startApp({ mode: 'customer', at: '/m/hesap' });
  const { screen, router, container, world } = app;
  const press = (name: string) => screen.getByRole('button', { name, exact: true }).last().click();
  const type = async (label: string, text: string) => {
    const field = screen.getByLabelText(label, { exact: true }).last();
    // The page below may have one of the same name.
    await expect.element(field).toBeVisible();
    await field.fill(text);
  };
  const register = async () => {
    await press('Kayıt ol');
    await type('Ad soyad', 'Ayşe Kaya');
    await type('E-posta', 'ayse@example.com');
    await type('Şifre', 'tornavida1');
    await screen.getByText("Kullanım Koşulları'nı okudum ve kabul ediyorum.").click();
    await press('Kayıt ol');
  };
  const code = (purpose: string, email: string) => expect.poll(() => world.mailedCodes.get(`${purpose}:${email}`));
  const typeCode = async (purpose: string, email: string) => {
    await code(purpose, email).toBeDefined();
    await type('Kod', world.mailedCodes.get(`${purpose}:${email}`)!);
  };
  const pages = () => router.stack.state.map((item) => (item.kind === 'page' ? item.state.path : item.kind));
  const signedIn = () => expect.poll(() => container.read(customerSessionProvider).account?.email);
  return { ...app, press, type, register, typeCode, pages, signedIn };
}

test('the owner of a workshop opens an account, and goes on to the application with it', async () => {
  const { screen, press, type, typeCode, pages, signedIn, world, atRest } = await start();
  await press('Kayıt ol');
  await screen.getByRole('radio', { name: 'İşletme olarak' }).click();
  await type('Ad soyad', 'Ayşe Usta');
  await type('E-posta', ' ayse@example.com ');
  await type('Şifre', 'tornavida1');
  await press('Kayıt ol');
  await expect.element(screen.getByText("Devam etmek için Kullanım Koşulları'nı kabul etmelisin.")).toBeVisible();
  await atRest();
  expect(world.requests.filter(({ path }) => path.endsWith('/register'))).toEqual([]);

  await screen.getByText("Kullanım Koşulları'nı okudum ve kabul ediyorum.").click();
  await press('Kayıt ol');
  await expect.element(screen.getByText(/^ayse@example.com adresine 6 haneli bir kod gönderdik/)).toBeVisible();
  await typeCode('verify', 'ayse@example.com');
  await press('Doğrula');
  await signedIn().toBe('ayse@example.com');
  await expect.poll(pages).toEqual(['/m/hesap', '/m/isletme-hesabi']);
});

test('whoever never confirmed the address is led to do so, and comes back to where the sign-in began', async () => {
  const { press, type, typeCode, pages, signedIn, world, router } = await start();
  world.customerAccounts[0]!.email_verified = false;
  void router.push('/legal-docs');
  void router.push('/m/giris');
  await type('E-posta', 'zeynep@example.com');
  await type('Şifre', 'ravelo123');
  await press('Giriş yap');
  await expect.poll(pages).toEqual(['/m/hesap', '/legal-docs', '/m/giris', '/m/dogrula']);
  await typeCode('verify', 'zeynep@example.com');
  await press('Doğrula');
  await signedIn().toBe('zeynep@example.com');
  await expect.poll(pages).toEqual(['/m/hesap', '/legal-docs']);
});

test('a confirmed address opens the account though the first reply is lost and the code is used up', async () => {
  const { screen, press, register, typeCode, signedIn, network } = await start();
  await register();
  await typeCode('verify', 'ayse@example.com');
  network.deaf = true;
  await press('Doğrula');
  await expect.element(screen.getByText(/^Sunucuya ulaşılamadı/)).toBeVisible();
  network.deaf = false;
  await press('Doğrula');
  await signedIn().toBe('ayse@example.com');
});

test.each([
  ['customer', '/m/hesap'],
  ['workshop', '/m/isletme-hesabi'],
])('the code of a %s counts when the phone has ended the app while it was read, and leads to %s', async (who, path) => {
  const app = await start();
  const { screen, register, world, container } = app;
  container.read(businessSignupIntentProvider.controller).state = who === 'workshop';
  await register();
  await expect.element(screen.getByLabelText('Kod', { exact: true })).toBeVisible();
  const next = await restartApp(app, { mode: 'customer' });
  await next.screen.getByLabelText('Kod', { exact: true }).fill(world.mailedCodes.get('verify:ayse@example.com')!);
  await next.screen.getByLabelText('Şifren').fill('tornavida1');
  await next.screen.getByRole('button', { name: 'Doğrula' }).click();
  await expect.poll(() => next.container.read(customerSessionProvider).account?.email).toBe('ayse@example.com');
  await expect.poll(() => next.router.current?.path).toBe(path);
});

test('a forgotten password is set anew with a mailed code; a wrong code keeps what was typed', async () => {
  const { screen, press, type, typeCode, pages, signedIn, world, network } = await start();
  await press('Giriş yap');
  await press('Şifremi unuttum');
  await type('E-posta', 'zeynep@example.com');
  await press('Kod gönder');
  await type('Kod', '12-34 567');
  await expect.element(screen.getByLabelText('Kod', { exact: true })).toHaveValue('123456');
  await type('Yeni şifre', 'yepyeni99');
  world.mailedCodes.set('reset:zeynep@example.com', '654321');
  await press('Şifreyi değiştir');
  await expect.element(screen.getByText('Kod yanlış ya da süresi dolmuş.')).toBeVisible();
  await expect.element(screen.getByLabelText('Yeni şifre')).toHaveValue('yepyeni99');
  await typeCode('reset', 'zeynep@example.com');
  network.deaf = true;
  await press('Şifreyi değiştir');
  await expect.element(screen.getByText(/^Sunucuya ulaşılamadı/)).toBeVisible();
  network.deaf = false;
  await press('Şifreyi değiştir');
  await signedIn().toBe('zeynep@example.com');
  await expect.poll(pages).toEqual(['/m/hesap']);
  expect(world.customerAccounts[0]?.password).toBe('yepyeni99');
});

test('the address that a code goes to stays as it is while the code is asked for', async () => {
  const { screen, router, press, type, network } = await start();
  void router.push('/m/kodla-giris');
  let answer = () => {};
  const isSent = new Promise<void>((resolve) => {
    answer = resolve;
  });
  network.intercept = () => isSent.then(() => Response.json({ message: 'Çok sık denedin.' }, { status: 422 }));
  await type('E-posta', 'zeynep@example.con');
  await press('Kod gönder');
  const email = screen.getByLabelText('E-posta', { exact: true }).last();
  await expect.element(email).toBeDisabled();
  answer();
  await expect.element(screen.getByText('Çok sık denedin.')).toBeVisible();
  await email.fill('zeynep@example.com');
});

test('an account is deleted with its password and a code, also when the first reply is lost on the way', async () => {
  const { screen, router, press, type, typeCode, signedIn, world, phone, network } = await start();
  void router.push('/m/hesap/sil');
  await press('Onay kodu gönder');
  await expect.element(screen.getByText('Bu işlem için giriş yapmalısın.')).toBeVisible();

  void router.push('/m/giris');
  await type('E-posta', 'zeynep@example.com');
  await type('Şifre', 'ravelo123');
  await press('Giriş yap');
  await signedIn().toBe('zeynep@example.com');
  await press('Onay kodu gönder');
  await type('Şifren', 'ravelo123');
  await typeCode('delete', 'zeynep@example.com');
  network.deaf = true;
  await press('Hesabımı kalıcı olarak sil');
  await expect.element(screen.getByText(/^Sunucuya ulaşılamadı/)).toBeVisible();
  network.deaf = false;
  await press('Hesabımı kalıcı olarak sil');
  await expect.element(screen.getByText('Hesabın silindi.')).toBeVisible();
  await expect.poll(() => router.current?.path).toBe('/m');
  expect(world.customerAccounts.some(({ email }) => email === 'zeynep@example.com')).toBe(false);
  expect(phone.secureStore.entries.has('ravelo_customer_token')).toBe(false);
});
