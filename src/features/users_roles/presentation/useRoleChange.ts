import { useState } from 'react';
import { useContainer } from '~/core/container';
import { useLayer } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { useSave } from '~/ui/saving/useSave';
import { roleDirectoryProvider } from '../roleDirectoryProvider';

/** For the page of a role, which closes once something has been changed. Until then it shows what went wrong. */
export function useRoleChange() {
  const container = useContainer();
  const page = useLayer();
  const { saving, save } = useSave();
  const [failure, setFailure] = useState<string>();

  const run = (write: () => Promise<unknown>, done: string) => {
    setFailure(undefined);
    // Something may have been written although it failed.
    void save(() => write().finally(() => container.invalidate(roleDirectoryProvider)), {
      done,
      savesPage: true,
      failed: errorText,
      onFailed: setFailure,
      onSaved: () => page.leave('/users/roles'),
    });
  };
  return { saving, failure, run };
}
