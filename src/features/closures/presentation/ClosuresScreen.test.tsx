import { expect, test } from 'vitest';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { startApp } from '~/testing/app';
// Their code is there before the first test begins to wait for it.
import './ClosuresScreen';
import '~/features/dashboard/presentation/DashboardScreen';

type App = Awaited<ReturnType<typeof startApp>>;

const press = ({ screen }: App, name: string) => screen.getByRole('button', { name, exact: true }).click();
const closures = ({ world }: App, method: string) =>
  world.requests.filter((request) => request.method === method && request.path.includes('/business/closures'));

test('days are closed once, seen on the dashboard, and opened again', async () => {
  const app = await startApp({ as: 'owner', at: '/settings' });
  const { screen, world, network, container, router } = app;
  const today = IstanbulTime.today();
  world.appointmentRequests = [];
  await screen.getByRole('button', { name: /^Kapalı günler/ }).click();
  await press(app, 'Ekle');
  await expect.element(screen.getByText('Başlangıç ve bitiş tarihini seçin.')).toBeVisible();
  await app.atRest();
  expect(closures(app, 'POST')).toEqual([]);

  await press(app, 'Tarih seç');
  await press(app, FormatUtils.longDate(today));
  await press(app, 'Seç');
  const range = screen.getByRole('button', { name: FormatUtils.dayMonth(today), exact: true });
  const note = screen.getByRole('textbox', { name: /^Not/ });
  await note.fill('Sayım');
  network.deaf = true;
  await press(app, 'Ekle');
  await expect.element(screen.getByRole('alert')).toBeVisible();
  network.deaf = false;
  // As a push message would.
  bumpDataVersionRef(container);
  await expect.poll(() => closures(app, 'GET').length).toBeGreaterThan(1);
  await expect.element(note).toHaveValue('Sayım');
  await expect.element(range).toBeVisible();

  await press(app, 'Ekle');
  await expect.element(screen.getByText('Kapalı gün eklendi.')).toBeVisible();
  await expect.element(note).toHaveValue('');
  expect(world.closures.filter(({ reason }) => reason === 'Sayım')).toHaveLength(1);
  router.go('/dashboard');
  await expect.element(screen.getByText(`Bugün kapalı (Tatil · ${FormatUtils.dayMonth(today)})`)).toBeInTheDocument();

  await screen.getByRole('button', { name: 'Kapalı günler' }).click();
  await press(app, 'Bugünden itibaren açığım');
  await expect.element(screen.getByText('Kapalı gün silindi; bu günlere yeniden randevu alınır.')).toBeVisible();
  await expect.element(screen.getByRole('button', { name: 'Bugünden itibaren açığım' })).not.toBeInTheDocument();
});

test('without the right to it nothing is asked of the server', async () => {
  const app = await startApp({ as: 'manager', at: '/settings/closures' });
  await expect.element(app.screen.getByText(/«Takvim ve müsaitlik» yetkisi gerekir/)).toBeVisible();
  await app.atRest();
  expect(closures(app, 'GET')).toEqual([]);
});
