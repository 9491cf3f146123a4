import { StateController } from '~/core/container';
import { platform } from '~/platform/basics';

/** A choice that outlives the app. It counts at once, whether or not it can be stored. */
export abstract class PreferenceController<T extends string | boolean> extends StateController<T> {
  #chosen = false;

  /** What was stored never overwrites a choice that was made while it was being read. */
  protected async load(stored: Promise<T | undefined>): Promise<void> {
    const value = await stored.catch(() => undefined);
    if (value !== undefined && !this.#chosen) this.state = value;
  }

  protected async choose(key: string, value: T): Promise<void> {
    this.#chosen = true;
    this.state = value;
    await platform.preferences.set(key, value).catch(() => {});
  }
}

/** What a switch of the settings turns on and off, for everybody who uses this phone. */
export class SwitchedPreference extends PreferenceController<boolean> {
  readonly #key: string;

  constructor(key: string, usual: boolean) {
    super(usual);
    this.#key = key;
    void this.load(platform.preferences.flag(key));
  }

  setEnabled = (enabled: boolean): Promise<void> => this.choose(this.#key, enabled);
}
