import { use, useState } from 'react';
import { SleepContext, useListen } from '../container';
import { dataVersionProvider } from './dataVersion';
import type { PagedList } from './PagedList';

/** The list of the page that shows it. It loads when the page opens, and anew with everything else. */
export function usePagedList<List extends Pick<PagedList<never>, 'renew'>>(make: () => List): List {
  const [list] = useState(make);
  useListen(dataVersionProvider, () => void list.renew(), { immediately: true, sleep: use(SleepContext) });
  return list;
}
