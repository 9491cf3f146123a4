import { useState } from 'react';
import { useSave } from '~/core/data/useSave';
import { useAppContext, useLayer } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { showSaveSuccess } from '~/core/widgets/showAppSnack';
import { roleDirectoryProvider } from '../roleDirectoryProvider';

/** For the page of a role, which closes once something has been changed. Until then it shows what went wrong. */
export function useRoleChange() {
  const context = useAppContext();
  const page = useLayer();
  const { saving, save } = useSave();
  const [failure, setFailure] = useState<string>();

  /** Ends with what went wrong, in words. Something may have been written nevertheless. */
  const attempt = async (write: () => Promise<unknown>) => {
    try {
      await write();
      return undefined;
    } catch (error) {
      return errorText(error);
    } finally {
      context.container.invalidate(roleDirectoryProvider);
    }
  };
  const run = (write: () => Promise<unknown>, done: string) => {
    setFailure(undefined);
    void save(() => attempt(write), {
      onSaved: (refusal) => {
        setFailure(refusal);
        if (refusal) return;
        showSaveSuccess(context, done);
        page.leave('/users/roles');
      },
    });
  };
  return { saving, failure, run };
}
