/*
 * Runs an intake with the browser's own camera, text recogniser and face detector, while the
 * server's view of the photos comes from the demo world. A drawn dashboard is played as the
 * camera's film and photographed twice, before and after the phone tells how it is held. The
 * kilometres must be read and both photos reach the order uncropped. The real recognisers take
 * time, hence the long timeout.
 */
import { expect, test } from 'vitest';
import { commands } from 'vitest/browser';
import { snackMessengerProvider } from '~/core/router/SnackMessenger';
import { installPlatform } from '~/platform';
import { openBrowserFaceDetector } from '~/platform/faceDetector';
import { openBrowserCamera } from '~/platform/openBrowserCamera';
import { openBrowserTextRecognizer } from '~/platform/textRecognizer';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../backend/world';
import { IntakeModeFlow } from './IntakeModeFlow';

/** The dashboard of a car that waits with its engine on, as a phone sees it that is held sideways. */
async function drawDashboard(): Promise<number[]> {
  const canvas = new OffscreenCanvas(1920, 1080);
  const pen = canvas.getContext('2d')!;
  pen.fillStyle = '#111';
  pen.fillRect(0, 0, canvas.width, canvas.height);
  // Turns the pen a quarter clockwise: a point (x, y) lands at (1920 - y, x). The clock's (200,
  // 700) becomes (1220, 200), so the lines run down the picture.
  pen.translate(canvas.width, 0);
  pen.rotate(Math.PI / 2);
  pen.fillStyle = '#e8ebee';
  pen.font = 'bold 72px sans-serif';
  // The clock and the trip are decoys: the reading must pick 184500 from the line of the odometer.
  pen.fillText('14:25', 200, 700);
  pen.fillText('TRIP 345.2 km', 200, 920);
  pen.fillText('ODO 184500 km', 200, 1140);
  const picture = await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 });
  // Plain numbers, because the command runs outside the browser and its arguments have to be
  // serialised on the way.
  return Array.from(new Uint8Array(await picture.arrayBuffer()));
}

test('photos of the real camera stand upright, are read on the phone, and reach the order at full size', async () => {
  await commands.playFilm([await drawDashboard()]);
  const world = demoWorld();
  // One entry serves both photos: the summary counts two of the dashboard.
  world.walk = [{ view: 'dashboard' }];
  const { container, router, screen, phone } = await startApp({ as: 'owner', at: '/settings', world });
  // Replaces just these three; the kept files are still the test phone's, as the last check shows.
  installPlatform({
    openCamera: openBrowserCamera,
    openTextRecognizer: openBrowserTextRecognizer,
    openFaceDetector: openBrowserFaceDetector,
  });
  const messenger = container.read(snackMessengerProvider);
  const [order] = world.serviceOrders;
  // Not awaited here, since it resolves at the end of the intake, which the clicks below bring
  // about.
  const saved = IntakeModeFlow.openForOrder(
    { container, router, messenger, mounted: true },
    { id: String(order!.id), vehicleId: String(order!.vehicle_id) },
  );
  const button = (name: string) => screen.getByRole('button', { name, exact: true });
  await expect.poll(() => screen.container.querySelector('video')).not.toBeNull();
  await button('Fotoğraf çek').click();
  // The first photo has to be taken before the event, or both would be stored upright.
  await expect.element(button('Bitti (1)')).toBeVisible();
  // Only now does the phone tell how it is held.
  const accelerationIncludingGravity = { x: 9.8, y: 0.3, z: 0.5 };
  // Gravity of 9.8 along x, the short side of the screen, means that the phone lies on its side.
  window.dispatchEvent(new DeviceMotionEvent('devicemotion', { accelerationIncludingGravity }));
  await button('Fotoğraf çek').click();
  await button('Bitti (2)').click();
  await expect.element(screen.getByLabelText('Kilometre')).toHaveValue('184500');
  await expect.element(screen.getByText('Gösterge (2)')).toBeVisible();
  await button('Kabulü tamamla').click();
  expect(await saved).toBe(true);
  const photos = world.photos.slice(-2).map(async ({ file, caption }) => {
    const { width, height } = await createImageBitmap(file!);
    return [width, height, caption];
  });
  // Sorted, so the order of arrival does not matter. The first photo keeps the film's 1920 by
  // 1080; the second is turned to 1080 by 1920.
  expect((await Promise.all(photos)).sort()).toEqual([
    [1080, 1920, 'Gösterge'],
    [1920, 1080, 'Gösterge'],
  ]);
  // Once the order has everything, no photo may stay behind on the phone.
  expect(phone.keptFiles.files.size).toBe(0);
}, 90_000);
