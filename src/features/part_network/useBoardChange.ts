import { useChange } from '~/core/data/useChange';
import { useAppContext } from '~/core/router';
import { showSaveSuccess } from '~/core/widgets/showAppSnack';

/** Writes from a card, which may be gone before the answer is there, and says what the server says. */
export function useBoardChange() {
  const context = useAppContext();
  const { saving, change: write } = useChange();
  const change = (send: () => Promise<string>) => write(async () => showSaveSuccess(context, await send()));
  return { saving, change };
}
