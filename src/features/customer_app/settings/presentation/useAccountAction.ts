import { useAppContext } from '~/core/router';
import { useSave } from '~/ui/saving/useSave';
import { showSaveSuccess } from '~/ui/showAppSnack';
import { accountErrorText } from '../accountErrorText';

/** For a button that changes the account at once. What came of it is told on whatever page is open by then. */
export function useAccountAction() {
  const context = useAppContext();
  const { saving: busy, save } = useSave();
  const run = (action: () => Promise<string | undefined>) =>
    save(
      async () => {
        const outcome = await action();
        if (outcome) showSaveSuccess(context, outcome);
      },
      { changesData: false, failed: accountErrorText },
    );
  return { busy, run };
}
