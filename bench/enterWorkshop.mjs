const WORKSHOP = { email: 'kemal@aydinoto.example', password: 'ravelo123' };

/** Signs in to the demo workshop by hand, up to its dashboard. */
export async function enterWorkshop(page, origin) {
  const press = (name) => page.getByRole('button', { name }).tap();
  await page.addInitScript(() => localStorage.setItem('ravelo_app_mode', '"business"'));
  await page.goto(origin);
  await page.getByLabel('E-posta veya Telefon').fill(WORKSHOP.email);
  await page.getByLabel('Şifre', { exact: true }).fill(WORKSHOP.password);
  await press('Giriş Yap');
  // Asked once of each member, whichever benchmark comes first.
  const accepts = page.getByRole('checkbox');
  await accepts.or(page.getByRole('tablist')).or(page.getByRole('navigation')).first().waitFor();
  if (await accepts.isVisible()) {
    await accepts.tap();
    await press('Kabul Et ve Devam Et');
  }
  await page.waitForURL('**/dashboard');
}

/** For requests of the benchmark's own, once the workshop has been entered. */
export async function workshopHeaders(request, origin) {
  const login = await request.post(`${origin}api/auth/login`, { data: WORKSHOP });
  return { Authorization: `Bearer ${(await login.json()).data.token}` };
}
