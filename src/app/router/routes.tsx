import { lazyScreen } from '~/core/router/lazyScreen';
import type { Route, RouteNode, Shell } from '~/core/router/routes';
import { routes as appointments } from '~/features/appointments/routes';
import { SplashScreen } from '~/features/auth/presentation/SplashScreen';
import { routes as auth } from '~/features/auth/routes';
import { routes as board } from '~/features/board/routes';
import { routes as bookings } from '~/features/bookings/routes';
import { routes as boosts } from '~/features/boosts/routes';
import { routes as cards } from '~/features/cards/routes';
import { routes as closures } from '~/features/closures/routes';
import { routes as collections } from '~/features/collections/routes';
import { routes as customerActivity } from '~/features/customer_app/activity/routes';
import { routes as customerAuth } from '~/features/customer_app/auth/routes';
import { routes as businessApplication } from '~/features/customer_app/business_application/routes';
import { routes as directory } from '~/features/customer_app/directory/routes';
import { routes as discover } from '~/features/customer_app/discover/routes';
import { routes as garage } from '~/features/customer_app/garage/routes';
import { routes as customerNotifications } from '~/features/customer_app/notifications/routes';
import { routes as workshopProfile } from '~/features/customer_app/profile/routes';
import { routes as customerQuotes } from '~/features/customer_app/quotes/routes';
import { routes as customerSettings } from '~/features/customer_app/settings/routes';
import { routes as customerAccount } from '~/features/customer_app/shell/routes';
import { routes as vault } from '~/features/customer_app/vault/routes';
import { routes as customers } from '~/features/customers/routes';
import { routes as dashboard } from '~/features/dashboard/routes';
import { routes as fieldOps } from '~/features/field_ops/routes';
import { routes as hardware } from '~/features/hardware/routes';
import { routes as jobForms } from '~/features/job_forms/routes';
import { routes as jobPool } from '~/features/job_pool/routes';
import { routes as legal } from '~/features/legal/routes';
import { routes as loginSecurity } from '~/features/login_security/routes';
import { routes as loyalty } from '~/features/loyalty/routes';
import { routes as marketplace } from '~/features/marketplace/routes';
import { routes as notifications } from '~/features/notifications/routes';
import { routes as orderOps } from '~/features/order_ops/routes';
import { routes as partNetwork } from '~/features/part_network/routes';
import { routes as partsSuppliers } from '~/features/parts_suppliers/routes';
import { routes as payments } from '~/features/payments/routes';
import { routes as photos } from '~/features/photos/routes';
import { routes as intake } from '~/features/quick_intake/routes';
import { routes as quotes } from '~/features/quotes/routes';
import { routes as referrals } from '~/features/referrals/routes';
import { routes as reminders } from '~/features/reminders/routes';
import { routes as reports } from '~/features/reports/routes';
import { routes as reviews } from '~/features/reviews/routes';
import { routes as rewards } from '~/features/rewards/routes';
import { routes as search } from '~/features/search/routes';
import { routes as orders } from '~/features/service_orders/routes';
import { routes as settings } from '~/features/settings/routes';
import { routes as sharedHistory } from '~/features/shared_vehicle_history/routes';
import { routes as shifts } from '~/features/shifts/routes';
import { routes as support } from '~/features/support/routes';
import { routes as trades } from '~/features/trades/routes';
import { routes as staff } from '~/features/users_roles/routes';
import { routes as vehicles } from '~/features/vehicles/routes';
import { routes as workTools } from '~/features/work_tools/routes';
import { ComingPage } from '~/ui/ComingPage';

const all: readonly Route[] = [
  { path: '/splash', build: () => <SplashScreen />, entrance: true },
  ...auth,
  ...legal,
  ...dashboard,
  ...reports,
  ...orders,
  ...notifications,
  ...orderOps,
  ...jobForms,
  ...fieldOps,
  ...bookings,
  ...quotes,
  ...marketplace,
  ...appointments,
  ...boosts,
  ...referrals,
  ...rewards,
  ...reviews,
  ...loyalty,
  ...payments,
  ...collections,
  ...board,
  ...closures,
  ...cards,
  ...hardware,
  ...partsSuppliers,
  ...photos,
  ...vehicles,
  ...settings,
  ...trades,
  ...loginSecurity,
  ...intake,
  ...customers,
  ...reminders,
  ...sharedHistory,
  ...shifts,
  ...support,
  ...staff,
  ...workTools,
  ...partNetwork,
  ...search,
  ...jobPool,
  ...discover,
  ...directory,
  ...garage,
  ...vault,
  ...customerAccount,
  ...customerAuth,
  ...customerSettings,
  ...businessApplication,
  ...workshopProfile,
  ...customerActivity,
  ...customerQuotes,
  ...customerNotifications,
];

const tabsOf = (tab: Route['tab']) => all.filter((route) => route.tab === tab);

/** Whoever is signed in needs the services of the app's root as well. */
const frame = (load: () => Promise<Shell['frame']>): Shell['frame'] =>
  lazyScreen(async () => (await Promise.all([load(), import('../RootServices')]))[0], <ComingPage />);

/** Every page of the app, and the two frames of tabs. */
export const routes: readonly RouteNode[] = [
  {
    name: 'business',
    frame: frame(async () => (await import('~/features/shell/presentation/BusinessShell')).BusinessShell),
    routes: tabsOf('business'),
  },
  {
    name: 'customer',
    frame: frame(async () => (await import('~/features/customer_app/shell/presentation/CustomerShell')).CustomerShell),
    routes: tabsOf('customer'),
  },
  ...tabsOf(undefined),
];
