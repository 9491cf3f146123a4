import { enumValues } from '~/core/utils/enums';
import type { Business } from '~/domain/entities/Business';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { UserAccess } from '~/domain/entities/UserAccess';
import { OrderAction } from './OrderAction';

interface Situation {
  readonly order: ServiceOrder;
  readonly access?: UserAccess;
  readonly business?: Business;
}

/** Whatever is not named here is open to everybody. */
const conditions: Partial<Record<OrderAction, (situation: Situation) => boolean>> = {
  status: ({ access }) => RolePermissions.canUpdateOrderStatus(access),
  jobForms: ({ business }) => business !== undefined && business.jobForms.length > 0,
  payment: ({ access }) => RolePermissions.canEditPayments(access),
  delivery: ({ order }) => order.status !== 'delivered',
  reviewInvite: ({ order, access }) => order.status === 'delivered' && RolePermissions.canManageReviews(access),
  approvals: ({ business }) => business?.customerApprovalAvailable === true,
  tracking: ({ access }) => RolePermissions.seesAmounts(access),
};

/** What this member of this workshop may do with the order. */
export const allowedOrderActions = (situation: Situation): ReadonlySet<OrderAction> =>
  new Set(enumValues(OrderAction).filter((action) => conditions[action]?.(situation) ?? true));
