import { expect, test } from 'vitest';
import { FormatError, MessageError } from '~/core/utils/errors';
import { errorText } from '~/core/utils/errorText';
import { User } from '~/domain/entities/User';
import { signIn } from '~/testing/session';
import { ApiUserRepository } from './ApiUserRepository';

const staff = new ApiUserRepository();

async function withStaff() {
  const session = await signIn();
  const [owner, , employee] = await staff.getUsers('1');
  return { ...session, owner: owner!, employee: employee! };
}

test('a member is saved in three steps: who, as what, and whether active', async () => {
  const { world, employee } = await withStaff();
  const changes = { fullName: 'Emre Yılmaz', role: 'manager', roleKey: 'manager', isActive: false } as const;
  const saved = await staff.updateUser({ ...User.copyWith(employee, changes), email: undefined });
  expect(saved).toMatchObject({ fullName: 'Emre Yılmaz', role: 'manager', isActive: false });
  expect(world.requests.slice(-3).map(({ path, body }) => [path, body])).toEqual([
    ['/api/users/3', { full_name: 'Emre Yılmaz', phone: '05357778899', email: null }],
    ['/api/users/3/role', { role: 'manager' }],
    ['/api/users/3/deactivate', undefined],
  ]);
  const [, , now] = await staff.getUsers('1');
  expect(now).toMatchObject({ role: 'manager', roleLabel: 'Usta', isActive: false });
});

test('the owner can change their name, though the server lets nobody touch their role', async () => {
  const { owner } = await withStaff();
  const saved = await staff.updateUser({ ...owner, fullName: 'Kemal Aydınoğlu' });
  expect(saved).toMatchObject({ fullName: 'Kemal Aydınoğlu', role: 'owner', isActive: true });
});

test('a refused deactivation never shows as done', async () => {
  const { owner } = await withStaff();
  const refusal = await staff.updateUser({ ...owner, isActive: false }).catch(errorText);
  expect(refusal).toBe('İşletme sahibinin durumu değiştirilemez.');
});

test('a refused role never shows as given, and the other steps are still taken', async () => {
  const { world, employee } = await withStaff();
  const refusal = await staff.updateUser({ ...employee, roleKey: 'custom:9', isActive: false }).catch(errorText);
  expect(refusal).toBe('Bu rol verilemez.');
  expect(world.memberships[2]).toMatchObject({ role: 'employee', is_active: false });
});

test('a refusal that cannot be checked counts', async () => {
  const { owner, network } = await withStaff();
  network.intercept = ({ method }) => (method === 'GET' ? new Response(null, { status: 500 }) : undefined);
  expect(await staff.updateUser(owner).catch(errorText)).toBe('İşletme sahibinin rolü değiştirilemez.');
});

test.each([
  ['a member whom nobody switched off', { user: { id: 7 } }, { id: '7', isActive: true }],
  ['an account that is switched off', { user: { id: 7, is_active: false } }, { isActive: false }],
  ['the place here goes first', { user: { id: 7, is_active: false }, is_active: true }, { isActive: true }],
  ['a blank role key', { user: { id: 7, role: 'manager' }, role_key: ' ' }, { role: 'manager', roleKey: undefined }],
])('%s', async (_, row, member) => {
  const { network } = await withStaff();
  network.intercept = () => Response.json({ data: [row] });
  expect((await staff.getUsers('1'))[0]).toMatchObject(member);
});

test.each([[{ id: 7 }], [{ user: { id: 7 }, is_active: 'false' }]])('%j is no member of staff', async (row) => {
  const { network } = await withStaff();
  network.intercept = () => Response.json({ data: [row] });
  await expect(staff.getUsers('1')).rejects.toBeInstanceOf(FormatError);
});

test('a temporary password signs its member in; without one, the reset has failed', async () => {
  const { world, network } = await withStaff();
  expect(await staff.resetPassword('3')).toBe(world.users[2]!.password);
  const tooOften = 'Çok fazla deneme yaptınız. Lütfen birkaç dakika sonra tekrar deneyin.';
  network.intercept = () => Response.json({}, { status: 429 });
  await expect(staff.resetPassword('3')).rejects.toEqual(new MessageError(tooOften));
  network.intercept = () => Response.json({ data: {} });
  await expect(staff.resetPassword('3')).rejects.toBeInstanceOf(FormatError);
});
