import { NotFoundScreen } from '~/core/widgets/NotFoundScreen';
import { AppointmentRequestItem } from '~/features/quick_intake/AppointmentRequestItem';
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
const QuickIntakeScreen = lazyScreen(
  () => import('~/features/quick_intake/presentation/QuickIntakeScreen'),
  'QuickIntakeScreen',
);
const VehicleSearchScreen = lazyScreen(
  () => import('~/features/vehicles/presentation/VehicleSearchScreen'),
  'VehicleSearchScreen',
);
const VehicleDetailScreen = lazyScreen(
  () => import('~/features/vehicles/presentation/VehicleDetailScreen'),
  'VehicleDetailScreen',
);
const VehicleFormScreen = lazyScreen(
  () => import('~/features/vehicles/presentation/VehicleFormScreen'),
  'VehicleFormScreen',
);
const SharedHistoryScreen = lazyScreen(
  () => import('~/features/shared_vehicle_history/presentation/SharedHistoryScreen'),
  'SharedHistoryScreen',
);
const SharedHistorySettingsScreen = lazyScreen(
  () => import('~/features/shared_vehicle_history/presentation/SharedHistorySettingsScreen'),
  'SharedHistorySettingsScreen',
);
const RemindersScreen = lazyScreen(
  () => import('~/features/reminders/presentation/RemindersScreen'),
  'RemindersScreen',
);
const VehicleRemindersScreen = lazyScreen(
  () => import('~/features/reminders/presentation/VehicleRemindersScreen'),
  'VehicleRemindersScreen',
);

/** The tabs of business mode. A tab without a screen yet shows that there is no such page, inside the frame. */
export const businessTabs: Shell = {
  name: 'business',
  frame: BusinessShell,
  routes: [
    { path: '/dashboard', build: ({ path }) => <NotFoundScreen path={path} /> },
    { path: '/vehicles', build: ({ query }) => <VehicleSearchScreen key={query.q} q={query.q} /> },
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
  {
    path: '/intake',
    build: ({ query, extra }) => (
      <QuickIntakeScreen
        plate={query.plate}
        appointmentRequestId={query.appointmentRequestId}
        appointment={AppointmentRequestItem.is(extra) ? extra : undefined}
        customerId={query.customerId}
        camera={query.kamera === '1'}
      />
    ),
  },
  { path: '/vehicles/:id', build: ({ params }) => <VehicleDetailScreen id={params.id ?? ''} /> },
  { path: '/vehicles/:id/edit', build: ({ params }) => <VehicleFormScreen id={params.id ?? ''} /> },
  { path: '/vehicles/:id/reminders', build: ({ params }) => <VehicleRemindersScreen vehicleId={params.id ?? ''} /> },
  { path: '/reminders', build: () => <RemindersScreen /> },
  { path: '/shared-history', build: ({ query }) => <SharedHistoryScreen plate={query.plate} /> },
  { path: '/shared-history/ayarlar', build: () => <SharedHistorySettingsScreen /> },
  { path: '/customers', build: () => <CustomersListScreen /> },
  { path: '/customers/new', build: () => <CustomerFormScreen /> },
  { path: '/customers/:id', build: ({ params }) => <CustomerDetailScreen customerId={params.id ?? ''} /> },
  { path: '/customers/:id/edit', build: ({ params }) => <CustomerFormScreen customerId={params.id ?? ''} /> },
];
