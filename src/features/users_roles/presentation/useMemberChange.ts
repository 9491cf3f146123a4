import { useMemo } from 'react';
import { bumpDataVersion } from '~/core/data/dataVersion';
import type { KnownVersions } from '~/core/data/KnownVersions';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { userRepositoryProvider } from '~/data/providers/userRepositoryProvider';
import { User } from '~/domain/entities/User';
import { useSave } from '~/ui/saving/useSave';
import { roleDirectoryProvider } from '../roleDirectoryProvider';

/** Changes a member of staff. It may come to half of that, so the lists load anew in any case. */
export function useMemberChange(member: User) {
  const context = useAppContext();
  const { saving, save } = useSave();
  const { container } = context;
  const known = useMemo<KnownVersions<User>>(() => [member], [member]);

  const write = async (changes: Parameters<typeof User.copyWith>[1]) => {
    try {
      await container.read(userRepositoryProvider).updateUser(User.copyWith(member, changes), known);
    } finally {
      bumpDataVersion(context);
      // It counts who has which role.
      container.invalidate(roleDirectoryProvider);
    }
  };
  const change = (changes: Parameters<typeof write>[0], onSaved?: () => void) =>
    void save(() => write(changes), {
      changesData: false,
      failed: (error) => `Kaydedilemedi. ${errorText(error)}`,
      onSaved,
    });
  return { saving, change };
}
