import { useState } from 'react';
import { type FutureProvider, useContainer, useWatch } from '../container';

/** What has been loaded, or what a write has answered with since then. */
export function useAnswered<T>(source: FutureProvider<T>) {
  const container = useContainer();
  const loaded = useWatch(source);
  const [answer, setAnswer] = useState<{ readonly value: T; readonly after: T | undefined }>();
  return {
    value: answer && answer.after === loaded.value ? answer.value : loaded.value,
    /**
     * Has it loaded anew after a write, also after one that failed: the reply may have been lost, or a colleague been
     * faster.
     */
    write: <R>(send: () => Promise<R>): Promise<R> => send().finally(() => container.invalidate(source)),
    /** Shows the answer at once. */
    onAnswer: (value: T) => setAnswer({ value, after: container.read(source).value }),
  };
}

export type Answered<T> = ReturnType<typeof useAnswered<T>>;
