import { StateController } from '../container/StateController';

export interface ListPage<T> {
  readonly items: readonly T[];
  /** Which one this is; the first is 1. */
  readonly page: number;
  readonly lastPage: number;
}

interface PagedState<T> extends ListPage<T> {
  readonly loading: boolean;
  /** Of the newest request, if it failed. */
  readonly error: unknown;
}

const NONE = { items: [], page: 0, lastPage: 1, loading: false, error: undefined };

/**
 * A list that the server gives page by page. Only the newest request counts: whatever an earlier one still brings, and
 * how it fails, is dropped.
 */
export abstract class PagedList<T extends { readonly id: string | number }> extends StateController<PagedState<T>> {
  #requests = 0;
  /** The pages that the newest request is about. */
  #asked = { first: 1, last: 1 };

  constructor() {
    super(NONE);
  }

  protected abstract load(page: number): Promise<ListPage<T>>;

  /** Begins anew. What is there stays until the first page has come. */
  readonly reload = (): Promise<void> => this.#request(1);

  /** Reads all that is there anew. Nobody has asked for it, so that nothing may go that they are looking at. */
  readonly renew = (): Promise<void> => this.#request(1, Math.max(1, this.state.page));

  /** Begins a list of something else: nothing of the former one stays. */
  restart(): Promise<void> {
    this.state = NONE;
    return this.reload();
  }

  readonly loadMore = async (): Promise<void> => {
    if (!this.state.loading) await this.#request(this.state.page + 1);
  };

  /** What is there may be about to change, or to go. */
  get isReloading(): boolean {
    return this.state.loading && this.#asked.first === 1;
  }

  /** Repeats what has failed. */
  readonly retry = (): Promise<void> => this.#request(this.#asked.first, this.#asked.last);

  /** Whether the server has more of it. */
  static hasMore = ({ page, lastPage }: PagedState<unknown>): boolean => page < lastPage;

  /** Whether it is known that there is nothing. */
  static isEmpty = ({ items, page, loading, error }: PagedState<unknown>): boolean =>
    items.length === 0 && page > 0 && !loading && error === undefined;

  /** All pages from the first to the last of these, as far as there are so many. */
  async #read(first: number, last: number): Promise<ListPage<T>> {
    const page = await this.load(first);
    if (first >= Math.min(last, page.lastPage)) return page;
    const rest = await this.#read(first + 1, last);
    return { ...rest, items: withNew(page.items, rest.items) };
  }

  async #request(first: number, last = first): Promise<void> {
    const request = ++this.#requests;
    const isNewest = () => request === this.#requests;
    this.#asked = { first, last };
    this.state = { ...this.state, loading: true, error: undefined };
    try {
      const { items, page, lastPage } = await this.#read(first, last);
      if (!isNewest()) return;
      const former = first === 1 ? [] : this.state.items;
      this.state = { items: withNew(former, items), page, lastPage, loading: false, error: undefined };
    } catch (error) {
      if (isNewest()) this.state = { ...this.state, loading: false, error };
    }
  }
}

/** What has been added at the top meanwhile moves the last records of one page to the next. */
function withNew<T extends { readonly id: string | number }>(former: readonly T[], next: readonly T[]): readonly T[] {
  const known = new Map(former.map((item) => [item.id, item]));
  for (const item of next) if (!known.has(item.id)) known.set(item.id, item);
  return [...known.values()];
}
