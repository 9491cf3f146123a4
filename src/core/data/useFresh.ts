import { useEffect } from 'react';
import { type FutureProvider, useContainer } from '../container';

/**
 * For a page that shows what others decide, while the pages below it keep what they know of it: reads it anew when the
 * page opens.
 */
export function useFresh(source: FutureProvider<unknown>): void {
  const container = useContainer();
  useEffect(() => {
    if (!container.read(source).loading) container.invalidate(source);
  }, [container, source]);
}
