import lock from 'icon:lock';
import type { ReactNode } from 'react';
import { type FutureProvider, useWatch } from '~/core/container';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { SkeletonList } from '~/shared/widgets/SkeletonList';
import { Scaffold } from '~/ui/Scaffold';

interface OwnerPageProps<T> {
  title: string;
  /** Tells everybody else why there is nothing to see. */
  reason: string;
  source: FutureProvider<T>;
  children: (value: T) => ReactNode;
}

/** A page for the workshop's owner. For nobody else is anything loaded. */
export function OwnerPage<T>({ title, reason, source, children }: OwnerPageProps<T>) {
  const isOwner = useWatch(currentUserProvider, (user) => user?.access.isOwner === true);
  if (!isOwner) {
    return (
      <Scaffold title={title}>
        <EmptyState icon={lock} title="Bu bölüm işletme sahibine özeldir" subtitle={reason} />
      </Scaffold>
    );
  }
  return (
    <LoadedPage title={title} source={source} placeholder={<SkeletonList count={5} itemHeight={88} />}>
      {children}
    </LoadedPage>
  );
}
