import {
  filledText,
  isTrue,
  type JsonObject,
  listOf,
  onlyFilledText,
  onlyInteger,
  onlyText,
  text,
} from '~/core/utils/json';
import { type UserRole, userRoleFromKey } from '~/domain/enums/UserRole';

/** A role of the workshop, with what it may do. */
export interface RoleRow {
  readonly key: string;
  /** Of a role that the workshop has made itself. */
  readonly id?: number;
  readonly label: string;
  /** Built in: without a name of its own to change, and never deleted. */
  readonly system: boolean;
  /** Holds every permission, for good. */
  readonly locked: boolean;
  /** A built-in role that the workshop has changed. */
  readonly customized: boolean;
  readonly permissions: readonly string[];
  /** The highest discount that it may give; none: any. */
  readonly discountLimitPercent?: number;
  readonly summary: string;
  readonly memberCount: number;
  /** Whether the signed-in member may change it. */
  readonly editable: boolean;
  /** Whether the signed-in member may give it to others. */
  readonly assignable: boolean;
}

export const RoleRow = {
  /** None without a key. */
  fromJson(json: JsonObject): RoleRow | undefined {
    const key = onlyFilledText(json.key);
    if (!key) return undefined;
    return {
      key,
      id: onlyInteger(json.id),
      label: filledText(json.label) ?? key,
      system: isTrue(json.system),
      locked: isTrue(json.locked),
      customized: isTrue(json.customized),
      permissions: listOf(json.permissions, onlyText),
      discountLimitPercent: onlyInteger(json.discount_limit_percent),
      summary: text(json.summary),
      memberCount: onlyInteger(json.member_count) ?? 0,
      editable: isTrue(json.editable),
      assignable: isTrue(json.assignable),
    };
  },

  role: ({ key }: RoleRow): UserRole => userRoleFromKey(key),
};
