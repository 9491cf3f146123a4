import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { path } from '~/core/utils/path';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { currentUserProvider } from '~/features/auth/authControllerProvider';

/** Begins an order for the vehicle; none for members who may not. */
export function useNewOrder(vehicleId: string): (() => void) | undefined {
  const router = useRouter();
  const mayCreate = useWatch(currentUserProvider, (user) => RolePermissions.canCreateOrders(user?.access));
  return mayCreate ? () => void router.push(path`/orders/new?vehicleId=${vehicleId}`) : undefined;
}
