/*
 * Drives the notification settings through the whole app with a simulated network and backend. The
 * tests check that quick changes add up, that a failed one is undone on screen, and that a change
 * which reached the server counts even when its answer was an error.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';

test('each change builds on the one before; one that failed is taken back', async () => {
  const { screen, world, network } = await startApp({ as: 'employee', at: '/settings/notifications' });
  const preferences = () => world.notificationPreferences.get(3);
  const approvals = screen.getByRole('switch', { name: /^Müşteri onayı/ });
  const reviews = screen.getByRole('switch', { name: /^Müşteri yorumları/ });
  const night = screen.getByRole('switch', { name: /^Gece bildirim gelmesin/ });
  // Muted for this employee before anything is chosen. The first save sends the full list, so
  // these become part of the member's own preferences.
  const byRole = ['payment_outstanding', 'daily_summary', 'monthly_card'];

  await approvals.click();
  await reviews.click();
  await night.click();
  // Waits for the controls to be usable again before the stored preferences are read.
  await expect.element(screen.getByRole('button', { name: 'Başlangıç 22:00' })).toBeEnabled();
  expect(preferences()).toEqual({
    muted_events: [...byRole, 'customer_approval_received', 'review_received', 'review_unanswered_reminder'],
    quiet_start: '22:00',
    quiet_end: '08:00',
  });

  // The click below tries to switch reviews back on. As it can't be saved, the switch must return
  // to off, the last stored position.
  network.down = true;
  await reviews.click();
  await expect.element(screen.getByText(/^Tercih kaydedilemedi\. /)).toBeVisible();
  await expect.element(reviews).not.toBeChecked();
});

test('a change that was made although it seemed to fail is no failure', async () => {
  const { screen, network, backend, atRest } = await startApp({ as: 'owner', at: '/settings/notifications' });
  const reviews = screen.getByRole('switch', { name: /^Müşteri yorumları/ });
  await expect.element(reviews).toBeChecked();
  // Lets the PUT take effect in the backend, then answers 500 in its place. Returning undefined
  // leaves other requests alone.
  network.intercept = async (request) => {
    if (request.method !== 'PUT') return undefined;
    await backend.fetch(request);
    return new Response('', { status: 500 });
  };
  await reviews.click();
  await expect.element(reviews).not.toBeChecked();
  // Without this wait the check for the missing message could pass before the message had a chance
  // to appear.
  await atRest();
  await expect.element(screen.getByText(/^Tercih kaydedilemedi\. /)).not.toBeInTheDocument();
});
