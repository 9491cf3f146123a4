import {
  filledText,
  isTrue,
  type JsonObject,
  listOf,
  onlyFilledText,
  onlyInteger,
  onlyObject,
  onlyText,
  text,
} from '~/core/utils/json';
import { RoleRow } from './RoleRow';

export interface RolePermissionItem {
  readonly key: string;
  readonly label: string;
  readonly description: string;
}

export interface RoleGroup {
  readonly label: string;
  readonly permissions: readonly RolePermissionItem[];
}

/** Permissions that often go together, for a built-in role. */
export interface RolePreset {
  readonly key: string;
  readonly label: string;
  /** The key of that role. */
  readonly role: string;
}

/** The workshop's roles, and everything that a role can be allowed. */
export interface RoleDirectory {
  readonly groups: readonly RoleGroup[];
  readonly roles: readonly RoleRow[];
  readonly presets: readonly RolePreset[];
  /** What no role can be allowed, in words. */
  readonly ownerOnly: readonly string[];
  readonly canManageCustomRoles: boolean;
  readonly maxCustomRoles: number;
  /** Of the signed-in member. */
  readonly myPermissions: ReadonlySet<string>;
}

interface CustomRoleDraft {
  readonly name: string;
  readonly selected: ReadonlySet<string>;
}

/** The objects that have a key, as `read` makes them with it and their label. */
const keyed = <T>(value: unknown, read: (named: { key: string; label: string }, json: JsonObject) => T | undefined) =>
  listOf(value, (element) => {
    const json = onlyObject(element) ?? {};
    const key = onlyFilledText(json.key);
    return key ? read({ key, label: filledText(json.label) ?? key }, json) : undefined;
  });

export const RoleDirectory = {
  fromJson: (json: JsonObject): RoleDirectory => ({
    groups: keyed(json.groups, ({ label }, group) => ({
      label,
      permissions: keyed(group.permissions, (named, item) => ({ ...named, description: text(item.description) })),
    })),
    roles: keyed(json.roles, (_, role) => RoleRow.fromJson(role)),
    presets: keyed(json.presets, (named, preset) => {
      const role = onlyFilledText(preset.role);
      return role ? { ...named, role } : undefined;
    }),
    ownerOnly: listOf(json.owner_only, onlyText),
    canManageCustomRoles: isTrue(json.can_manage_custom_roles),
    maxCustomRoles: onlyInteger(json.max_custom_roles) ?? 0,
    myPermissions: new Set(listOf(onlyObject(json.me)?.permissions, onlyText)),
  }),

  /** Every permission there is, as the groups list them. */
  allKeys: ({ groups }: RoleDirectory): string[] =>
    groups.flatMap(({ permissions }) => permissions.map(({ key }) => key)),

  /** In the order of the groups, without those that no group lists any more. */
  ordered: (directory: RoleDirectory, selected: ReadonlySet<string>): string[] =>
    RoleDirectory.allKeys(directory).filter((key) => selected.has(key)),

  byKey: ({ roles }: RoleDirectory, key: string): RoleRow | undefined => roles.find((role) => role.key === key),

  /** What the signed-in member may allow others. */
  grantable: (directory: RoleDirectory, isOwner: boolean): ReadonlySet<string> =>
    isOwner ? new Set(RoleDirectory.allKeys(directory)) : directory.myPermissions,

  assignable: ({ roles }: RoleDirectory): RoleRow[] => roles.filter(({ assignable }) => assignable),

  customCount: ({ roles }: RoleDirectory): number => roles.filter(({ system }) => !system).length,

  /** What speaks against such a role, for the user to read. Only the owner can make one as mighty as he is himself. */
  customRoleProblem(directory: RoleDirectory, isOwner: boolean, { name, selected }: CustomRoleDraft) {
    const { myPermissions } = directory;
    if (name.trim().length < 2) return 'Rol adını yazın (en az 2 harf).';
    if (isOwner) return undefined;
    if ([...selected].some((key) => !myPermissions.has(key))) return 'Sizde olmayan bir yetkiyi veremezsiniz.';
    if (selected.size < myPermissions.size) return undefined;
    return 'Kendinizle aynı ya da daha geniş bir rol kuramazsınız; en az bir yetkiyi kapatın.';
  },
};
