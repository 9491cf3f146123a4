import type { ReactNode } from 'react';
import { type FutureProvider, useWatch } from '~/core/container';
import { Scaffold } from '~/ui/Scaffold';
import { Loaded } from './Loaded';

interface LoadedPageProps<T> {
  title: string;
  source: FutureProvider<T>;
  placeholder?: ReactNode;
  children: (value: T) => ReactNode;
}

/** A page about one thing that has to be loaded first. */
export function LoadedPage<T>({ title, source, ...content }: LoadedPageProps<T>) {
  const isThere = useWatch(source, ({ hasValue }) => hasValue);
  return (
    <Scaffold title={title} contentWidth={isThere ? 640 : undefined}>
      <Loaded source={source} {...content} />
    </Scaffold>
  );
}
