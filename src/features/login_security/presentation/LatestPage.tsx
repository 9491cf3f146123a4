import type { ReactNode } from 'react';
import { type FutureProvider, useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { CentredProgress } from '~/ui/CentredProgress';
import { Scaffold } from '~/ui/Scaffold';

export interface Reloading {
  /** Whether a newer answer is on its way. */
  readonly outdated: boolean;
  readonly reload: () => Promise<unknown>;
}

interface LatestPageProps<T> {
  title: string;
  source: FutureProvider<T>;
  /** Of what has been loaded. */
  contentWidth?: number;
  children: (value: T, reloading: Reloading) => ReactNode;
}

/** A page about what may have ended since: when it can't be loaded anew, nothing of it stays. */
export function LatestPage<T>({ title, source, contentWidth, children }: LatestPageProps<T>) {
  const { container } = useAppContext();
  const { value, hasValue, loading, error } = useWatch(source);
  const reload = () => {
    container.invalidate(source);
    return container.read(source.future);
  };
  if (hasValue && error === undefined) {
    return (
      <Scaffold title={title} contentWidth={contentWidth}>
        {children(value as T, { outdated: loading, reload })}
      </Scaffold>
    );
  }
  return <Scaffold title={title}>{loading ? <CentredProgress /> : <ErrorRetry error={error} />}</Scaffold>;
}
