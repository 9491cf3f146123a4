import { NotFoundScreen } from '~/core/widgets/NotFoundScreen';
import { lazyScreen } from '../lazyScreen';
import type { Route, Shell } from '../routes';

const BusinessShell = lazyScreen(() => import('~/features/shell/presentation/BusinessShell'), 'BusinessShell');
const SettingsScreen = lazyScreen(() => import('~/features/settings/presentation/SettingsScreen'), 'SettingsScreen');
const LegalDocumentsScreen = lazyScreen(
  () => import('~/features/legal/presentation/LegalDocumentsScreen'),
  'LegalDocumentsScreen',
);
const LegalDocumentReaderScreen = lazyScreen(
  () => import('~/features/legal/presentation/LegalDocumentReaderScreen'),
  'LegalDocumentReaderScreen',
);
const CustomersListScreen = lazyScreen(
  () => import('~/features/customers/presentation/CustomersListScreen'),
  'CustomersListScreen',
);
const CustomerFormScreen = lazyScreen(
  () => import('~/features/customers/presentation/CustomerFormScreen'),
  'CustomerFormScreen',
);
const CustomerDetailScreen = lazyScreen(
  () => import('~/features/customers/presentation/CustomerDetailScreen'),
  'CustomerDetailScreen',
);

/** The tabs of business mode. A tab without a screen yet shows that there is no such page, inside the frame. */
export const businessTabs: Shell = {
  name: 'business',
  frame: BusinessShell,
  routes: [
    { path: '/dashboard', build: ({ path }) => <NotFoundScreen path={path} /> },
    { path: '/vehicles', build: ({ path }) => <NotFoundScreen path={path} /> },
    { path: '/orders', build: ({ path }) => <NotFoundScreen path={path} /> },
    { path: '/reports', build: ({ path }) => <NotFoundScreen path={path} /> },
    { path: '/settings', build: () => <SettingsScreen /> },
  ],
};

/** Business pages that cover the whole window. A literal segment stands before a parameter in the same place. */
export const businessPages: readonly Route[] = [
  { path: '/legal-docs', build: () => <LegalDocumentsScreen /> },
  {
    path: '/legal-docs/:key',
    build: ({ params, query }) => <LegalDocumentReaderScreen documentKey={params.key ?? ''} title={query.baslik} />,
  },
  { path: '/customers', build: () => <CustomersListScreen /> },
  { path: '/customers/new', build: () => <CustomerFormScreen /> },
  { path: '/customers/:id', build: ({ params }) => <CustomerDetailScreen customerId={params.id ?? ''} /> },
  { path: '/customers/:id/edit', build: ({ params }) => <CustomerFormScreen customerId={params.id ?? ''} /> },
];
