import { StateController } from '~/core/container';
import { GlobalSearchResult } from '~/domain/entities/GlobalSearchResult';
import { isSearchableQuery } from '~/domain/entities/isSearchableQuery';
import type { GlobalSearchRepository } from '~/domain/repositories/GlobalSearchRepository';
import { RecentSearches } from './RecentSearches';

/** Whose searches are remembered. */
interface SearchScope {
  readonly businessId: string;
  readonly userId: string;
}

interface GlobalSearchState {
  /** What was looked for last. */
  readonly query: string;
  /** Stays until the next one is there. */
  readonly result?: GlobalSearchResult;
  readonly error?: unknown;
  readonly loading: boolean;
  readonly recent: readonly string[];
}

interface GlobalSearchOptions {
  readonly repository: GlobalSearchRepository;
  /** None when nobody is signed in: then nothing is remembered. */
  readonly scope?: SearchScope;
  /** How long somebody has to pause before what he types is looked for. */
  readonly debounceMs: number;
}

/** Looks for what is typed. Whatever arrives out of turn is dropped: only the latest text has an answer. */
export class GlobalSearch extends StateController<GlobalSearchState> {
  readonly #options: GlobalSearchOptions;
  #runs = 0;
  #pause: ReturnType<typeof setTimeout> | undefined;

  constructor(options: GlobalSearchOptions) {
    super({ query: '', loading: false, recent: [] });
    this.#options = options;
    void this.#loadRecent();
  }

  typed(text: string): void {
    clearTimeout(this.#pause);
    this.#pause = setTimeout(() => void this.run(text), this.#options.debounceMs);
  }

  async run(text: string): Promise<void> {
    clearTimeout(this.#pause);
    const query = text.trim();
    const run = ++this.#runs;
    const isLatest = () => this.mounted && run === this.#runs;
    if (!isSearchableQuery(query)) {
      this.#change({ query, result: undefined, error: undefined, loading: false });
      return;
    }
    this.#change({ query, error: undefined, loading: true });
    try {
      const result = await this.#options.repository.search(query);
      if (!isLatest()) return;
      this.#change({ result, loading: false });
      if (!GlobalSearchResult.isEmpty(result)) await this.#remember(query);
    } catch (error) {
      if (isLatest()) this.#change({ error, loading: false });
    }
  }

  /** After a write, such as an order's next status. If that fails, what has been found stays. */
  async refresh(): Promise<void> {
    const { query, result, loading } = this.state;
    if (!result || loading) return;
    const run = ++this.#runs;
    const renewed = await this.#options.repository.search(query).catch(() => undefined);
    if (renewed && this.mounted && run === this.#runs) this.#change({ result: renewed, error: undefined });
  }

  async clearRecent(): Promise<void> {
    const { scope } = this.#options;
    if (scope) await RecentSearches.clear(scope.businessId, scope.userId);
    this.#change({ recent: [] });
  }

  override dispose(): void {
    clearTimeout(this.#pause);
    super.dispose();
  }

  async #loadRecent(): Promise<void> {
    const { scope } = this.#options;
    if (scope) this.#change({ recent: await RecentSearches.load(scope.businessId, scope.userId) });
  }

  async #remember(query: string): Promise<void> {
    const { scope } = this.#options;
    if (scope) this.#change({ recent: await RecentSearches.add(scope.businessId, scope.userId, query) });
  }

  #change(changes: Partial<GlobalSearchState>): void {
    this.state = { ...this.state, ...changes };
  }
}
