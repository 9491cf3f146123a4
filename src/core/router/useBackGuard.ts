import { use, useLayoutEffect, useState } from 'react';
import { useLatest } from '~/core/utils/useLatest';
import { StackItemContext } from './AppContext';

let drawn = 0;

/** Holds back the back button (and "close") of the page, sheet or dialog that the component stands in. */
export function useBackGuard(canPop: boolean, onBlocked?: () => void): void {
  const item = use(StackItemContext);
  // Components are drawn from the outside in, while their effects begin with the innermost.
  const [depth] = useState(() => ++drawn);
  const blocked = useLatest(() => onBlocked?.());
  useLayoutEffect(() => {
    if (!item || canPop) return;
    const { guards } = item;
    const guard = { onBlocked: blocked, depth };
    guards.state = [...guards.state, guard];
    return () => {
      guards.state = guards.state.filter((other) => other !== guard);
    };
  }, [item, canPop, depth]);
}
