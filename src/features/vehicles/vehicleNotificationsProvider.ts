import { family, provider } from '~/core/container';
import { newestFirst } from '~/core/utils/newestFirst';
import { notificationsProvider } from '~/features/providers/notifications';
import { ordersProvider } from '~/features/providers/orders';

/** The messages about all orders of a vehicle, as far as they are there. */
export const vehicleNotificationsProvider = family((vehicleId: string) =>
  provider(
    (ref) => {
      const { value: orders = [] } = ref.watch(ordersProvider(vehicleId));
      const lists = orders.map(({ id }) => ref.watch(notificationsProvider(id)));
      const notifications = lists.flatMap(({ value = [] }) => value);
      return {
        notifications: newestFirst(notifications, ({ createdAt }) => createdAt),
        loading: lists.some(({ hasValue, loading }) => loading && !hasValue),
      };
    },
    { name: 'vehicleNotifications', autoDispose: true },
  ),
);
