import { mkdirSync, writeFileSync } from 'node:fs';
import { chromium } from 'playwright';
import { preview } from 'vite';
import { startClock } from '../scripts/testClock.mjs';
import { enterWorkshop } from './enterWorkshop.mjs';
import { quiet } from './quiet.mjs';

const FOLDER = 'docs/pictures';
const PHONE = { viewport: { width: 390, height: 844 }, hasTouch: true, bypassCSP: true };
/** A working day, late in the morning by the clock of Istanbul: the hall is full. */
const BUSY_HOUR = Date.parse('2026-10-14T11:00+03:00');
/** As phones show the app, with `fonts-roboto` installed. */
const FONT = ':root { --rv-font: Roboto, sans-serif !important }';

/** Runs in the page: a browser can write what this program can't. */
async function toWebP(png) {
  const picture = await createImageBitmap(await (await fetch(`data:image/png;base64,${png}`)).blob());
  const canvas = new OffscreenCanvas(picture.width, picture.height);
  canvas.getContext('2d').drawImage(picture, 0, 0);
  const file = await canvas.convertToBlob({ type: 'image/webp', quality: 0.85 });
  const bytes = new Uint8Array(await file.arrayBuffer());
  return btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
}

/** The pictures that stand at the top of the README. */
export async function pictures(executablePath) {
  startClock(BUSY_HOUR);
  const server = await preview({ preview: { port: 0 }, logLevel: 'error' });
  const origin = server.resolvedUrls.local[0];
  const browser = await chromium.launch({ executablePath });
  const open = async () => {
    const context = await browser.newContext(PHONE);
    await context.addInitScript(startClock, BUSY_HOUR);
    return context.newPage();
  };
  const take = async (page, path, name) => {
    await page.goto(new URL(path, origin).href);
    await quiet(page);
    // Whoever is new here is shown around, and gets a tip.
    for (const farewell of ['Atla', 'Anladım']) {
      const button = page.getByRole('button', { name: farewell });
      if (await button.isVisible()) await button.tap();
    }
    await page.addStyleTag({ content: FONT });
    await page.waitForTimeout(500);
    const webP = Buffer.from(await page.evaluate(toWebP, (await page.screenshot()).toString('base64')), 'base64');
    writeFileSync(`${FOLDER}/${name}.webp`, webP);
    console.log(`${name.padEnd(16)} ${Math.round(webP.length / 1024)} kB`);
  };
  mkdirSync(FOLDER, { recursive: true });
  const member = await open();
  await enterWorkshop(member, origin);
  await take(member, 'dashboard', 'dashboard');
  await take(member, 'orders', 'orders');
  await member.evaluate(() => localStorage.setItem('appearance.themeMode.b:1', '"dark"'));
  await take(member, 'orders', 'orders-dark');
  await take(await open(), 'm/isletme/aydin-oto-servis', 'workshop');
  await browser.close();
  await server.close();
}
