import { expect, test } from 'vitest';
import { RoleDirectory } from '~/domain/entities/RoleDirectory';
import { signIn } from '~/testing/session';
import { changeRole } from './changeRole';
import { roleDirectoryProvider } from './roleDirectoryProvider';

test('what a colleague has changed in the same role meanwhile stays', async () => {
  const { container, world } = await signIn();
  const opened = RoleDirectory.byKey(await container.read(roleDirectoryProvider.future), 'custom:1')!;
  const [role] = world.roles;
  const { permissions } = opened;
  Object.assign(role!, {
    name: 'Karşılama',
    permissions: ['discount.apply', ...permissions.filter((key) => key !== 'customers.phone')],
    discount_limit_percent: 10,
  });

  const ticks = new Map([
    ['quotes.send', true],
    ['orders.deliver', false],
  ]);
  await changeRole(container, opened, { name: ` ${opened.label} `, ticks });
  expect(role).toMatchObject({ name: 'Karşılama', discount_limit_percent: 10 });
  expect(new Set(role!.permissions)).toEqual(
    new Set(['orders.create', 'customers.edit', 'discount.apply', 'quotes.view', 'quotes.send']),
  );
});
