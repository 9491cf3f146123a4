import type { ReactNode } from 'react';
import { StateController } from '../container';
import { parseLocation } from './AppLocation';
import { Entries } from './Entries';
import { isSamePage } from './isSamePage';
import { matchRoute, type RouteNode, type RouteState, type Shell } from './routes';

/** Keeps back from ending the thing that it guards, and says what happens instead. */
interface BackGuard {
  readonly onBlocked?: () => void;
  /** Of several, the innermost has the first word: the one with the highest number. */
  readonly depth: number;
}

/** Something that was entered and has not been saved: it is on its way, or else it has failed. */
interface Write {
  readonly state: boolean;
}

/** What a page says beside its title. */
export interface Notice {
  readonly words: string;
  readonly action?: { readonly label: string; readonly onPressed: () => void };
}

interface StackItem {
  readonly id: number;
  readonly content: ReactNode;
  /** When people began to wait for it: with the tap that opens it, or on the page that by itself leads on to it. */
  readonly awaitedSince: number;
  readonly guards: StateController<readonly BackGuard[]>;
  /** What was entered here and has not been saved. */
  readonly unsaved: Set<Write>;
  /** What can be entered in it. */
  readonly entries: Entries;
  /** By which people know it; empty until it has told. */
  readonly title: StateController<string>;
  readonly notice: StateController<Notice | undefined>;
  readonly about: {
    /** Where it is found again as well, once what was begun on it has an address of its own. */
    location?: string;
  };
  readonly complete: (result: unknown) => void;
}

export interface Page extends StackItem {
  readonly kind: 'page';
  readonly state: RouteState;
  readonly shell?: Shell;
  readonly startsStack: boolean;
  readonly beginsRecord: boolean;
  /** Tells it from others with the same address; empty where nothing does, and none for the one that has it. */
  readonly name?: string;
  readonly interruption?: Interruption;
  /** Whose work it is. */
  readonly owner: unknown;
}

/** A sheet or a dialog: it lies over a page that stays visible. */
export interface Layer extends StackItem {
  readonly kind: 'layer';
  /** What was entered is on its way. Until that has ended, nothing closes it. */
  readonly sending: StateController<boolean>;
  readonly accept?: Accept<unknown>;
}

/** Takes what was entered in a sheet or a dialog. False when it could not be had: there it stays then. */
export type Accept<T> = (entered: T) => Promise<boolean>;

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
  /** Asked when going back would throw away what was entered there. */
  readonly confirmsLoss?: (router: AppRouter) => Promise<boolean>;
  /** Whose work the page with this path is: what somebody has entered comes back for nobody else. */
  readonly ownerOf?: (path: string) => unknown;
}

const MAX_REDIRECTS = 5;
/** How many left pages wait with something that could not be saved. */
const MOST_FAILED = 5;

/** The app's own stack of pages, sheets and dialogs. What lies below stays alive with its texts, scroll and timers. */
export class AppRouter {
  readonly stack = new StateController<readonly (Page | Layer)[]>([]);
  /**
   * Pages that were left before all that was entered in them had been saved. They stay as they are, out of sight, until
   * it has, or until somebody opens them again.
   */
  readonly left = new StateController<readonly Page[]>([]);
  /** Whether back does something here. Otherwise it leads out of the app. */
  readonly goesBack = new StateController(false);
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
      else this.#show([...this.#items, page]);
    });
  }

  /**
   * Lays a page without an address on top: it goes by that of the page below. `beginsRecord` as a route has it.
   */
  pushPage<T>(
    content: ReactNode,
    { beginsRecord = false, name = '' }: { beginsRecord?: boolean; name?: string } = {},
  ): Promise<T | undefined> {
    return new Promise((resolve) => {
      const item = this.#item(content, resolve as (result: unknown) => void);
      const state = this.current!;
      const owner = this.#ownerOf(state.path);
      const page: Page = { ...item, kind: 'page', state, startsStack: false, beginsRecord, name, owner };
      this.#show([...this.#items, this.#found(page)]);
    });
  }

  /** Puts a page in the place of the topmost one, which is done with. */
  replace(location: string, { extra }: { extra?: unknown } = {}): void {
    const top = this.#page;
    if (top) forget(top);
    const page = this.#open(location, extra);
    if (!top || top === this.#items[0] || top.interruption || standsAlone(page)) this.#restart(page);
    else this.#cut(top, page);
  }

  get canPop(): boolean {
    return this.#items.length > 1 && !this.#page?.interruption;
  }

  /** Has the code of a page brought, and beside it that of the frame in which it is a tab. */
  preload(location: string): void {
    const match = matchRoute(this.#options.routes, location);
    match?.shell?.frame.preload?.();
    match?.route.preload?.();
  }

  /** Ends what lies on top, whatever guards it. */
  pop(result?: unknown): void {
    const top = this.#items.at(-1);
    if (top && (top.kind === 'layer' || this.canPop)) this.remove(top.id, result);
  }

  /**
   * Ends this one page, sheet or dialog, wherever in the stack it lies: it is done with, and never comes back. The page
   * at the bottom stays.
   */
  remove(id: number, result?: unknown): void {
    const item = this.#items.find((candidate) => candidate.id === id);
    if (!item) return;
    forget(item);
    this.#end(item, result);
  }

  #end(item: Page | Layer, result?: unknown): void {
    if (item === this.#items[0]) return;
    this.#show(
      this.#items.filter((other) => other !== item),
      result,
    );
    if (item.kind === 'page') this.refresh();
  }

  /** What the back button does: the topmost guard decides, then the topmost page or layer ends; the first page stays. */
  back(): void {
    const top = this.#items.at(-1);
    if (top?.kind === 'layer' && top.sending.state) return;
    const guard = top && blockingGuard(top);
    if (guard) guard.onBlocked?.();
    else if (top && this.#canPop(top) && top.entries.isChanged && !comesBack(top)) void this.#giveUp(top);
    else if (top && this.#canPop(top)) this.#end(top);
  }

  #lookBack(): void {
    const top = this.#items.at(-1);
    this.goesBack.state = top !== undefined && (this.#canPop(top) || blockingGuard(top) !== undefined);
  }

  #canPop(item: Page | Layer): boolean {
    return item.kind === 'layer' || this.canPop;
  }

  async #giveUp(item: Page | Layer): Promise<void> {
    const { confirmsLoss = async () => true } = this.#options;
    if (await confirmsLoss(this)) this.remove(item.id);
  }

  /**
   * Opens a sheet or a dialog and waits for its result; none when it is dismissed. With `accept`, it stays open until
   * what was entered there has been taken.
   */
  show<T>(content: ReactNode, accept?: Accept<T>): Promise<T | undefined> {
    return new Promise((resolve) => {
      const item = this.#item(content, resolve as (result: unknown) => void);
      const sending = new StateController(false);
      const layer: Layer = { ...item, kind: 'layer', sending, accept: accept as Accept<unknown> | undefined };
      this.#show([...this.#items, layer]);
    });
  }

  /** Ends a sheet or a dialog with what was entered there. */
  async enter({ id, accept, sending }: Layer, result: unknown): Promise<void> {
    if (sending.state) return;
    if (accept) {
      sending.state = true;
      const isTaken = await accept(result).finally(() => {
        sending.state = false;
      });
      if (!isTaken) return;
    }
    this.remove(id, result);
  }

  shows(item: Page | Layer | undefined): boolean {
    return this.#items.some(({ id }) => id === item?.id);
  }

  /** Whether it was left, and waits with something that has not been saved. */
  hasLeft(item: Page | Layer | undefined): boolean {
    return this.left.state.some(({ id }) => id === item?.id);
  }

  /** Lets go of the pages that were left whose work has been saved, or whose owner has gone. */
  sweep(): void {
    const waiting = this.left.state.filter((page) => this.#isWaiting(page));
    if (waiting.length < this.left.state.length) this.left.state = waiting;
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
    this.left.dispose();
    this.goesBack.dispose();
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
    if (interruption) this.#show([...this.#items, { ...this.#open(target), interruption }]);
    else if (!this.#holdsWork(top)) {
      this.#restart({ ...this.#open(target), awaitedSince: top.awaitedSince });
    }
  }

  /** Whoever has lost a right hears of it when saving, with all that was typed still there. */
  #holdsWork(top: Page): boolean {
    const isEntrance = matchRoute(this.#options.routes, top.state.location)?.route.entrance;
    return !isEntrance && this.#items.some((item) => item.entries.isChanged && this.#isOwned(item));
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
      this.#show([page]);
      return;
    }
    const { state, content } = page;
    this.#show([...former.slice(0, from), { ...first, state, content }]);
    end([page]);
  }

  /** Ends the page and all that lies on it, with another one in its place or none. */
  #cut(page: Page, ...next: Page[]): void {
    this.#show([...this.#items.slice(0, this.#items.indexOf(page)), ...next]);
  }

  /** Every change of the stack. What is no longer part of it ends. */
  #show(items: readonly (Page | Layer)[], result?: unknown): void {
    const isShown = ({ id }: Page | Layer) => items.some((item) => item.id === id);
    const gone = this.#items.filter((item) => !isShown(item));
    const leaving = gone
      .filter((item) => item.kind === 'page')
      // Somebody may have signed in on the page itself.
      .map((page) => ({ ...page, owner: page.owner ?? this.#ownerOf(page.state.path) }))
      .filter((page) => this.#isWaiting(page));
    // A page that goes from one list to the other is in both for a moment, and so is never taken off the screen.
    if (leaving.length > 0) this.left.state = mostRecent([...this.left.state, ...leaving]);
    this.stack.state = items;
    this.#lookBack();
    if (this.left.state.some(isShown)) this.left.state = this.left.state.filter((page) => !isShown(page));
    end(gone, result);
  }

  /** A tab belongs to its frame, and what nobody owns, such as a password for signing in, is better forgotten. */
  #isWaiting(page: Page): boolean {
    const { unsaved, entries, shell, interruption } = page;
    const isSaved = unsaved.size === 0 && !entries.isChanged && !entries.staysWhenLeft;
    return !isSaved && !shell && !interruption && this.#isOwned(page);
  }

  /** Whether it is the work of whoever is here now. */
  #isOwned(item: Page | Layer): boolean {
    return item.kind === 'page' && item.owner !== undefined && item.owner === this.#ownerOf(item.state.path);
  }

  #ownerOf(path: string): unknown {
    return this.#options.ownerOf?.(path);
  }

  /** The page as it was left, if something in it waits to be saved. What has failed waits only once. */
  #found(page: Page): Page {
    const own = this.left.state.filter(({ owner }) => owner === page.owner);
    const same = own.find((other) => isSamePage(other.content, page.content));
    const left = same ?? own.find(({ about }) => about.location === page.state.location);
    if (!left || (isOnItsWay(left) && page.beginsRecord)) return page;
    giveUpFailed(left);
    const { state, content, complete } = page;
    return same ? { ...left, state, content, complete } : { ...left, complete };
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
    this.preload(state.location);
    const content = match ? match.route.build(state) : this.#options.notFound(state);
    const startsStack = target !== undefined && match?.route.entrance === true;
    const owner = this.#ownerOf(state.path);
    const item = this.#item(content, complete);
    const beginsRecord = match?.route.beginsRecord?.(state) ?? false;
    return this.#found({ ...item, kind: 'page', state, shell: match?.shell, startsStack, beginsRecord, owner });
  }

  #item(content: ReactNode, complete: (result: unknown) => void = () => {}): StackItem {
    const guards = new StateController<readonly BackGuard[]>([]);
    guards.listen(() => this.#lookBack());
    return {
      id: ++this.#lastId,
      content,
      // The first one has been awaited since the app was opened.
      awaitedSince: this.#items.length > 0 ? performance.now() : 0,
      guards,
      unsaved: new Set(),
      entries: new Entries(),
      title: new StateController(''),
      notice: new StateController<Notice | undefined>(undefined),
      about: {},
      complete,
    };
  }
}

/** It is done with: nothing that was entered there comes back. */
function forget({ unsaved, entries }: Page | Layer): void {
  unsaved.clear();
  entries.forget();
}

/** Whoever leaves such a page finds all of it again. */
const comesBack = ({ unsaved, entries }: Page | Layer): boolean => unsaved.size > 0 || entries.staysWhenLeft;

function giveUpFailed({ unsaved }: Page | Layer): void {
  for (const write of unsaved) if (!write.state) unsaved.delete(write);
}

export const isOnItsWay = ({ unsaved }: Page): boolean => [...unsaved].some(({ state }) => state);

const holdsEntered = ({ unsaved, entries }: Page): boolean => unsaved.size > 0 || entries.isChanged;

/** All whose work is on its way, and the last of the others. Those that were only looked at make room first. */
function mostRecent(left: readonly Page[]): readonly Page[] {
  const others = left
    .filter((page) => !isOnItsWay(page))
    .sort((a, b) => Number(holdsEntered(a)) - Number(holdsEntered(b)))
    .slice(-MOST_FAILED);
  return left.filter((page) => isOnItsWay(page) || others.includes(page));
}

/** The innermost guard that holds the item back. */
export function blockingGuard({ guards }: Page | Layer): BackGuard | undefined {
  return guards.state.toSorted((a, b) => b.depth - a.depth)[0];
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
