/**
 * The app's tile on the phone's home screen. It reads its values from a store of its own, also while the app is closed.
 */
export interface PluginHomeWidgetBridge {
  /** None removes the value. */
  save(key: string, value: string | boolean | undefined): Promise<void>;
  /** Has the tile draw its values; `receiver` is its class in the app's own Android package. */
  redraw(receiver: string): Promise<void>;
  /** Calls back with the address behind each tap on the tile. */
  onTap(listener: (uri: string) => void, onError: (error: unknown) => void): Promise<void>;
  /** The address behind the tap that launched the app. */
  launchUri(): Promise<string | undefined>;
}

/** No browser has a home screen: this tile keeps its values, and `tap` does what a finger would. */
export class MemoryHomeTile implements PluginHomeWidgetBridge {
  readonly values = new Map<string, string | boolean>();
  /** What the tile shows: the values of its last drawing. */
  shown: Readonly<Record<string, string | boolean>> = {};
  launchedBy: string | undefined;
  #listener: ((uri: string) => void) | undefined;

  async save(key: string, value: string | boolean | undefined) {
    if (value === undefined) this.values.delete(key);
    else this.values.set(key, value);
  }

  async redraw() {
    this.shown = Object.fromEntries(this.values);
  }

  async onTap(listener: (uri: string) => void) {
    this.#listener = listener;
  }

  async launchUri() {
    return this.launchedBy;
  }

  tap(uri: string): void {
    this.#listener?.(uri);
  }
}
