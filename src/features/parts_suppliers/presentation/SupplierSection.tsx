/*
 * Watches one provider and shows its value through `children`, a ring while the first load runs,
 * or a retry if that fails.
 */
import type { ReactNode } from 'react';
import { type FutureProvider, useContainer, useWatch } from '~/core/container';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { ProgressRing } from '~/ui/ProgressRing';
import { useListenReloadError } from '~/ui/useListenReloadError';
import classes from './SupplierSection.module.css';

interface SupplierSectionProps<T> {
  source: FutureProvider<T>;
  children: (value: T) => ReactNode;
}

/** A part of the page that loads, and may fail, by itself. */
export function SupplierSection<T>({ source, children }: SupplierSectionProps<T>) {
  const container = useContainer();
  const { value, loading, error } = useWatch(source);
  useListenReloadError(source);
  // The value is asked about first, so content stays in place during a reload and after a failed
  // one. Null or 0 count as values; undefined alone means nothing has come.
  if (value !== undefined) return children(value);
  if (!loading) return <ErrorRetry compact error={error} onRetry={() => container.invalidate(source)} />;
  return (
    <div className={classes.loading}>
      <ProgressRing />
    </div>
  );
}
