/*
 * Checks the pause, the limit and the dropping of late answers in `CatalogSearch`, with fake
 * timers and promises that the test settles by query. `type` has to come before `answer`, because
 * a query can be answered only after its pause has run out.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { CatalogSuggestion } from '~/domain/entities/CatalogSuggestion';
import { CatalogSearch } from './CatalogSearch';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** A catalogue that answers when the test says so. */
function startSearch() {
  const answers = new Map<string, (found: CatalogSuggestion[]) => void>();
  const search = new CatalogSearch((query) => new Promise((resolve) => answers.set(query, resolve)));
  const answer = async (query: string, count = 1) => {
    // Settling the promise does not yet set the state; the awaits below let the waiting search
    // callback run first.
    answers.get(query)!(Array.from({ length: count }, (_, id) => ({ id, label: query })));
    await Promise.resolve();
    await Promise.resolve();
  };
  const type = (text: string) => {
    // Each prefix cancels the one before, so "bal" leads to one request and not three.
    for (let end = 1; end <= text.length; end++) search.find(text.slice(0, end));
    vi.advanceTimersByTime(150);
  };
  return { search, answers, answer, type };
}

test('it asks once somebody stops typing, and keeps the newest eight', async () => {
  const { search, answers, answer, type } = startSearch();
  type('bal');
  type('balata');
  expect([...answers.keys()]).toEqual(['bal', 'balata']);
  await answer('balata', 12);
  // The older query answers last and is dropped, since typing "balata" has moved the count from 3
  // to 9.
  await answer('bal');
  expect(search.state.map(({ label }) => label)).toEqual(Array(8).fill('balata'));
});

test('an answer that comes after the choice offers nothing more', async () => {
  const { search, answer, type } = startSearch();
  type('bal');
  search.clear();
  await answer('bal');
  expect(search.state).toEqual([]);
});
