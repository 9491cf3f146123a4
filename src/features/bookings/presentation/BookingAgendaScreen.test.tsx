import { expect, onTestFinished, test } from 'vitest';
import { AppClock } from '~/core/utils/AppClock';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';
import { bookingDayLabel } from '../bookingLabels';
// Their code is there before the first test begins to wait for it.
import '~/features/dashboard/presentation/DashboardScreen';
import './BookingAgendaScreen';

type App = Awaited<ReturnType<typeof startApp>>;

const answers = ({ world }: App) =>
  world.requests
    .filter(({ path }) => path.includes('/booking/'))
    .map(({ path, body }) => [path.split('/').at(-1), body]);

const NOON = Temporal.Instant.from('2027-03-15T09:00:00Z');

/** It is noon: one of the demo's customers came a minute ago, two others are to come in a minute. */
function worldAtNoon() {
  onTestFinished(AppClock.replace(() => NOON));
  const world = demoWorld();
  const booked = world.appointmentRequests.filter(({ slot_state }) => slot_state !== null);
  world.appointmentRequests = booked.slice(0, 3).map((request, i) => ({
    ...request,
    slot_at: NOON.add({ minutes: i === 0 ? -1 : 1 }).toString(),
    confirm_deadline_at: NOON.add({ minutes: 40 }).toString(),
  }));
  return world;
}

test("from the dashboard to today's bookings: one is confirmed, another turned away with a reason", async () => {
  const app = await startApp({ as: 'manager', world: worldAtNoon() });
  const { screen } = app;
  await screen.getByRole('button', { name: 'Bugün 3 randevu · 1 onay bekliyor' }).click();
  await expect.element(screen.getByText('Saati geçti')).toBeVisible();
  await expect.element(screen.getByText('Yanıt için 40 dk')).toBeVisible();
  await screen.getByRole('button', { name: 'Onayla', exact: true }).dblClick();
  await expect.element(screen.getByText('Randevu onaylandı; müşteriye haber verildi.')).toBeVisible();
  expect(answers(app)).toEqual([['confirm', {}]]);

  // What has begun can't be called off any more.
  const cancel = screen.getByRole('button', { name: 'İptal et' });
  await expect.poll(() => cancel.elements().length).toBe(2);
  await cancel.first().click();
  const sheet = screen.getByRole('dialog', { name: 'Randevuyu iptal et' });
  await sheet.getByRole('button', { name: 'İptal et' }).click();
  await expect.element(sheet.getByText('Bir neden seçin.')).toBeVisible();
  await sheet.getByRole('radio', { name: 'Usta müsait değil' }).click();
  await sheet.getByRole('textbox').fill(' Yarın gelir misiniz? ');
  // Meanwhile the customer takes another hour.
  for (const request of app.world.appointmentRequests.slice(1)) {
    Object.assign(request, { slot_at: NOON.add({ minutes: 3 }).toString() });
  }
  await sheet.getByRole('button', { name: 'İptal et' }).click();
  await expect.element(sheet.getByText(/12:03/)).toBeVisible();
  await sheet.getByRole('button', { name: 'İptal et' }).click();
  await expect.poll(() => cancel.elements().length).toBe(1);
  expect(answers(app).at(-1)).toEqual(['cancel', { reason: 'staff_unavailable', message: 'Yarın gelir misiniz?' }]);

  await cancel.click();
  await sheet.getByRole('button', { name: 'Kapat' }).click();
  await expect.element(cancel).toBeVisible();
  expect(answers(app)).toHaveLength(2);
});

test('an hour that the customer has moved is not confirmed unseen; what came since the dashboard is there', async () => {
  const world = worldAtNoon();
  const request = world.appointmentRequests.find(({ slot_state }) => slot_state === 'requested')!;
  const app = await startApp({ as: 'manager', world });
  const { screen } = app;
  const card = screen.getByRole('button', { name: 'Bugün 3 randevu · 1 onay bekliyor' });
  await expect.element(card).toBeVisible();
  world.appointmentRequests.push({ ...request, id: 900, customer_name: 'Yeni Müşteri', slot_state: 'declined' });
  await card.click();
  await expect.element(screen.getByText('Yeni Müşteri')).toBeVisible();

  Object.assign(request, { slot_at: NOON.add({ hours: 96 }).toString() });
  const confirm = screen.getByRole('button', { name: 'Onayla', exact: true });
  await confirm.click();
  await expect.element(screen.getByText(/^Bu randevu az önce değişti/)).toBeVisible();
  await expect.element(screen.getByText(/Saat: Cum 19 Mar 12:00/)).toBeVisible();
  expect(answers(app)).toEqual([]);
  await confirm.click();
  await expect.poll(() => answers(app)).toEqual([['confirm', {}]]);
});

test('a week begins with the day that is shown, and keeps it', async () => {
  const { screen, world, atRest } = await startApp({ as: 'owner', at: '/bookings' });
  const range = screen.getByRole('heading', { level: 2 });
  await expect.element(range).toHaveTextContent(/^Bugün · /);
  await screen.getByRole('button', { name: 'Sonraki gün' }).click();
  await expect.element(range).not.toHaveTextContent(/Bugün/);
  const tomorrow = range.element().textContent;
  await screen.getByRole('radio', { name: 'Hafta' }).click();
  await expect.element(range).toHaveTextContent(new RegExp(`^${tomorrow} – `));
  await expect.poll(() => screen.getByRole('heading', { level: 3 }).elements().length).toBe(7);
  await expect.element(screen.getByRole('heading', { name: / · Kapalı$/ }).first()).toBeVisible();
  await screen.getByRole('button', { name: 'Önceki hafta' }).click();
  await screen.getByRole('radio', { name: 'Gün' }).click();
  await atRest();
  const asked = new Set(world.requests.map(({ path }) => path).filter((path) => path.includes('agenda')));
  expect([...asked].map((path) => path.slice(-1))).toEqual(['1', '1', '7', '7', '1']);
});

test('left open overnight, it shows the new day', async () => {
  const { screen, phone } = await startApp({ as: 'owner', at: '/bookings' });
  const range = screen.getByRole('heading', { level: 2 });
  await expect.element(range).toHaveTextContent(`Bugün · ${bookingDayLabel(IstanbulTime.today())}`);
  const morning = AppClock.now().add({ hours: 24 });
  onTestFinished(AppClock.replace(() => morning));
  phone.resume();
  await expect.element(range).toHaveTextContent(`Bugün · ${bookingDayLabel(IstanbulTime.today())}`);
});

test('without the right to answer there is nothing to press; without the calendar, nothing to see', async () => {
  const world = worldAtNoon();
  const manager = world.memberships.find(({ role }) => role === 'manager')!;
  manager.permissions = ['quotes.view'];
  const app = await startApp({ as: 'manager', at: '/bookings', world });
  await expect.element(app.screen.getByText('Onay bekliyor')).toBeVisible();
  await expect.element(app.screen.getByRole('button', { name: /^Onayla|^İptal|^Takvim/ })).not.toBeInTheDocument();
  await app.screen.unmount();

  world.businesses[0]!.platform_capabilities = {};
  const { screen } = await startApp({ as: 'owner', at: '/bookings', world });
  await expect.element(screen.getByText('Takvimden randevu şu an kullanılamıyor.')).toBeVisible();
});
