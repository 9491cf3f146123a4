import { quiet } from '../utils/quiet';
import type { StateController } from './StateController';

/** What a provider sees of the others while it makes its value. */
export interface Ref {
  readonly container: Container;
  /** False once this run is over: another has begun, or nobody needs the value any more. */
  readonly mounted: boolean;
  /** Reads, and runs again when it changes; with `select`, only when that part of it changes. */
  watch<T>(provider: Provider<T>): T;
  watch<T, S>(provider: Provider<T>, select: (value: T) => S): S;
  /** Reads once. */
  read<T>(provider: Provider<T>): T;
  listen<T>(provider: Provider<T>, onChange: (next: T, previous?: T) => void, options?: ListenOptions): void;
  listen<T, S>(
    provider: Provider<T>,
    onChange: (next: S, previous?: S) => void,
    options: ListenOptions & { select: (value: T) => S },
  ): void;
  onDispose(cleanUp: () => void): void;
}

/** For a value that goes on changing by itself after it was made. */
export interface OwnRef<Own> extends Ref {
  /** The value of the run before this one. */
  readonly previous: Own | undefined;
  /** Gives a new value without running again. Ignored once the run is over. */
  emit(value: Own): void;
}

export interface Provider<T> {
  readonly name: string;
  /** Whether the value goes with its last listener. */
  readonly autoDispose: boolean;
  create(ref: OwnRef<T>): T;
  /** What has to run again for a new value, when it is not this provider itself. */
  readonly source?: Provider<unknown>;
  /** Whether the value comes from outside the app and may be asked for again at any time. */
  readonly loads?: boolean;
  /** Says whose value it is. */
  readonly of?: Provider<unknown>;
}

/**
 * What is known of a value that comes later. While it reloads, and after a reload that failed, the earlier one stays.
 */
export interface AsyncValue<T> {
  readonly value: T | undefined;
  /** Whether `value` has ever come; it may be none itself. */
  readonly hasValue: boolean;
  readonly error: unknown;
  readonly loading: boolean;
  /** What stands for the very first value while the rest of it is being read: see `Container.begin`. */
  readonly beginning?: T;
}

export interface FutureProvider<T> extends Provider<AsyncValue<T>> {
  /** The run under way or the last one, to wait for. */
  readonly future: Provider<Promise<T>>;
}

type Anything = Provider<unknown>;

interface Dependency {
  readonly node: Node;
  /** What was seen: the value, or the part of it that was asked for. */
  seen: unknown;
  readonly select: (value: unknown) => unknown;
}

interface Subscription {
  readonly onChange: (next: unknown, previous: unknown) => void;
  readonly select: (value: unknown) => unknown;
  readonly sleep: StateController<Sleep> | undefined;
  last: unknown;
}

const whole = (value: unknown) => value;

/** Seen of a provider that failed: equal to nothing that it may give later. */
const NOTHING = Symbol();

/** How long a value that a screen has read may wait for that screen to subscribe. */
const GRACE_MS = 10_000;

/** One provider's life in one container. */
class Node {
  readonly dependents = new Set<Node>();
  readonly subscriptions = new Set<Subscription>();
  #dependencies: Dependency[] = [];
  #cleanups: (() => void)[] = [];
  #state: 'new' | 'building' | 'fresh' | 'suspect' | 'stale' | 'disposed' = 'new';
  #outcome: { value: unknown } | { error: unknown } | undefined;
  #build = 0;
  frozen = false;
  heldUntil = 0;
  leaving: ReturnType<typeof setTimeout> | undefined;
  #changedWhileBuilding = false;

  constructor(
    readonly container: Container,
    /** What others ask for; `provider` may stand in for it. */
    readonly key: Anything,
    readonly provider: Anything,
  ) {}

  get idle(): boolean {
    return this.provider.autoDispose && this.subscriptions.size === 0 && this.dependents.size === 0;
  }

  get value(): unknown {
    this.refresh();
    if (this.#outcome && 'value' in this.#outcome) return this.#outcome.value;
    throw this.#outcome?.error;
  }

  /** The value as it last was, whatever has changed since; none after a failure. */
  get latest(): unknown {
    return this.#outcome && 'value' in this.#outcome ? this.#outcome.value : undefined;
  }

  /** What it was to load has not come, and is not on its way. */
  get hasFailed(): boolean {
    const value = this.provider.loads && this.latest;
    if (typeof value !== 'object' || value === null || !('error' in value && 'loading' in value)) return false;
    return value.error !== undefined && value.loading === false;
  }

  /** Puts another value in the place of the one that was loaded, or of its beginning. */
  answer(change: (known: unknown) => unknown): void {
    if (this.frozen || !this.#outcome || !('value' in this.#outcome)) return;
    const known = this.#outcome.value as AsyncValue<unknown>;
    const { value, hasValue, beginning } = known;
    if (!hasValue && beginning === undefined) return;
    const changed = hasValue ? { value: change(value), error: undefined } : { beginning: change(beginning) };
    this.#outcome = { value: { ...known, ...changed } };
    this.container.changed(this);
  }

  /** Shows the first part of a value that nobody has seen yet. */
  begin(beginning: unknown): void {
    if (this.frozen || !this.#outcome || !('value' in this.#outcome)) return;
    const known = this.#outcome.value as AsyncValue<unknown>;
    if (known.hasValue || !known.loading) return;
    this.#outcome = { value: { ...known, beginning } };
    this.container.changed(this);
  }

  /** Brings the value up to date, running the provider again only when something it saw has changed. */
  refresh(): void {
    if (this.#state === 'fresh' || this.#state === 'disposed' || (this.frozen && this.#outcome)) return;
    if (this.#state === 'building') throw new Error(`Provider "${this.provider.name}" depends on itself`);
    if (this.#state === 'suspect' && this.#dependencies.every(unchanged)) {
      this.#state = 'fresh';
      return;
    }
    this.#run();
  }

  #run(): void {
    const build = ++this.#build;
    const former = this.#dependencies;
    const previous = this.latest;
    this.#dependencies = [];
    this.#cleanUp();
    this.#state = 'building';
    this.#changedWhileBuilding = false;
    try {
      this.#outcome = { value: this.provider.create(this.#ref(build, previous)) };
    } catch (error) {
      this.#outcome = { error };
    }
    this.#state = this.#changedWhileBuilding ? 'suspect' : 'fresh';
    for (const { node } of former) {
      if (!this.#dependencies.some((dependency) => dependency.node === node)) node.dependents.delete(this);
      this.container.release(node);
    }
  }

  #ref(build: number, previous: unknown): OwnRef<unknown> {
    const current = () => build === this.#build && this.#state !== 'disposed';
    const { container } = this;
    return {
      container,
      previous,
      get mounted() {
        return current();
      },
      watch: ((provider: Anything, select = whole) => {
        if (!current()) return select(container.read(provider));
        const node = container.node(provider);
        const dependency: Dependency = { node, select, seen: NOTHING };
        this.#dependencies.push(dependency);
        node.dependents.add(this);
        dependency.seen = select(node.value);
        return dependency.seen;
      }) as OwnRef<unknown>['watch'],
      read: (provider) => container.read(provider),
      listen: ((...args: Parameters<Container['listen']>) => {
        if (current()) this.#cleanups.push(container.listen(...args));
      }) as OwnRef<unknown>['listen'],
      onDispose: (cleanup) => {
        if (current()) this.#cleanups.push(cleanup);
        else cleanup();
      },
      emit: (value) => {
        if (!current() || (this.frozen && this.provider.loads)) return;
        const before = this.#outcome;
        this.#outcome = { value };
        if (before && 'value' in before && Object.is(before.value, value)) return;
        this.container.changed(this);
      },
    };
  }

  /** Notes that something it saw may have changed. False when that was known already. */
  suspect(): boolean {
    if (this.#state === 'building') this.#changedWhileBuilding = true;
    if (this.#state !== 'fresh') return false;
    this.#state = 'suspect';
    return true;
  }

  invalidate(): void {
    if (this.#state === 'disposed') return;
    this.#state = 'stale';
    this.container.changed(this);
  }

  /** Has it catch up when it is next read: what loads does so anew, the rest only where something has changed. */
  thaw(forget: boolean): void {
    this.frozen = false;
    if (this.#state === 'disposed') return;
    this.#state = forget || this.provider.loads ? 'stale' : 'suspect';
    if (forget) this.#outcome = undefined;
  }

  #cleanUp(): void {
    const cleanups = this.#cleanups;
    this.#cleanups = [];
    for (const cleanup of cleanups) cleanup();
  }

  dispose(): void {
    this.#state = 'disposed';
    this.#cleanUp();
    for (const { node } of this.#dependencies) {
      node.dependents.delete(this);
      this.container.release(node);
    }
  }
}

function unchanged({ node, select, seen }: Dependency): boolean {
  node.refresh();
  try {
    return Object.is(select(node.value), seen);
  } catch {
    return false;
  }
}

/** One listener's failure is no reason to leave the others uninformed, or to fail whoever made the change. */
function tell(node: Node, subscription: Subscription): void {
  try {
    const previous = subscription.last;
    const next = subscription.select(node.value);
    if (Object.is(next, previous) || !node.subscriptions.has(subscription)) return;
    subscription.last = next;
    subscription.onChange(next, previous);
  } catch (error) {
    reportError(error);
  }
}

/**
 * Holds every provider's value, keeps them in step with each other and tells those who listen.
 *
 * A change marks what depends on it; only what somebody listens to runs again at once, the rest when it is next read.
 */
export class Container {
  readonly #nodes = new Map<Anything, Node>();
  readonly #overrides: ReadonlyMap<Anything, Anything>;
  readonly #pending = new Set<Node>();
  readonly #later = new Map<Subscription, Node>();
  #telling: Promise<void> | undefined;
  #notifying = false;

  constructor({ overrides = [] }: { overrides?: readonly Override[] } = {}) {
    this.#overrides = new Map(overrides.map(({ provider, by }) => [provider, by]));
  }

  read<T>(provider: Provider<T>): T {
    const node = this.node(provider);
    const value = node.value;
    this.release(node);
    return value as T;
  }

  /** What has been loaded of it, if anything has. Loads nothing itself. */
  known<T>(provider: FutureProvider<T>): T | undefined {
    return (this.#nodes.get(provider)?.latest as AsyncValue<T> | undefined)?.value;
  }

  /** Reads for a screen that is about to listen, and keeps the value until it does. */
  hold<T>(provider: Provider<T>): T {
    const node = this.node(provider);
    if (node.idle) node.heldUntil = performance.now() + GRACE_MS;
    return this.read(provider);
  }

  listen<T>(
    provider: Provider<T>,
    onChange: (next: T, previous: T | undefined) => void,
    options?: ListenOptions,
  ): () => void;
  listen<T, S>(
    provider: Provider<T>,
    onChange: (next: S, previous: S | undefined) => void,
    options: ListenOptions & { select: (value: T) => S },
  ): () => void;
  listen(
    provider: Anything,
    onChange: Subscription['onChange'],
    { select = whole, immediately = false, sleep }: ListenOptions & { select?: Subscription['select'] } = {},
  ): () => void {
    const node = this.node(provider);
    const subscription: Subscription = { onChange, select, sleep, last: select(node.value) };
    node.subscriptions.add(subscription);
    node.heldUntil = 0;
    if (immediately) onChange(subscription.last, undefined);
    const stopWaking = sleep?.listen(() => this.#tell(node, subscription));
    return () => {
      stopWaking?.();
      node.subscriptions.delete(subscription);
      this.#later.delete(subscription);
      this.release(node);
    };
  }

  /** Drops the value; whoever listens gets a new one. */
  invalidate(provider: Provider<unknown>): void {
    this.#nodes.get(provider.source ?? provider)?.invalidate();
  }

  /**
   * A write has answered with the record as it stands now: everybody who reads it sees that, until it has loaded anew.
   */
  answer<T>(provider: FutureProvider<T>, value: T): void {
    this.amend(provider, () => value);
  }

  /** Has what the record is a part of, such as a list, follow such an answer. */
  amend<T>(provider: FutureProvider<T>, change: (known: T) => T): void {
    this.#nodes.get(provider)?.answer(change as (known: unknown) => unknown);
  }

  /** The first part of a long value is there. Only those who ask for `beginning` see it, until the whole has come. */
  begin<T>(provider: FutureProvider<T>, beginning: T): void {
    this.#nodes.get(provider)?.begin(beginning);
  }

  /** Has everything load anew that could not be loaded. */
  retryFailed(): void {
    for (const { hasFailed, key } of [...this.#nodes.values()]) if (hasFailed) this.invalidate(key);
  }

  /** Loads anew and waits for the outcome. */
  refresh<T>(provider: FutureProvider<T>): Promise<T> {
    this.invalidate(provider);
    return this.read(provider.future);
  }

  /**
   * Keeps what the screens show as it is, `alsoKept` included: nothing reloads and no late answer arrives, until the
   * returned function lets it all catch up. With `forget`, nothing is left of it for those who read it next. Values
   * with an owner of their own go on: that may be somebody else by then.
   */
  freeze(alsoKept: readonly Provider<unknown>[] = []): (options: { forget: boolean }) => void {
    const nodes = [...this.#nodes.values()].filter(
      ({ frozen, provider, key }) => !frozen && !provider.of && (provider.autoDispose || alsoKept.includes(key)),
    );
    for (const node of nodes) node.frozen = true;
    return ({ forget }) => {
      for (const node of nodes) node.thaw(forget);
      // A moment later, when the screens that close meanwhile need nothing any more.
      setTimeout(() => {
        for (const node of nodes) this.changed(node);
      });
    };
  }

  dispose(): void {
    for (const node of [...this.#nodes.values()].reverse()) node.dispose();
    this.#nodes.clear();
  }

  /** @internal */
  node(provider: Anything): Node {
    let node = this.#nodes.get(provider);
    if (!node) {
      node = new Node(this, provider, this.#overrides.get(provider) ?? provider);
      this.#nodes.set(provider, node);
    }
    return node;
  }

  /** @internal */
  changed(source: Node): void {
    const mark = (node: Node) => {
      if (node.subscriptions.size > 0) this.#pending.add(node);
      for (const dependent of node.dependents) {
        if (dependent.suspect()) mark(dependent);
      }
    };
    mark(source);
    if (!this.#notifying) this.#notify();
  }

  #notify(): void {
    this.#notifying = true;
    try {
      for (const node of this.#pending) {
        this.#pending.delete(node);
        for (const subscription of [...node.subscriptions]) this.#tell(node, subscription);
      }
    } finally {
      this.#notifying = false;
    }
  }

  #tell(node: Node, subscription: Subscription): void {
    const sleep = subscription.sleep?.state ?? 'awake';
    if (sleep === 'awake') tell(node, subscription);
    if (sleep !== 'dozing') return;
    this.#later.set(subscription, node);
    this.#telling ??= this.#tellWaiting().finally(() => {
      this.#telling = undefined;
    });
  }

  /** One after the other: each may load something, and draw it. */
  async #tellWaiting(): Promise<void> {
    await quiet();
    const [next] = this.#later;
    if (!next) return;
    const [subscription, node] = next;
    this.#later.delete(subscription);
    // A session may have run out meanwhile: what it had loaded is nobody's news then.
    if (subscription.sleep?.state !== 'asleep' && !node.frozen) tell(node, subscription);
    await this.#tellWaiting();
  }

  /** @internal Ends a value that nobody uses any more, once those who take over from each other have done so. */
  release(node: Node): void {
    if (!node.idle) return;
    clearTimeout(node.leaving);
    const end = () => {
      if (!node.idle || this.#nodes.get(node.key) !== node) return;
      this.#nodes.delete(node.key);
      node.dispose();
    };
    node.leaving = setTimeout(end, Math.max(0, node.heldUntil - performance.now()));
  }
}

export interface ListenOptions {
  /** Call once at the start with the current value. */
  immediately?: boolean;
  sleep?: StateController<Sleep>;
}

/**
 * Whoever dozes is told of changes once the phone is left alone for a moment. Whoever is asleep is told nothing, nor is
 * anything loaded anew for them; they catch up when they doze or wake.
 */
export type Sleep = 'awake' | 'dozing' | 'asleep';

export interface Override {
  readonly provider: Anything;
  readonly by: Anything;
}
