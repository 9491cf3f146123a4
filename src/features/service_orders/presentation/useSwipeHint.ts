import { startTransition, useEffect, useState } from 'react';
import { seenFlag } from '~/platform/seenFlag';

const SwipeHintSeen = seenFlag('orders_swipe_hint_seen_v1');

/** Whether the gestures are still to be explained, and how that ends. None until it is known: it pushes orders down. */
export function useSwipeHint() {
  const [shows, setShows] = useState<boolean>();
  useEffect(() => {
    // The whole list waits for it: to draw that without a break would hold a slow phone up.
    void SwipeHintSeen.isSeen().then((isSeen) => startTransition(() => setShows(!isSeen)));
  }, []);
  const dismiss = () => {
    setShows(false);
    void SwipeHintSeen.markSeen();
  };
  return shows === undefined ? undefined : { shows, dismiss };
}
