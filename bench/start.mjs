import { gzipSync } from 'node:zlib';
import { median, ms } from './figures.mjs';

/** Begins on the business side, and tells when the page has its password field and time for a key. */
function noteField() {
  localStorage.setItem('ravelo_app_mode', '"business"');
  const observer = new MutationObserver(() => {
    if (!document.querySelector('[type=password]')) return;
    observer.disconnect();
    const tell = () => {
      performance.mark('field');
      console.debug('field');
    };
    requestAnimationFrame(() => setTimeout(tell));
  });
  observer.observe(document, { childList: true, subtree: true });
}

/** From opening the app, once it is installed, to a sign-in page that takes text. */
export async function start({ origin, open, say }) {
  const { page, devTools } = await open();
  await page.addInitScript(noteField);
  const scripts = new Map();
  const note = (response) => {
    if (response.request().resourceType() === 'script') scripts.set(response.url(), response.body());
  };
  page.on('response', note);
  const times = [];
  const begin = async () => {
    // Until then nothing may look into the page: the code that does takes a slow processor as long as the app's own.
    const told = page.waitForEvent('console', (message) => message.text() === 'field');
    await page.goto(origin);
    await told;
    await page.getByLabel('Şifre', { exact: true }).fill('x');
    return page.evaluate(() => performance.getEntriesByName('field')[0].startTime);
  };
  for (let run = 0; run < 8; run++) {
    times.push(await begin());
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

  // As on a phone on which the app was not open for a while.
  await devTools.send('ServiceWorker.enable');
  const asleep = [];
  for (let run = 0; run < 7; run++) {
    await devTools.send('ServiceWorker.stopAllWorkers');
    asleep.push(await begin());
  }
  say('the same with a service worker that sleeps', ms(median(asleep)));
}
