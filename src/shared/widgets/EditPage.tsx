/*
 * Watches a record and shows a loading page, a failure with a retry, or the form that `children`
 * builds from the record. A retry invalidates only this source.
 */
import { type ReactNode, useDeferredValue } from 'react';
import { type FutureProvider, useContainer, useWatch } from '~/core/container';
import { Scaffold } from '~/ui/Scaffold';
import { ErrorRetry } from './ErrorRetry';
import { LoadingPage } from './LoadingPage';

interface EditPageProps<T> {
  title: string;
  source: FutureProvider<T>;
  /** The form, once there is something to edit. */
  children: (record: T) => ReactNode;
}

export function EditPage<T>({ title, source, children }: EditPageProps<T>) {
  const container = useContainer();
  const { value: record, loading, error } = useWatch(source);
  // In pieces, so that a slow phone can be used meanwhile.
  const value = useDeferredValue(record);
  // Covers the render in which the record has come but its deferred copy still lags; without that
  // check, the error would flash up before the form.
  if (value === undefined && (record !== undefined || loading)) return <LoadingPage />;
  if (value === undefined) {
    return (
      <Scaffold title={title}>
        <ErrorRetry error={error} onRetry={() => container.invalidate(source)} />
      </Scaffold>
    );
  }
  return (
    <Scaffold title={title} contentWidth={560}>
      {children(value)}
    </Scaffold>
  );
}
