/*
 * Follows one vehicle owner from the signed-out inbox through sign-in to the list, and from a
 * tapped notification to the review page of the web site. The app runs against a test world and a
 * test phone, whose records are checked at the end.
 */
import { expect, test } from 'vitest';
import { customerAccountRepositoryProvider } from '~/data/providers/customerAccountRepositoryProvider';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { startApp } from '~/testing/app';

test('what a vehicle owner was told counts as read once it is shown, and a tap leads on', async () => {
  const { screen, container, world, phone } = await startApp({ mode: 'customer', at: '/m/bildirimler' });
  await expect.element(screen.getByText('Bildirimlerin burada durur')).toBeVisible();
  const session = await container.read(customerAccountRepositoryProvider).login('zeynep@example.com', 'ravelo123');
  // The page stays the same: signing in through the controller is enough to replace the invitation
  // with the list.
  await container.read(customerSessionProvider.controller).signIn(session);

  await expect.element(screen.getByText('Randevun onaylandı')).toBeVisible();
  await expect.poll(() => world.customerNotifications.every(({ read }) => read)).toBe(true);
  await screen.getByRole('button', { name: /^Aracın hazır/ }).click();
  await screen.getByRole('button', { name: 'Yorum sayfasını aç' }).click();
  await expect.poll(() => phone.launched).toEqual([`${location.origin}/yorum/l/aydin-oto-7Kq2`]);
  // However often the inbox provider reports a change, one request must do.
  expect(world.requests.filter(({ path }) => path.endsWith('/notifications/read'))).toHaveLength(1);
});
