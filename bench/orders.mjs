import { median, ms } from './figures.mjs';

/** The whole list of a busy workshop, as every change loads it anew. */
export async function orders({ open, say }) {
  const { page } = await open('bench/index.html');
  const times = await page.evaluate(() => {
    const reply = window.orders.largeReply();
    return Array.from({ length: 9 }, () => {
      const begun = performance.now();
      window.orders.ordersOf(reply);
      return performance.now() - begun;
    });
  });
  say('5,000 orders from reply text to records, as reloaded', `${ms(median(times))}, the very first ${ms(times[0])}`);
}
