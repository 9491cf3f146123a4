import { use, useEffect } from 'react';
import { StackItemContext } from './AppContext';

/** For a page that keeps all that is entered there in a draft of its own: nobody who leaves it loses anything. */
export function useOwnDraft(): void {
  const entries = use(StackItemContext)?.entries;
  useEffect(() => {
    if (entries) entries.hasOwnDraft = true;
  }, [entries]);
}
