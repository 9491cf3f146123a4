import type { ComponentType, ReactNode } from 'react';
import { type AppLocation, parseLocation } from './AppLocation';

/** What a screen is built from. */
export interface RouteState extends AppLocation {
  /** The parts of the path that the pattern names, decoded. */
  readonly params: Readonly<Record<string, string>>;
  /** An object handed along in memory, never part of an address: it may hold a password. */
  readonly extra: unknown;
}

export interface Route {
  /** Literal segments and ":name", each of which takes exactly one segment. */
  readonly path: string;
  readonly build: (state: RouteState) => ReactNode;
  /** Begins a stack of its own when the redirect leads here, as sign-in does. */
  readonly entrance?: boolean;
  /**
   * Whether somebody begins a new record on it: who opens it while the one before is on its way, or long after the app
   * was ended there, means the next.
   */
  readonly beginsRecord?: (state: RouteState) => boolean;
  /** The frame in which it is a tab; without one it covers the whole window. */
  readonly tab?: 'business' | 'customer';
  /** Loads the screen's code before anybody opens it. */
  readonly preload?: () => void;
}

/** Pages that share one frame, such as a tab bar. The frame stays while its pages change. */
export interface Shell {
  readonly name: string;
  readonly frame: ComponentType<{ path: string; children: ReactNode }> & Pick<Route, 'preload'>;
  readonly routes: readonly Route[];
}

export type RouteNode = Route | Shell;

interface RouteMatch {
  readonly route: Route;
  readonly shell?: Shell;
  readonly params: RouteState['params'];
}

const segmentsOf = (path: string) => path.replace(/\/$/, '').split('/');

function matchPath(pattern: string, given: readonly string[]): RouteState['params'] | undefined {
  const wanted = segmentsOf(pattern);
  if (wanted.length !== given.length) return undefined;
  const params: Record<string, string> = {};
  for (const [i, segment] of given.entries()) {
    const name = wanted[i]!;
    if (!name.startsWith(':')) {
      if (name !== segment) return undefined;
    } else {
      if (!segment) return undefined;
      try {
        params[name.slice(1)] = decodeURIComponent(segment);
      } catch {
        return undefined;
      }
    }
  }
  return params;
}

const specificity = ({ path }: Route) => segmentsOf(path).map((segment) => (segment.startsWith(':') ? 0 : 1));

/** Whether `a` names literally what `b` leaves open, from the left. */
function isCloser(a: Route, b: Route): boolean {
  const [own, other] = [specificity(a), specificity(b)];
  const differing = own.findIndex((literal, i) => literal !== other[i]);
  return differing >= 0 && own[differing]! > other[differing]!;
}

/** The route whose pattern takes the whole path. "/customers/new" wins over "/customers/:id", whatever their order. */
export function matchRoute(table: readonly RouteNode[], location: string): RouteMatch | undefined {
  const given = segmentsOf(parseLocation(location).path);
  let closest: RouteMatch | undefined;
  for (const node of table) {
    const shell = 'routes' in node ? node : undefined;
    for (const route of 'routes' in node ? node.routes : [node]) {
      const params = matchPath(route.path, given);
      if (params && (!closest || isCloser(route, closest.route))) closest = { route, shell, params };
    }
  }
  return closest;
}
