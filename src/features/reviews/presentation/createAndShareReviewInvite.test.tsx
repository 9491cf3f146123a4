import { expect, test } from 'vitest';
import { AppSettings } from '~/core/constants/AppSettings';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

test('the customer of a delivered order is asked for a review', async () => {
  const world = demoWorld();
  const order = world.serviceOrders.find(({ status, customer_id }) => status === 'delivered' && customer_id)!;
  world.customers.find(({ id }) => id === order.customer_id)!.email = null;
  const { screen, network, phone } = await startApp({ as: 'owner', at: `/orders/${order.id}`, world });
  const invite = screen.getByRole('button', { name: 'Yorum Daveti' });
  network.intercept = ({ method }) => (method === 'POST' ? new Response('', { status: 500 }) : undefined);
  await invite.click();
  await expect.element(screen.getByText(/^Davet linki oluşturulamadı\. Sunucuda/)).toBeVisible();

  network.intercept = undefined;
  await invite.dblClick();
  await expect.element(screen.getByText(/müşterinin e-posta adresi kayıtlı değil/)).toBeVisible();
  expect(world.requests.filter(({ method }) => method === 'POST')).toHaveLength(1);
  await screen.getByRole('button', { name: 'WhatsApp ile Paylaş' }).click();
  const link = `${AppSettings.webSite}/yorum/${world.reviews.at(-1)!.invite_token}`;
  const text = `Merhaba! Aydın Oto Servis hizmetimizi değerlendirir misiniz? ${link}`;
  await expect.poll(() => phone.launched.map((url) => new URL(url).searchParams.get('text'))).toEqual([text]);
});
