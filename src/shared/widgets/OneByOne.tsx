import { Children, type PropsWithChildren, startTransition, useEffect, useState } from 'react';
import { Parts } from '~/core/widgets/Parts';

/** Draws the parts of a long page in as many frames, from its top: together, they would hold a slow phone up. */
export function OneByOne({ children }: PropsWithChildren) {
  const parts = Children.toArray(children);
  const [count, setCount] = useState(1);
  // What is added once all are there comes at once.
  const isWhole = parts.length > 0 && count >= parts.length;
  const next = isWhole ? Number.POSITIVE_INFINITY : Math.min(count + 1, Math.max(1, parts.length));
  useEffect(() => {
    if (next === count) return;
    const frame = requestAnimationFrame(() => startTransition(() => setCount(next)));
    return () => cancelAnimationFrame(frame);
  }, [next, count]);
  return <Parts>{parts.slice(0, count)}</Parts>;
}
