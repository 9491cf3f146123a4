import { useWatch } from '~/core/container';
import type { UserAccess } from '~/domain/entities/UserAccess';
import { currentUserProvider } from './authControllerProvider';

/** Whether the member has a right, such as `RolePermissions.canDelete`. */
export const useRight = (isGiven: (access?: UserAccess) => boolean): boolean =>
  useWatch(currentUserProvider, (user) => isGiven(user?.access));
