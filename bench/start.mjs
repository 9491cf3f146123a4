import { gzipSync } from 'node:zlib';
import { median, ms } from './figures.mjs';

/**
 * Begins on the business side, and notes when the page has its password field and time for a key. The tool that types takes
 * as long again on a slow processor.
 */
function noteField() {
  localStorage.setItem('ravelo_app_mode', '"business"');
  const observer = new MutationObserver(() => {
    if (!document.querySelector('[type=password]')) return;
    observer.disconnect();
    requestAnimationFrame(() => setTimeout(() => performance.mark('field')));
  });
  observer.observe(document, { childList: true, subtree: true });
}

/** From opening the app, once it is installed, to a sign-in page that takes text. */
export async function start({ origin, open, say }) {
  const { page } = await open();
  await page.addInitScript(noteField);
  const scripts = new Map();
  const note = (response) => {
    if (response.request().resourceType() === 'script') scripts.set(response.url(), response.body());
  };
  page.on('response', note);
  const times = [];
  for (let run = 0; run < 8; run++) {
    await page.goto(origin);
    await page.getByLabel('Şifre', { exact: true }).fill('x');
    times.push(await page.evaluate(() => performance.getEntriesByName('field')[0].startTime));
    if (run === 0) {
      page.off('response', note);
      const needed = await page.evaluate(() => {
        const [field] = performance.getEntriesByName('field');
        const before = performance.getEntriesByType('resource').filter((file) => file.startTime < field.startTime);
        return before.map((file) => file.name);
      });
      const bodies = [...scripts].filter(([url]) => needed.includes(url)).map(([, body]) => body);
      const sizes = (await Promise.all(bodies)).map((body) => gzipSync(body).length);
      say('script before the sign-in page, compressed', `${Math.round(sizes.reduce((a, b) => a + b, 0) / 1000)} kB`);
      await page.evaluate(() => navigator.serviceWorker.ready);
    }
  }
  say('warm start until the sign-in page takes text', ms(median(times.slice(1))));
}
