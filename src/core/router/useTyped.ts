import { use, useEffect, useMemo, useState } from 'react';
import { keyOf } from '../container/keyOf';
import { StackItemContext } from './AppContext';

/** Words that belong to the page, sheet or dialog around the component: no tap by mistake may throw them away. */
export function useTyped(words: { readonly initial: string; readonly text: string } | undefined): void {
  const texts = use(StackItemContext)?.texts;
  useEffect(() => {
    if (!words) return;
    texts?.add(words);
    return () => void texts?.delete(words);
  }, [texts, words]);
}

/** The same for what is put together there by taps, such as a week's hours. */
export function useChosen(choices: unknown): void {
  const text = keyOf(choices);
  const [initial] = useState(text);
  useTyped(useMemo(() => ({ initial, text }), [initial, text]));
}
