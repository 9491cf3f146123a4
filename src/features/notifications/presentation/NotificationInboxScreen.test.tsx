import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';

test('a tap opens the page and marks it read; the rest can be marked at once', async () => {
  const { screen, router } = await startApp({ as: 'owner', at: '/notifications' });
  const unread = (count: number) => screen.getByRole('radio', { name: `Okunmamış (${count})` });
  await expect.element(unread(5)).toBeVisible();
  await screen.getByText('Müşteri kararı geldi').click();
  await expect.poll(() => router.current?.path).toMatch(/^\/orders\/\d+$/);
  router.back();
  await unread(4).click();
  await expect.element(screen.getByText('Müşteri kararı geldi')).not.toBeInTheDocument();

  const readAll = screen.getByRole('button', { name: 'Tümünü okundu say' });
  await readAll.click();
  await expect.element(screen.getByText('Okunmamış bildirim yok.')).toBeVisible();
  await expect.element(readAll).not.toBeInTheDocument();
  await screen.getByRole('button', { name: 'Tümünü göster' }).click();
  await expect.element(screen.getByText('Müşteri kararı geldi')).toBeVisible();
});
