/*
 * Drives a `PagedList` whose requests stay open until the test answers them by number, in an order
 * of its choice. After each answer the state shows whether it was taken in or came too late. The
 * numbers count the calls of `load`, so a method that asks for nothing shifts none of them.
 */
import { expect, test } from 'vitest';
import { settled } from '~/testing/settled';
import { type ListPage, PagedList } from './PagedList';

type Answer = PromiseWithResolvers<ListPage<{ id: number }>>;

/** A list whose pages come when the test says so. */
class Slow extends PagedList<{ id: number }> {
  readonly asked: [page: number, answer: Answer][] = [];

  protected load(page: number) {
    let answer = {} as Answer;
    const promise = new Promise<ListPage<{ id: number }>>((resolve, reject) => {
      answer = { resolve, reject } as Answer;
    });
    // The promise has run its function by now, so `answer` already holds the real `resolve` and
    // `reject`.
    this.asked.push([page, answer]);
    return promise;
  }

  /** Answers the request of this number, and waits until that has been taken in. */
  async answer(request: number, ...ids: number[]) {
    const [page, { resolve, reject }] = this.asked[request]!;
    // Without ids the request fails.
    if (ids.length > 0) resolve({ items: ids.map((id) => ({ id })), page, lastPage: 3 });
    else reject(new Error(`request ${request}`));
    await settled();
  }

  get ids() {
    return this.state.items.map(({ id }) => id);
  }
}

test('only the newest request counts, in whatever order the answers come', async () => {
  const list = new Slow();
  void list.reload();
  void list.reload();
  await list.answer(0, 1, 2);
  expect([list.ids, list.state.loading]).toEqual([[], true]);
  await list.answer(1, 3, 4);
  void list.loadMore();
  void list.loadMore();
  void list.restart();
  // The second `loadMore` has asked for nothing, so 2 is the first one's request and 3 is that of
  // `restart`. The failure of 2 comes too late to be shown.
  await list.answer(2);
  expect([list.ids, list.state.loading, list.state.error]).toEqual([[], true, undefined]);
  await list.answer(3, 5);
  expect([list.ids, list.state.page, list.state.loading]).toEqual([[5], 1, false]);
});

test('what is read anew without being asked for stays as long as it was', async () => {
  const list = new Slow();
  void list.reload();
  await list.answer(0, 1, 2);
  void list.loadMore();
  await list.answer(1, 3);
  void list.renew();
  await list.answer(2, 0, 1);
  // The first page is there, but the old list stays until the second has come too: 0, 1 and then 2
  // replace 1, 2, 3 in one go.
  expect([list.ids, list.state.loading]).toEqual([[1, 2, 3], true]);
  await list.answer(3, 2);
  expect([list.ids, list.state.page]).toEqual([[0, 1, 2], 2]);
});

test('what failed is repeated, and what has moved to the next page stands there once', async () => {
  const list = new Slow();
  void list.reload();
  await list.answer(0, 1, 2);
  void list.loadMore();
  await list.answer(1);
  expect([list.ids, list.state.error]).toEqual([[1, 2], new Error('request 1')]);
  void list.retry();
  await list.answer(2, 2, 3);
  // 2 has moved to the second page and comes again with 3, yet is listed once.
  expect(list.ids).toEqual([1, 2, 3]);
  void list.reload();
  await list.answer(3);
  void list.retry();
  await list.answer(4, 9);
  expect(list.ids).toEqual([9]);
  // `retry` asks for the page that failed: 2 after `loadMore`, 1 after `reload`.
  expect(list.asked.map(([page]) => page)).toEqual([1, 2, 2, 1, 1]);
});
