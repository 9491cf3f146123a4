import { useRouter } from '~/core/router';
import { path } from '~/core/utils/path';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { useRight } from '~/features/auth/useRight';

/** Begins an order for the vehicle; none for members who may not. */
export function useNewOrder(vehicleId: string): (() => void) | undefined {
  const router = useRouter();
  const mayCreate = useRight(RolePermissions.canCreateOrders);
  return mayCreate ? () => void router.push(path`/orders/new?vehicleId=${vehicleId}`) : undefined;
}
