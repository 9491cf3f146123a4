/*
 * Takes one photo with the browser's real camera and follows it into an order. The film shows a
 * drawn dashboard, the phone reads its kilometres, and the demo world answers for the server that
 * it is a dashboard. The photo must arrive with its caption and the camera's full resolution, and
 * leave nothing kept on the phone.
 */
import { expect, test } from 'vitest';
import { commands } from 'vitest/browser';
import { snackMessengerProvider } from '~/core/widgets/SnackMessenger';
import { installPlatform } from '~/platform';
import { openBrowserCamera } from '~/platform/camera';
import { openBrowserFaceDetector } from '~/platform/faceDetector';
import { openBrowserTextRecognizer } from '~/platform/textRecognizer';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../backend/world';
import { IntakeModeFlow } from './IntakeModeFlow';

/** The dashboard of a car that waits with its engine on. */
async function drawDashboard(): Promise<number[]> {
  // The same 1920 by 1080 that the uploaded photo is measured against at the end.
  const canvas = new OffscreenCanvas(1920, 1080);
  const pen = canvas.getContext('2d')!;
  pen.fillStyle = '#111';
  pen.fillRect(0, 0, canvas.width, canvas.height);
  pen.fillStyle = '#e8ebee';
  pen.font = 'bold 72px sans-serif';
  // Three lines with digits, of which just the last gives the expected 184500; a reading that took
  // the clock or the trip would fail.
  pen.fillText('14:25', 500, 300);
  pen.fillText('TRIP 345.2 km', 500, 520);
  pen.fillText('ODO 184500 km', 500, 740);
  const picture = await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 });
  return Array.from(new Uint8Array(await picture.arrayBuffer()));
}

test('photos of the real camera are read on the phone, and reach the order at full size', async () => {
  await commands.playFilm([await drawDashboard()]);
  const world = demoWorld();
  world.walk = [{ view: 'dashboard' }];
  const { container, router, screen, phone } = await startApp({ as: 'owner', at: '/settings', world });
  installPlatform({
    openCamera: openBrowserCamera,
    openTextRecognizer: openBrowserTextRecognizer,
    openFaceDetector: openBrowserFaceDetector,
  });
  const messenger = container.read(snackMessengerProvider);
  const [order] = world.serviceOrders;
  // Opens the camera page and stays pending until the intake is saved; awaiting it here would
  // block the clicks.
  const saved = IntakeModeFlow.openForOrder(
    { container, router, messenger, mounted: true },
    { id: String(order!.id), vehicleId: String(order!.vehicle_id) },
  );
  const button = (name: string) => screen.getByRole('button', { name, exact: true });
  // The camera opens asynchronously, so the shutter waits for its video.
  await expect.poll(() => screen.container.querySelector('video')).not.toBeNull();
  await button('Fotoğraf çek').click();
  await button('Bitti (1)').click();
  // Nothing was typed: the value comes from the text recogniser, and the assertion retries until
  // it is there.
  await expect.element(screen.getByLabelText('Kilometre')).toHaveValue('184500');
  await button('Kabulü tamamla').click();
  expect(await saved).toBe(true);
  // Decodes the uploaded file itself, so a photo scaled down on its way would show here.
  const photo = await createImageBitmap(world.photos.at(-1)!.file!);
  expect([photo.width, photo.height, world.photos.at(-1)!.caption]).toEqual([1920, 1080, 'Gösterge']);
  expect(phone.keptFiles.files.size).toBe(0);
}, 90_000);
