/*
 * Pins down what a tap on a message opens and how paths of the web site become pages of the app.
 * The first table goes through `pushRouteFor`, which tries the customer's route, then the
 * workshop's, then the inbox; the second asks `customerRouteForPath` directly.
 */
import { expect, test } from 'vitest';
import { customerRouteForPath } from '~/features/customer_app/notifications/customerRouteForPath';
import { pushRouteFor } from './pushRouteFor';

/**
 * With the slash this makes 200 characters, which still pass; one more leads to the inbox.
 */
const longest = `/${'a'.repeat(199)}`;

test.each([
  [{ route: ' /orders/7 ' }, '/orders/7'],
  [{ route: longest }, longest],
  [{ route: `${longest}a` }, '/notifications'],
  [{ route: '/orders/../account' }, '/notifications'],
  [{ route: 7, path: '/hesabim/randevular' }, '/notifications'],
  [{ event: 'customer.booking', route: '/orders/7' }, '/m/bildirimler'],
  [{ event: 'customer.booking', path: '/hesabim/randevular' }, '/m/randevular'],
])('a tap on %o opens %s', (data, route) => {
  expect(pushRouteFor(data)).toBe(route);
});

// After '/yorum/' six characters are accepted, while five or 129 lead to '/m/yorumlarim'. The
// query is dropped before the path goes into `yol`.
test.each([
  ['/hesabim/randevular/12', '/m/randevular'],
  ['/yorum/aB3-_9?k=1', '/m/yorum-davet?yol=%2Fyorum%2FaB3-_9'],
  ['/yorum/l/aB3-_9', '/m/yorum-davet?yol=%2Fyorum%2Fl%2FaB3-_9'],
  ['/yorum/aB3-_', '/m/yorumlarim'],
  [`/yorum/${'a'.repeat(129)}`, '/m/yorumlarim'],
  ['/hesabim/yorumlar', '/m/yorumlarim'],
  ['/hesabim/araclar/12/belgeler', '/m/garaj/12'],
  ['/hesabim/araclar/abc', '/m/garaj'],
  ['/hesabim/gecmis', '/m/garaj'],
  ['/vitrin-olustur?x=1', '/m/isletme-hesabi'],
  ['/vitrin-olustur/x', '/m/bildirimler'],
  ['/basvuru/9', '/m/isletme-hesabi'],
  ['/hesabim/favoriler', '/m/favoriler'],
  ['/hesabim/teklifler?durum=1', '/m/teklifler'],
  ['/hesabim/teklifler#1', '/m/bildirimler'],
  ['/hesabim/teklifler/4#1', '/m/teklifler/4'],
  ['/isletme/aydin-oto?x=1', '/m/isletme/aydin-oto'],
  ['/isletme/Aydin', '/m/bildirimler'],
  [undefined, '/m/bildirimler'],
])('the page %s of the web site is %s in the app', (path, route) => {
  expect(customerRouteForPath(path)).toBe(route);
});
