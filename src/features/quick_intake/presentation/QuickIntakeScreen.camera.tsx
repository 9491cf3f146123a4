import { expect, test } from 'vitest';
import { commands } from 'vitest/browser';
import { installPlatform } from '~/platform';
import { browserCameraAvailable, openBrowserCamera } from '~/platform/camera';
import { openBrowserTextRecognizer } from '~/platform/textRecognizer';
import { startApp } from '~/testing/app';

async function drawPlate(plate: string): Promise<number[]> {
  const canvas = new OffscreenCanvas(720, 1280);
  const pen = canvas.getContext('2d')!;
  pen.fillStyle = '#7a3030';
  pen.fillRect(0, 0, 720, 1280);
  pen.fillStyle = '#fff';
  pen.fillRect(100, 482, 520, 116);
  pen.fillStyle = '#000';
  pen.font = 'bold 84px sans-serif';
  pen.textAlign = 'center';
  pen.textBaseline = 'middle';
  pen.fillText(plate, 360, 544, 480);
  const picture = await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 });
  return Array.from(new Uint8Array(await picture.arrayBuffer()));
}

test('three taps take in a registered vehicle that stands before the camera', async () => {
  await commands.playFilm([await drawPlate('34 CYR 215')]);
  const { screen, world } = await startApp({ as: 'owner' });
  installPlatform({
    openCamera: openBrowserCamera,
    cameraAvailable: browserCameraAvailable,
    openTextRecognizer: openBrowserTextRecognizer,
  });
  await screen.getByRole('button', { name: 'Yeni İş Emri' }).click();
  await screen.getByRole('button', { name: 'Bu plakayı kullan' }).click({ timeout: 25_000 });
  await screen.getByRole('button', { name: 'Bu araç, iş emri aç' }).click();
  await expect.element(screen.getByText('İş emri açıldı: 34 CYR 215')).toBeVisible();
  expect(world.requests.findLast(({ method }) => method === 'POST')?.headers['x-intake-metrics']).toContain(
    'path=existing;scan=true',
  );
});
