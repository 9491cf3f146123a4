import { useEffect, useState } from 'react';
import { Scaffold } from '~/ui/Scaffold';
import { SkeletonList } from '~/ui/SkeletonList';

/** Most pages are there before anybody has read a skeleton. */
const QUICK_MS = 300;

/** The outline of a page whose code is on its way. */
export function ComingPage() {
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), QUICK_MS);
    return () => clearTimeout(timer);
  }, []);
  return <Scaffold title="">{isSlow && <SkeletonList />}</Scaffold>;
}
