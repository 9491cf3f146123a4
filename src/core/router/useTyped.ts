import { use, useEffect } from 'react';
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
