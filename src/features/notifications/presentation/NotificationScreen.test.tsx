import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

/** An order that was just taken in, its customer changed as given. */
function worldWith(customer: object) {
  const world = demoWorld();
  const order = world.serviceOrders.find(({ status, customer_id }) => status === 'received' && customer_id)!;
  const changed = { full_name: 'Ayşe Kaya', phone: '0532 111 22 33', email: 'ayse@posta.example', kvkk_consent: true };
  Object.assign(world.customers.find(({ id }) => id === order.customer_id)!, changed, customer);
  world.customerMessages = [];
  return { world, order, at: `/orders/${order.id}/notify` };
}

type App = Awaited<ReturnType<typeof startApp>>;

const button = ({ screen }: App, name: string) => screen.getByRole('button', { name });
const message = ({ screen }: App) => screen.getByLabelText('Mesaj Önizleme (düzenlenebilir)');
const sent = ({ world }: App) => world.customerMessages.map(({ channel, template_type }) => [channel, template_type]);

test('a message is edited, gets its link, is noted once, and opens the chat', async () => {
  const { world, order, at } = worldWith({});
  const app = await startApp({ as: 'owner', at, world });
  await expect.element(message(app)).toHaveValue(expect.stringMatching(/Merhaba Ayşe Kaya, .*\[takip linki/));
  const marker = '[takip linki gönderirken eklenir]';
  await message(app).fill(`Hoş geldiniz! ${marker} ${marker}`);
  await button(app, 'WhatsApp ile Gönder').dblClick();
  await expect.poll(() => app.phone.launched).toHaveLength(1);
  const chat = new URL(app.phone.launched[0]!);
  const link = `https://ravelo.example/takip/${order.tracking_token}`;
  expect([chat.pathname, chat.searchParams.get('text')]).toEqual(['/905321112233', `Hoş geldiniz! ${link} ${link}`]);
  expect(sent(app)).toEqual([['whatsapp', 'vehicle_received']]);
  await expect.element(app.screen.getByText('WhatsApp • WhatsApp Açıldı')).toBeVisible();
  await expect.element(message(app)).toHaveValue(`Hoş geldiniz! ${link} ${link}`);
});

test('an e-mail whose reply was lost is not sent again', async () => {
  const { world, at } = worldWith({});
  const app = await startApp({ as: 'owner', at: `${at}?template=workCompleted`, world });
  const { network, backend, screen } = app;
  await expect.element(message(app)).toHaveValue(expect.stringContaining('işlemleri tamamlandı'));
  network.intercept = (request) =>
    request.method === 'POST'
      ? backend.fetch(request).then(() => Promise.reject(new TypeError('Failed to fetch')))
      : undefined;
  await button(app, 'E-posta Gönder').click();
  await expect.element(screen.getByText(/^İnternet bağlantısı yok/)).toBeVisible();
  network.intercept = undefined;
  await button(app, 'E-posta Gönder').click();
  await expect.element(screen.getByText('E-posta gönderildi: ayse@posta.example')).toBeVisible();
  expect(sent(app)).toEqual([['email', 'work_completed']]);
});

test('who has not agreed gets nothing before the member has said so', async () => {
  const { world, at } = worldWith({ kvkk_consent: false });
  const app = await startApp({ as: 'owner', at, world });
  await expect.element(message(app)).toHaveValue(expect.stringContaining('Ayşe Kaya'));
  await button(app, 'E-posta Gönder').click();
  await expect.element(app.screen.getByText(/^Ayşe Kaya için KVKK iletişim onayı kaydı/)).toBeVisible();
  await button(app, 'Vazgeç').click();
  await expect.element(button(app, 'E-posta Gönder')).toBeEnabled();
  expect(sent(app)).toEqual([]);
  await button(app, 'E-posta Gönder').click();
  await button(app, 'Yine de Gönder').click();
  await expect.poll(() => sent(app)).toEqual([['email', 'vehicle_received']]);
});

test.each<[string, object, string, string, string]>([
  ['no address', { email: ' ', kvkk_consent: false }, 'E-posta Gönder', '', 'Müşterinin e-posta adresi yok.'],
  ['no link', {}, 'WhatsApp ile Gönder', 'tracking-link', 'Takip linki oluşturulamadı. Sunucuda geçici bir hata'],
  ['a server that fails', {}, 'E-posta Gönder', 'email-send', 'Sunucuda geçici bir hata'],
])('%s is told, and nothing is sent', async (_, customer, name, failing, says) => {
  const { world, at } = worldWith(customer);
  const app = await startApp({ as: 'owner', at, world });
  await expect.element(message(app)).toHaveValue(expect.stringContaining('Ayşe Kaya'));
  app.network.intercept = ({ url }) =>
    failing && url.includes(failing) ? new Response('', { status: 500 }) : undefined;
  await button(app, name).click();
  await expect.element(app.screen.getByText(says)).toBeVisible();
  expect([sent(app), app.phone.launched]).toEqual([[], []]);
});
