/*
 * Counts the loads of a `LoadedFiles` with room for two, so that what it has kept shows.
 */
import { expect, test } from 'vitest';
import { LoadedFiles } from './LoadedFiles';

test('a file is loaded once, until as many others have come after it', async () => {
  const files = new LoadedFiles(2);
  const loads: string[] = [];
  const find = (key: string) =>
    files.find(key, async () => {
      loads.push(key);
      return new Blob([key]);
    });
  for (const key of ['a', 'b', 'a', 'c', 'b', 'a']) expect(await (await find(key)).text()).toBe(key);
  // Asking for 'a' again doesn't make it newer: 'c' still pushes it out, so 'a' loads twice and
  // 'b' once.
  expect(loads).toEqual(['a', 'b', 'c', 'a']);
  await expect(files.find('d', () => Promise.reject(new Error('offline')))).rejects.toThrow('offline');
  await find('d');
  expect(loads.at(-1)).toBe('d');
  await Promise.all([find('e'), find('e')]);
  expect(loads.filter((key) => key === 'e')).toHaveLength(1);
});
