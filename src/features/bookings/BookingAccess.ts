import type { Business } from '~/domain/entities/Business';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { User } from '~/domain/entities/User';

/** Who may see the workshop's bookings, and who may say when it takes any. */
export const BookingAccess = {
  canSeeCalendar: (user?: User, business?: Business): boolean =>
    business?.bookingCalendar === true && RolePermissions.canViewQuoteRequests(user?.access),

  canManageSettings: (user?: User, business?: Business): boolean =>
    BookingAccess.canSeeCalendar(user, business) && RolePermissions.canManageClosures(user?.access),
};
