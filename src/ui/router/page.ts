import { type ComponentType, createElement, type Key } from 'react';
import { lazyScreen } from '~/core/router/lazyScreen';
import type { Route, RouteState } from '~/core/router/routes';
import { ComingPage } from '../ComingPage';

/** "id" of "/orders/:id/edit". */
type ParamOf<Path extends string> = Path extends `${infer Segment}/${infer Rest}`
  ? ParamOf<Segment> | ParamOf<Rest>
  : Path extends `:${infer Name}`
    ? Name
    : never;

type StateAt<Path extends string> = RouteState & { readonly params: Readonly<Record<ParamOf<Path>, string>> };

/** The address of one screen, whose code is loaded when it is first opened. */
export function page(path: string, load: () => Promise<ComponentType>): Route;
/** The address of a screen that needs something of it, or of what was handed along. */
export function page<Path extends string, Props extends object>(
  path: Path,
  load: () => Promise<ComponentType<Props>>,
  propsOf: (state: StateAt<Path>) => Props & { key?: Key },
): Route;
export function page(
  path: string,
  load: () => Promise<ComponentType<object>>,
  propsOf: (state: RouteState) => object = () => ({}),
): Route {
  const screen = lazyScreen(load, createElement(ComingPage));
  return { path, build: (state) => createElement(screen, propsOf(state)), preload: screen.preload };
}
