import { stateProvider } from '~/core/container';

/** The order that was opened last on this phone, for the dashboard to point out. */
export const recentlyOpenedOrderIdProvider = stateProvider<string | undefined>(() => undefined, {
  name: 'recentlyOpenedOrderId',
});
