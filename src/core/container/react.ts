import { createContext, use, useCallback, useEffect, useRef, useSyncExternalStore } from 'react';
import { useLatest } from '~/core/utils/useLatest';
import type { Container, ListenOptions, Provider, Sleep } from './Container';
import type { StateController } from './StateController';

export const ContainerContext = createContext<Container | undefined>(undefined);

export function useContainer(): Container {
  const container = use(ContainerContext);
  if (!container) throw new Error('There is no container above this component');
  return container;
}

/** How far out of sight the page around a component is, and so how long what it shows can wait. */
export const SleepContext = createContext<StateController<Sleep> | undefined>(undefined);

/** The provider's value; the component draws anew when it changes. With `select`, only when that part changes. */
export function useWatch<T>(provider: Provider<T>): T;
export function useWatch<T, S>(provider: Provider<T>, select: (value: T) => S): S;
export function useWatch(provider: Provider<unknown>, select?: (value: unknown) => unknown): unknown {
  const container = useContainer();
  const sleep = use(SleepContext);
  const isFollowing = useRef(false);
  const subscribe = useCallback(
    (changed: () => void) => {
      isFollowing.current = true;
      return container.listen(provider, changed, { sleep });
    },
    [container, provider, sleep],
  );
  const memo = useRef<{ provider: unknown; value: unknown; part: unknown; select: unknown } | undefined>(undefined);
  return useSyncExternalStore(subscribe, () => {
    const last = memo.current;
    const now = container.hold(provider);
    // While a page is drawn for the first time, it keeps to what it began with: for each reply that came meanwhile,
    // React would draw all of it anew, without a break. What has changed by then follows once the page is there.
    const value = isFollowing.current || last?.provider !== provider ? now : last.value;
    // A selector may build a new object each time; React needs the same one while nothing has changed.
    if (!last || last.value !== value || last.select !== select) {
      memo.current = { provider, value, part: select ? select(value) : value, select };
    }
    return memo.current?.part;
  });
}

/** Calls back on every change while the component is there, without drawing it anew. */
export function useListen<T>(
  provider: Provider<T>,
  onChange: (next: T, previous: T | undefined) => void,
  { immediately, sleep }: ListenOptions = {},
): void {
  const container = useContainer();
  const changed = useLatest(onChange);
  useEffect(
    () => container.listen<T>(provider, changed, { immediately, sleep }),
    [container, provider, immediately, sleep],
  );
}

/** The state of a controller that lives outside the container. */
export function useController<S>(controller: StateController<S>): S {
  return useSyncExternalStore(
    useCallback((changed) => controller.listen(changed), [controller]),
    () => controller.state,
  );
}
