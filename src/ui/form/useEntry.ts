import { createContext, use, useEffect, useState } from 'react';
import { flushSync } from 'react-dom';
import { StackItemContext } from '~/core/router/AppContext';
import { entering, type Memory, touch } from '~/core/router/Entries';
import { useLatest } from '~/core/utils/useLatest';
import { FormContext } from '~/ui/form/Form';

/** Stands before the names of all entries in it, where others on the page have the same ones. */
export const EntryPrefix = createContext('');

interface EntryOptions<T> {
  /** Where the value outlives what draws it. */
  readonly memory?: Memory;
  /** With which it is saved; the one around it when absent. */
  readonly form?: object;
  /** What people read beside it. None for what is never written down, such as a code or a password. */
  readonly name?: string;
  readonly read: () => T;
  /** Has it hold that, as if somebody had entered it. Not for what has no name. */
  readonly put?: (value: T) => void;
  /** False for what nobody minds entering again, such as a search. */
  readonly counts?: boolean;
}

/**
 * Has the page, sheet or dialog around a component know of something that can be entered there: no tap by mistake
 * throws it away, and it outlives an app that the phone ends. Call the result before somebody changes it.
 */
export function useEntry<T>(options: EntryOptions<T>): () => void {
  const { memory, form = use(FormContext), name: ownName, read, put, counts = true } = options;
  const entries = use(StackItemContext)?.entries;
  const prefix = use(EntryPrefix);
  const name = ownName && prefix + ownName;
  const [ownMemory] = useState<Memory>({});
  const held = memory ?? ownMemory;
  const readNow = useLatest(read);
  const putNow = useLatest((value: unknown) => put?.(value as T));
  useEffect(() => {
    if (!counts) return;
    const putAtOnce = (value: unknown) => flushSync(() => putNow(value));
    return entries?.join({ memory: held, form, name, read: readNow, put: putAtOnce });
  }, [entries, held, form, name, counts]);
  useEffect(() => {
    // What it holds may have changed, whoever has done that.
    entering.state++;
  });
  return () => {
    touch({ memory: held, read });
    entries?.touchChoices(form);
  };
}
