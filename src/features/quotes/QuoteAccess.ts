import { RolePermissions } from '~/core/utils/RolePermissions';
import type { Business } from '~/domain/entities/Business';
import type { User } from '~/domain/entities/User';

export const QuoteAccess = {
  /** Whether the member may see customers' quote requests, and the workshop gets any. */
  canView: (user: User | undefined, business: Business | undefined): boolean =>
    user !== undefined && business?.quoteCenter === true && RolePermissions.canViewQuoteRequests(user.access),
};
