import { expect, test } from 'vitest';
import { type Locator, page } from 'vitest/browser';
import { scrollerOf } from '~/core/utils/scrollerOf';
import { startApp } from '~/testing/app';
import { demoWorld, type World } from '../../backend/world';

const MANY = 400;

/** A customer with many vehicles; each has an order that is long overdue, and a reminder that is due. */
function worldOfMany(): World {
  const world = demoWorld();
  const [vehicle, order, reminder] = [world.vehicles[0]!, world.serviceOrders[0]!, world.reminders[0]!];
  const many = <T extends object>(row: T) => Array.from({ length: MANY }, (_, i) => ({ ...row, id: 1 + i }));
  world.vehicles = many({ ...vehicle, customer_id: 1 });
  const owed = { status: 'delivered', labor_amount: 100, paid_amount: 0, actual_delivery_at: '2025-03-01T09:00:00Z' };
  world.serviceOrders = many({ ...order, ...owed, customer_id: 1, vehicle_id: 1 });
  world.reminders = many({ ...reminder, vehicle_id: 1 });
  return world;
}

test.each([
  ['/reminders', 'Vadesi Gelenler (30 gün)', undefined],
  ['/collections', `Geciken (${MANY})`, undefined],
  ['/customers/1', 'Servis Geçmişi', undefined],
  ['/vehicles/1', 'Ödenen: ', 'Ödemeler'],
  ['/vehicles/1', 'Giriş: ', 'İş Emirleri'],
])('of hundreds of records behind %s, only those in sight are drawn: %s', async (at, text, tab) => {
  const { screen, atRest } = await startApp({ as: 'owner', at, world: worldOfMany() });
  if (tab) await screen.getByRole('tab', { name: tab }).click();
  await expect.element(screen.getByText(text).first()).toBeVisible();
  await atRest();
  expect(screen.getByRole('listitem').elements().length).toBeLessThan(100);
});

/** Of many, every other one has what a filter asks for, and the first has not. */
function worldOfHalves(): World {
  const world = demoWorld();
  const many = <T extends object, H extends object>(row: T, half: H) =>
    Array.from({ length: MANY }, (_, i) => ({ ...row, ...(i % 2 > 0 && half), id: 1 + i, slug: `${i}` }));
  const [work, shop] = [world.workCatalog[0]!, world.listedWorkshops[0]!];
  const review = world.reviews.find(({ id }) => id === 1)!;
  const [today, earlier] = [world.notifications[0]!, world.notifications.at(-1)!];
  world.workCatalog = many({ ...work, name: 'Fren' }, { name: 'Fren 2' });
  world.reviews = many({ ...review, reply_text: 'Sağ olun.' }, { reply_text: null });
  world.notifications = many({ ...today, read_at: today.created_at }, { ...earlier, read_at: null });
  world.listedWorkshops = many({ ...shop, working_hours: {} }, { working_hours: { 'Her gün': '24 saat açık' } });
  return world;
}

const search = page.getByLabelText('Kalem ara');
const chip = (name: RegExp) => page.getByRole('button', { name });
const segment = (name: RegExp) => page.getByRole('radio', { name });

test.each<[string, narrow: () => Promise<void>, Locator, widen?: () => Promise<void>]>([
  ['/settings/work-prices', () => search.fill('fren 2'), search, () => search.fill('fren')],
  ['/reviews', () => chip(/^Cevap bekleyen/).click(), chip(/^Tümü$/)],
  ['/notifications', () => segment(/^Okunmamış/).click(), segment(/^Tümü$/)],
  ['/m/liste', () => chip(/^Şu an açık$/).click(), chip(/^Şu an açık$/)],
])('%s: what widens the list stays under the finger', async (at, narrow, control, widen = () => control.click()) => {
  const { atRest } = await startApp({ as: 'owner', customer: 1, at, world: worldOfHalves() });
  await expect.element(control).toBeVisible();
  await narrow();
  await atRest();
  const top = () => control.element().getBoundingClientRect().top;
  scrollerOf(control.element() as HTMLElement)!.scrollTop += top() - 60;
  await atRest();
  const before = top();
  await widen();
  await atRest();
  expect([before, top()]).toEqual([before, before]);
});
