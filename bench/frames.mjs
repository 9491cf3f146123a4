import { preview } from 'vite';
import { pagesOf } from './addresses.mjs';
import { enterWorkshop } from './enterWorkshop.mjs';
import { ms } from './figures.mjs';
import { settled, slowLine } from './slowLine.mjs';

const PATIENCE_MS = 120_000;
/** What nobody feels. */
const MOST_MS = 60;

/** Runs in the page: notes the frames that take 50 ms and more. */
function watch() {
  window.longFrames = [];
  const note = (list) => window.longFrames.push(...list.getEntries());
  new PerformanceObserver(note).observe({ type: 'long-animation-frame' });
}

/** Runs in the page. What holds it up without drawing, such as the browser's own tidying, is no frame. */
const slowestFrame = () => {
  const drawn = window.longFrames.filter(({ startTime, renderStart }) => renderStart && startTime >= window.openedAt);
  return Math.max(0, ...drawn.map(({ duration }) => duration));
};

/** Runs in the page: has the app's router `push` a page onto the others, as a tap does, or `go` to it. */
function lead([way, path]) {
  const anywhere = document.querySelector('[data-page-on-top] *');
  let above = anywhere[Object.keys(anywhere).find((key) => key.startsWith('__reactFiber'))];
  while (!above.memoizedProps?.value?.router) above = above.return;
  window.openedAt = performance.now();
  void above.memoizedProps.value.router[way](path);
}

/** The slowest frame of each page of a workshop after busy years, opened from its dashboard. */
export async function frames({ open, say, detail }) {
  const server = await preview({ configFile: 'bench/bigWorkshop.ts', preview: { port: 0 }, logLevel: 'error' });
  const line = await slowLine(server.resolvedUrls.local[0]);
  const walk = async (paths) => {
    const { page, devTools } = await open(undefined, { serviceWorkers: 'block' });
    page.setDefaultTimeout(PATIENCE_MS);
    await page.addInitScript(watch);
    await enterWorkshop(page, line.origin);
    await settled(page, line);
    const slow = new Map();
    for (const path of paths) {
      // What earlier pages have left would be tidied up in a frame of any later one, and in another each time.
      await devTools.send('HeapProfiler.collectGarbage');
      await page.evaluate(lead, ['push', path]);
      await settled(page, line);
      const slowest = await page.evaluate(slowestFrame);
      if (slowest > MOST_MS) slow.set(path, slowest);
      await page.evaluate(lead, ['go', '/dashboard']);
      await settled(page, line);
    }
    await page.context().close();
    return slow;
  };
  const paths = pagesOf(detail).workshops;
  const first = await walk(paths);
  // The machine does other things as well: what is slow by itself is so in another window, too.
  const again = first.size > 0 ? await walk([...first.keys()]) : first;
  for (const [path, slowest] of first) {
    say(path, again.has(path) ? `${ms(slowest)}, then ${ms(again.get(path))}` : `${ms(slowest)}, but only once`);
  }
  say(`pages with a frame above ${MOST_MS} ms, twice`, `${again.size} of ${paths.length}`);
  line.close();
  await server.close();
}
