import { pagesOf } from './addresses.mjs';
import { enterWorkshop } from './enterWorkshop.mjs';

const REPLY_MS = 400;
/** Nothing has come for so long: the page is there. */
const QUIET_MS = 1_500;
/** How much may move on a page, as browsers count it. */
const MOST = 0.02;
/** Pages that are open at the same time. */
const WINDOWS = 4;

/**
 * Runs in the page: has every reply take a while, notes when the last news came, and keeps the app from bringing the
 * code of all other pages to the phone meanwhile.
 */
function delayReplies(delay) {
  window.requestIdleCallback = () => 0;
  const come = () => {
    window.lastNews = open > 0 ? Number.POSITIVE_INFINITY : performance.now();
  };
  let open = 0;
  come();
  // Its code, too, takes a while.
  new PerformanceObserver(come).observe({ type: 'resource' });
  const { send } = XMLHttpRequest.prototype;
  XMLHttpRequest.prototype.send = function (...body) {
    open++;
    come();
    this.addEventListener('loadend', () => {
      open--;
      come();
    });
    setTimeout(() => this.readyState === XMLHttpRequest.OPENED && send.apply(this, body), delay);
  };
}

/** Runs in the page: notes what moves while it loads. */
function watch() {
  window.shifts = [];
  const nameOf = (node) => {
    const element = node?.nodeType === Node.TEXT_NODE ? node.parentElement : node;
    return element ? `"${(element.textContent || element.className).slice(0, 30)}"` : 'what has gone';
  };
  new PerformanceObserver((list) => {
    for (const { value, sources, hadRecentInput } of list.getEntries()) {
      const [first] = sources;
      if (hadRecentInput || !first) continue;
      const { previousRect: from, currentRect: to } = first;
      window.shifts.push({ value, what: `${nameOf(first.node)} by ${to.x - from.x}, ${to.y - from.y}` });
    }
  }).observe({ type: 'layout-shift', buffered: true });
}

async function enterGarage(page, origin) {
  await page.goto(`${origin}m/giris`);
  await page.getByLabel(/^E-posta/).fill('zeynep@example.com');
  await page.getByLabel('Şifre', { exact: true }).fill('ravelo123');
  await page.getByRole('button', { name: 'Giriş yap', exact: true }).tap();
  await page.waitForURL((url) => !url.pathname.endsWith('/giris'));
}

/**
 * How much of each page moves while it opens, for every address of the app, on a line where each reply takes a while.
 */
export async function shifts({ origin, open, say, detail }) {
  const { workshops, owners } = pagesOf(detail);
  let above = 0;
  const note = (path, seen) => {
    const sum = seen.reduce((total, { value }) => total + value, 0);
    if (sum <= MOST) return;
    above++;
    const [most] = seen.toSorted((a, b) => b.value - a.value);
    say(path, `${sum.toFixed(3)}, most of it ${most.what}`);
  };
  const around = { origin, open, note };
  await visit(workshops, enterWorkshop, around);
  await visit(owners, enterGarage, around);
  say(`pages that move by more than ${MOST}`, `${above} of ${workshops.length + owners.length}`);
}

async function visit(paths, enter, { origin, open, note }) {
  const { page: first } = await open(undefined, { serviceWorkers: 'block', slowdown: 1 });
  await enter(first, origin);
  const context = first.context();
  await context.addInitScript(watch);
  await context.addInitScript(delayReplies, REPLY_MS);
  const waiting = [...paths];
  const visitOn = async () => {
    const page = await context.newPage();
    for (let path = waiting.shift(); path; path = waiting.shift()) {
      await page.goto(new URL(path, origin).href);
      await page.waitForFunction((quiet) => performance.now() - window.lastNews > quiet, QUIET_MS, {
        timeout: 60_000,
      });
      note(path, await page.evaluate(() => window.shifts));
    }
  };
  await Promise.all(Array.from({ length: WINDOWS }, visitOn));
  await context.close();
}
