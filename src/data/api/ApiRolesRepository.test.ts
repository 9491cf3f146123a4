/*
 * Covers roles from two sides: the repository against the test backend, and the RoleDirectory
 * functions on hand-made JSON. The repository tests sign in first and look at the request sent,
 * the directory read back and the membership rows, so that a change is seen to reach the members
 * too. The tests on hand-made JSON need no session; they pin down what parsing drops, how
 * permissions are ordered and which new roles are turned down.
 */
import { expect, test } from 'vitest';
import { HttpError } from '~/core/network/HttpError';
import { StateError } from '~/core/utils/errors';
import { RoleDirectory } from '~/domain/entities/RoleDirectory';
import { signIn } from '~/testing/session';
import { ApiRolesRepository } from './ApiRolesRepository';

const roles = new ApiRolesRepository();

test('a changed role changes what its members may do, until it is reset', async () => {
  const { world } = await signIn();
  const employee = async () => RoleDirectory.byKey(await roles.directory(), 'employee')!;
  const before = await employee();
  // A function rather than a value, because the permissions have to be read anew after each step.
  const rights = () => world.memberships.find(({ role_key }) => role_key === 'employee')!.permissions;
  await roles.updateSystem('employee', { permissions: ['orders.status'], discountLimitPercent: 20 });
  // The limit of 20 goes out as null, since 'discount.apply' is not among the permissions.
  expect(world.requests.at(-1)!.body).toStrictEqual({ permissions: ['orders.status'], discount_limit_percent: null });
  expect([await employee(), rights()]).toMatchObject([{ customized: true, memberCount: 1 }, ['orders.status']]);
  await roles.applyPreset('employee_intake');
  expect(rights()).toContain('orders.create');
  await roles.resetSystem('employee');
  // The reset has to undo both the update and the preset, in the directory as well as in the
  // member's rights.
  expect([await employee(), rights()]).toEqual([before, before.permissions]);
});

test("a workshop's own role is made once, renamed and deleted; a refusal is told in the server's words", async () => {
  await signIn();
  const rights = { permissions: ['discount.apply'], discountLimitPercent: 20 };
  // The same key twice must make one role, and the blanks around the name must go.
  for (const idempotencyKey of ['1', '1']) await roles.createCustom(' Kasa ', rights, { idempotencyKey });
  const custom = async () => (await roles.directory()).roles.filter(({ system }) => !system);
  // One role of the workshop's own is there from the start, so the new one comes second; anything
  // in others would mean that the repeated call made another.
  const [, till, ...others] = await custom();
  expect([till, others]).toMatchObject([{ label: 'Kasa', discountLimitPercent: 20, assignable: true }, []]);
  await roles.updateCustom(till!.id!, 'Vezne', { permissions: [] });
  // Taking away 'discount.apply' clears the limit of 20 as well.
  expect((await custom())[1]).toMatchObject({ label: 'Vezne', permissions: [], discountLimitPercent: undefined });
  await expect(roles.createCustom('Vezne', rights)).rejects.toEqual(new StateError('Bu adda bir rol var.'));
  await expect(roles.updateSystem('owner', rights)).rejects.toEqual(new StateError('Bu rolü değiştirme yetkiniz yok.'));
  await roles.deleteCustom(till!.id!);
  expect(await custom()).toHaveLength(1);
});

// A 422 tells the first error of the first field rather than the message, a 403 tells its message,
// and a 404 without a body falls back to a general text. A 429 and a 500 stay HttpErrors although
// their bodies have a message.
test.each<[number, object | null, Error]>([
  [422, { message: 'x', errors: { name: ['Ad kısa.', 'y'], role: ['z'] } }, new StateError('Ad kısa.')],
  [403, { message: 'Bu rol kilitli.' }, new StateError('Bu rol kilitli.')],
  [404, null, new StateError('İşlem yapılamadı.')],
  [429, { message: 'Too Many Attempts.' }, new HttpError('badResponse', { status: 429 })],
  [500, { message: 'Bakımdayız.' }, new HttpError('badResponse', { status: 500 })],
])('a %i with %j', async (status, body, error) => {
  const { network } = await signIn();
  network.intercept = () => Response.json(body, { status });
  // The name is compared too, as it tells a StateError from an HttpError.
  await expect(roles.applyPreset('intake')).rejects.toMatchObject({ name: error.name, message: error.message });
});

test('what has no key is left out, and only true is true', () => {
  // Values of the wrong type are not converted for ids, counts and flags: '1' gives no id, '3' a
  // count of 0 and 'true' gives false. Labels are more lenient: 7 becomes '7', and a missing label
  // falls back to the key. Preset p goes because its role is blank.
  const directory = RoleDirectory.fromJson({
    groups: [{ key: ' ' }, { key: 'money', permissions: [{ key: 'a' }, { key: 'b', label: 7 }, 'x'] }],
    roles: [{ key: 'custom:1', id: '1', member_count: '3', editable: 'true', permissions: ['b', 'old', 'a', 4] }, {}],
    presets: [
      { key: 'p', role: ' ' },
      { key: 'q', role: 'employee' },
    ],
    me: { permissions: ['a', 'b'] },
  });
  expect(directory).toMatchObject({
    groups: [{ label: 'money', permissions: [{ key: 'a', label: 'a', description: '' }, { label: '7' }] }],
    roles: [{ id: undefined, label: 'custom:1', memberCount: 0, editable: false, permissions: ['b', 'old', 'a'] }],
    presets: [{ key: 'q', label: 'q' }],
    maxCustomRoles: 0,
  });
  // The order is that of the groups, and 'old' goes because no group has it: b, old, a becomes a,
  // b.
  expect(RoleDirectory.ordered(directory, new Set(directory.roles[0]!.permissions))).toEqual(['a', 'b']);
});

// The member here has a and b. Someone who is not the owner may pass on a part of that, but
// neither c nor exactly the same set; the owner is not bound by this. The name ' A ' is too short,
// having one letter between its blanks.
test.each([
  [true, ' A ', ['a'], /^Rol adını yazın/],
  [true, 'Kasa', ['a', 'b', 'c'], undefined],
  [false, 'Kasa', ['a'], undefined],
  [false, 'Kasa', ['c'], /^Sizde olmayan/],
  [false, 'Kasa', ['a', 'b'], /^Kendinizle aynı/],
])('owner %s makes a role "%s" that may do %j', (isOwner, name, selected, problem) => {
  const directory = RoleDirectory.fromJson({ me: { permissions: ['a', 'b'] } });
  const found = RoleDirectory.customRoleProblem(directory, isOwner, { name, selected: new Set(selected) });
  expect(found).toEqual(problem && expect.stringMatching(problem));
});
