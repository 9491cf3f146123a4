import { useSave } from '~/core/data/useSave';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { showSaveSuccess } from '~/core/widgets/showAppSnack';

/** Writes from a card, which may be gone before the answer is there, and says what the server says. */
export function useBoardChange() {
  const context = useAppContext();
  const { saving, save } = useSave();
  const change = (write: () => Promise<string>) =>
    save(async () => showSaveSuccess(context, await write()), { failed: errorText });
  return { saving, change };
}
