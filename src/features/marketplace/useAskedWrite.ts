import { bumpDataVersion } from '~/core/data/dataVersion';
import { useChange } from '~/core/data/useChange';
import { useAppContext } from '~/core/router';
import { showSaveSuccess } from '~/core/widgets/showAppSnack';

/**
 * A write that may begin with a question, so that nobody can tap a second time while it is being asked. `write` says what
 * to tell once it is done, if anything; none when it was given up.
 */
export function useAskedWrite() {
  const context = useAppContext();
  const { saving, change } = useChange();
  const run = (write: () => Promise<string | undefined>) =>
    change(
      async () => {
        const done = await write();
        if (done === undefined) return;
        bumpDataVersion(context);
        if (done && context.mounted) showSaveSuccess(context, done);
      },
      { changesData: false },
    );
  return { saving, run };
}
