import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { GlobalSearchResult } from '~/domain/entities/GlobalSearchResult';
import { installMemoryPlatform } from '~/testing/memoryPlatform';
import { GlobalSearch } from './GlobalSearch';
import { RecentSearches } from './RecentSearches';

const scope = { businessId: '1', userId: '2' };
const found = (name: string): GlobalSearchResult => ({ ...GlobalSearchResult.empty, customers: [{ id: '1', name }] });

let phone: ReturnType<typeof installMemoryPlatform>;
beforeEach(() => {
  phone = installMemoryPlatform();
  vi.useFakeTimers();
});
afterEach(() => void vi.useRealTimers());

/** A search whose answers come when the test says so. */
function start() {
  const answers = new Map<string, (result: GlobalSearchResult | Promise<never>) => void>();
  const repository = { search: (q: string) => new Promise<GlobalSearchResult>((answer) => answers.set(q, answer)) };
  const search = new GlobalSearch({ repository, scope, debounceMs: 300 });
  const answer = async (q: string, result: GlobalSearchResult | Promise<never>) => {
    answers.get(q)!(result);
    await vi.advanceTimersByTimeAsync(0);
  };
  return { search, answers, answer };
}

test('only the text after a pause is looked for, and only its answer counts', async () => {
  const { search, answers, answer } = start();
  search.typed('a');
  search.typed('ab');
  await vi.advanceTimersByTimeAsync(300);
  search.typed('abc');
  await vi.advanceTimersByTimeAsync(300);
  expect([...answers.keys()]).toEqual(['ab', 'abc']);
  await answer('abc', found('abc'));
  await answer('ab', found('ab'));
  expect(search.state).toMatchObject({ query: 'abc', loading: false, result: found('abc'), recent: ['abc'] });

  void search.run('x');
  expect(search.state).toMatchObject({ query: 'x', loading: false, result: undefined });
  expect(answers.size).toBe(2);
});

test('a failure can be tried again; a search that found nothing is not remembered', async () => {
  const { search, answer } = start();
  void search.run(' 34 abc ');
  await answer('34 abc', Promise.reject(new Error('down')));
  expect(search.state).toMatchObject({ loading: false, error: new Error('down') });
  void search.run('34 abc');
  expect(search.state).toMatchObject({ loading: true, error: undefined });
  await answer('34 abc', GlobalSearchResult.empty);
  expect(search.state.recent).toEqual([]);
});

test('each member of each workshop has six searches of his own, until somebody signs out', async () => {
  for (const text of ['1', 'ILGAZ', '3', '4', '5', '6', ' ılgaz ', '7']) await RecentSearches.add('1', '2', text);
  expect(await RecentSearches.load('1', '2')).toEqual(['7', 'ılgaz', '6', '5', '4', '3']);
  expect(await RecentSearches.load('1', '3')).toEqual([]);
  phone.preferences.entries.set('appearance.gloveMode', true);
  await RecentSearches.clearAll();
  expect([...phone.preferences.entries.keys()]).toEqual(['appearance.gloveMode']);
});
