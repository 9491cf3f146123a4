/*
 * Runs the scanner against the browser's own camera and text recognition. Plates are painted on a
 * canvas, encoded as JPEG and handed to the camera as a film; the tests then press the scanner's
 * buttons and look at what PlateScanFlow.open resolves to.
 */
import { expect, test } from 'vitest';
import { commands } from 'vitest/browser';
import { installPlatform } from '~/platform';
import { openBrowserCamera } from '~/platform/openBrowserCamera';
import { openBrowserTextRecognizer } from '~/platform/textRecognizer';
import { renderInApp } from '~/testing/renderInApp';
import { PlateScanFlow } from './PlateScanFlow';

/**
 * Merging into the module's interface only gives `commands.playFilm` its type; it adds nothing at
 * run time.
 */
declare module 'vitest/browser' {
  interface BrowserCommands {
    /** Shows these JPEG pictures, byte by byte, to the camera that is turned on next. */
    playFilm: (pictures: readonly number[][]) => Promise<void>;
  }
}

interface DrawnPlate {
  readonly text?: string;
  /** The code in the band. */
  readonly country?: string;
  readonly blur?: number;
  /** In degrees. */
  readonly tilt?: number;
  readonly size?: number;
}

/**
 * All pictures share this canvas, and `scan` starts their drawing together. Each one must
 * therefore be painted without an await before convertToBlob, or the pictures would mix.
 */
const canvas = new OffscreenCanvas(720, 1280);
const pen = canvas.getContext('2d')!;

/** The back of a car, with or without its plate. */
async function draw(plate?: DrawnPlate): Promise<number[]> {
  // Clears the filter and the transforms of the previous picture too, which would otherwise add
  // up.
  pen.reset();
  pen.fillStyle = '#7a3030';
  pen.fillRect(0, 0, canvas.width, canvas.height);
  if (plate) {
    const { text = '34 ABC 123', country = 'TR', blur = 0, tilt = 0, size = 1 } = plate;
    pen.filter = `blur(${blur}px)`;
    // With the origin at the plate's centre, tilt and size act around its middle.
    pen.translate(360, 540);
    pen.rotate((tilt * Math.PI) / 180);
    pen.scale(size, size);
    pen.fillStyle = '#fff';
    pen.fillRect(-260, -58, 520, 116);
    pen.fillStyle = '#039';
    pen.fillRect(-260, -58, 48, 116);
    pen.textAlign = 'center';
    pen.textBaseline = 'middle';
    pen.fillStyle = '#fff';
    pen.font = 'bold 30px sans-serif';
    pen.fillText(country, -236, 34);
    pen.fillStyle = '#000';
    pen.font = 'bold 84px sans-serif';
    // The band ends at -212 and the plate at 260, so 24 is the middle of the white part. Wider
    // text is squeezed into 450 pixels.
    pen.fillText(text, 24, 4, 450);
  }
  const picture = await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 });
  return Array.from(new Uint8Array(await picture.arrayBuffer()));
}

/** Opens the scanner on a camera that shows these pictures again and again. */
async function scan(...pictures: (DrawnPlate | undefined)[]) {
  // The film must be set before the scanner turns the camera on, and the platform installed before
  // `open`, which takes its recognizer from there straight away.
  await commands.playFilm(await Promise.all(pictures.map(draw)));
  const { screen, context } = await renderInApp('page');
  installPlatform({ openCamera: openBrowserCamera, openTextRecognizer: openBrowserTextRecognizer });
  // Wrapped in an object, the promise stays pending for the caller. Returned alone, it would be
  // awaited here, and no test could press a button before the scan ended.
  return { screen, scanned: PlateScanFlow.open(context) };
}

test('the scanner settles on a plate that sways before the camera', async () => {
  const { screen, scanned } = await scan({}, { tilt: 4 }, { blur: 3 }, { size: 0.7 }, { tilt: -3 });
  // The click may wait 50 s for the reading to settle, less than the 60 s of the whole test, so a
  // failure is reported as this missing button.
  await screen.getByRole('button', { name: 'Bu plakayı kullan' }).click({ timeout: 50_000 });
  expect(await scanned).toMatchObject({ display: '34 ABC 123' });
}, 60_000);

test('what looks like a part of a Turkish plate is a whole German one when its band says so', async () => {
  const german = { text: 'B MW 1234', country: 'D' };
  const { screen, scanned } = await scan(german, { ...german, tilt: 2 });
  await screen.getByRole('button', { name: 'Bu plakayı kullan' }).click({ timeout: 50_000 });
  expect(await scanned).toMatchObject({ display: 'B MW 1234', foreign: true, country: 'D' });
}, 60_000);

test('where no plate is to be seen, the picture says so and the user types', async () => {
  const { screen, scanned } = await scan(undefined);
  await screen.getByRole('button', { name: 'Elle çek' }).click();
  await expect.element(screen.getByText('Plakayı bulamadım — biraz yaklaşıp tekrar deneyin.')).toBeVisible();
  await screen.getByRole('button', { name: 'Elle yaz' }).click();
  expect(await scanned).toBeUndefined();
});
