/*
 * Runs the screen of one vehicle's reminder rules in the whole app: adding a rule, picking its
 * date, switching it off, and choosing a type when oil is locked. Vehicle 14 starts with a single
 * rule in the demo world, which is why one test can ask for the switch without a name. Results are
 * checked both on the screen and in what the world has stored or received.
 */
import { expect, onTestFinished, test } from 'vitest';
import { AppClock } from '~/core/utils/AppClock';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

type App = Awaited<ReturnType<typeof startApp>>;

/**
 * The bodies of the requests that changed reminders, in the order in which the world recorded
 * them; reads are left out.
 */
const writes = ({ world }: App) =>
  world.requests.filter(({ method, path }) => method !== 'GET' && path.includes('reminders')).map(({ body }) => body);

test('a rule whose reply was lost is not added twice: once corrected, it stands in for the first', async () => {
  const app = await startApp({ as: 'owner', at: '/vehicles/14/reminders' });
  const { screen, network } = app;
  const rule = (name: string) => screen.getByRole('switch', { name });
  const km = screen.getByLabelText('Kilometre (opsiyonel)');
  const save = screen.getByRole('button', { name: 'Kural Ekle' });
  // Two inputs that must not be saved: a number with a letter in it, and a form with neither date
  // nor kilometres.
  await km.fill('12a');
  await save.click();
  await expect.element(screen.getByText('Tam sayı girin')).toBeVisible();
  await km.fill('');
  await save.click();
  await expect.element(screen.getByText('Hatırlatma için tarih veya kilometre girin.')).toBeVisible();

  await km.fill('120.000');
  // The world still handles the request, but its reply does not arrive. The form keeps its input,
  // as the user cannot know that the rule exists.
  network.deaf = true;
  await save.click();
  await expect.element(screen.getByText(/^İnternet bağlantısı yok/).last()).toBeVisible();
  await expect.element(km).toHaveValue('120.000');

  network.deaf = false;
  await km.fill('12.000');
  // The double tap also checks that one corrected rule is added, not two.
  await save.dblClick();
  await expect.element(rule('Yağ bakımı 12.000 km')).toBeChecked();
  await expect.element(rule('Yağ bakımı 120.000 km')).not.toBeChecked();
  await expect.element(km).toHaveValue('');
  // The pattern fits both "12.000 km" and "120.000 km", so 2 means the lost rule, now switched
  // off, and its successor, with no third one.
  expect(screen.getByRole('switch', { name: /^Yağ bakımı 12/ }).elements()).toHaveLength(2);
});

test('the calendar opens a month ahead and goes from today to two years on', async () => {
  // Already the 16th in Istanbul.
  onTestFinished(AppClock.replace(() => Temporal.Instant.from('2027-03-15T22:30:00Z')));
  const app = await startApp({ as: 'owner', at: '/vehicles/14/reminders' });
  const { screen } = app;
  const day = (name: string) => screen.getByRole('button', { name, exact: true });
  await screen.getByRole('button', { name: 'Tarih seç (opsiyonel)' }).click();
  // Today is 16 March 2027, so a view that opens a month ahead has mid-April in sight.
  await expect.element(day('15 Nisan 2027')).toBeInViewport();
  await expect.element(day('16 Mart 2027')).toBeEnabled();
  await expect.element(day('15 Mart 2027')).toBeDisabled();
  // The last day that can be picked is 15 March 2029, 730 days after today, as 29 February 2028
  // lies between.
  screen.getByRole('heading', { name: 'Mart 2029' }).element().scrollIntoView();
  await expect.element(day('15 Mart 2029')).toBeEnabled();
  await expect.element(day('16 Mart 2029')).toBeDisabled();

  await day('15 Nisan 2027').click();
  await expect.element(day('Tarih: 15.04.2027')).toBeVisible();
  await screen.getByLabelText('Kilometre (opsiyonel)').fill('130.000');
  await screen.getByLabelText('Not (opsiyonel)').fill(' Kış öncesi ');
  await screen.getByRole('button', { name: 'Kural Ekle' }).click();
  // The button has its first label again, so the form was emptied after saving.
  await expect.element(day('Tarih seç (opsiyonel)')).toBeVisible();
  // The kilometres go out as a number without the dot, and the note without its outer spaces.
  expect(writes(app)).toEqual([{ type: 'oil', due_date: '2027-04-15', due_km: 130_000, note: 'Kış öncesi' }]);
});

test('a rule shows what the server holds, not what was tapped', async () => {
  const { screen, network, world } = await startApp({ as: 'owner', at: '/vehicles/14/reminders' });
  const rule = screen.getByRole('switch');
  network.intercept = ({ method }) =>
    method === 'PUT' ? Response.json({ message: 'Kural kilitli.' }, { status: 422 }) : undefined;
  await rule.click();
  await expect.element(screen.getByText('Kural kilitli.')).toBeVisible();
  // The refused change leaves the switch on, as the server still holds the rule as active.
  await expect.element(rule).toBeChecked();

  network.intercept = undefined;
  await rule.click();
  await expect.element(rule).not.toBeChecked();
  expect(world.reminders.find(({ vehicle_id }) => vehicle_id === 14)!.is_active).toBe(false);
});

test('where oil is not offered, the first offered type stands in', async () => {
  const world = demoWorld();
  // Oil is locked, so brake is the first type left to offer.
  world.businesses[0]!.reminder_types = [{ key: 'oil', locked: true }, { key: 'brake' }, { key: 'emission' }];
  const app = await startApp({ as: 'owner', at: '/vehicles/14/reminders', world });
  await app.screen.getByLabelText('Kilometre (opsiyonel)').fill('15000');
  await app.screen.getByRole('button', { name: 'Kural Ekle' }).click();
  await expect.poll(() => writes(app)).toEqual([{ type: 'brake', due_km: 15_000 }]);
});
