/*
 * Turns a typed text into one request to `/search`, trimmed, and parses the hits. A text that is
 * not searchable gets the shared empty result without any request.
 */
import { GlobalSearchResult, parseGlobalSearch } from '~/domain/entities/GlobalSearchResult';
import { isSearchableQuery } from '~/domain/entities/isSearchableQuery';
import type { GlobalSearchRepository } from '~/domain/repositories/GlobalSearchRepository';
import { api } from './requests';

export class ApiGlobalSearchRepository implements GlobalSearchRepository {
  async search(text: string) {
    if (!isSearchableQuery(text)) return GlobalSearchResult.empty;
    return parseGlobalSearch(await api.get('/search', { q: text.trim() }));
  }
}
