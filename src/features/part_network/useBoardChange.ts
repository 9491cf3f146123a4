import { useAppContext } from '~/core/router';
import { useChange } from '~/ui/saving/useChange';
import { showSaveSuccess } from '~/ui/showAppSnack';

/** Writes from a card, which may be gone before the answer is there, and says what the server says. */
export function useBoardChange() {
  const context = useAppContext();
  const { saving, change: write } = useChange();
  const change = (send: () => Promise<string>) => write(async () => showSaveSuccess(context, await send()));
  return { saving, change };
}
