const TILE = 'ravelo://app';

const ROUTES = ['/orders', '/orders?durum=ready', '/orders?durum=waiting_customer_approval', '/dashboard'];

/** The page behind a tap on the tile; none for an address that the tile does not send. */
export function homeWidgetRoute(uri: string): string | undefined {
  return ROUTES.find((route) => uri === TILE + route);
}
