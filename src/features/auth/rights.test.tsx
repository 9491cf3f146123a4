/*
 * Checks from both ends how the app treats a member's rights. The first test gives a single right
 * and follows the work it allows, from intake to task to photograph. The second gives none and
 * lets the server refuse whatever is sent, to see that its words reach the user and the typed text
 * stays.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../backend/world';

const order = demoWorld().serviceOrders.find(({ status }) => status === 'in_progress')!;
const REFUSAL = 'Bunu bu işletmede yalnızca ustabaşı yapar.';

/** Somebody whose role allows this and nothing else. */
function startWith(permissions: string[], at: string) {
  // The permissions are replaced before the app starts, so the session is opened with the new
  // list. The first membership must be the one that "owner" signs in with.
  const world = demoWorld();
  world.memberships[0]!.permissions = permissions;
  return startApp({ as: 'owner', world, at });
}

test('who only takes cars in registers a new one, writes its task and deletes a blurred photograph', async () => {
  const { screen, world, router } = await startWith(['orders.create'], '/intake');
  // Exact names matter here, because two buttons used further down differ only in one capital
  // letter.
  const press = (name: string) => screen.getByRole('button', { name, exact: true }).click();
  // Typed key by key, as a person would. The plate comes back below as "34 ABC 123", in capitals
  // and with spaces.
  await userEvent.type(screen.getByLabelText('Plaka *'), '34abc123');
  await userEvent.type(screen.getByLabelText('Müşteri adı'), 'Ali Er');
  await screen.getByRole('checkbox', { name: 'KVKK bilgilendirme onayı alındı' }).click();
  await press('Kaydet ve iş emri aç');
  await expect.element(screen.getByText('İş emri açıldı: 34 ABC 123')).toBeVisible();
  // Read after the message is visible, when the order exists in the world; the newest stands last.
  const made = world.serviceOrders.at(-1)!;
  // The order must point to the vehicle and the customer made along with it, not to earlier ones.
  expect(world.vehicles.at(-1)).toMatchObject({ id: made.vehicle_id, customer_id: made.customer_id });

  router.go(`/orders/${made.id}/tasks`);
  await userEvent.type(screen.getByLabelText('Görev başlığı'), 'Balata');
  await press('Görev Oluştur');
  await press('Başlat');
  await expect.element(screen.getByText('Başladı')).toBeVisible();
  expect(world.orderTasks.at(-1)).toMatchObject({ service_order_id: made.id, title: 'Balata', status: 'started' });

  const photo = world.photos.find(({ service_order_id }) => service_order_id)!;
  // With one photograph left, there is a single button to delete it, and the page must end up
  // empty.
  world.photos = [photo];
  router.go(`/photos/capture?vehicleId=${photo.vehicle_id}`);
  await press('Fotoğrafı sil');
  // The second press answers the question that the first one opens.
  await press('Fotoğrafı Sil');
  await expect.element(screen.getByText('Henüz fotoğraf eklenmedi.')).toBeVisible();
  expect(world.photos).toEqual([]);
});

test.each([
  [`/orders/${order.id}/tasks`, { 'Görev başlığı': 'Balata' }, 'Görev Oluştur'],
  [`/orders/${order.id}/parts`, { 'Parça adı': 'Balata' }, 'Parça Ekle'],
  [`/orders/${order.id}/approvals`, { 'Kalem 1 *': 'Balata', 'Tutar (TL) *': '900' }, 'Onay Talebi Oluştur'],
  ['/vehicles/1/reminders', { 'Kilometre (opsiyonel)': '90000' }, 'Kural Ekle'],
  ['/vehicles/1/edit', { Model: 'Doblo' }, 'Güncelle'],
  ['/marketplace', { Hakkında: 'Yirmi yıldır buradayız' }, 'Profili Kaydet'],
])('what the server refuses at %s is told in its own words, and stays typed', async (at, typed, button) => {
  const { screen, network } = await startWith([], at);
  // Set once the app is running. Reading goes through as usual, since undefined leaves a request
  // alone, while anything that writes gets a 403 with this message. The refusal therefore does not
  // depend on the demo server's own checks.
  network.intercept = ({ method }) =>
    method === 'GET' ? undefined : Response.json({ message: REFUSAL }, { status: 403 });
  // The locators are kept beside their texts, so the same fields are filled first and compared
  // after the refusal.
  const fields = Object.entries(typed).map(
    ([label, words]) => [screen.getByLabelText(label, { exact: true }), words] as const,
  );
  for (const [field, words] of fields) await field.fill(words);
  await screen.getByRole('button', { name: button }).click();
  await expect.element(screen.getByText(REFUSAL)).toBeVisible();
  for (const [field, words] of fields) await expect.element(field).toHaveValue(words);
});
