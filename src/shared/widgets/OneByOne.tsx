import { Children, type PropsWithChildren, startTransition, useEffect, useState } from 'react';
import { Parts } from '~/core/widgets/Parts';

/** Draws the parts of a long page in as many frames, from its top: together, they would hold a slow phone up. */
export function OneByOne({ children }: PropsWithChildren) {
  const parts = Children.toArray(children);
  const [count, setCount] = useState(1);
  const isWhole = count >= parts.length;
  useEffect(() => {
    if (isWhole) return;
    const frame = requestAnimationFrame(() => startTransition(() => setCount(count + 1)));
    return () => cancelAnimationFrame(frame);
  }, [isWhole, count]);
  return <Parts>{parts.slice(0, count)}</Parts>;
}
