import { ms } from './figures.mjs';
import { slowLine } from './slowLine.mjs';

/** From the first page of a first visit until the app would start without a connection. */
export async function install({ origin, open, say }) {
  const line = await slowLine(origin);
  const { page } = await open();
  await page.goto(line.origin);
  await page.getByRole('button').first().waitFor();
  const shownAt = performance.now();
  say('first visit at 4 Mbit/s: until the first page', ms(await page.evaluate(() => performance.now())));
  await page.evaluate(async () => void (await navigator.serviceWorker.ready));
  say('from there until all but the text reader is kept', ms(performance.now() - shownAt));
  await page.close();
  line.close();
}
