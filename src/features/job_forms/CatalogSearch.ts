import { StateController } from '~/core/container';
import type { CatalogSuggestion } from '~/domain/entities/CatalogSuggestion';

const PAUSE_MS = 150;
const MOST_SUGGESTIONS = 8;

/** What the catalogue has for a text, once nobody types any more. */
export class CatalogSearch extends StateController<readonly CatalogSuggestion[]> {
  readonly #search: (query: string) => Promise<readonly CatalogSuggestion[]>;
  #timer: ReturnType<typeof setTimeout> | undefined;
  #query = 0;

  constructor(search: (query: string) => Promise<readonly CatalogSuggestion[]>) {
    super([]);
    this.#search = search;
  }

  find(text: string): void {
    this.cancel();
    const query = this.#query;
    this.#timer = setTimeout(async () => {
      const found = await this.#search(text);
      if (query === this.#query) this.state = found.slice(0, MOST_SUGGESTIONS);
    }, PAUSE_MS);
  }

  /** Something was chosen: no late answer may offer more. */
  clear(): void {
    this.cancel();
    this.state = [];
  }

  cancel(): void {
    clearTimeout(this.#timer);
    this.#query++;
  }
}
