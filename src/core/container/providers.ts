import type { AsyncValue, Container, FutureProvider, Override, OwnRef, Provider, Ref } from './Container';
import { keyOf } from './keyOf';
import { StateController } from './StateController';

export interface ProviderOptions {
  name?: string;
  autoDispose?: boolean;
}

/** A value that is made once and shared; made anew when something that it watches changes. */
export function provider<T>(create: (ref: Ref) => T, options?: ProviderOptions): Provider<T> {
  return livingProvider(create, options);
}

function livingProvider<T>(
  create: (ref: OwnRef<T>) => T,
  { name = 'provider', autoDispose = false }: ProviderOptions = {},
): Provider<T> {
  return { name, autoDispose, create };
}

/** What a `StateController` of any state has in common with the others. */
interface AnyController {
  readonly state: unknown;
  listen(listener: (next: unknown, previous: unknown) => void): () => void;
  dispose(): void;
}

export interface ControllerProvider<C extends AnyController> extends Provider<C['state']> {
  readonly controller: Provider<C>;
}

/** A controller and, as the provider's own value, its state. */
export function controllerProvider<C extends AnyController>(
  create: (ref: Ref) => C,
  options?: ProviderOptions,
): ControllerProvider<C> {
  const controller = provider((ref) => {
    const made = create(ref);
    ref.onDispose(() => made.dispose());
    return made;
  }, options);
  const state = livingProvider<C['state']>((ref) => {
    const made = ref.watch(controller);
    ref.onDispose(made.listen((next) => ref.emit(next as C['state'])));
    return made.state;
  }, options);
  return { ...state, controller, source: controller };
}

/** A single value that anybody may set through its controller. Goes with its last listener, unless told otherwise. */
export function stateProvider<S>(
  initial: (ref: Ref) => S,
  { name, autoDispose = true }: ProviderOptions = {},
): ControllerProvider<StateController<S>> {
  return controllerProvider((ref) => new StateController(initial(ref)), { name, autoDispose });
}

interface FutureOptions<T> extends ProviderOptions {
  /** Says whose value it is. Once that changes, the earlier one is gone, also while the next one loads. */
  of?: Provider<unknown>;
  /** What other providers know of it. That stands there as if it were an earlier value while the first one loads. */
  known?: (container: Container) => T | undefined;
}

/** With the one whose value it is. */
interface OwnedValue<T> extends AsyncValue<T> {
  readonly owner?: unknown;
}

/** What runs have given that had nothing to wait for. */
const atOnce = new WeakMap<Promise<unknown>, { readonly value: unknown }>();

function begun<T>(create: () => Promise<T> | T): Promise<T> {
  try {
    const made = create();
    const answer = Promise.resolve(made);
    if (answer !== made) atOnce.set(answer, { value: made });
    return answer;
  } catch (error) {
    return Promise.reject(error);
  }
}

/** A value that may have to be waited for. Goes with its last listener, unless told otherwise. */
export function futureProvider<T>(
  create: (ref: Ref) => Promise<T> | T,
  { name, autoDispose = true, of, known }: FutureOptions<T> = {},
): FutureProvider<T> {
  const options = { name, autoDispose };
  const run = provider((ref) => {
    const answer = begun(() => create(ref));
    answer.catch(() => {});
    return answer;
  }, options);
  const future = { ...run, loads: true, of };
  const state = livingProvider<OwnedValue<T>>((ref) => {
    const owner = of && ref.watch(of);
    const earlier = ref.previous?.owner === owner ? ref.previous : undefined;
    const first = ref.previous ? undefined : known?.(ref.container);
    const { value = first, hasValue = first !== undefined, error, beginning } = earlier ?? {};
    const answer = ref.watch(future);
    const made = atOnce.get(answer) as { value: T } | undefined;
    if (made) return { value: made.value, hasValue: true, error: undefined, loading: false, owner };
    answer.then(
      (next) => {
        // Whoever has drawn it needn't do so again.
        const isKnown = first !== undefined && keyOf(first) === keyOf(next);
        ref.emit({ value: isKnown ? first : next, hasValue: true, error: undefined, loading: false, owner });
      },
      (failure) => ref.emit({ value, hasValue, error: failure, loading: false, owner }),
    );
    return { value, hasValue, error, beginning, loading: true, owner };
  }, options);
  return { ...state, future, source: future, loads: true, of };
}

/** One provider per key. Keys count by content: two equal records are one key, none differs from "". */
export function family<Key, P>(make: (key: Key) => P): (key: Key) => P {
  const made = new Map<string, P>();
  return (key) => {
    const id = keyOf(key);
    const known = made.get(id);
    if (known) return known;
    const fresh = make(key);
    made.set(id, fresh);
    return fresh;
  };
}

/** Lets a container use another value, for tests and for the surroundings that a platform supplies. */
export function override<T>(original: Provider<T>, create: (ref: Ref) => T): Override {
  return { provider: original, by: { ...original, create } };
}
