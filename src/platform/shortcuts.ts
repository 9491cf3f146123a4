/** An entry of the menu that a long press on the app's icon opens. */
interface ShortcutItem {
  readonly type: string;
  readonly title: string;
}

export interface PluginShortcutsBridge {
  /** Puts these entries in the place of all earlier ones. */
  setItems(items: readonly ShortcutItem[]): Promise<void>;
  /** Calls back with the type of each entry that is chosen, the one that launched the app included. */
  onChosen(listener: (type: string) => void): Promise<void>;
}

/** No browser has such a menu: this one keeps the entries, and `choose` does what a tap on one would. */
export class MemoryShortcuts implements PluginShortcutsBridge {
  items: readonly ShortcutItem[] = [];
  #listener: ((type: string) => void) | undefined;

  /** Whether anybody would hear of a tap. */
  get isHeard(): boolean {
    return this.#listener !== undefined;
  }

  async setItems(items: readonly ShortcutItem[]) {
    this.items = items;
  }

  async onChosen(listener: (type: string) => void) {
    this.#listener = listener;
  }

  choose(type: string): void {
    this.#listener?.(type);
  }
}
