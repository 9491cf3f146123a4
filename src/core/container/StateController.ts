type Listener<S> = (next: S, previous: S) => void;

/** One value that changes over time, and those who want to know. */
export class StateController<S> {
  #state: S;
  #mounted = true;
  readonly #listeners = new Set<Listener<S>>();

  constructor(initial: S) {
    this.#state = initial;
  }

  get state(): S {
    return this.#state;
  }

  /** Listeners hear of it at once. After `dispose` nothing is left to tell, so a late result has no effect. */
  set state(next: S) {
    if (!this.#mounted || Object.is(next, this.#state)) return;
    const previous = this.#state;
    this.#state = next;
    for (const listener of [...this.#listeners]) {
      // A listener that set the state itself has had everybody told of that.
      if (!Object.is(this.#state, next)) return;
      listener(next, previous);
    }
  }

  get mounted(): boolean {
    return this.#mounted;
  }

  listen(listener: Listener<S>): () => void {
    this.#listeners.add(listener);
    return () => {
      this.#listeners.delete(listener);
    };
  }

  dispose(): void {
    this.#mounted = false;
    this.#listeners.clear();
  }
}
