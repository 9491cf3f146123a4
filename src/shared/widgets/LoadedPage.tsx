import { type ReactNode, useDeferredValue } from 'react';
import { type FutureProvider, useWatch } from '~/core/container';
import { Scaffold } from '~/ui/Scaffold';
import { Loaded } from './Loaded';
import type { Sources } from './Together';

interface LoadedPageProps<T> {
  title: string;
  /** Buttons of the app bar. */
  actions?: ReactNode;
  source: FutureProvider<T>;
  /** What the children show as well, and what would move them if it came later. */
  besides?: Sources;
  placeholder?: ReactNode;
  /** Says what could not be loaded. */
  failedTitle?: string;
  /** When absent, everything that shows server data loads anew. */
  onRetry?: () => void;
  /** Of what has been loaded. */
  contentWidth?: number;
  children: (value: T) => ReactNode;
}

/** A page about one thing that has to be loaded first. */
export function LoadedPage<T>({ title, actions, source, contentWidth = 640, ...content }: LoadedPageProps<T>) {
  // Together with what has been loaded, which is drawn in pieces.
  const isThere = useDeferredValue(useWatch(source, ({ hasValue }) => hasValue));
  return (
    <Scaffold title={title} actions={actions} contentWidth={isThere ? contentWidth : undefined}>
      <Loaded source={source} {...content} />
    </Scaffold>
  );
}
