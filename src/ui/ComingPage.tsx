import { use, useEffect, useState } from 'react';
import { StackItemContext } from '~/core/router/AppContext';
import type { Layer, Page } from '~/core/router/AppRouter';
import { Scaffold } from '~/ui/Scaffold';
import { SkeletonList } from '~/ui/SkeletonList';

/** Most pages are there before anybody has read a skeleton. */
const QUICK_MS = 300;

const restMs = (item: Page | Layer | undefined) => QUICK_MS - (item ? performance.now() - item.awaitedSince : 0);

/** The outline of a page that is on its way. */
export function ComingPage() {
  const item = use(StackItemContext);
  const [isSlow, setSlow] = useState(() => restMs(item) <= 0);
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), restMs(item));
    return () => clearTimeout(timer);
  }, [item]);
  return <Scaffold title="">{isSlow && <SkeletonList />}</Scaffold>;
}

/** The outline of a page, once people have waited for it long enough to be shown what it will be like. */
export const OverduePage = () => restMs(use(StackItemContext)) <= 0 && <ComingPage />;
