import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { RoleDirectory } from '~/domain/entities/RoleDirectory';
import { useSave } from '~/ui/saving/useSave';
import { showAppSnack } from '~/ui/showAppSnack';
import { roleDirectoryProvider } from '../roleDirectoryProvider';

/** The roles as they are by now, for a sheet that was opened with `known`: a colleague may delete one meanwhile. */
export const useRoleDirectory = (known: RoleDirectory): RoleDirectory => useWatch(roleDirectoryProvider).value ?? known;

/** Goes on with the roles once they are known, if the member may give any. */
export function useRoles() {
  const context = useAppContext();
  const { save } = useSave();

  const load = async () => {
    const { container } = context;
    const { error } = container.read(roleDirectoryProvider);
    try {
      return await (error ? container.refresh(roleDirectoryProvider) : container.read(roleDirectoryProvider.future));
    } catch {
      return undefined;
    }
  };
  return (goOn: (directory: RoleDirectory) => void) =>
    void save(load, {
      changesData: false,
      onSaved: (directory) => {
        if (directory && RoleDirectory.assignable(directory).length > 0) goOn(directory);
        else showAppSnack(context, 'Verebileceğiniz bir rol yok.', 'warning');
      },
    });
}
