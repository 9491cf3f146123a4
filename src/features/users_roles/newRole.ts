import type { Container } from '~/core/container';
import { CreateOnce } from '~/core/data/CreateOnce';
import { rolesRepositoryProvider } from '~/data/providers/rolesRepositoryProvider';
import { differences } from '~/domain/changes/withChanges';
import type { RoleRights } from '~/domain/repositories/RolesRepository';
import { areApart } from '~/features/order_ops/workNames';

interface NewRole {
  readonly name: string;
  readonly rights: RoleRights;
}

interface MadeRole {
  readonly name: string;
  /** Once it has been looked up: from then on, the role may have another name. */
  id?: number;
}

/**
 * For the form of a new role. The server tells nothing of the one that it makes, but no two have the same name: by
 * that, what is corrected after a lost reply finds it.
 */
export function newRole(container: Container): CreateOnce<NewRole, MadeRole> {
  const repository = container.read(rolesRepositoryProvider);
  return new CreateOnce<NewRole, MadeRole>({
    create: async ({ name, rights }, idempotencyKey) => {
      await repository.createCustom(name, rights, { idempotencyKey });
      return { name: name.trim() };
    },
    update: async (made, { name, rights }) => {
      made.id ??= (await repository.directory()).roles.find(({ system, label }) => !system && label === made.name)?.id;
      if (made.id === undefined) return undefined;
      await repository.updateCustom(made.id, name, rights);
      return made;
    },
    isOther: (sent, next) => areApart(sent.name, next.name) && differences(sent, next).length > 1,
  });
}
