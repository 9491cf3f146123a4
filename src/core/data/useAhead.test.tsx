import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';

test('no page waits for a reply before it asks for what does not hang on that', async () => {
  // From the customers' half of the app, so that nothing has been read before.
  const { router, network } = await startApp({ as: 'owner', customer: 1, mode: 'customer', at: '/m/hesap' });
  const pages: readonly [at: string, ...asked: string[]][] = [
    ['/vehicles/1/edit', 'vehicles/1', 'customers', 'public/vehicle-catalog'],
    ['/vehicles/1/parking', 'vehicles/1/parking-locations', 'parking-zones'],
    ['/orders/162/payment', 'service-orders/162', 'service-orders/162/payment-links'],
    ['/orders/162/tasks', 'service-orders/162/tasks', 'users'],
    ['/orders/162/showcase-pair', 'service-orders/162', 'service-orders/162/photos'],
    ['/marketplace', 'marketplace/profile', 'quote-requests/summary'],
    ['/booking-settings', 'booking-settings', 'booking-closures'],
    ['/devices', 'hardware/orders', 'hardware/products'],
    ['/settings/trades', 'business/trade-change-requests', 'business/genel-servis-verification'],
    ['/m/garaj/1', 'customer-account/garage', 'customer-account/garage/1/book'],
  ];
  for (const [at, ...asked] of pages) {
    const seen: string[] = [];
    network.intercept = ({ url }) => {
      seen.push(new URL(url).pathname.replace('/api/', ''));
      return new Promise(() => {});
    };
    router.go(at);
    await expect.poll(() => seen, { message: at }).toEqual(expect.arrayContaining(asked));
  }
});
