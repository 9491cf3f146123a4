import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { enterWorkshop, workshopHeaders } from './enterWorkshop.mjs';
import { median, ms } from './figures.mjs';

const MANY = 200;

/** Long enough for all that a page asks for. */
const SETTLE_MS = 2_000;

/** Runs in the page: a JPEG of that size, with as much in it as a photograph has. */
async function drawPhoto([width, height]) {
  const canvas = new OffscreenCanvas(width, height);
  const context = canvas.getContext('2d');
  for (let i = 0; i < 20_000; i++) {
    context.fillStyle = `hsl(${(i * 37) % 360} 40% ${(i * 13) % 100}%)`;
    context.fillRect((i * 7919) % width, (i * 104_729) % height, 60, 40);
  }
  const photo = await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.8 });
  return [...new Uint8Array(await photo.arrayBuffer())];
}

/** Runs in the page: from the tap to the first photos, each of which is on its way by then. */
async function openGallery() {
  const frame = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
  const begun = performance.now();
  [...document.querySelectorAll('button')].findLast(({ textContent }) => textContent === 'Galeri').click();
  while (!document.querySelector('[data-key^="gallery-photo-"]')) await frame();
  await frame();
  return performance.now() - begun;
}

/** Runs in the page: down to the last photo. */
async function scrollGallery() {
  let body = document.querySelector('[data-key^="gallery-photo-"]');
  while (!/auto|scroll/.test(getComputedStyle(body).overflowY)) body = body.parentElement;
  const frames = [];
  let held = 0;
  for (let last = performance.now(); body.scrollTop + body.clientHeight < body.scrollHeight - 1; ) {
    body.scrollTop += 90;
    await new Promise(requestAnimationFrame);
    const now = performance.now();
    frames.push(now - last);
    held = Math.max(held, body.querySelectorAll('img').length);
    last = now;
  }
  return { frames, held };
}

/**
 * Runs in the page: how long the photo takes that is chosen next, and how long the page stands still at most until its
 * message has gone again. Counted from the moment in which the photo comes: before that, the gallery covers the page.
 */
function followPhoto() {
  const isTold = () =>
    [...document.querySelectorAll('[role="status"]')].some((box) => /yüklendi/.test(box.textContent));
  const { promise, resolve } = Promise.withResolvers();
  window.photoFollowed = promise;
  document.querySelector('[type="file"]').addEventListener('change', () => {
    const begun = performance.now();
    let last = begun;
    let uploaded;
    let slowest = 0;
    const look = (now) => {
      slowest = Math.max(slowest, now - last);
      last = now;
      if (isTold()) uploaded ??= now - begun;
      else if (uploaded !== undefined) return resolve({ uploaded, slowest });
      requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  });
}

/** An order with many photographs, and one that a phone's camera has just taken. */
export async function photos({ origin, open, say }) {
  const { page: studio } = await open('', { slowdown: 1 });
  const draw = async (...size) => Buffer.from(await studio.evaluate(drawPhoto, size));
  // As small as a server makes them for a gallery.
  const stored = await draw(480, 360);
  const folder = mkdtempSync(join(tmpdir(), 'photos-'));
  const taken = join(folder, 'camera.jpg');
  writeFileSync(taken, await draw(4000, 3000));
  await studio.close();

  const { page } = await open();
  await enterWorkshop(page, origin);
  const { request } = page.context();
  const headers = await workshopHeaders(request, origin);
  const [order] = (await (await request.get(`${origin}api/service-orders`, { headers })).json()).data;
  for (let i = 0; i < MANY; i++) {
    const multipart = {
      file: { name: `${i}.jpg`, mimeType: 'image/jpeg', buffer: stored },
      category: 'damage',
      taken_at: new Date(Date.now() - i * 3_600_000).toISOString(),
    };
    const reply = await request.post(`${origin}api/service-orders/${order.id}/photos`, { headers, multipart });
    if (!reply.ok()) throw new Error(`photo ${i}: ${reply.status()} ${await reply.text()}`);
  }

  await page.goto(`${origin}vehicles/${order.vehicle_id}`);
  await page.getByRole('tab', { name: 'Fotoğraflar' }).tap();
  const opened = [];
  for (let run = 0; run < 5; run++) {
    await page.getByRole('button', { name: 'Galeri' }).waitFor();
    await page.waitForTimeout(SETTLE_MS);
    opened.push(await page.evaluate(openGallery));
    await page.waitForTimeout(SETTLE_MS);
    if (run < 4) await page.getByRole('button', { name: 'Geri' }).tap();
  }
  say(`${MANY} photos: from the tap to the gallery, and at first`, `${ms(median(opened))}, ${ms(opened[0])}`);
  const { frames, held } = await page.evaluate(scrollGallery);
  say(`${MANY} photos: median and slowest frame of scrolling`, `${ms(median(frames))}, ${ms(Math.max(...frames))}`);
  say(`${MANY} photos: as many are held at the same time`, held);

  await page.goto(`${origin}photos/capture?vehicleId=${order.vehicle_id}`);
  await page.waitForTimeout(SETTLE_MS);
  const followed = [];
  for (let run = 0; run < 5; run++) {
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: 'Galeri', exact: true }).tap();
    const gallery = await chooser;
    await page.evaluate(followPhoto);
    await gallery.setFiles(taken);
    followed.push(await page.evaluate(() => window.photoFollowed));
  }
  const each = (figure) => followed.map((photo) => photo[figure]);
  say('a photo of 12 megapixels: until it is uploaded', ms(median(each('uploaded'))));
  say(
    'a photo of 12 megapixels: slowest frame, and at most',
    `${ms(median(each('slowest')))}, ${ms(Math.max(...each('slowest')))}`,
  );
  rmSync(folder, { recursive: true });
}
