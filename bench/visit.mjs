import { enterWorkshop } from './enterWorkshop.mjs';
import { median, ms } from './figures.mjs';
import { slowLine } from './slowLine.mjs';

const RUNS = 3;
/** What Lighthouse takes for a phone's. */
const SLOW_4G = { mbits: 1.6, latency: 150 };
const BAD_LINE = { mbits: 1, latency: 100 };

/** Runs in the page: notes when it shows what, and how much of it moves. */
function watch() {
  window.seen = { shift: 0 };
  const each = (type, note) =>
    new PerformanceObserver((list) => list.getEntries().forEach(note)).observe({ type, buffered: true });
  each('paint', ({ name, startTime }) => {
    window.seen[name] = startTime;
  });
  each('largest-contentful-paint', ({ startTime }) => {
    window.seen.largest = startTime;
  });
  each('layout-shift', ({ value }) => {
    window.seen.shift += value;
  });
}

const PAGES = { '/': 'Usta bul', '/m/giris': 'Giriş yap' };

/** What somebody sees who has never been here before. */
async function firstVisit(path, { line, open, say }) {
  const visits = [];
  for (let run = 0; run < RUNS; run++) {
    const { page } = await open();
    await page.addInitScript(watch);
    await page.goto(new URL(path, line.origin).href, { waitUntil: 'commit' });
    await page.getByRole('heading', { name: PAGES[path] }).first().waitFor();
    const there = await page.evaluate(() => performance.now());
    await page.waitForLoadState('networkidle');
    visits.push({ there, ...(await page.evaluate(() => window.seen)) });
    await page.context().close();
  }
  const of = (figure) => median(visits.map((visit) => visit[figure]));
  const what = `first visit of "${path}" at 1.6 Mbit/s`;
  say(`${what}: first and largest paint`, `${ms(of('first-contentful-paint'))}, ${ms(of('largest'))}`);
  say(`${what}: until the page is there`, ms(of('there')));
  say(`${what}: layout shift`, of('shift').toFixed(3));
}

/**
 * Runs in the page: notes when the dashboard shows what. Asked from outside, a busy page would answer only afterwards.
 */
function watchDashboard() {
  window.seen = {};
  const isShown = (selector) => [...document.querySelectorAll(selector)].some((element) => element.checkVisibility());
  const look = () => {
    if (location.pathname === '/dashboard') {
      if (isShown('[aria-label="Yükleniyor"], [aria-label="Aktif Araçlar"]')) window.seen.outline ??= performance.now();
      if (isShown('[aria-label="Aktif Araçlar"] > li')) window.seen.orders ??= performance.now();
    }
    requestAnimationFrame(look);
  };
  look();
}

/** From the answer to a sign-in, sent as soon as its page is there, to what comes after it. */
async function signIn({ line, open, say }) {
  const times = [];
  for (let run = 0; run < RUNS; run++) {
    const { page } = await open();
    await page.addInitScript(watchDashboard);
    await enterWorkshop(page, line.origin);
    await page.getByRole('list', { name: 'Aktif Araçlar' }).getByRole('listitem').first().waitFor();
    const time = await page.evaluate(() => {
      const replies = performance.getEntriesByType('resource').filter(({ name }) => name.endsWith('/auth/me'));
      const answered = replies.findLast(({ responseEnd }) => responseEnd < window.seen.outline).responseEnd;
      return { outline: window.seen.outline - answered, orders: window.seen.orders - answered };
    });
    times.push(time);
    await page.context().close();
  }
  const of = (figure) => ms(median(times.map((time) => time[figure])));
  say('after signing in at 1 Mbit/s: an outline, the orders', `${of('outline')}, ${of('orders')}`);
}

/** A first visit, and the first minute after it, at the end of a slow line. */
export async function visit({ origin, open, say }) {
  const phone = await slowLine(origin, SLOW_4G);
  for (const path of Object.keys(PAGES)) await firstVisit(path, { line: phone, open, say });
  phone.close();

  // The member accepts the legal texts before it counts.
  const { page } = await open(undefined, { slowdown: 1 });
  await enterWorkshop(page, origin);
  await page.context().close();
  const bad = await slowLine(origin, BAD_LINE);
  await signIn({ line: bad, open, say });
  bad.close();
}
