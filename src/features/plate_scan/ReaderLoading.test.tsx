/*
 * Opens the whole scan flow over a recognizer whose warm-up reports part of a download and then
 * hangs until the test rejects it. That holds the screen in the loading state long enough to check
 * it before the failure is let through.
 */
import { expect, test } from 'vitest';
import { installPlatform } from '~/platform';
import { renderInApp } from '~/testing/renderInApp';
import { PlateScanFlow } from './PlateScanFlow';

test('the scanner says how far its reader is, and that the plate can be typed when there is none', async () => {
  const { screen, context } = await renderInApp('page');
  let fail = (_: Error) => {};
  const recognizer = {
    warmUp: (onDownload?: (part: number) => void) => {
      onDownload?.(0.4);
      return new Promise<void>((_, reject) => (fail = reject));
    },
    read: async () => [],
    close() {},
  };
  installPlatform({ openTextRecognizer: () => recognizer });
  const scanned = PlateScanFlow.open(context);
  await expect.element(screen.getByText('Plaka okuyucu indiriliyor — %40')).toBeVisible();
  await expect.element(screen.getByRole('button', { name: 'Elle çek' })).toBeDisabled();
  // Only now does the warm-up end; choosing to type then closes the flow without a plate.
  fail(new TypeError('Failed to fetch'));
  await expect.element(screen.getByText('Plaka okuyucu açılamadı — plakayı elle yazın')).toBeVisible();
  await screen.getByRole('button', { name: 'Elle yaz' }).click();
  expect(await scanned).toBeUndefined();
});
