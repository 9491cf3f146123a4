import { Children, createContext, type PropsWithChildren, startTransition, use, useEffect, useState } from 'react';
import { Parts } from '~/ui/Parts';

/** Those inside of the one around that are not whole yet. */
const GrowingContext = createContext(new Set<object>());

/**
 * Draws the parts of a long page in as many frames, from its top: together, they would hold a slow phone up. One that
 * has such parts itself is whole before the next begins, which it would move.
 */
export function OneByOne({ children }: PropsWithChildren) {
  const parts = Children.toArray(children);
  const [count, setCount] = useState(1);
  const around = use(GrowingContext);
  const [growing] = useState(() => new Set<object>());
  // What is added once all are there comes at once.
  const isWhole = parts.length > 0 && count >= parts.length;
  const next = isWhole ? Number.POSITIVE_INFINITY : Math.max(count, Math.min(count + 1, parts.length));
  useEffect(() => {
    if (next === count) return;
    const draw = () => {
      if (growing.size > 0) frame = requestAnimationFrame(draw);
      else startTransition(() => setCount(next));
    };
    let frame = requestAnimationFrame(draw);
    around.add(growing);
    return () => {
      cancelAnimationFrame(frame);
      around.delete(growing);
    };
  }, [next, count, around, growing]);
  return (
    <GrowingContext value={growing}>
      <Parts>{parts.slice(0, count)}</Parts>
    </GrowingContext>
  );
}
