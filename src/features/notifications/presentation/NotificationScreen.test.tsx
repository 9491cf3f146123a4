import { expect, test } from 'vitest';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { latestOrderProvider, orderProvider } from '~/features/providers/orders';
import { installPlatform } from '~/platform';
import { restartApp, startApp } from '~/testing/app';
import { memoryLauncher } from '~/testing/memoryPlatform';
import { demoWorld } from '../../../../backend/world';

/** An order that was just taken in, without work and parts so far, its customer changed as given. */
function worldWith(customer: object) {
  const world = demoWorld();
  const order = world.serviceOrders.find(({ status, customer_id }) => status === 'received' && customer_id)!;
  const changed = { full_name: 'Ayşe Kaya', phone: '0532 111 22 33', email: 'ayse@posta.example', kvkk_consent: true };
  Object.assign(world.customers.find(({ id }) => id === order.customer_id)!, changed, customer);
  Object.assign(world, { customerMessages: [], workItems: [], orderParts: [] });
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

test('a chat that does not open is noted all the same, and its text can be copied', async () => {
  const { world, at } = worldWith({});
  const app = await startApp({ as: 'owner', at, world });
  await expect.element(message(app)).toHaveValue(expect.stringContaining('Ayşe Kaya'));
  installPlatform({ urlLauncher: memoryLauncher(async () => false) });
  await button(app, 'WhatsApp ile Gönder').click();
  await expect.element(app.screen.getByText('WhatsApp açılamadı; mesaj kopyalanamadı.')).toBeVisible();
  await button(app, 'Tekrar dene').click();
  await expect.element(app.screen.getByText(/^WhatsApp açılamadı; mesaj kopyalandı/)).toBeVisible();
  expect(app.phone.copied).toEqual([expect.stringContaining('Ayşe Kaya')]);
  expect(sent(app)).toEqual([['whatsapp', 'vehicle_received']]);
});

test('what a colleague was paid meanwhile is not asked for again, and edited text stays', async () => {
  const { world, order, at } = worldWith({});
  Object.assign(order, { labor_amount: 1000, parts_amount: 0, discount_amount: 0, paid_amount: 0 });
  const app = await startApp({ as: 'owner', at: `/orders/${order.id}`, world });
  app.phone.preferences.entries.set('notif.signatureEnabled', true).set('notif.signatureText', 'Kemal Usta');
  await expect.poll(() => app.container.read(orderProvider(String(order.id))).value).toBeDefined();
  order.paid_amount = 400;
  void app.router.push(`${at}?template=paymentReminder`);
  await expect.element(message(app)).toHaveValue(expect.stringMatching(/ödemeniz 600 TL.*\n\nKemal Usta$/s));
  order.paid_amount = 900;
  bumpDataVersionRef(app.container);
  await expect.element(message(app)).toHaveValue(expect.stringContaining('ödemeniz 100 TL'));
  order.paid_amount = 950;
  await button(app, 'WhatsApp ile Gönder').click();
  await expect.element(app.screen.getByText('Kalan tutar bu arada değişti: ₺50')).toBeVisible();
  expect(app.phone.launched).toEqual([]);
  await expect.element(message(app)).toHaveValue(expect.stringContaining('ödemeniz 50 TL'));
  await button(app, 'WhatsApp ile Gönder').click();
  await expect.poll(() => app.phone.launched).toHaveLength(1);
  await message(app).fill('Borcunuz 100 TL');
  order.paid_amount = 1000;
  bumpDataVersionRef(app.container);
  await expect.poll(() => app.container.read(latestOrderProvider(String(order.id))).value?.paidAmount).toBe(1000);
  await expect.element(message(app)).toHaveValue('Borcunuz 100 TL');

  const next = await restartApp(app, { as: 'owner' });
  await expect.element(message(next)).toHaveValue('Borcunuz 100 TL');
  await button(next, 'WhatsApp ile Gönder').click();
  await expect.element(next.screen.getByText('Kalan tutar bu arada değişti: ₺0')).toBeVisible();
  await message(next).fill('Borcunuz 0 TL. 0 (212) 555 01 01');
  order.labor_amount = 1500;
  await button(next, 'WhatsApp ile Gönder').click();
  await expect.element(next.screen.getByText('Kalan tutar bu arada değişti: ₺500')).toBeVisible();
  expect(next.phone.launched).toEqual([]);
  await message(next).fill('Toplam 1.500 TL, 1.000 TL ödediniz, kalan 500 TL');
  await button(next, 'WhatsApp ile Gönder').click();
  await expect.poll(() => next.phone.launched).toHaveLength(1);
  await message(next).fill('Takip: https://ravelo.example/takip/f-0-c');
  await button(next, 'WhatsApp ile Gönder').click();
  await expect.poll(() => next.phone.launched).toHaveLength(2);
});

test('a message that comes back is about the same occasion, with what is still to be paid by now', async () => {
  const { world, order, at } = worldWith({});
  Object.assign(order, { labor_amount: 1000, parts_amount: 0, discount_amount: 0, paid_amount: 0 });
  const app = await startApp({ as: 'owner', at, world });
  await message(app).fill('Merhaba');
  await button(app, 'Araç Hazır').click();
  await expect.element(message(app)).toHaveValue(expect.stringContaining('Kalan ödeme: 1.000 TL'));
  order.paid_amount = 400;
  const next = await restartApp(app, { as: 'owner' });
  await expect.element(message(next)).toHaveValue(expect.stringContaining('Kalan ödeme: 600 TL'));
  await button(next, 'E-posta Gönder').click();
  await expect.poll(() => sent(next)).toEqual([['email', 'vehicle_ready']]);
});

test('no sum is named while the price lacks some of the work, and whoever may see it is told why', async () => {
  const { world, order, at } = worldWith({});
  const [work] = demoWorld().workItems;
  const add = (id: number, total: number) =>
    world.workItems.push({ ...work!, id, total, service_order_id: order.id, status: 'done' });
  add(1, 1000);
  Object.assign(order, { labor_amount: 1000, parts_amount: 0, discount_amount: 0, paid_amount: 0 });
  const app = await startApp({ as: 'owner', at: `${at}?template=vehicleReady`, world });
  await expect.element(message(app)).toHaveValue(expect.stringContaining('Kalan ödeme: 1.000 TL'));
  // By a colleague without the right to write the labour amount.
  add(2, 6000);
  bumpDataVersionRef(app.container);
  await expect.element(message(app)).toHaveValue(expect.stringContaining('teslime hazır. Sizi bekliyoruz.'));
  const reason = app.screen.getByText(/^Kalan tutar yazılmadı: .* «İndirim» alanına girin\.$/);
  await expect.element(reason).toBeVisible();
  // The kuruş were left out.
  order.labor_amount = 7000;
  world.workItems[0]!.total = 1000.5;
  bumpDataVersionRef(app.container);
  await expect.element(message(app)).toHaveValue(expect.stringContaining('Kalan ödeme: 7.000 TL'));
  await expect.element(reason).not.toBeInTheDocument();
  // An estimate, or a price that was haggled down: nobody can tell.
  order.labor_amount = 6500;
  bumpDataVersionRef(app.container);
  await expect.element(message(app)).toHaveValue(expect.stringContaining('teslime hazır. Sizi bekliyoruz.'));
  Object.assign(order, { labor_amount: 7000.5, discount_amount: 500.5 });
  bumpDataVersionRef(app.container);
  await expect.element(message(app)).toHaveValue(expect.stringContaining('Kalan ödeme: 6.500 TL'));
  // More work that nobody has entered.
  world.approvals.push({ ...world.approvals[0]!, id: 3, service_order_id: order.id, status: 'approved', amount: 8000 });
  bumpDataVersionRef(app.container);
  await expect.element(message(app)).toHaveValue(expect.stringContaining('teslime hazır. Sizi bekliyoruz.'));
});

test('whoever edits the text is told that an e-mail has that of the template', async () => {
  const { world, at } = worldWith({});
  const app = await startApp({ as: 'owner', at, world });
  const note = app.screen.getByText('E-posta bu metinle değil, şablonun kendi metniyle gider.');
  await expect.element(message(app)).toHaveValue(expect.stringContaining('Ayşe Kaya'));
  await expect.element(note).not.toBeInTheDocument();
  await message(app).fill('Merhaba');
  await expect.element(note).toBeVisible();
  await button(app, 'Araç Hazır').click();
  await expect.element(note).not.toBeInTheDocument();
});

test('an e-mail whose reply was lost is not sent again', async () => {
  const { world, at } = worldWith({});
  const app = await startApp({ as: 'owner', at: `${at}?template=workCompleted`, world });
  const { network, screen } = app;
  await expect.element(message(app)).toHaveValue(expect.stringContaining('işlemleri tamamlandı'));
  network.intercept = ({ method }) => {
    network.deaf ||= method === 'POST';
    return undefined;
  };
  await button(app, 'E-posta Gönder').click();
  await expect.element(screen.getByText(/^İnternet bağlantısı yok/)).toBeVisible();
  await button(app, 'WhatsApp ile Gönder').click();
  await expect.poll(() => sent(app)).toHaveLength(2);
  await expect.element(button(app, 'WhatsApp ile Gönder')).toBeEnabled();
  network.intercept = undefined;
  network.deaf = false;
  app.router.go('/dashboard');
  app.router.go(`${at}?template=workCompleted`);
  await expect.element(message(app)).toHaveValue(expect.stringContaining('işlemleri tamamlandı'));
  await button(app, 'E-posta Gönder').click();
  await expect.element(screen.getByText('E-posta gönderildi: ayse@posta.example')).toBeVisible();
  expect(sent(app).sort()).toEqual([
    ['email', 'work_completed'],
    ['whatsapp', 'work_completed'],
  ]);
});

test('who has not agreed gets nothing before the member has said so', async () => {
  const { world, at } = worldWith({ kvkk_consent: false });
  const app = await startApp({ as: 'owner', at, world });
  await expect.element(message(app)).toHaveValue(expect.stringContaining('Ayşe Kaya'));
  await button(app, 'E-posta Gönder').click();
  await expect.element(app.screen.getByText(/^Ayşe Kaya için KVKK iletişim onayı kaydı/)).toBeVisible();
  await button(app, 'Vazgeç').click();
  await expect.element(button(app, 'E-posta Gönder')).toBeEnabled();
  await app.atRest();
  expect(sent(app)).toEqual([]);
  await button(app, 'E-posta Gönder').click();
  await button(app, 'Yine de Gönder').click();
  await expect.poll(() => sent(app)).toEqual([['email', 'vehicle_received']]);
  await button(app, 'WhatsApp ile Gönder').click();
  await button(app, 'Yine de Gönder').click();
  await expect.poll(() => app.phone.launched).toHaveLength(1);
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
  await app.atRest();
  expect([sent(app), app.phone.launched]).toEqual([[], []]);
});
