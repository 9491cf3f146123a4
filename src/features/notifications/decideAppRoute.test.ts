import { expect, test } from 'vitest';
import { AppRouteDecision, decideAppRoute } from './decideAppRoute';

const long = `/${'a'.repeat(199)}`;

test.each([
  ['/orders', undefined, 'go, /orders'],
  ['/orders?durum=ready', '/orders', 'go, /orders?durum=ready'],
  ['/m/garaj', '/m', 'go, /m/garaj'],
  ['/orders/7', undefined, 'push, /orders/7'],
  ['/orders/7?takip=1', '/orders/7', 'push, /orders/7?takip=1'],
  ['/orders/7?takip=1', '/orders/7?takip=1', 'stay, /orders/7?takip=1'],
  ['/notifications?x=1', '/notifications', 'stay, /notifications?x=1'],
  ['/m/bildirimler', '/m/bildirimler?x=1', 'stay, /m/bildirimler'],
  ['/boosts/3', '/orders', 'push, /notifications'],
  ['/boosts', '/notifications?x=1', 'stay, /notifications'],
  [long, undefined, `push, ${long}`],
  [`${long}a`, undefined, 'push, /notifications'],
  ['https://example.com/orders', undefined, 'push, /notifications'],
  ['orders', undefined, 'push, /notifications'],
  ['//example.com', undefined, 'push, /notifications'],
  ['/\t/example.com', undefined, 'push, /notifications'],
  ['/\\example.com', undefined, 'push, /notifications'],
  ['/orders/../settings', undefined, 'push, /notifications'],
  ['/orders?next=x://y', undefined, 'push, /notifications'],
])('%j from %s: %s', (target, current, expected) => {
  expect(AppRouteDecision.toText(decideAppRoute(target, current))).toBe(`AppRouteDecision(${expected})`);
});
