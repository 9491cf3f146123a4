import type { ReactNode } from 'react';
import type { FutureProvider } from '~/core/container';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { SkeletonList } from '~/ui/SkeletonList';
import { OwnerOnly } from './OwnerOnly';

interface OwnerPageProps<T> {
  title: string;
  /** Tells everybody else why there is nothing to see. */
  reason: string;
  source: FutureProvider<T>;
  children: (value: T) => ReactNode;
}

/** A page for the workshop's owner about one thing that has to be loaded first. */
export const OwnerPage = <T,>({ title, reason, source, children }: OwnerPageProps<T>) => (
  <OwnerOnly title={title} reason={reason}>
    <LoadedPage title={title} source={source} placeholder={<SkeletonList count={5} itemHeight={88} />}>
      {children}
    </LoadedPage>
  </OwnerOnly>
);
