/*
 * Tells whether a media query matches, and renders the component again when the answer changes.
 */
import { useSyncExternalStore } from 'react';

export function useMediaQuery(query: string): boolean {
  const media = matchMedia(query);
  const subscribe = (changed: () => void) => {
    media.onchange = changed;
    return () => {
      media.onchange = null;
    };
  };
  return useSyncExternalStore(subscribe, () => media.matches);
}
