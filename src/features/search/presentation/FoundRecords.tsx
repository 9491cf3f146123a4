import cloudOff from 'icon:cloud_off';
import keyboard from 'icon:keyboard';
import refresh from 'icon:refresh';
import searchOff from 'icon:search_off';
import { useController } from '~/core/container';
import { errorText } from '~/core/utils/errorText';
import { GlobalSearchResult } from '~/domain/entities/GlobalSearchResult';
import { isSearchableQuery } from '~/domain/entities/isSearchableQuery';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { CentredProgress } from '~/ui/CentredProgress';
import type { TextController } from '~/ui/form/TextController';
import { foundLine } from '../foundLine';
import type { GlobalSearch } from '../GlobalSearch';
import classes from './GlobalSearchScreen.module.css';
import { SearchResults } from './SearchResults';
import { SearchStart } from './SearchStart';

interface FoundRecordsProps {
  text: TextController;
  search: GlobalSearch;
}

/** What the latest text has found, or why there is nothing to show. A screen reader is told either. */
export function FoundRecords({ text, search }: FoundRecordsProps) {
  const { query, result, error, loading } = useController(search);
  const found = error === undefined && result && !GlobalSearchResult.isEmpty(result) ? result : undefined;
  // Until there is an answer to what is typed by now, nobody is told that there is nothing.
  const isOpen = useController(text).trim() !== query || loading;
  return (
    <>
      <div role="status" className={classes.outcome}>
        {found && !loading && <span className="rv-unseen">{foundLine(found)}</span>}
        {!found && !isOpen && query && <NothingFound text={text} search={search} />}
      </div>
      {!found && isOpen && query && <CentredProgress />}
      {!query && <SearchStart text={text} search={search} />}
      {found && <SearchResults result={found} loading={loading} />}
    </>
  );
}

function NothingFound({ text, search }: FoundRecordsProps) {
  const { query, error } = useController(search);
  if (error !== undefined) {
    return (
      <EmptyState
        icon={cloudOff}
        title="Arama yapılamadı"
        subtitle={errorText(error)}
        actionLabel="Tekrar Dene"
        actionIcon={refresh}
        onAction={() => void search.run(text.text)}
      />
    );
  }
  if (!isSearchableQuery(query)) {
    return <EmptyState icon={keyboard} title="En az 2 karakter yazın (tek rakam iş emri numarası olarak aranır)." />;
  }
  return (
    <EmptyState
      icon={searchOff}
      title="Bu aramayla eşleşen kayıt yok."
      subtitle="Plakayı boşluksuz ya da müşterinin telefonunun son rakamlarıyla deneyin."
    />
  );
}
