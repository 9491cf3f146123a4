import {
  Children,
  createContext,
  Fragment,
  isValidElement,
  type PropsWithChildren,
  type ReactElement,
  type ReactNode,
  startTransition,
  use,
  useEffect,
  useMemo,
  useState,
} from 'react';
import { StackItemContext } from '~/core/router/AppContext';
import { Parts } from './Parts';

/** Whether all has to be there at once, as in a dialog: it would grow under the finger. */
export const AtOnce = createContext(true);

/** Those inside of the one around, or of the page, that are not whole yet. */
export const Growing = createContext(new Set<object>());

const isFragment = (content: ReactNode): content is ReactElement<PropsWithChildren> =>
  isValidElement(content) && content.type === Fragment;

/**
 * Draws the parts of a long page in as many frames, from its top: together, they would hold a slow phone up. One that
 * has such parts itself is whole before the next begins, which it would move.
 *
 * Nothing waits where somebody has changed something: drawn anew, that would be missing for a moment.
 */
export function OneByOne({ children }: PropsWithChildren) {
  // One that has failed is not tried anew with each that comes.
  const parts = useMemo(() => Children.toArray(isFragment(children) ? children.props.children : children), [children]);
  const atOnce = use(AtOnce);
  const entries = use(StackItemContext)?.entries;
  const [count, setCount] = useState(() => (atOnce || entries?.isTouched ? Number.POSITIVE_INFINITY : 1));
  const around = use(Growing);
  const [growing] = useState(() => new Set<object>());
  // What is added once all are there waits for none.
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
    <Growing value={count < parts.length ? growing : around}>
      <Parts>{parts.slice(0, count)}</Parts>
    </Growing>
  );
}
