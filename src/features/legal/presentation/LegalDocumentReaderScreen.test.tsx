/*
 * Opens the reader with the network down, then lets it recover through the retry button. Along the
 * way the heading changes from the one in the address to the one in the loaded text.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';

test('a text that could not be loaded is asked for again, and its markup stays text', async () => {
  const { screen, network, router } = await startApp();
  const title = screen.getByRole('heading', { level: 1 });
  network.down = true;
  router.push('/legal-docs/kvkk?baslik=Metin');
  await expect.element(screen.getByText('Metin yüklenemedi')).toBeVisible();
  await expect.element(title).toHaveTextContent('Metin');

  network.down = false;
  // The escaped tag is decoded only after the real tags were taken out, so it must appear as
  // readable text and not as an image.
  const html = '<p>&lt;img src=x onerror=alert(1)&gt;</p>';
  network.intercept = () => Response.json({ data: { title: 'KVKK', version: '1', html } });
  await screen.getByRole('button', { name: 'Tekrar dene' }).click();
  await expect.element(screen.getByText('<img src=x onerror=alert(1)>')).toBeVisible();
  await expect.element(title).toHaveTextContent('KVKK');
});
