import { type ReactNode, useDeferredValue } from 'react';
import { type FutureProvider, useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { CentredProgress } from '~/ui/CentredProgress';
import { Scaffold } from '~/ui/Scaffold';

export interface Reloading {
  /** Whether a newer answer is on its way, or could not be had. */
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

/** A page about what may have ended since: when it can't be loaded anew, it can be read, but not acted on. */
export function LatestPage<T>({ title, source, contentWidth, children }: LatestPageProps<T>) {
  const { container } = useAppContext();
  const { value, hasValue, loading, error } = useWatch(source);
  const reload = () => {
    container.invalidate(source);
    return container.read(source.future);
  };
  // In pieces, so that a slow phone can be used meanwhile.
  const isDrawn = useDeferredValue(hasValue);
  if (!hasValue || !isDrawn) {
    return (
      <Scaffold title={title}>{loading || hasValue ? <CentredProgress /> : <ErrorRetry error={error} />}</Scaffold>
    );
  }
  const hasFailed = error !== undefined;
  return (
    <Scaffold title={title} contentWidth={contentWidth}>
      {hasFailed && (
        <div style={{ paddingInline: contentWidth ? 0 : 16 }}>
          <ErrorRetry compact error={error} retrying={loading} />
        </div>
      )}
      {children(value as T, { outdated: loading || hasFailed, reload })}
    </Scaffold>
  );
}
