import { expect, test } from 'vitest';
import { commands } from 'vitest/browser';
import { installPlatform } from '~/platform';
import { browserCameraAvailable, openBrowserCamera } from '~/platform/openBrowserCamera';
import { openBrowserTextRecognizer } from '~/platform/textRecognizer';
import { startApp } from '~/testing/app';
import { drawPlate } from '~/testing/drawPlate';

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
