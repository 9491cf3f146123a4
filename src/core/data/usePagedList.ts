import { use, useState } from 'react';
import { SleepContext, useListen } from '../container';
import { dataVersionProvider } from './dataVersion';
import type { PagedList } from './PagedList';

/** The list of the page that shows it. It loads when the page opens, and anew with everything else. */
export function usePagedList<List extends Pick<PagedList<never>, 'renew' | 'isReloading'>>(make: () => List): List {
  const [list] = useState(make);
  const renew = (_version: number, before: number | undefined) => {
    // React may begin a page twice.
    if (before !== undefined || !list.isReloading) void list.renew();
  };
  useListen(dataVersionProvider, renew, { immediately: true, sleep: use(SleepContext) });
  return list;
}
