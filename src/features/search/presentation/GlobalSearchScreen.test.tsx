import { expect, test } from 'vitest';
import { dataVersionProvider } from '~/core/data/dataVersion';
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

test('nothing is said of a car before the answer, and what was found follows a write', async () => {
  const { screen, network, backend, world, container } = await startApp({ as: 'owner', at: '/search' });
  const field = screen.getByRole('textbox');
  const nothing = screen.getByText('Bu aramayla eşleşen kayıt yok.');
  await field.fill('34 ZZZ');
  await expect.element(nothing).toBeVisible();
  const line = Promise.withResolvers<void>();
  network.intercept = (request) => line.promise.then(() => backend.fetch(request));
  await field.fill('34 KEB 206');
  await expect.element(nothing).not.toBeInTheDocument();
  line.resolve();
  await expect.element(screen.getByText('Araç Alındı')).toBeVisible();
  const { id } = world.vehicles.find(({ plate_display }) => plate_display === '34 KEB 206')!;
  world.serviceOrders.find(({ vehicle_id, status }) => vehicle_id === id && status === 'received')!.status = 'ready';
  container.read(dataVersionProvider.controller).state++;
  await expect.element(screen.getByText('Teslime Hazır')).toBeVisible();
});
