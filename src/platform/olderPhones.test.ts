import { expect, onTestFinished, test, vi } from 'vitest';

test('a phone that lacks them groups, waits and reads addresses like any other', async () => {
  const [{ groupBy }, { withResolvers }, { canParse }] = [Map, Promise, URL];
  onTestFinished(() => {
    Object.assign(Map, { groupBy });
    Object.assign(Promise, { withResolvers });
    Object.assign(URL, { canParse });
  });
  Object.assign(Map, { groupBy: undefined });
  Object.assign(Promise, { withResolvers: undefined });
  Object.assign(URL, { canParse: undefined });
  vi.resetModules();
  await import('./olderPhones');

  const groups = Map.groupBy(new Set(['b1', 'a1', 'b2']), ([letter]) => letter);
  expect(Object.fromEntries(groups)).toEqual({ b: ['b1', 'b2'], a: ['a1'] });
  const [kept, broken] = [Promise.withResolvers<number>(), Promise.withResolvers<number>()];
  kept.resolve(1);
  broken.reject('no');
  expect(await Promise.allSettled([kept.promise, broken.promise])).toMatchObject([{ value: 1 }, { reason: 'no' }]);
  expect(['tel:112', 'wa.me/90'].map((address) => URL.canParse(address))).toEqual([true, false]);
});
