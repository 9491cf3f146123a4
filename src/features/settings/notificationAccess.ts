/*
 * Derives from the member's access and the workshop's settings which kinds of events may concern
 * the member. Nothing is stored, so the answer is as fresh as the user and business passed in.
 */
import type { Business } from '~/domain/entities/Business';
import type { NotificationAccess } from '~/domain/entities/NotificationCategory';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { User } from '~/domain/entities/User';
import { canOrderParts } from '~/features/parts_suppliers/canOrderParts';
import { QuoteAccess } from '~/features/quotes/QuoteAccess';

/**
 * The workshop must have loyalty switched on and available, and the member must be allowed to edit
 * payments. Without a business the result is false, never undefined.
 */
export const loyaltyNotificationAccess = (user: User | undefined, business: Business | undefined): boolean =>
  business?.loyalty === true && business.loyaltyAvailable && RolePermissions.canEditPayments(user?.access);

/** Which events can concern the member at all. */
export const notificationAccess = (user: User | undefined, business: Business | undefined): NotificationAccess => ({
  tradeChange: RolePermissions.canRequestTradeChange(user?.access),
  requestsView: RolePermissions.canViewQuoteRequests(user?.access),
  loyalty: loyaltyNotificationAccess(user, business),
  quotes: QuoteAccess.canView(user, business),
  partsOrdering: business?.supplierNetwork === true && canOrderParts(user),
});
