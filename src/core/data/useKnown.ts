import { use, useEffect, useState } from 'react';
import { useLatest } from '~/core/utils/useLatest';
import { StackItemContext } from '../router/AppContext';
import type { KnownVersions } from './KnownVersions';
import { seenOf } from './merge';

/**
 * For the form of a stored record: what it knows of that, as every save needs it. `edit` gives a version with all that
 * the form says by now. A form that comes back after the phone has ended the app shows the record as it is then, with
 * what was entered before on top, and goes on from what its user had seen.
 */
export function useKnown<T>(opened: KnownVersions<T>, edit: (version: T) => T): KnownVersions<T>;
export function useKnown<T>(
  opened: KnownVersions<T> | undefined,
  edit: (version: T) => T,
): KnownVersions<T> | undefined;
export function useKnown<T>(opened: KnownVersions<T> | undefined, edit: (version: T) => T) {
  const [known] = useState(opened);
  const [, draw] = useState<T>();
  const entries = use(StackItemContext)?.entries;
  const goOn = useLatest((earlier: readonly unknown[]) => {
    if (!known) return;
    known[0] = seenOf(known[0], earlier, edit(known[0])) as T;
    // It may say what is new in the form.
    draw(known[0]);
  });
  useEffect(() => {
    if (!entries || !known) return;
    entries.record = { known, goOn };
    return () => {
      entries.record = undefined;
    };
  }, [entries, known]);
  return known;
}
