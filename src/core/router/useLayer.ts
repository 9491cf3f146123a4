import { use } from 'react';
import { StateController, useController } from '../container';
import { StackItemContext, useRouter } from './AppContext';
import { blockingGuard, type Layer, type Page } from './AppRouter';

export interface LayerHandle<T> {
  /** Whether what was entered here is on its way. */
  readonly sending: boolean;
  /** Ends this sheet or dialog with a result, whatever lies above it. */
  readonly close: (result?: T) => void;
  /**
   * For a page whose work is done: ends it, or goes on to `home` where nothing lies below it. It stays if somebody has
   * come back to it and gone on since.
   */
  readonly leave: (home: string, result?: T) => void;
  /**
   * For a page that leads on to another, which takes its place. False, and nothing happens, while a page lies over it.
   */
  readonly replace: (location: string, options?: { extra?: unknown }) => boolean;
  /** What "close" does: ends it without a result, unless a guard holds it. */
  readonly dismiss: () => void;
  /**
   * What a tap outside, a drag and Escape do: they happen by mistake, too, and so throw nothing away that was typed.
   */
  readonly brush: () => void;
}

const IDLE = new StateController(false);

/** Whether what was entered in it is on its way: nobody can do anything there until that has ended. */
export const useIsSending = (item: Page | Layer): boolean => useController(item.kind === 'layer' ? item.sending : IDLE);

/** The page, sheet or dialog that the component stands in. */
export function useLayer<T = unknown>(): LayerHandle<T> {
  const router = useRouter();
  const layer = use(StackItemContext);
  if (!layer) throw new Error('There is no layer around this component');
  const sending = useIsSending(layer);
  const dismiss = () => {
    if (layer.kind === 'layer' && layer.sending.state) return;
    const guard = blockingGuard(layer);
    if (guard) guard.onBlocked?.();
    else router.remove(layer.id);
  };
  return {
    sending,
    close: (result) => {
      if (layer.kind === 'page' || result === undefined) router.remove(layer.id, result);
      else void router.enter(layer, result);
    },
    leave: (home, result) => {
      if (layer.entries.isChangedSince) return;
      router.remove(layer.id, result);
      // The page at the bottom stays until another one takes its place.
      if (router.stack.state[0]?.id === layer.id) router.go(home);
    },
    replace: (location, options) => {
      if (layer.entries.isChangedSince) return false;
      const isOnTop = router.stack.state.findLast(({ kind }) => kind === 'page')?.id === layer.id;
      if (isOnTop) router.replace(location, options);
      return isOnTop;
    },
    dismiss,
    brush: () => void (layer.entries.isChanged || dismiss()),
  };
}
