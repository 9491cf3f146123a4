/*
 * Runs the reminders page in the whole app against a demo world and checks what a tile offers for
 * each state of consent, how a reminder is marked, and where an empty list leads. The tests change
 * the world before the app starts and afterwards read the same object to see what was stored.
 */
import { expect, test } from 'vitest';
import { dataVersionProvider } from '~/core/data/dataVersion';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

/** One reminder that is due today, for a customer who agreed to messages or not, or for nobody known. */
function worldOfOne(consent?: boolean) {
  // Keeps reminder 3 alone, so that a test can ask for the one list item or button without naming
  // which.
  const world = demoWorld();
  world.reminders = world.reminders.filter(({ id }) => id === 3);
  const vehicle = world.vehicles.find(({ id }) => id === world.reminders[0]!.vehicle_id)!;
  const owner = world.customers.find(({ id }) => id === vehicle.customer_id)!;
  // Without a customer on the vehicle there is nobody whose consent could be known, which is a
  // different case from a refusal.
  if (consent === undefined) vehicle.customer_id = null;
  else owner.marketing_consent = consent;
  return world;
}

// Only a refusal takes the message buttons away; an unknown consent shows no pill but still offers
// them.
test.each([
  [true, ['İleti izni var'], ['WhatsApp', 'Kopyala', 'Hatırlatıldı']],
  [false, ['İleti izni yok'], ['Hatırlatıldı']],
  [undefined, [], ['WhatsApp', 'Kopyala', 'Hatırlatıldı']],
])('a message consent of %s shows %j and offers %j', async (consent, pills, actions) => {
  const { screen } = await startApp({ as: 'owner', at: '/reminders', world: worldOfOne(consent) });
  const tile = screen.getByRole('listitem');
  await expect.element(tile.getByText('Bugün')).toBeVisible();
  const buttons = tile.getByRole('button').elements();
  expect(buttons.map(({ textContent }) => textContent)).toEqual(actions);
  expect(
    tile
      .getByText(/^İleti izni/)
      .elements()
      .map(({ textContent }) => textContent),
  ).toEqual(pills);
});

test('the message goes out by WhatsApp, and the reminder is marked once by hand', async () => {
  const { screen, world, phone, atRest } = await startApp({ as: 'owner', at: '/reminders', world: worldOfOne(true) });
  await screen.getByRole('button', { name: 'WhatsApp' }).click();
  expect(phone.launched).toEqual([expect.stringMatching(/^https:\/\/wa\.me\/\?text=Merhaba%2C%2034%20CYR%20215/)]);
  // Once the app has settled, the count must still be 0: sending the message does not mark the
  // reminder.
  await atRest();
  expect(world.reminders[0]!.notified_count).toBe(0);

  // Two quick taps must end in a count of 1, not 2.
  await screen.getByRole('button', { name: 'Hatırlatıldı' }).dblClick();
  await expect.element(screen.getByText('Hatırlatma yapıldı olarak işaretlendi.')).toBeVisible();
  await expect.element(screen.getByText(/ · 1 kez bildirildi/)).toBeVisible();
  expect(world.reminders[0]!.notified_count).toBe(1);
});

test('a reminder that is marked after the page has closed still reloads the others', async () => {
  const { screen, container, network, router } = await startApp({ as: 'owner', at: '/reminders' });
  // The reply is held back by hand, so that the page can be left while the write is still under
  // way.
  const answer = Promise.withResolvers<Response>();
  network.intercept = ({ method }) => (method === 'POST' ? answer.promise : undefined);
  await screen.getByRole('button', { name: 'Hatırlatıldı' }).first().click();
  router.go('/settings');
  await expect.element(screen.getByText('Geri Çağırma')).not.toBeVisible();
  // Read before the reply is released; read later, the number might already include the step that
  // the test waits for.
  const version = container.read(dataVersionProvider);
  answer.resolve(Response.json({ data: { id: 1 } }));
  await expect.poll(() => container.read(dataVersionProvider)).toBe(version + 1);
});

test('with nothing due, the way leads to the vehicles and not back', async () => {
  const world = demoWorld();
  world.reminders = [];
  const { screen, router } = await startApp({ as: 'owner', at: '/reminders', world });
  await expect.element(screen.getByText('0 aktif hatırlatma kuralı')).toBeVisible();
  await screen.getByRole('button', { name: 'Araçlara Git' }).click();
  // The vehicles page replaces this one, so there is nothing to pop back to.
  expect([router.current?.path, router.canPop]).toEqual(['/vehicles', false]);
});
