/*
 * Checks the checkbox that keeps a vehicle off the waiting room's screen, from the click to the
 * order in the demo backend. One test follows a success, a failure and an answer that differs from
 * the wish; the other tries a role without the right.
 */
import { expect, test } from 'vitest';
import { sets } from '~/data/api/acts';
import { startApp } from '~/testing/app';
import type { DEMO_USERS } from '~/testing/session';

async function openOrder(as: keyof typeof DEMO_USERS) {
  const app = await startApp({ as });
  const order = app.world.serviceOrders.find(({ status }) => status === 'in_progress')!;
  void app.router.push(`/orders/${order.id}`);
  await expect.element(app.screen.getByText('Durum Akışı')).toBeVisible();
  return { ...app, order, box: app.screen.getByRole('checkbox', { name: /^Bekleme salonu ekranında gösterme/ }) };
}

test('a vehicle is kept off the screen in the waiting room, unless the server says otherwise', async () => {
  const { screen, order, box, network } = await openOrder('employee');
  await box.click();
  await expect.poll(() => order.board_hidden).toBe(true);
  await expect.element(box).toBeEnabled();
  await expect.element(box).toBeChecked();

  // Only PUT requests are answered here; the rest still reach the demo backend.
  const answer = (reply: () => Response) => {
    network.intercept = ({ method }) => (method === 'PUT' ? reply() : undefined);
  };
  answer(() => Response.json({}, { status: 500 }));
  await box.click();
  await expect.element(screen.getByText('Kaydedilemedi. Tekrar deneyin.')).toBeVisible();
  // The wish was to uncheck it. After the failure the box is back at the saved value.
  await expect.element(box).toBeChecked();
  // The server accepts the request but keeps the vehicle hidden. Its answer counts, not the click.
  answer(() => Response.json({ data: { board_hidden: true } }));
  await box.click();
  await expect.element(box).toBeEnabled();
  await expect.element(box).toBeChecked();
});

test('who may not move orders on has no say in it', async () => {
  const { box, order, client } = await openOrder('accounting');
  await expect.element(box).not.toBeInTheDocument();
  // Without the box the request can still be made by hand, and the backend has to refuse it too.
  await expect(client.dio.put(`/service-orders/${order.id}`, { board_hidden: true }, sets)).rejects.toMatchObject({
    status: 403,
  });
});
