/*
 * Refuses one kind of request for each page and expects the page to name the part that could not
 * be loaded, then to recover after a tap on retry. All pages share one running app, so each round
 * puts the network right and leaves the page before the next begins.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../backend/world';

test('what could not be read is missing, not none, and comes back with one tap', async () => {
  const world = demoWorld();
  const { id } = world.serviceOrders.find(({ status }) => status === 'received')!;
  // From the customers' half of the app, so that nothing has been read before.
  const { screen, router, network } = await startApp({ as: 'owner', mode: 'customer', world });
  // The pattern picks the requests to refuse, the rest of the row the headings to be reported. The
  // one ending in \d+$ refuses a single order, such as /service-orders/7, but neither the list nor
  // anything below the order.
  const pages: readonly [at: string, refused: RegExp, ...missing: string[]][] = [
    ['/vehicles/1', /service-orders/, 'Servis durumu'],
    ['/vehicles/1', /customers/, 'Müşteri'],
    ['/customers/1', /statement/, 'Cari özet'],
    [`/orders/${id}`, /vehicles/, 'Araç'],
    [`/orders/${id}/intake`, /service-orders\/\d+$/, 'İş emri'],
    ['/reports', /reports/, 'Ayın karnesi', 'Operasyon raporu'],
    ['/users', /invites/, 'Davetler'],
    ['/referrals', /referrals|rewards/, 'Kazandığınız puanlar', 'Davetleriniz', 'Başarılı referanslar', 'Puanlar'],
  ];
  for (const [at, refused, ...missing] of pages) {
    network.intercept = ({ url }) => (refused.test(url) ? new Response('', { status: 500 }) : undefined);
    router.go(at);
    for (const part of missing) {
      await expect.element(screen.getByText(new RegExp(`^${part} yüklenemedi`))).toBeInTheDocument();
    }
    // Lifted before the tap, or the second try would be refused as well.
    network.intercept = undefined;
    await screen.getByRole('button', { name: 'Tekrar dene' }).first().click();
    await expect.element(screen.getByText(/yüklenemedi/)).not.toBeInTheDocument();
    // Rows may share an address, as the first two do. Without going elsewhere in between, the next
    // go would lead to the page already open.
    router.go('/m/hesap');
  }
});
