import { NotFoundScreen } from '~/core/widgets/NotFoundScreen';
import { lazyScreen } from '../lazyScreen';
import type { Route, Shell } from '../routes';

const CustomerShell = lazyScreen(
  () => import('~/features/customer_app/shell/presentation/CustomerShell'),
  'CustomerShell',
);
const CustomerAccountScreen = lazyScreen(
  () => import('~/features/customer_app/shell/presentation/CustomerAccountScreen'),
  'CustomerAccountScreen',
);

/** The tabs of customer mode. A tab without a screen yet shows that there is no such page, inside the frame. */
export const customerTabs: Shell = {
  name: 'customer',
  frame: CustomerShell,
  routes: [
    { path: '/m', build: ({ path }) => <NotFoundScreen path={path} /> },
    { path: '/m/garaj', build: ({ path }) => <NotFoundScreen path={path} /> },
    { path: '/m/hesap', build: () => <CustomerAccountScreen /> },
  ],
};

/** Customer pages that cover the whole window. */
export const customerPages: readonly Route[] = [];
