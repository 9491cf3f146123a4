import { type ReactNode, useDeferredValue } from 'react';
import { useController } from '~/core/container';
import { PagedList } from '~/core/data/PagedList';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { OneByOne } from '~/ui/OneByOne';
import { ProgressRing } from '~/ui/ProgressRing';
import classes from './PagedRows.module.css';

interface PagedRowsProps<T extends { readonly id: string | number }> {
  list: PagedList<T>;
  /** What to say when there are none. */
  empty: string;
  /** Begins the keys of that text and of the button. */
  keyPrefix: string;
  children: (item: T) => ReactNode;
}

/** A list as far as it has come, and the way to more of it. */
export function PagedRows<T extends { readonly id: string | number }>({
  list,
  empty,
  keyPrefix,
  children,
}: PagedRowsProps<T>) {
  // In pieces, so that a slow phone can be used meanwhile.
  const state = useDeferredValue(useController(list));
  const { items, loading, error } = state;
  const hasMore = !loading && error === undefined && PagedList.hasMore(state);
  return (
    <>
      {error !== undefined && <ErrorRetry compact error={error} onRetry={() => void list.retry()} />}
      {PagedList.isEmpty(state) && (
        <Card padding={16} dataKey={`${keyPrefix}-empty`}>
          {empty}
        </Card>
      )}
      <div className={classes.rows} aria-busy={list.isReloading}>
        <OneByOne>
          {items.map(children)}
          {hasMore && (
            <div className={classes.footer}>
              <Button variant="outlined" onPressed={() => void list.loadMore()} dataKey={`${keyPrefix}-more`}>
                Daha fazla göster
              </Button>
            </div>
          )}
        </OneByOne>
      </div>
      {loading && (
        <div className={classes.footer}>
          <ProgressRing />
        </div>
      )}
    </>
  );
}
