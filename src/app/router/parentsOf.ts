import { parseLocation } from '~/core/router/AppLocation';
import { matchRoute, type RouteNode } from '~/core/router/routes';
import { SIGN_IN_PAGES } from '~/features/customer_app/auth/finishCustomerAuth';

/** Pages that people find below another one than their address says. */
const FOUND_IN: Readonly<Record<string, readonly string[]>> = {
  '/m/hesap': [
    '/m/bildirimler',
    '/m/teklifler',
    '/m/randevular',
    '/m/favoriler',
    '/m/yorumlarim',
    '/m/kasa',
    '/m/isletme-hesabi',
    // It shows whoever has signed in that he has.
    ...SIGN_IN_PAGES,
  ],
  '/m/sanayi-siteleri': ['/m/sanayi-sitesi/:slug'],
  '/parts-suppliers': ['/supplier-orders'],
  '/reports': ['/collections'],
  '/settings': [
    '/board',
    '/cards/credits',
    '/devices',
    '/loyalty',
    '/marketplace',
    '/panel-connect',
    '/part-requests',
    '/parts-suppliers',
    '/referrals',
    '/reviews',
    '/rewards/points',
    '/rewards/redemptions',
    '/rewards/shop',
    '/security/approvals',
    '/security/sessions',
    '/security/web-login',
    '/shared-history',
    '/shift',
    '/support',
    '/team/live',
    '/users',
  ],
};

function parentOf(routes: readonly RouteNode[], location: string): string | undefined {
  const path = matchRoute(routes, location)?.route.path ?? '';
  const home = Object.entries(FOUND_IN).find(([, pages]) => pages.includes(path));
  if (home) return home[0];
  const { path: given } = parseLocation(location);
  const above = given.slice(0, given.lastIndexOf('/'));
  if (!above) return undefined;
  return matchRoute(routes, above) ? above : parentOf(routes, above);
}

/** The pages that lead to one, outermost first: where "back" goes for somebody who came straight to it. */
export function parentsOf(routes: readonly RouteNode[], location: string): readonly string[] {
  const parent = parentOf(routes, location);
  return parent === undefined ? [] : [...parentsOf(routes, parent), parent];
}
