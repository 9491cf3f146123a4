const WORKSHOP = { email: 'kemal@aydinoto.example', password: 'ravelo123' };

/** Of the owner of the demo workshop, to ask the backend past the app. */
export async function tokenOf(request, origin) {
  const login = await request.post(`${origin}api/auth/login`, { data: WORKSHOP });
  return (await login.json()).data.token;
}

/** Opens the app as he does for the first time, up to the dashboard. */
export async function signIn(page, origin) {
  const press = (name) => page.getByRole('button', { name }).first().click();
  await page.addInitScript(() => localStorage.setItem('ravelo_app_mode', '"business"'));
  await page.goto(origin);
  await page.getByLabel('E-posta veya Telefon').fill(WORKSHOP.email);
  await page.getByLabel('Şifre', { exact: true }).fill(WORKSHOP.password);
  await press('Giriş Yap');
  await page.getByRole('checkbox').click();
  await press('Kabul Et ve Devam Et');
  await page.waitForURL('**/dashboard');
}
