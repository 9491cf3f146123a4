import { useEffect } from 'react';
import { platform } from '~/platform';
import { type FutureProvider, useContainer } from '../container';

/**
 * For a page that shows what others decide, while the pages below it keep what they know of it: reads it anew when the
 * page opens, and each time that the app comes to the foreground.
 */
export function useFresh(source: FutureProvider<unknown>): void {
  const container = useContainer();
  useEffect(() => {
    const renew = () => {
      if (!container.read(source).loading) container.invalidate(source);
    };
    renew();
    return platform.lifecycle.onResumed(renew);
  }, [container, source]);
}
