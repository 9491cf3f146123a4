import { stateProvider } from '~/core/container';
import { memberProvider } from '~/features/auth/authControllerProvider';

/** The order that the member has opened last on this phone, for the dashboard to point out. */
export const recentlyOpenedOrderIdProvider = stateProvider<string | undefined>(
  (ref) => {
    ref.watch(memberProvider);
    return undefined;
  },
  { name: 'recentlyOpenedOrderId', autoDispose: false },
);
