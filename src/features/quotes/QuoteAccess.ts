import type { Business } from '~/domain/entities/Business';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { User } from '~/domain/entities/User';
import { UserAccess } from '~/domain/entities/UserAccess';

const maySend = (user: User | undefined) => user !== undefined && UserAccess.has(user.access, 'quotes.send');

/** What the member may do with customers' quote requests. */
export const QuoteAccess = {
  /** Whether the member may see them, and the workshop gets any. */
  canView: (user: User | undefined, business: Business | undefined): boolean =>
    user !== undefined && business?.quoteCenter === true && RolePermissions.canViewQuoteRequests(user.access),

  canViewAmounts: (user: User | undefined, business: Business | undefined): boolean =>
    user !== undefined && business !== undefined && RolePermissions.canViewAmounts(user.access),

  canSend: (user: User | undefined, business: Business | undefined): boolean =>
    QuoteAccess.canView(user, business) && RolePermissions.canSendQuotes(user?.access),

  canBlockCustomers: (user: User | undefined, business: Business | undefined): boolean =>
    QuoteAccess.canView(user, business) && maySend(user),

  /** Why a member who may not send offers can't. */
  cannotSendText: (user: User | undefined): string =>
    maySend(user)
      ? 'Teklif vermek için tutarları görme yetkisi de gerekir; hesabınızda bu yetki yok.'
      : 'Teklif verme yetkiniz yok. Yetki için işletme sahibinize başvurun.',
};
