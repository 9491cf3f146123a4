import { expect, test } from 'vitest';
import { CrashReporter } from '~/core/monitoring/CrashReporter';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { installPlatform, type Platform } from '~/platform';
import { startApp } from '~/testing/app';
import { memoryLauncher } from '~/testing/memoryPlatform';
import { demoWorld } from '../../../../backend/world';

interface Given {
  customerPhone?: string;
  ownerPhone?: string;
  /** What the phone lacks. */
  platform?: Partial<Platform>;
  /** Part of an address that the server fails to answer at. */
  failing?: string;
}

const noWhatsApp = { urlLauncher: memoryLauncher(async () => false) };
const noShareSheet = { shareSheet: { share: () => Promise.reject(new Error()) } };

test.each<[string, Given, string[], string?]>([
  ['the customer', {}, ['905321112233']],
  ['the owner where the number is hidden', { customerPhone: '0532 *** ** 33' }, ['905334445566']],
  ['the owner where the customer cannot be read', { failing: '/customers/' }, ['905334445566']],
  ['whom the user picks, without a number', { customerPhone: '', ownerPhone: '444' }, ['share sheet']],
  ['whom the user picks, without WhatsApp', { platform: noWhatsApp }, ['share sheet']],
  ['nobody without a link', { failing: 'tracking-link' }, [], 'Takip linki oluşturulamadı. Sunucuda geçici bir hata'],
  [
    'nobody without a way to share',
    { platform: { ...noWhatsApp, ...noShareSheet } },
    [],
    'Paylaşım açılamadı. Linki Takip Linki penceresinden kopyalayıp gönderebilirsiniz.',
  ],
])('a link goes once to %s', async (_, given, receivers, says) => {
  const { customerPhone = '0532 111 22 33', ownerPhone = '05334445566', platform = {}, failing } = given;
  const world = demoWorld();
  const order = world.serviceOrders.find(({ status, customer_id }) => status === 'received' && customer_id)!;
  order.owner_phone = ownerPhone;
  world.customers.find(({ id }) => id === order.customer_id)!.phone = customerPhone;
  const { screen, phone, network, router } = await startApp({ as: 'owner', world });
  installPlatform(platform);
  network.intercept = ({ url }) => (failing && url.includes(failing) ? new Response('', { status: 500 }) : undefined);
  router.go(`/orders/${order.id}?takip=1`);

  const button = screen.getByRole('button', { name: "WhatsApp'tan gönder" });
  const [receiver = ''] = receivers;
  if (receiver.startsWith('90')) {
    await expect.element(screen.getByText(/^Kime: /)).toHaveTextContent(FormatUtils.phone(receiver));
  }
  await button.dblClick();
  if (receivers[0] === 'share sheet') await screen.getByRole('button', { name: 'Paylaş', exact: true }).click();
  await expect.element(button).toBeEnabled();
  const chats = phone.launched.map((url) => new URL(url));
  const texts = [...chats.map(({ searchParams }) => searchParams.get('text')), ...phone.shared.map(({ text }) => text)];
  expect([...chats.map(({ pathname }) => pathname.slice(1)), ...phone.shared.map(() => 'share sheet')]).toEqual(
    receivers,
  );
  for (const text of texts) expect(text).toContain(`: https://ravelo.example/takip/${order.tracking_token} — `);
  if (says) await expect.element(screen.getByText(says)).toBeVisible();

  const traces = CrashReporter.breadcrumbs.filter(({ category }) => category === 'tracking').map(({ data }) => data);
  expect(JSON.stringify(traces)).not.toMatch(/\d|takip/);
});
