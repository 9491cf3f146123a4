/** Choices that are no secret. Reading gives none for a value of another type; any call may fail. */
export interface Preferences {
  text(key: string): Promise<string | undefined>;
  integer(key: string): Promise<number | undefined>;
  flag(key: string): Promise<boolean | undefined>;
  set(key: string, value: string | number | boolean): Promise<void>;
  remove(key: string): Promise<void>;
  keys(): Promise<string[]>;
}

const kept = {
  get: (key: string) => localStorage.getItem(key) ?? undefined,
  set: (key: string, value: string) => localStorage.setItem(key, value),
  delete: (key: string) => localStorage.removeItem(key),
  keys: () => Object.keys(localStorage),
};

function isRefused(): boolean {
  try {
    return !localStorage;
  } catch {
    return true;
  }
}

/** Where the browser lets the app keep nothing, as in some private windows, they last as long as the window. */
export class BrowserPreferences implements Preferences {
  readonly #texts = isRefused() ? new Map<string, string>() : kept;

  async text(key: string) {
    const value = this.#read(key);
    return typeof value === 'string' ? value : undefined;
  }

  async integer(key: string) {
    const value = this.#read(key);
    return Number.isInteger(value) ? (value as number) : undefined;
  }

  async flag(key: string) {
    const value = this.#read(key);
    return typeof value === 'boolean' ? value : undefined;
  }

  async set(key: string, value: string | number | boolean) {
    this.#texts.set(key, JSON.stringify(value));
  }

  async remove(key: string) {
    this.#texts.delete(key);
  }

  async keys() {
    return [...this.#texts.keys()];
  }

  #read(key: string): unknown {
    const stored = this.#texts.get(key);
    if (stored === undefined) return undefined;
    try {
      return JSON.parse(stored);
    } catch {
      return undefined;
    }
  }
}
