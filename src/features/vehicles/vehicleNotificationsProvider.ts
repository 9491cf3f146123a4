import { family, provider } from '~/core/container';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import type { CustomerNotification } from '~/domain/entities/CustomerNotification';
import { notificationsProvider } from '~/features/providers/notifications';
import { ordersProvider } from '~/features/providers/orders';

const newestFirst = (a: CustomerNotification, b: CustomerNotification) =>
  IstanbulTime.compare(b.createdAt, a.createdAt);

/** The messages about all orders of a vehicle, as far as they are there. */
export const vehicleNotificationsProvider = family((vehicleId: string) =>
  provider(
    (ref) => {
      const { value: orders = [] } = ref.watch(ordersProvider(vehicleId));
      const lists = orders.map(({ id }) => ref.watch(notificationsProvider(id)));
      return {
        notifications: lists.flatMap(({ value = [] }) => value).sort(newestFirst),
        loading: lists.some(({ hasValue, loading }) => loading && !hasValue),
      };
    },
    { name: 'vehicleNotifications', autoDispose: true },
  ),
);
