import { installPlatform } from '~/platform';
import type { Preferences } from '~/platform/preferences';
import type { SecureStore } from '~/platform/secureStore';

class MemorySecureStore implements SecureStore {
  readonly entries = new Map<string, string>();

  async read(key: string) {
    return this.entries.get(key);
  }
  async readAll() {
    return Object.fromEntries(this.entries);
  }
  async write(key: string, value: string) {
    this.entries.set(key, value);
  }
  async delete(key: string) {
    this.entries.delete(key);
  }
  async deleteAll() {
    this.entries.clear();
  }
}

class MemoryPreferences implements Preferences {
  readonly entries = new Map<string, string | number | boolean>();

  async text(key: string) {
    const value = this.entries.get(key);
    return typeof value === 'string' ? value : undefined;
  }
  async integer(key: string) {
    const value = this.entries.get(key);
    return typeof value === 'number' ? value : undefined;
  }
  async flag(key: string) {
    const value = this.entries.get(key);
    return typeof value === 'boolean' ? value : undefined;
  }
  async set(key: string, value: string | number | boolean) {
    this.entries.set(key, value);
  }
  async remove(key: string) {
    this.entries.delete(key);
  }
  async keys() {
    return [...this.entries.keys()];
  }
}

/** A phone that nobody has used yet. What the app stores can be read, and set beforehand, in `entries`. */
export function installMemoryPlatform() {
  const secureStore = new MemorySecureStore();
  const preferences = new MemoryPreferences();
  const launched: string[] = [];
  const copied: string[] = [];
  const resumed = new Set<() => void>();
  const restore = installPlatform({
    secureStore,
    preferences,
    haptics: { play: async () => {} },
    clipboard: { write: async (text) => void copied.push(text) },
    urlLauncher: {
      open: async (url) => {
        launched.push(url);
        return true;
      },
    },
    lifecycle: {
      onResumed(listener) {
        resumed.add(listener);
        return () => resumed.delete(listener);
      },
    },
  });
  return {
    secureStore,
    preferences,
    /** Links that left the app. */
    launched,
    /** Texts put on the clipboard. */
    copied,
    /** Brings the app to the foreground again. */
    resume: () => {
      for (const listener of [...resumed]) listener();
    },
    restore,
  };
}
