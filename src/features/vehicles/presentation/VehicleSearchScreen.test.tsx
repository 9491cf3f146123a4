/*
 * Runs the vehicle search in a started app and checks both what the user sees and which requests
 * went out. Each test starts an app of its own, some with a changed world or with failing
 * requests. The requests are read back from the world's log, so a test can also prove that
 * something was not asked for.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

/**
 * Gives the logged paths in their order. The question mark in 'vehicles?' keeps out paths of a
 * single vehicle, such as /api/vehicles/1.
 */
const sought = ({ world }: Awaited<ReturnType<typeof startApp>>, path: string) =>
  world.requests.filter((request) => request.path.startsWith(`/api/${path}`)).map((request) => request.path);

test('a plate that comes along is looked up as it came, and shown in its groups', async () => {
  const app = await startApp({ as: 'owner', at: '/vehicles?q=34klm482' });
  const { screen } = app;
  // The field shows the spaced plate, while the request further down still carries 34klm482 as it
  // stood in the address.
  const field = screen.getByRole('textbox');
  await expect.element(screen.getByRole('button', { name: /34 KLM 482.*Ahmet Yılmaz/ })).toBeVisible();
  await expect.element(field).toHaveValue('34 KLM 482');
  await expect.element(screen.getByText('Normalize: 34 KLM 482')).toBeVisible();
  // The dashboard may have asked for all of them before.
  expect(sought(app, 'vehicles?')).toEqual(['/api/vehicles?plate=34klm482']);

  await screen.getByRole('button', { name: 'Aramayı temizle' }).click();
  await expect.element(screen.getByText('34 CYR 215')).toBeVisible();
  // Clearing searches for an empty plate, which brings back vehicles that did not match before.
  expect(sought(app, 'vehicles?').at(-1)).toBe('/api/vehicles?plate=');
});

test('vehicles are filtered by any of their orders and show the state of the last one', async () => {
  const world = demoWorld();
  const [sample] = world.serviceOrders;
  // Vehicle 1 has an older order that is ready and a newer one that is delivered. The filter must
  // find it by the older, while its row shows the state of the newer. That one came in at 21:30
  // UTC on 2 March, which is already 3 March in Turkish time, hence the 03.03.2025 expected below.
  world.serviceOrders = [
    { ...sample!, id: 1, vehicle_id: 1, status: 'ready', intake_at: '2025-03-01T09:00:00Z' },
    { ...sample!, id: 2, vehicle_id: 1, status: 'delivered', intake_at: '2025-03-02T21:30:00Z' },
    { ...sample!, id: 3, vehicle_id: 2, status: 'delivered', intake_at: '2025-03-03T09:00:00Z' },
  ];
  // With no customer on any vehicle, the list has no reason to ask for customers, which the last
  // line of this test checks.
  for (const vehicle of world.vehicles) vehicle.customer_id = null;
  const app = await startApp({ as: 'owner', at: '/vehicles', world });
  const { screen } = app;
  const other = screen.getByText('34 CYR 215');
  const ready = screen.getByRole('button', { name: 'Teslime Hazır' });
  await expect.element(other).toBeVisible();

  await ready.click();
  await expect.element(other).not.toBeInTheDocument();
  await expect
    .element(screen.getByRole('listitem'))
    .toHaveTextContent('34 KLM 482Teslim EdildiFiat Egea (2019)...Son ziyaret: 03.03.2025');
  // A second click on the same status takes the filter off again.
  await ready.click();
  await expect.element(other).toBeVisible();
  // The app has to come to rest first, or a late request for customers would slip past the check.
  await app.atRest();
  expect(sought(app, 'customers')).toEqual([]);
});

test('without the orders, nobody knows which vehicles are in a status', async () => {
  const { screen, router, network } = await startApp({ as: 'owner', mode: 'customer' });
  // Set before the list is opened, so its requests for orders fail. The vehicles still appear, and
  // the failure shows once a status is picked, instead of a list that wrongly looks empty.
  network.intercept = ({ url }) => (/service-orders/.test(url) ? new Response('', { status: 500 }) : undefined);
  router.go('/vehicles');
  await expect.element(screen.getByText('34 CYR 215')).toBeVisible();
  await screen.getByRole('button', { name: 'Teslime Hazır' }).click();
  await expect.element(screen.getByText('Yüklenemedi')).toBeVisible();
});

test('a vehicle that is not there can be taken in by those who may', async () => {
  const { screen, router } = await startApp({ as: 'owner', at: '/vehicles' });
  await screen.getByRole('textbox').fill('34 xyz 99');
  await expect.element(screen.getByText('"34 XYZ 99" için kayıt bulunamadı')).toBeVisible();
  await screen.getByRole('button', { name: 'Aracı Kabul Et' }).click();
  // The message shows the plate in capitals, but the intake receives the text as it was typed,
  // with its spaces encoded.
  await expect.poll(() => router.current?.location).toBe('/intake?plate=34%20xyz%2099');
});

test('without the right to open orders, an empty list offers nothing', async () => {
  const { screen } = await startApp({ as: 'employee', at: '/vehicles?q=34XYZ99' });
  await expect.element(screen.getByText('"34 XYZ 99" için kayıt bulunamadı')).toBeVisible();
  // The pattern covers the button as well as the hint in words. The message is awaited first, as
  // both would also be absent from a page that has not loaded yet.
  await expect.element(screen.getByText(/Aracı Kabul Et|kabul edip/)).not.toBeInTheDocument();
});
