import type { ReactNode } from 'react';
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
  const { value, loading, error } = useWatch(source);
  if (value === undefined && loading) return <LoadingPage />;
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
