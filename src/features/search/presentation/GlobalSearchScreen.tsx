import { use, useEffect, useState } from 'react';
import { SleepContext, useContainer, useListen } from '~/core/container';
import { dataVersionProvider } from '~/core/data/dataVersion';
import { useLatest } from '~/core/utils/useLatest';
import { globalSearchRepositoryProvider } from '~/data/providers/globalSearchRepositoryProvider';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { useTextController } from '~/ui/form/useTextController';
import { Scaffold } from '~/ui/Scaffold';
import { GlobalSearch } from '../GlobalSearch';
import { FoundRecords } from './FoundRecords';
import { SearchBar } from './SearchBar';

interface GlobalSearchScreenProps {
  /** A first text to look for. */
  q?: string;
  debounceMs?: number;
}

/** One field for everything that the workshop knows: vehicles, customers, orders. */
export function GlobalSearchScreen({ q = '', debounceMs = 300 }: GlobalSearchScreenProps) {
  const container = useContainer();
  const text = useTextController(q);
  const [search, setSearch] = useState<GlobalSearch>();
  const begin = useLatest(() => {
    const businessId = container.read(currentBusinessProvider)?.id;
    const userId = container.read(currentUserProvider)?.id;
    const begun = new GlobalSearch({
      repository: container.read(globalSearchRepositoryProvider),
      scope: businessId && userId ? { businessId, userId } : undefined,
      debounceMs,
    });
    if (text.text.trim()) void begun.run(text.text);
    return begun;
  });
  useEffect(() => {
    const begun = begin();
    setSearch(begun);
    return () => begun.dispose();
  }, []);
  useListen(dataVersionProvider, () => void search?.refresh(), { sleep: use(SleepContext) });
  if (!search) return null;
  return (
    <Scaffold appBar={<SearchBar text={text} search={search} />}>
      <FoundRecords text={text} search={search} />
    </Scaffold>
  );
}
