import type { ReactNode } from 'react';
import { StateController } from '../container';
import { parseLocation } from './AppLocation';
import { matchRoute, type RouteNode, type RouteState, type Shell } from './routes';

/** Says whether back may end the thing that it guards, and what happens instead. */
export interface BackGuard {
  readonly canPop: () => boolean;
  readonly onBlocked?: () => void;
  /** Of several, the innermost has the first word: the one with the highest number. */
  readonly depth: number;
}

interface StackItem {
  readonly id: number;
  readonly content: ReactNode;
  readonly guards: Set<BackGuard>;
  readonly complete: (result: unknown) => void;
}

export interface Page extends StackItem {
  readonly kind: 'page';
  readonly state: RouteState;
  readonly shell?: Shell;
  readonly startsStack: boolean;
  readonly interruption?: Interruption;
}

/** A sheet or a dialog: it lies over a page that stays visible. */
export interface Layer extends StackItem {
  readonly kind: 'layer';
}

/**
 * A page that the redirect lays over the live stack instead of replacing it, so that nothing typed there is lost.
 */
export interface Interruption {
  /** Whether the stack below may come back, now that the redirect leaves this page for `target`. */
  readonly resumes: (target: string) => boolean;
  readonly onResume?: () => void;
  /** Called last, whether the stack below came back or not. */
  readonly onEnd?: () => void;
}

export interface RouterOptions {
  readonly routes: readonly RouteNode[];
  /** Where to go instead; none to show the location as it is. */
  readonly redirect?: (state: RouteState) => string | undefined;
  /** Asked when a refresh would throw away the pages that are open. */
  readonly interrupts?: (target: string, interrupted: string) => Interruption | undefined;
  readonly notFound: (state: RouteState) => ReactNode;
  /** Back was pressed with nothing left to go back to. */
  readonly onExit?: () => void;
}

const MAX_REDIRECTS = 5;

/** The app's own stack of pages, sheets and dialogs. What lies below stays alive with its texts, scroll and timers. */
export class AppRouter {
  readonly stack = new StateController<readonly (Page | Layer)[]>([]);
  readonly #options: RouterOptions;
  #lastId = 0;
  #refreshing: ReturnType<typeof setTimeout> | undefined;

  constructor(options: RouterOptions) {
    this.#options = options;
  }

  get #items(): readonly (Page | Layer)[] {
    return this.stack.state;
  }

  get #page(): Page | undefined {
    return this.#items.findLast((item) => item.kind === 'page');
  }

  /** What the topmost page was built from; none before the first page. */
  get current(): RouteState | undefined {
    return this.#page?.state;
  }

  /**
   * Replaces the whole stack. The page that it began with stays, with its new query, when the path is the same; so does
   * one that interrupts others, and they with it.
   */
  go(location: string, { extra }: { extra?: unknown } = {}): void {
    this.#restart(this.#open(location, extra));
  }

  /** Lays a page on top and waits for its result; none when the user goes back. */
  push<T = unknown>(location: string, { extra }: { extra?: unknown } = {}): Promise<T | undefined> {
    return new Promise((resolve) => {
      const page = this.#open(location, extra, resolve as (result: unknown) => void);
      if (standsAlone(page)) this.#restart(page);
      else this.stack.state = [...this.#items, page];
    });
  }

  /** The same for a page that has no address: it goes by that of the page below. */
  pushPage<T>(content: ReactNode): Promise<T | undefined> {
    return new Promise((resolve) => {
      const item = this.#item(content, resolve as (result: unknown) => void);
      this.stack.state = [...this.#items, { ...item, kind: 'page', state: this.current!, startsStack: false }];
    });
  }

  /** Puts a page in the place of the topmost one. */
  replace(location: string, { extra }: { extra?: unknown } = {}): void {
    const top = this.#page;
    const page = this.#open(location, extra);
    if (!top || top === this.#items[0] || top.interruption || standsAlone(page)) this.#restart(page);
    else this.#cut(top, page);
  }

  get canPop(): boolean {
    return this.#items.length > 1 && !this.#page?.interruption;
  }

  /** Ends what lies on top, whatever guards it. */
  pop(result?: unknown): void {
    const top = this.#items.at(-1);
    if (top && (top.kind === 'layer' || this.canPop)) this.remove(top.id, result);
  }

  /** Ends this one page, sheet or dialog, wherever in the stack it lies. The page at the bottom stays. */
  remove(id: number, result?: unknown): void {
    const item = this.#items.find((candidate) => candidate.id === id);
    if (!item || item === this.#items[0]) return;
    this.stack.state = this.#items.filter((other) => other !== item);
    end([item], result);
    if (item.kind === 'page') this.refresh();
  }

  /** What the back button does: the topmost guard decides, then the topmost page or layer ends. */
  back(): void {
    const top = this.#items.at(-1);
    const guard = top && blockingGuard(top);
    if (guard) guard.onBlocked?.();
    else if (top?.kind === 'layer' || this.canPop) this.pop();
    else this.#options.onExit?.();
  }

  /** Opens a sheet or a dialog and waits for its result; none when it is dismissed. */
  show<T>(content: ReactNode): Promise<T | undefined> {
    return new Promise((resolve) => {
      const layer: Layer = { ...this.#item(content, resolve as (result: unknown) => void), kind: 'layer' };
      this.stack.state = [...this.#items, layer];
    });
  }

  /**
   * Asks the redirect again about the page that is open. Runs a moment later, so that whoever caused the change can
   * finish first; several calls make one run.
   */
  refresh(): void {
    this.#refreshing ??= setTimeout(() => {
      this.#refreshing = undefined;
      this.#refreshNow();
    });
  }

  dispose(): void {
    clearTimeout(this.#refreshing);
    end(this.#items);
    this.stack.dispose();
  }

  #refreshNow(): void {
    const top = this.#page;
    if (!top) return;
    const target = this.#redirected(top.state);
    if (target === undefined || target === top.state.location) return;
    if (top.interruption?.resumes(target)) {
      top.interruption.onResume?.();
      this.#cut(top);
      this.#refreshNow();
      return;
    }
    const interruption = this.#options.interrupts?.(target, top.state.location);
    if (!interruption) {
      this.go(target);
      return;
    }
    this.stack.state = [...this.#items, { ...this.#open(target), interruption }];
  }

  /** Where the redirect leads in the end; none when it leaves the location alone or never settles. */
  #redirected(from: RouteState): string | undefined {
    let state = from;
    for (let pass = 0; pass <= MAX_REDIRECTS; pass++) {
      const next = this.#options.redirect?.(state);
      if (next === undefined || next === state.location) return state === from ? undefined : state.location;
      state = this.#stateOf(next, undefined);
    }
    return '/too-many-redirects';
  }

  #restart(page: Page): void {
    const former = this.#items;
    const interrupting = former.findLastIndex((item) => item.kind === 'page' && item.interruption);
    const from = Math.max(0, interrupting);
    const first = former[from];
    if (first?.kind !== 'page' || first.state.path !== page.state.path) {
      this.stack.state = [page];
      end(former);
      return;
    }
    const { state, content } = page;
    this.stack.state = [...former.slice(0, from), { ...first, state, content }];
    end([...former.slice(from + 1), page]);
  }

  /** Ends the page and all that lies on it, with another one in its place or none. */
  #cut(page: Page, ...next: Page[]): void {
    const from = this.#items.indexOf(page);
    const former = this.#items.slice(from);
    this.stack.state = [...this.#items.slice(0, from), ...next];
    end(former);
  }

  #stateOf(location: string, extra: unknown): RouteState {
    const params = matchRoute(this.#options.routes, location)?.params ?? {};
    return { ...parseLocation(location), params, extra };
  }

  #open(location: string, extra?: unknown, complete?: (result: unknown) => void): Page {
    const asked = this.#stateOf(location, extra);
    const target = this.#redirected(asked);
    const state = target === undefined ? asked : this.#stateOf(target, undefined);
    const match = matchRoute(this.#options.routes, state.location);
    const content = match ? match.route.build(state) : this.#options.notFound(state);
    const startsStack = target !== undefined && match?.route.entrance === true;
    return { ...this.#item(content, complete), kind: 'page', state, shell: match?.shell, startsStack };
  }

  #item(content: ReactNode, complete: (result: unknown) => void = () => {}): StackItem {
    return { id: ++this.#lastId, content, guards: new Set(), complete };
  }
}

/** The innermost guard that holds the item back. */
export function blockingGuard({ guards }: Page | Layer): BackGuard | undefined {
  return [...guards].sort((a, b) => b.depth - a.depth).find(({ canPop }) => !canPop());
}

/** Whether nothing may lie below the page: tabs, and the pages that the redirect sends people back to. */
function standsAlone({ shell, startsStack }: Page): boolean {
  return shell !== undefined || startsStack;
}

function end(items: readonly (Page | Layer)[], result?: unknown): void {
  for (const item of [...items].reverse()) {
    if (item.kind === 'page') item.interruption?.onEnd?.();
    item.complete(result);
  }
}
