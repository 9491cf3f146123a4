/*
 * Runs the app as an employee on the order list and follows orders through pick-up and cancelling.
 * What the screen shows is checked against the requests and orders in the test world. The two
 * screens are imported just to have them loaded, since their routes fetch them with `import()`.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import './SupplierOrdersScreen';
import './SupplierOrderDetailScreen';

test('one order is fetched, another called off after a question; the list knows of both', async () => {
  const { screen, world, router, atRest } = await startApp({ as: 'employee', at: '/supplier-orders' });
  // Reads the status from the world behind the server, so a screen that merely looks right does
  // not pass.
  const statusOf = (id: number) => world.supplierOrders.find((order) => order.id === id)?.status;
  await screen.getByRole('button', { name: /^PRC-000022/ }).click();
  // Two clicks in a row must still make one write, which the count of requests below proves.
  await screen.getByRole('button', { name: 'Teslim aldım' }).dblClick();
  await expect.element(screen.getByText('Teslim alındı olarak işaretlendi.')).toBeVisible();
  await expect.element(screen.getByRole('button', { name: 'Teslim aldım' })).not.toBeInTheDocument();
  expect(world.requests.filter(({ path }) => path.endsWith('/picked-up')).length).toBe(1);
  router.back();
  // A picked-up order has to be gone from the list that held it at the start.
  await expect.element(screen.getByText('PRC-000022')).not.toBeInTheDocument();

  // First the question is declined. `atRest` comes before the check, so that a request sent by
  // mistake would have had time to change the status.
  await screen.getByRole('button', { name: /^PRC-000025/ }).click();
  await screen.getByRole('button', { name: 'İptal et' }).click();
  await screen.getByRole('button', { name: 'Vazgeç' }).click();
  await atRest();
  expect(statusOf(25)).toBe('submitted');
  await screen.getByRole('button', { name: 'İptal et' }).click();
  await screen.getByRole('button', { name: 'Talebi iptal et' }).click();
  await expect.element(screen.getByText('İşletme iptal etti')).toBeVisible();
  expect(statusOf(25)).toBe('cancelled');
  router.back();
  // The cancelled order is not lost: it is found among the closed ones.
  await screen.getByRole('radio', { name: 'Kapanan' }).click();
  await expect.element(screen.getByText('PRC-000025')).toBeVisible();
});

test('an order that was called off, and left before the server had said so, is gone from the list', async () => {
  const { screen, router, network, backend } = await startApp({ as: 'employee', at: '/supplier-orders' });
  const row = screen.getByRole('button', { name: /^PRC-000025/ });
  await row.click();
  // A gate for the reply: the cancel request waits on it before it reaches the backend, while
  // other requests pass straight through.
  const { promise, resolve } = Promise.withResolvers<void>();
  network.intercept = async (request) => {
    if (request.url.endsWith('/cancel')) await promise;
    return backend.fetch(request);
  };
  await screen.getByRole('button', { name: 'İptal et' }).click();
  await screen.getByRole('button', { name: 'Talebi iptal et' }).click();
  router.back();
  // The server has not cancelled yet, so the row is rightly still there.
  await expect.element(row).toBeVisible();
  // Once the request goes through, the row must vanish with no further touch from the user, though
  // the page that sent it is gone.
  resolve();
  await expect.element(row).not.toBeInTheDocument();
});
