import { preview } from 'vite';
import { enterWorkshop } from './enterWorkshop.mjs';
import { median, ms } from './figures.mjs';
import { settled, slowLine } from './slowLine.mjs';

/** The stand-in takes its time over such lists. */
const PATIENCE_MS = 120_000;
/** The first one finds code that has never run. */
const VEHICLES = 5;

/** Runs in the page: notes the frames that take 50 ms and more, and when it first shows a text. */
function watch() {
  window.measured = { since: 0, frames: [] };
  new PerformanceObserver((list) => {
    const news = list.getEntries().filter(({ startTime }) => startTime >= window.measured.since);
    window.measured.frames.push(...news.map(({ duration }) => duration));
  }).observe({ type: 'long-animation-frame' });
  const look = () => {
    const { awaited, shownAt } = window.measured;
    if (awaited && !shownAt && document.body.textContent.includes(awaited)) window.measured.shownAt = performance.now();
  };
  new MutationObserver(look).observe(document, { childList: true, subtree: true });
  // To find what is to be tapped takes this program longer than the tap itself.
  const tapped = ({ timeStamp }) => {
    window.measured.tappedAt ??= timeStamp;
  };
  addEventListener('click', tapped, true);
}

/** A workshop after busy years, on a line as a hall has it. */
export async function big({ open, say }) {
  const server = await preview({ configFile: 'bench/bigWorkshop.ts', preview: { port: 0 }, logLevel: 'error' });
  const line = await slowLine(server.resolvedUrls.local[0]);
  // After its first start the app brings its 30 MB to the phone, once.
  const { page } = await open(undefined, { serviceWorkers: 'block' });
  page.setDefaultTimeout(PATIENCE_MS);
  const settle = () => settled(page, line);
  const measure = async (what, act, awaited) => {
    const before = { ...line.traffic };
    await page.evaluate((text) => {
      window.measured = { since: performance.now(), frames: [], awaited: text };
    }, awaited);
    await act();
    await settle();
    const { tappedAt, frames, shownAt } = await page.evaluate(() => window.measured);
    const kb = ((line.traffic.bytes - before.bytes) / 1_000).toFixed(1);
    const slowest = frames.length > 0 ? ms(Math.max(...frames)) : 'below 50 ms';
    say(`${what}: requests, slowest frame`, `${line.traffic.requests - before.requests} with ${kb} kB, ${slowest}`);
    return shownAt - tappedAt;
  };
  const press = (name) => page.getByRole('button', { name }).first().tap();
  const row = (list, i) => page.getByRole('list', { name: list }).getByRole('listitem').nth(i);

  await page.addInitScript(watch);
  await enterWorkshop(page, line.origin);
  await row('Aktif Araçlar', 0).waitFor();
  await settle();
  await press('Araçlar');
  await settle();
  const opening = [];
  for (let i = 0; i < VEHICLES; i++) {
    const what = `23,000 orders, vehicle ${i + 1} opens`;
    opening.push(await measure(what, () => row('Araçlar', i).tap(), 'Servis Durumu'));
    await page.goBack();
    await settle();
  }
  say('23,000 orders, until a vehicle is there: first, median', `${ms(opening[0])}, ${ms(median(opening))}`);
  await press('Ana Sayfa');
  await row('Aktif Araçlar', 1).tap();
  await press('Diğer işlemler');
  await press('Görevler');
  await page.getByLabel('Görev başlığı').fill('Yağ');
  await press('Görev Oluştur');
  await settle();
  await measure('23,000 orders, a task is done, back to the dashboard', async () => {
    await press('Tamamla');
    await settle();
    for (let step = 0; step < 2; step++) {
      await page.goBack();
      await settle();
    }
  });
  await measure('23,000 orders, back to the app after a while', () =>
    page.evaluate(() => void document.dispatchEvent(new Event('visibilitychange'))),
  );

  await page.context().close();
  line.close();
  await server.close();
}
