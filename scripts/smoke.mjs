import { chromium } from 'playwright';
import { preview } from 'vite';
import { findChromium } from './chromium.mjs';

// Opens the built app as a newcomer would and signs in as the demo workshop's owner.
const server = await preview({ preview: { port: 0 }, logLevel: 'error' });
const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage({ viewport: { width: 360, height: 740 } });
page.setDefaultTimeout(20_000);

const errors = [];
page.on('pageerror', (error) => errors.push(error.stack));
page.on('console', (message) => {
  // A first start asks who is signed in and is told "nobody", which the browser reports in its own words.
  const isNobody = message.location().url.endsWith('/api/auth/me') && message.text().includes('401');
  if (message.type() === 'error' && !isNobody) errors.push(message.text());
});

const press = (name) => page.getByRole('button', { name, exact: true }).click();
try {
  await page.goto(server.resolvedUrls.local[0]);
  await press('Hesap');
  await press('İşletme girişi');
  await page.getByLabel('E-posta veya Telefon').fill('kemal@aydinoto.example');
  await page.getByLabel('Şifre', { exact: true }).fill('ravelo123');
  await press('Giriş Yap');
  await page.getByRole('checkbox').click();
  await press('Kabul Et ve Devam Et');
  await page.waitForURL('**/dashboard');
  await page.getByRole('button', { name: 'İş Emirleri' }).waitFor();
} catch (error) {
  errors.push(`${error.message}\nat ${page.url()}`);
}
await browser.close();
await server.close();
if (errors.length > 0) {
  console.error(`The built app does not reach the dashboard without errors:\n${errors.join('\n')}`);
  process.exit(1);
}
console.log('The built app opens, and its owner reaches the dashboard.');
