import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page('/users', async () => (await import('./presentation/UsersScreen')).UsersScreen),
  page('/users/roles', async () => (await import('./presentation/RolesScreen')).RolesScreen),
  {
    ...page(
      '/users/roles/edit',
      async () => (await import('./presentation/RoleEditScreen')).RoleEditScreen,
      ({ query: { rol = 'yeni' } }) => ({ key: rol, rol }),
    ),
    beginsRecord: ({ query: { rol = 'yeni' } }) => rol === 'yeni',
  },
];
