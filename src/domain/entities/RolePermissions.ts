import { UserAccess } from './UserAccess';

const needs =
  (...permissions: string[]) =>
  (access?: UserAccess): boolean =>
    access !== undefined && permissions.every((permission) => UserAccess.has(access, permission));

const canManageCustomers = needs('customers.edit');

type CustomerEditScope = 'all' | 'contact' | 'none';

/**
 * What the screens ask about a member's rights. Only the permission keys count, never the role or who owns the
 * workshop, so that a workshop's own roles work like the built-in ones.
 */
export const RolePermissions = {
  canManageUsers: needs('staff.manage'),
  canViewQuoteRequests: needs('quotes.view'),
  canSendQuotes: needs('quotes.send', 'amounts.view'),
  canManageReviews: needs('reviews.reply'),
  canManageShowcase: needs('showcase.manage'),
  canViewReports: needs('reports.view'),
  canViewAmounts: needs('amounts.view'),
  seesAmounts: needs('amounts.view'),
  canEditPayments: needs('payments.edit'),
  canUpdateOrderStatus: needs('orders.status'),
  canCreateOrders: needs('orders.create'),
  canReopenOrder: needs('orders.reopen'),
  canDeliverVehicle: needs('orders.deliver'),
  canEnterOrderAmounts: needs('prices.edit'),
  canAddWorkItems: needs('work_items.manage'),
  canManageVehicles: needs('vehicles.manage'),
  canManageCustomers,
  canSeeCustomerPhone: needs('customers.phone'),
  canDelete: needs('records.delete'),
  canRespondAppointments: needs('appointments.respond'),
  canManageClosures: needs('booking.settings'),
  /** The right to arrange the workshop, which also opens its templates. */
  canRequestTradeChange: needs('workshop.manage'),
  canAccessBusinessSettings: needs('settings.manage'),
  canToggleSharedHistory: needs('shared_history.use'),
  canManageCards: needs('cards.manage'),
  canManageLoyalty: needs('loyalty.manage'),

  /** The scope that the server sent with the customer wins over the member's own right. */
  customerEditScope(access: UserAccess | undefined, sent: string | undefined): CustomerEditScope {
    if (sent === 'all' || sent === 'contact' || sent === 'none') return sent;
    return canManageCustomers(access) ? 'all' : 'none';
  },
};
