import { type AppLocation, parseLocation } from '~/core/router/AppLocation';
import { isCustomerPath } from '~/core/router/isCustomerPath';
import type { Business } from '~/domain/entities/Business';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { User } from '~/domain/entities/User';
import { legalGateLocation, legalGateReturnTo } from '~/features/legal/legalGateLocation';
import { partNetworkVisible } from '~/features/part_network/partNetworkVisible';
import { QuoteAccess } from '~/features/quotes/QuoteAccess';

/** What the guards know at the moment of a move. */
export interface Guarded {
  /** The session or the app mode is still being read. */
  readonly starting: boolean;
  readonly user?: User;
  readonly business?: Business;
  readonly customerModeEnabled: boolean;
  readonly mode?: 'business' | 'customer';
  /** Nothing waits for the member's acceptance. */
  readonly legalClear: boolean;
}

const OPEN_TO_ALL = ['/login', '/join', '/forgot-password', '/reset-password', '/kvkk'];
const BOOKINGS = ['/appointment-requests', '/bookings', '/booking-settings'];

const isBelow = (path: string, parent: string) => path === parent || path.startsWith(`${parent}/`);
const _isLegalDocPath = (path: string) => isBelow(path, '/legal-docs');
const isOpenToAll = (path: string) => OPEN_TO_ALL.includes(path) || _isLegalDocPath(path);
/** What a member may read before he accepts it. */
const isOpenAtGate = (path: string) => path === '/kvkk' || _isLegalDocPath(path);
const warning = (code: string) => `/dashboard?uyari=${code}`;

/** Where to go instead of `at`; none when it may be shown. Most pages ask for the member's right themselves. */
export function redirect(at: AppLocation, state: Guarded): string | undefined {
  const target = guarded(at, state);
  return state.user && state.business ? throughLegalGate(at, target, state) : target;
}

/** Whether a page can't be shown yet: before the start is over, somebody has signed in or texts are accepted. */
export function mustWait({ path }: AppLocation, state: Guarded): boolean {
  if (state.starting) return true;
  if (state.customerModeEnabled && isCustomerPath(path)) return false;
  return state.user && state.business ? !state.legalClear && !isOpenAtGate(path) : !isOpenToAll(path);
}

function guarded({ path, location }: AppLocation, state: Guarded): string | undefined {
  const { starting, user, business, customerModeEnabled, mode } = state;
  const signedIn = user !== undefined && business !== undefined;
  if (starting) return path === '/splash' ? undefined : '/splash';
  if (isCustomerPath(path)) {
    if (customerModeEnabled) return undefined;
    return signedIn ? '/dashboard' : '/login';
  }
  if (!signedIn) {
    if (isOpenToAll(path)) return undefined;
    return !customerModeEnabled || mode === 'business' ? '/login' : '/m';
  }
  if (path === '/login') return '/dashboard';
  if (path === '/splash') return customerModeEnabled && mode === 'customer' ? '/m' : '/dashboard';
  return permitted(path, location, user, business);
}

/** The pages of business mode that a member's rights or the workshop's features close. */
function permitted(path: string, location: string, user: User, business: Business): string | undefined {
  const { access } = user;
  if (path.startsWith('/boosts')) return '/notifications';
  if (isBelow(path, '/quote-requests') && !QuoteAccess.canView(user, business)) {
    return warning(business.quoteCenter ? 'teklif-yetki' : 'teklif-kapali');
  }
  if (BOOKINGS.includes(path) && !RolePermissions.canViewQuoteRequests(access)) return warning('randevu-yetki');
  if (['/vehicles/new', '/intake', '/orders/new'].includes(path)) {
    if (!RolePermissions.canCreateOrders(access)) return warning('kayit-yetki');
    return path === '/vehicles/new' ? location.replace(path, () => '/intake') : undefined;
  }
  const closed =
    path.startsWith('/job-pool') ||
    (path === '/loyalty' && !business.loyalty) ||
    (/^\/(parts-suppliers|supplier-orders)/.test(path) && !business.supplierNetwork) ||
    (path === '/part-requests' && !partNetworkVisible(business));
  return closed ? '/dashboard' : undefined;
}

/** Holds a member at the gate while texts wait to be accepted, and sends them on to where they were going after. */
function throughLegalGate(at: AppLocation, target: string | undefined, state: Guarded): string | undefined {
  const going = target === undefined ? at : parseLocation(target);
  const { path, location } = going;
  if (state.customerModeEnabled && isCustomerPath(path)) return target;
  if (state.legalClear) return path === '/legal' ? legalGateReturnTo(going) : target;
  return path === '/legal' || isOpenAtGate(path) ? target : legalGateLocation(location);
}
