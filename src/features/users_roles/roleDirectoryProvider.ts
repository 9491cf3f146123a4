import { futureProvider } from '~/core/container';
import { rolesRepositoryProvider } from '~/data/providers/rolesRepositoryProvider';

/** Stays as loaded until a role is changed: whoever changes one invalidates it. */
export const roleDirectoryProvider = futureProvider((ref) => ref.watch(rolesRepositoryProvider).directory(), {
  name: 'roleDirectory',
});
