/** Choices that are no secret. Reading gives none for a value of another type; any call may fail. */
export interface Preferences {
  text(key: string): Promise<string | undefined>;
  integer(key: string): Promise<number | undefined>;
  flag(key: string): Promise<boolean | undefined>;
  set(key: string, value: string | number | boolean): Promise<void>;
  remove(key: string): Promise<void>;
  keys(): Promise<string[]>;
}

export class BrowserPreferences implements Preferences {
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
    localStorage.setItem(key, JSON.stringify(value));
  }

  async remove(key: string) {
    localStorage.removeItem(key);
  }

  async keys() {
    return Object.keys(localStorage);
  }

  #read(key: string): unknown {
    const stored = localStorage.getItem(key);
    if (stored === null) return undefined;
    try {
      return JSON.parse(stored);
    } catch {
      return undefined;
    }
  }
}
