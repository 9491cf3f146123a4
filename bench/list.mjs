import { median, ms } from './figures.mjs';

/** A list of 5,000 records made of the app's own views: opening it, scrolling it, searching in it. */
export async function list({ open, say }) {
  const { page } = await open('bench/index.html');
  const timed = (action) =>
    page.evaluate(async (name) => {
      const begun = performance.now();
      await window.bench[name]();
      return performance.now() - begun;
    }, action);
  const opened = [];
  for (let run = 0; run < 5; run++) opened.push(await timed('open'));
  say('opening a list of 5,000 records', ms(median(opened)));
  const frames = await page.evaluate(() => window.bench.scroll());
  say('scrolling it: median and slowest frame', `${ms(median(frames))}, ${ms(Math.max(...frames))}`);
  const typed = [];
  for (const _ of 'fiat 34') typed.push(await timed('type'));
  say('a keystroke in its search', ms(median(typed)));
}
