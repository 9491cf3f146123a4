import { use, useEffect } from 'react';
import { StackItemContext } from './AppContext';

/** For a long form: whoever leaves the page by mistake finds it as it was, also before anything was to be saved. */
export function useStaysWhenLeft(): void {
  // Another object each time that the page comes back.
  const page = use(StackItemContext);
  useEffect(() => {
    if (!page) return;
    page.entries.staysWhenLeft = true;
    return () => {
      page.entries.staysWhenLeft = false;
    };
  }, [page]);
}
