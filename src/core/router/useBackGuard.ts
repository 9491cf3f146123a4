import { createContext, use, useEffect, useEffectEvent } from 'react';
import type { AppRouter, Layer, Page } from './AppRouter';

export const StackItemContext = createContext<Page | Layer | undefined>(undefined);

/** Holds back the back button (and "close") of the page, sheet or dialog that the component stands in. */
export function useBackGuard(canPop: boolean, onBlocked?: () => void): void {
  const item = use(StackItemContext);
  const allowed = useEffectEvent(() => canPop);
  const blocked = useEffectEvent(() => onBlocked?.());
  useEffect(() => {
    if (!item) return;
    const guard = { canPop: () => allowed(), onBlocked: () => blocked() };
    item.guards.add(guard);
    return () => {
      item.guards.delete(guard);
    };
  }, [item]);
}

export interface LayerHandle<T> {
  /** Ends this layer with a result, whatever lies above it. */
  readonly close: (result?: T) => void;
  /** What a tap outside or a drag does: ends it without a result, unless a guard holds it. */
  readonly dismiss: () => void;
}

export function layerHandle<T>(router: AppRouter, item: Layer): LayerHandle<T> {
  return {
    close: (result) => router.remove(item.id, result),
    dismiss: () => {
      const blocked = [...item.guards].some(({ canPop }) => !canPop());
      if (!blocked) router.remove(item.id);
    },
  };
}
