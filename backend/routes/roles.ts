/*
 * Decides what each role may do in a workshop and lets members change that within their own
 * rights. The built-in roles come from staffRoles; the world's roles hold only deviations from
 * them, with a null name, and the workshop's custom roles, which have one. rolesOf merges both,
 * and followRole copies the result onto a membership, so a change to a role that someone may hold
 * has to end in followRoles. Before a write, builtIn or custom checks the role as it is, and
 * checkRights the rights it is to get.
 */
import { api, body, type Call, can, data, member, once, own, refuse } from '../api.ts';
import { optional, texts, textUpTo, wholeBetween } from '../fields.ts';
import type { Row } from '../Row.ts';
import { staffRoles } from '../seeds/people.ts';
import { permissionGroups, type RoleRow, rolePresets, roleSummaries } from '../seeds/roles.ts';
import { nextId, remove, type World } from '../world.ts';

const MOST_CUSTOM_ROLES = 10;
/**
 * Used in two ways: checkRights turns down a key that isn't here, while isBelow leaves it out of
 * its comparison.
 */
const KNOWN = Object.values(permissionGroups).flatMap((items) => items.map(([key]) => key));

/** The roles of a workshop as they stand, the built-in ones first. */
export function rolesOf({ roles }: World, businessId: unknown) {
  const rows = roles.filter((row) => row.business_id === businessId);
  const builtIn = Object.entries(staffRoles).map(([key, { label, permissions }]) => {
    // A deviation replaces the whole permission list, not single keys; the label still comes from
    // staffRoles.
    const changed = rows.find((row) => row.role_key === key);
    return {
      key,
      id: null,
      label,
      system: true,
      customized: changed !== undefined,
      permissions: changed?.permissions ?? permissions,
      discount_limit_percent: changed?.discount_limit_percent ?? null,
    };
  });
  // Rows without a name are deviations that were merged above; letting them through would list a
  // built-in role twice.
  const custom = rows.filter(({ name }) => name !== null);
  return [
    ...builtIn,
    ...custom.map(({ id, role_key, name, permissions, discount_limit_percent }) => ({
      key: role_key,
      id,
      label: String(name),
      system: false,
      customized: false,
      permissions,
      discount_limit_percent,
    })),
  ];
}

/** Lets a member of staff do what their role may do in this workshop. */
export function followRole<T extends Row>(world: World, place: T): T {
  const role = rolesOf(world, place.business_id).find(({ key }) => key === place.role_key);
  // A membership whose role can't be found keeps the rights it has.
  if (!role) return place;
  const { label: role_label, permissions, discount_limit_percent } = role;
  // The list is copied so that a later change to one member's array can't reach the role or its
  // other holders.
  return Object.assign(place, { role_label, permissions: [...permissions], discount_limit_percent });
}

function followRoles(c: Call): Response {
  // Memberships hold copies of the rights, so without this pass the staff would go on with the old
  // ones.
  for (const place of own(c, c.var.world.memberships)) followRole(c.var.world, place);
  return data(c, {});
}

const myPermissions = (c: Call) => c.var.member.membership.permissions as string[];

/** Nobody but the owner hands out what he does not hold, or changes a role as mighty as his own. */
const isBelow = (c: Call, permissions: readonly string[]): boolean => {
  const mine = myPermissions(c);
  const isOwner = c.var.member.membership.is_owner === true;
  const counting = permissions.filter((key) => KNOWN.includes(key));
  // The owner may do it regardless. Anyone else needs every key himself and at least one more:
  // with 5 permissions he may handle a role with 4 of them, but not one with the same 5.
  return isOwner || (counting.length < mine.length && counting.every((key) => mine.includes(key)));
};

/**
 * The owner's role is ruled out first, so not even the owner can assign or edit it.
 */
export const isAssignable = (c: Call, role: { key: string; permissions: readonly string[] }): boolean =>
  role.key !== 'owner' && can(c, 'staff.manage') && isBelow(c, role.permissions);

/**
 * Gathers what a role editor needs in one answer. A group's label doubles as its key, presets
 * travel without their adds, and editable and assignable rest on the same test.
 */
function directory(c: Call) {
  const staff = own(c, c.var.world.memberships);
  return {
    me: { permissions: myPermissions(c) },
    groups: Object.entries(permissionGroups).map(([label, items]) => ({
      key: label,
      label,
      permissions: items.map(([key, name, description]) => ({ key, label: name, description })),
    })),
    roles: rolesOf(c.var.world, c.var.member.business.id).map((role) => ({
      ...role,
      locked: role.key === 'owner',
      summary: roleSummaries[role.key] ?? '',
      member_count: staff.filter(({ role_key }) => role_key === role.key).length,
      editable: isAssignable(c, role),
      assignable: isAssignable(c, role),
    })),
    presets: rolePresets.map(({ adds: _, ...preset }) => preset),
    owner_only: ['İşletmeyi devretme', 'Paket ve fatura', 'İşletme hesabını kapatma'],
    can_edit_roles: can(c, 'staff.manage'),
    can_manage_custom_roles: can(c, 'staff.manage'),
    max_custom_roles: MOST_CUSTOM_ROLES,
  };
}

const RIGHTS = { permissions: texts, discount_limit_percent: optional(wholeBetween(0, 100)) };

function checkRights(c: Call, permissions: readonly string[]): void {
  // Comes first because isBelow passes over unknown keys and would let them through.
  if (permissions.some((key) => !KNOWN.includes(key))) refuse(422, 'Bilinmeyen bir yetki seçildi.');
  if (!isBelow(c, permissions)) refuse(403, 'Sizde olmayan bir yetkiyi veremezsiniz.');
}

/** A built-in role that the address or a preset names, if the member may change it. */
function builtIn(c: Call, key = c.req.param('key')) {
  // The system flag keeps custom roles out, as they are reached by id instead.
  const role = rolesOf(c.var.world, c.var.member.business.id).find((row) => row.system && row.key === key);
  if (!role) refuse(404, 'Rol bulunamadı.');
  if (!isAssignable(c, role)) refuse(403, 'Bu rolü değiştirme yetkiniz yok.');
  return role;
}

function resetBuiltIn(c: Call, key: string): void {
  const { world, member } = c.var;
  // Without its row the role falls back on staffRoles in rolesOf. The array is replaced rather
  // than changed, so a reference taken earlier goes stale; changeBuiltIn therefore reads it from
  // the world again.
  world.roles = world.roles.filter((row) => row.business_id !== member.business.id || row.role_key !== key);
}

function changeBuiltIn(c: Call, role_key: string, rights: Pick<RoleRow, 'permissions' | 'discount_limit_percent'>) {
  // The old row goes first, which leaves one deviation per role and workshop; rolesOf would
  // otherwise find the older of two.
  resetBuiltIn(c, role_key);
  c.var.world.roles.push({ ...rights, id: nextId(), business_id: c.var.member.business.id, role_key, name: null });
  return followRoles(c);
}

/** The workshop's own role that the address names. */
function custom(c: Call): RoleRow {
  // The name test keeps the rows of built-in roles out of reach here, though they have ids too.
  // Ids are compared as text because the address carries text.
  const role = own(c, c.var.world.roles).find(({ id, name }) => name !== null && String(id) === c.req.param('id'));
  if (!role) refuse(404, 'Rol bulunamadı.');
  // Looks at the rights the role has now; sentRole then checks those it is to receive, so a change
  // has to pass on both sides.
  if (!isBelow(c, role.permissions)) refuse(403, 'Bu rolü değiştirme yetkiniz yok.');
  return role;
}

async function sentRole(c: Call, self?: RoleRow) {
  const { name, permissions, discount_limit_percent = null } = await body(c, { ...RIGHTS, name: textUpTo(60) });
  checkRights(c, permissions);
  const namesakes = rolesOf(c.var.world, c.var.member.business.id).filter(({ label }) => label === name);
  // A role may keep its own name, since its id is left out. Built-in roles have a null id, which
  // differs from the undefined of a new role, so their labels are taken as well.
  if (namesakes.some(({ id }) => id !== self?.id)) refuse(422, 'Bu adda bir rol var.');
  return { name, permissions, discount_limit_percent };
}

/** What members of staff may do, role by role. */
export const roles = api()
  .get('/roles/capabilities', member(), (c) => data(c, directory(c)))
  .post('/roles/custom', member('staff.manage'), once, async (c) => {
    const { world, member } = c.var;
    const role = await sentRole(c);
    // Deviations of built-in roles don't use up the limit, which is for named rows.
    const count = own(c, world.roles).filter(({ name }) => name !== null).length;
    if (count >= MOST_CUSTOM_ROLES) refuse(422, `En fazla ${MOST_CUSTOM_ROLES} özel rol kurabilirsiniz.`);
    // Taken beforehand because it is needed twice: id 57 also makes the role_key custom:57, by
    // which memberships refer to it. No one can hold the role yet, so followRoles isn't needed.
    const id = nextId();
    world.roles.push({ ...role, id, business_id: member.business.id, role_key: `custom:${id}` });
    return data(c, { id }, 201);
  })
  .put('/roles/custom/:id', member('staff.manage'), async (c) => {
    const role = custom(c);
    // sentRole is awaited before the assignment, so a refusal leaves the role untouched. The
    // role_key stays the same, and with it the link to the members who hold it.
    Object.assign(role, await sentRole(c, role));
    return followRoles(c);
  })
  .delete('/roles/custom/:id', member('staff.manage'), (c) => {
    const { world } = c.var;
    const role = custom(c);
    // Memberships point here by role_key; if the role vanished, followRole would find none and
    // they would keep their last rights.
    const isHeld = own(c, world.memberships).some(({ role_key }) => role_key === role.role_key);
    if (isHeld) refuse(422, 'Bu rolde personel var. Önce onlara başka bir rol verin.');
    remove(world, 'roles', role.id);
    return data(c, {});
  })
  .post('/roles/presets/:key', member('staff.manage'), (c) => {
    const preset = rolePresets.find(({ key }) => key === c.req.param('key')) ?? refuse(404, 'Şablon bulunamadı.');
    // Called for its refusals alone; the role it returns isn't needed.
    builtIn(c, preset.role);
    // Builds on the defaults, not on the role as customized, so applying a preset replaces earlier
    // deviations and, below, clears the discount limit.
    const permissions = [...(staffRoles[preset.role]?.permissions ?? []), ...preset.adds];
    checkRights(c, permissions);
    return changeBuiltIn(c, preset.role, { permissions, discount_limit_percent: null });
  })
  .put('/roles/:key', member('staff.manage'), async (c) => {
    const { key } = builtIn(c);
    const { permissions, discount_limit_percent = null } = await body(c, RIGHTS);
    checkRights(c, permissions);
    return changeBuiltIn(c, key, { permissions, discount_limit_percent });
  })
  .post('/roles/:key/reset', member('staff.manage'), (c) => {
    resetBuiltIn(c, builtIn(c).key);
    return followRoles(c);
  });
