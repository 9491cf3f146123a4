import { median, ms } from './index.mjs';

const MANY = 5_000;

/** Lets the stand-in backend have as many records as a large workshop gathers in years. */
async function multiply(page, path) {
  await page.route(`**/api/${path}*`, async (route) => {
    const response = await route.fetch();
    const { data } = await response.json();
    const records = Array.from({ length: MANY }, (_, i) => ({ ...data[i % data.length], id: i + 1 }));
    await route.fulfill({ response, json: { data: records } });
  });
}

/** Runs in the page: notes when the first row of a list appears, and how long each keystroke keeps the page busy. */
function watch() {
  window.measured = { keystrokes: [] };
  const look = () => {
    if (window.measured.opened || !document.querySelector('li[data-index]')) return;
    window.measured.opened = performance.now();
  };
  new MutationObserver(look).observe(document, { childList: true, subtree: true });
  const typed = () => {
    const begun = performance.now();
    requestAnimationFrame(() => setTimeout(() => window.measured.keystrokes.push(performance.now() - begun)));
  };
  addEventListener('input', typed, true);
}

async function scroll() {
  let body = document.querySelector('li[data-index]');
  while (!/auto|scroll/.test(getComputedStyle(body).overflowY)) body = body.parentElement;
  const frames = [];
  for (let step = 0, last = performance.now(); step < 120; step++) {
    body.scrollTop += 90;
    await new Promise(requestAnimationFrame);
    const now = performance.now();
    frames.push(now - last);
    last = now;
  }
  return frames;
}

/** The lists of vehicles and customers of a large workshop, in the app itself. */
export async function pages({ origin, open, say }) {
  const { page } = await open();
  await page.addInitScript(watch);
  await page.addInitScript(() => localStorage.setItem('ravelo_app_mode', '"business"'));
  for (const path of ['vehicles', 'customers', 'service-orders']) await multiply(page, path);
  const press = (name) => page.getByRole('button', { name }).first().click();
  await page.goto(origin);
  await page.getByLabel('E-posta veya Telefon').fill('kemal@aydinoto.example');
  await page.getByLabel('Şifre', { exact: true }).fill('ravelo123');
  await press('Giriş Yap');
  await page.getByRole('checkbox').click();
  await press('Kabul Et ve Devam Et');

  const lists = [
    { name: 'vehicles', way: ['Araçlar'], search: 'Plaka, marka veya model ara' },
    { name: 'customers', way: ['Ayarlar', 'Müşteriler'], search: 'Ad soyad veya telefon ara' },
  ];
  for (const { name, way, search } of lists) {
    for (const step of way.slice(0, -1)) await press(step);
    // The tab before may still be fading out.
    await page.waitForFunction(() => !document.querySelector('li[data-index]'));
    await page.evaluate(() => {
      window.measured = { keystrokes: [] };
    });
    await press(way.at(-1));
    await page.waitForFunction(() => window.measured.opened);
    const opened = await page.evaluate((path) => {
      const isList = ({ name }) => new URL(name).pathname === `/api/${path}`;
      const reply = performance.getEntriesByType('resource').findLast(isList);
      return window.measured.opened - reply.responseEnd;
    }, name);
    say(`5,000 ${name}: from the reply to the page`, ms(opened));
    const frames = await page.evaluate(scroll);
    say(`5,000 ${name}: median and slowest frame of scrolling`, `${ms(median(frames))}, ${ms(Math.max(...frames))}`);
    await page.getByPlaceholder(search).pressSequentially('ay 53', { delay: 250 });
    await page.waitForFunction(() => window.measured.keystrokes.length >= 5);
    say(`5,000 ${name}: a keystroke in the search`, ms(median(await page.evaluate(() => window.measured.keystrokes))));
  }
}
