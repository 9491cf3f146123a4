/*
 * Reads a member's rights from the membership object and compares them. Anything that is no object
 * yields the shared `none`, which grants nothing.
 */
import { integer, isTrue, listOf, onlyFlag, onlyObject, onlyText } from '~/core/utils/json';

/** What a member may do in the current workshop. */
export interface UserAccess {
  /** Keys such as "orders.create". */
  readonly permissions: ReadonlySet<string>;
  readonly isOwner: boolean;
  readonly discountLimitPercent?: number;
  /**
   * Follows `isOwner` unless the membership sends a flag of its own; a sent false holds for owners
   * too.
   */
  readonly canUseWebPanel: boolean;
}

export const UserAccess = {
  /** Of somebody whose membership is not known. */
  none: { permissions: new Set<string>(), isOwner: false, canUseWebPanel: false } as UserAccess,

  fromMembership(membership: unknown): UserAccess {
    const json = onlyObject(membership);
    if (!json) return UserAccess.none;
    const isOwner = isTrue(json.is_owner);
    return {
      permissions: new Set(listOf(json.permissions, onlyText)),
      isOwner,
      discountLimitPercent: integer(json.discount_limit_percent),
      canUseWebPanel: onlyFlag(json.can_use_web_panel) ?? isOwner,
    };
  },

  // Looks at the listed permissions only: being the owner gives no automatic yes here.
  has: (access: UserAccess, permission: string): boolean => access.permissions.has(permission),

  // Sets are equal by identity only, so the keys are compared. With equal sizes, one direction is
  // enough to prove that both hold the same ones.
  equals: (a: UserAccess, b: UserAccess): boolean =>
    a.isOwner === b.isOwner &&
    a.canUseWebPanel === b.canUseWebPanel &&
    a.discountLimitPercent === b.discountLimitPercent &&
    a.permissions.size === b.permissions.size &&
    [...a.permissions].every((permission) => b.permissions.has(permission)),
};
