import type { GlobalSearchResult } from '~/domain/entities/GlobalSearchResult';

export interface GlobalSearchRepository {
  /** Vehicles, customers and orders at once; nothing for a text that is too short to be looked for. */
  search(text: string): Promise<GlobalSearchResult>;
}
