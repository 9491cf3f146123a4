import { rolesRepositoryProvider } from '~/data/providers/rolesRepositoryProvider';
import { ownPagesData } from '~/features/providers/serverData';

export const roleDirectoryProvider = ownPagesData('roleDirectory', rolesRepositoryProvider, (roles) =>
  roles.directory(),
);
