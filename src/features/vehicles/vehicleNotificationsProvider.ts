/*
 * Gathers the notifications of a vehicle's latest orders into one list, newest first. It watches
 * the orders, then the notifications of each chosen order, so the result is worked out again as
 * they arrive.
 */
import { family, provider } from '~/core/container';
import { newestFirst } from '~/core/utils/newestFirst';
import { notificationsProvider } from '~/features/providers/notifications';
import { ordersProvider } from '~/features/providers/orders';

interface LatestVisits {
  readonly vehicleId: string;
  /** How many, as each order is asked about by itself. */
  readonly visits: number;
}

/** The messages about a vehicle's latest orders, as far as they are there. */
export const vehicleNotificationsProvider = family(({ vehicleId, visits }: LatestVisits) =>
  provider(
    (ref) => {
      const { value: orders = [] } = ref.watch(ordersProvider(vehicleId));
      const latest = newestFirst(orders, ({ intakeAt }) => intakeAt).slice(0, visits);
      const lists = latest.map(({ id }) => ref.watch(notificationsProvider(id)));
      // A list that has a value is not missing, so its own loading or error is left out of the
      // result.
      const missing = lists.filter(({ hasValue }) => !hasValue);
      // With five orders and `visits` of 3, `isWhole` stays false even when all three lists are
      // there.
      return {
        notifications: newestFirst(
          lists.flatMap(({ value = [] }) => value),
          ({ createdAt }) => createdAt,
        ),
        isWhole: missing.length === 0 && latest.length === orders.length,
        loading: missing.some(({ loading }) => loading),
        error: missing.find(({ error }) => error !== undefined)?.error,
      };
    },
    { name: 'vehicleNotifications', autoDispose: true },
  ),
);
