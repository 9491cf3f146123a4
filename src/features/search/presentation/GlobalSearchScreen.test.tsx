import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';

test('a search opens what it has found, and is offered again the next time', async () => {
  const { screen, router, network } = await startApp({ as: 'owner', at: '/search' });
  const field = screen.getByRole('textbox');
  await expect.element(field).toHaveFocus();
  network.down = true;
  await field.fill('34');
  await expect.element(screen.getByText('Arama yapılamadı')).toBeVisible();
  network.down = false;
  await screen.getByRole('button', { name: 'Tekrar Dene' }).click();
  await expect.element(screen.getByRole('heading', { name: /^Araçlar \(\d+\)$/ })).toBeVisible();
  await expect.element(screen.getByRole('main').getByRole('status')).toHaveTextContent(/^Araçlar \(\d+\), /);
  await screen.getByRole('button', { name: /^34 / }).first().click();
  await expect.poll(() => router.current?.path).toMatch(/^\/vehicles\/\d+$/);

  router.back();
  await screen.getByRole('button', { name: 'Temizle' }).click();
  await screen.getByRole('button', { name: '34', exact: true }).click();
  await expect.element(field).toHaveValue('34');
  await expect.element(screen.getByRole('heading', { name: /^Araçlar/ })).toBeVisible();
});
