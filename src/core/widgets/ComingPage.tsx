import { useEffect, useState } from 'react';
import { Scaffold } from '~/ui/Scaffold';
import { SkeletonList } from '~/ui/SkeletonList';

/** Most pages are there before anybody has read a skeleton. */
const QUICK_MS = 300;

/** How many skeletons are seen: an outline that takes the place of another, as that of a tab does, goes on with it. */
let seen = 0;

/** The outline of a page whose code is on its way. */
export function ComingPage() {
  const [isSlow, setSlow] = useState(seen > 0);
  useEffect(() => {
    if (isSlow) {
      seen++;
      return () => {
        seen--;
      };
    }
    const timer = setTimeout(() => setSlow(true), QUICK_MS);
    return () => clearTimeout(timer);
  }, [isSlow]);
  return <Scaffold title="">{isSlow && <SkeletonList />}</Scaffold>;
}
