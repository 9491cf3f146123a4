import type { Container } from '~/core/container';
import { CreateOnce } from '~/core/data/CreateOnce';
import { rolesRepositoryProvider } from '~/data/providers/rolesRepositoryProvider';
import type { RoleRights } from '~/domain/repositories/RolesRepository';

interface NewRole {
  readonly name: string;
  readonly rights: RoleRights;
}

/**
 * For the form of a new role. The server tells nothing of the one that it makes, but no two have the same name: by that,
 * what is corrected after a lost reply finds it.
 */
export function newRole(container: Container): CreateOnce<NewRole, string> {
  const repository = container.read(rolesRepositoryProvider);
  return new CreateOnce({
    create: async ({ name, rights }, idempotencyKey) => {
      await repository.createCustom(name, rights, { idempotencyKey });
      return name.trim();
    },
    update: async (madeName, { name, rights }) => {
      const { roles } = await repository.directory();
      const id = roles.find(({ system, label }) => !system && label === madeName)?.id;
      if (id === undefined) return undefined;
      await repository.updateCustom(id, name, rights);
      return name.trim();
    },
  });
}
