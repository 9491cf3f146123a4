import { use, useEffectEvent, useLayoutEffect, useState } from 'react';
import { StackItemContext } from './AppContext';

let drawn = 0;

/** Holds back the back button (and "close") of the page, sheet or dialog that the component stands in. */
export function useBackGuard(canPop: boolean, onBlocked?: () => void): void {
  const item = use(StackItemContext);
  // Components are drawn from the outside in, while their effects begin with the innermost.
  const [depth] = useState(() => ++drawn);
  const allowed = useEffectEvent(() => canPop);
  const blocked = useEffectEvent(() => onBlocked?.());
  useLayoutEffect(() => {
    if (!item) return;
    const guard = { canPop: () => allowed(), onBlocked: () => blocked(), depth };
    item.guards.add(guard);
    return () => {
      item.guards.delete(guard);
    };
  }, [item, depth]);
}
