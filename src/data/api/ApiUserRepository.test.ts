import { expect, test } from 'vitest';
import { FormatError, StateError } from '~/core/utils/errors';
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

test('only what was changed is written, on top of what a colleague has done meanwhile', async () => {
  const { world, employee } = await withStaff();
  Object.assign(world.users[2]!, { phone: '05350001122' });
  const changes = { fullName: 'Emre Yılmaz', role: 'manager', roleKey: 'manager' } as const;
  await staff.updateUser(User.copyWith(employee, changes), [employee]);
  expect(world.requests.filter(({ method }) => method === 'PUT').map(({ path, body }) => [path, body])).toEqual([
    ['/api/users/3', { full_name: 'Emre Yılmaz', phone: '05350001122', email: 'emre@aydinoto.example' }],
    ['/api/users/3/role', { role: 'manager' }],
  ]);
  const [, , now] = await staff.getUsers('1');
  expect(now).toMatchObject({ role: 'manager', roleLabel: 'Usta', isActive: true });
});

test('the owner can change their name, though the server lets nobody touch their role', async () => {
  const { world, owner } = await withStaff();
  await staff.updateUser({ ...owner, fullName: 'Kemal Aydınoğlu' }, [owner]);
  expect(world.users[0]).toMatchObject({ full_name: 'Kemal Aydınoğlu' });
});

test('a refused role is told, and keeps nobody from being switched off', async () => {
  const { world, employee } = await withStaff();
  const changes = { ...employee, roleKey: 'owner', isActive: false };
  expect(await staff.updateUser(changes, [employee]).catch(errorText)).toBe('Bu rol verilemez.');
  expect(world.memberships[2]).toMatchObject({ role: 'employee', is_active: false });
});

test('who never had a phone can be renamed, and who has one can lose it only where the server agrees', async () => {
  const { world, employee } = await withStaff();
  expect(await staff.updateUser({ ...employee, phone: '' }, [employee]).catch(errorText)).toMatch(/^Telefon alanı/);
  world.users[2]!.phone = null;
  const withoutPhone = { ...employee, phone: '' };
  await staff.updateUser({ ...withoutPhone, fullName: 'Emre Er' }, [withoutPhone]);
  expect(world.users[2]).toMatchObject({ full_name: 'Emre Er', phone: null, email: employee.email });
});

test.each([
  [{ isActive: false }, 'İşletme sahibinin durumu değiştirilemez.'],
  [{ roleKey: 'employee' }, 'İşletme sahibinin rolü değiştirilemez.'],
])('a refusal of %j never passes for done', async (changes, refusal) => {
  const { owner } = await withStaff();
  expect(await staff.updateUser({ ...owner, ...changes }, [owner]).catch(errorText)).toBe(refusal);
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
  expect(await staff.getUsers('1')).toEqual([]);
});

test('a temporary password signs its member in; without one, the reset has failed', async () => {
  const { world, network } = await withStaff();
  expect(await staff.resetPassword('3')).toBe(world.users[2]!.password);
  const tooOften = 'Çok fazla deneme yaptınız. Lütfen birkaç dakika sonra tekrar deneyin.';
  network.intercept = () => Response.json({}, { status: 429 });
  await expect(staff.resetPassword('3')).rejects.toEqual(new StateError(tooOften));
  network.intercept = () => Response.json({ data: {} });
  await expect(staff.resetPassword('3')).rejects.toBeInstanceOf(FormatError);
});
