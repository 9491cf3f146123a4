import { expect, test } from 'vitest';
import { parentsOf } from './parentsOf';
import { routes } from './routes';

test.each([
  ['/dashboard', []],
  ['/m', []],
  ['/customers/3?x=1', ['/customers']],
  ['/orders/12/delivery', ['/orders', '/orders/12']],
  ['/users/roles', ['/settings', '/users']],
  ['/supplier-orders/4', ['/settings', '/parts-suppliers', '/supplier-orders']],
  ['/m/kasa', ['/m', '/m/hesap']],
  ['/m/dogrula', ['/m', '/m/hesap']],
  ['/m/isletme/aydin-oto/yorumlar', ['/m', '/m/isletme/aydin-oto']],
  ['/m/sanayi-sitesi/ikitelli', ['/m', '/m/sanayi-siteleri']],
])('%s lies over %j', (location, parents) => {
  expect(parentsOf(routes, location)).toEqual(parents);
});
