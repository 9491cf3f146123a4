import { keyOf } from '~/core/container/keyOf';
import { given } from '~/core/utils/given';
import { filledText, type JsonObject, sentFlag, text } from '~/core/utils/json';
import { type UserRole, userRoleFromKey } from '~/domain/enums/UserRole';
import { UserAccess } from './UserAccess';

/** A member of the workshop's staff. */
export interface User {
  readonly id: string;
  readonly businessId: string;
  readonly fullName: string;
  readonly phone: string;
  readonly email?: string;
  readonly role: UserRole;
  readonly isActive: boolean;
  /** The membership's own role key; a custom role's begins with "custom:". */
  readonly roleKey?: string;
  readonly roleLabel?: string;
  readonly access: UserAccess;
  /** Whether the signed-in member may manage this one. Known in the staff list only, like `isBusinessOwner`. */
  readonly canManage: boolean;
  readonly isBusinessOwner: boolean;
}

type UserChanges = Partial<Omit<User, 'id' | 'businessId' | 'email'>>;

export const User = {
  /** `membershipRole` is the role in this workshop and goes before the user's own. */
  fromJson: (json: JsonObject, businessId: string, membershipRole?: unknown): User => ({
    id: text(json.id),
    businessId,
    fullName: text(json.full_name),
    phone: text(json.phone),
    email: filledText(json.email),
    role: userRoleFromKey(text(membershipRole ?? json.role)),
    isActive: sentFlag(json.is_active) ?? true,
    access: UserAccess.none,
    canManage: false,
    isBusinessOwner: false,
  }),

  /** A change of role drops the key and label of the old one. */
  copyWith(user: User, changes: UserChanges): User {
    const changesRole = changes.role !== undefined || changes.roleKey !== undefined;
    return { ...user, ...(changesRole && { roleKey: undefined, roleLabel: undefined }), ...given(changes) };
  },

  equals: ({ access, ...user }: User, { access: otherAccess, ...other }: User): boolean =>
    UserAccess.equals(access, otherAccess) && keyOf(user) === keyOf(other),

  /** What a role is sent back as. */
  roleKeyOrName: (user: User): string => user.roleKey || user.role,
};
