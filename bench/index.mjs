import { chromium } from 'playwright';
import { preview } from 'vite';
import { big } from './big.mjs';
import { board } from './board.mjs';
import { faces } from './faces.mjs';
import { frames } from './frames.mjs';
import { install } from './install.mjs';
import { intake } from './intake.mjs';
import { list } from './list.mjs';
import { orders } from './orders.mjs';
import { pages } from './pages.mjs';
import { photos } from './photos.mjs';
import { plates } from './plates.mjs';
import { shifts } from './shifts.mjs';
import { start } from './start.mjs';
import { storm } from './storm.mjs';
import { visit } from './visit.mjs';

/** Each measures one thing in a page of its own and says a line per figure. */
const inBrowser = {
  start,
  visit,
  install,
  list,
  pages,
  shifts,
  orders,
  big,
  frames,
  board,
  photos,
  plates,
  faces,
  intake,
};
/** The same without a page. */
const inNode = { storm };

/** How many times slower than this machine a mid-range phone is. */
const SLOWDOWN = 4;

const say = (figure, value) => console.log(`${figure.padEnd(52)} ${value}`);

/** `wanted` names some of the benchmarks, and the folder of photographs or the day that one of them may need. */
export async function bench({ prepare, wanted }) {
  const names = wanted.filter((name) => name in inBrowser || name in inNode);
  const detail = wanted.find((name) => !names.includes(name));
  const chosen = (benches) =>
    Object.entries(benches).flatMap(([name, measure]) => (names.length === 0 || names.includes(name) ? [measure] : []));
  for (const measure of chosen(inNode)) await measure({ say, seed: detail });
  if (chosen(inBrowser).length > 0) await measurePages(chosen(inBrowser), await prepare(), detail);
}

async function measurePages(measures, executablePath, detail) {
  const server = await preview({ preview: { port: 0 }, logLevel: 'error' });
  const origin = server.resolvedUrls.local[0];
  const browser = await chromium.launch({ executablePath });
  const open = async (path, { slowdown = SLOWDOWN, ...options } = {}) => {
    // By finger: under a mouse that has been used, the browser looks again whenever something moves.
    const context = await browser.newContext({ viewport: { width: 360, height: 740 }, hasTouch: true, ...options });
    const page = await context.newPage();
    const devTools = await context.newCDPSession(page);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
    if (path) await page.goto(origin + path);
    return { page, devTools };
  };
  console.log(`processor slowed down ${SLOWDOWN} times`);
  for (const measure of measures) await measure({ origin, browser, open, say, detail });
  await browser.close();
  await server.close();
}
