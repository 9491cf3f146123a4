import { gzipSync } from 'node:zlib';
import { median, ms } from './figures.mjs';

/** From opening the app, once it is installed, to a sign-in page that takes text. */
export async function start({ origin, open, say }) {
  const { page } = await open();
  const scripts = new Map();
  const note = (response) => {
    if (response.request().resourceType() === 'script') scripts.set(response.url(), response.body());
  };
  page.on('response', note);
  const times = [];
  for (let run = 0; run < 6; run++) {
    await page.addInitScript(() => localStorage.setItem('ravelo_app_mode', '"business"'));
    await page.goto(origin);
    await page.getByLabel('Şifre', { exact: true }).fill('x');
    times.push(await page.evaluate(() => performance.now()));
    if (run === 0) {
      page.off('response', note);
      const sizes = await Promise.all([...scripts.values()].map(async (body) => gzipSync(await body).length));
      say('script before the sign-in page, compressed', `${Math.round(sizes.reduce((a, b) => a + b, 0) / 1000)} kB`);
      await page.evaluate(() => navigator.serviceWorker.ready);
    }
  }
  say('warm start until the sign-in page takes text', ms(median(times.slice(1))));
}
