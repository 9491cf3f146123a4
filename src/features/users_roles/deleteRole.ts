import type { Container } from '~/core/container';
import { rolesRepositoryProvider } from '~/data/providers/rolesRepositoryProvider';
import { RoleDirectory } from '~/domain/entities/RoleDirectory';
import type { RoleRow } from '~/domain/entities/RoleRow';

/** Deletes one of the workshop's own. Where a reply was lost, the role may be gone although the request failed. */
export async function deleteRole(container: Container, { id = 0, key }: RoleRow): Promise<void> {
  const repository = container.read(rolesRepositoryProvider);
  try {
    await repository.deleteCustom(id);
  } catch (error) {
    const directory = await repository.directory().catch(() => undefined);
    if (!directory || RoleDirectory.byKey(directory, key)) throw error;
  }
}
