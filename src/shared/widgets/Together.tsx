import { type ReactNode, useDeferredValue, useEffect, useState } from 'react';
import { type AsyncValue, type FutureProvider, provider, useWatch } from '~/core/container';
import { OneByOne } from '~/ui/OneByOne';

/**
 * How long what has come waits for the rest. A usual reply to a question that the first answer has led to is in time.
 */
const PATIENCE_MS = 1_000;
/** How long a server may say nothing at all until what doesn't need it is shown without the rest. */
const SILENCE_MS = 3_000;

export type Sources = readonly FutureProvider<unknown>[];

interface TogetherProps {
  sources: Sources;
  /** What they belong to has come, and waits for them. */
  waits?: boolean;
  /** How long the first waits for the last. */
  patienceMs?: number;
  /** Stands there until then. */
  placeholder?: ReactNode;
  children: ReactNode;
}

/** Parts of a page that load by themselves, drawn at the same time: a late one would move the others. */
export function Together({ sources, waits, patienceMs, placeholder, children }: TogetherProps) {
  const haveCome = useHaveCome(sources, waits, patienceMs);
  // In pieces, so that a slow phone can be used meanwhile.
  return useDeferredValue(haveCome) ? <OneByOne>{children}</OneByOne> : placeholder;
}

/**
 * Whether all of them have come, or failed, or kept the first of them waiting for too long, something else that `waits`
 * for them, or the user. That stays so, whatever loads anew. They are the same for as long as the component is there.
 */
export function useHaveCome(sources: Sources, waits = false, patienceMs = PATIENCE_MS): boolean {
  const [coming] = useState(() =>
    provider((ref) => sources.filter((source) => ref.watch(source, isOnItsWay)).length, { autoDispose: true }),
  );
  const missing = useWatch(coming);
  const [isOver, setOver] = useState(missing === 0);
  if (missing === 0 && !isOver) setOver(true);
  const hasBegun = waits || missing < sources.length;
  useEffect(() => {
    const timer = setTimeout(() => setOver(true), hasBegun ? patienceMs : SILENCE_MS);
    return () => clearTimeout(timer);
  }, [hasBegun, patienceMs]);
  return isOver;
}

const isOnItsWay = ({ hasValue, loading }: AsyncValue<unknown>) => loading && !hasValue;
