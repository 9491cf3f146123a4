import { expect, test } from 'vitest';
import { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { photoRows, photosByDay } from './photoRows';
import { choose, type PairChoice, showcasePairs, stillOffered } from './showcasePairs';
import { suggestBeforeAfter } from './suggestBeforeAfter';

/** "a before_repair 09:30 pair-1": id, category, and where it matters the time and the pair. */
const photos = (...lines: string[]) =>
  lines.map((line) => {
    const [id, category, time = '12:00', pair_key] = line.split(' ');
    return VehiclePhoto.fromJson({ id, category, taken_at: `2026-03-14T${time}:00Z`, pair_key });
  });

const ids = (list: readonly VehiclePhoto[]) => list.map(({ id }) => id).join('');

test.each([
  [['a before_repair 09:00', 'b before_repair 10:00', 'c delivery 11:00', 'd delivery 12:00'], 'bd'],
  [['a before_repair 09:00', 'b after_repair 10:00', 'c delivery 11:00'], 'ab'],
  [['a after_repair', 'b delivery', 'c damage'], ''],
  [['a before_repair', 'b damage'], ''],
])('of %j the comparison begins with "%s"', (lines, suggested) => {
  const pair = suggestBeforeAfter(photos(...lines));
  expect(pair ? ids([pair.before, pair.after]) : '').toBe(suggested);
});

test('a gallery goes by the days of Istanbul', () => {
  const groups = photosByDay(photos('a front 22:00', 'b front 21:00', 'c rear 20:59'));
  const rows = photoRows(groups, 2).map(({ title, photos }) => title ?? ids(photos));
  expect(rows).toEqual(['15.03.2026', 'ab', '14.03.2026', 'c']);
});

test('a pair needs both of its photos; of several the last one counts', () => {
  const list = photos(
    'a before_repair 12:00 p',
    'b before_repair 12:00 q',
    'c after_repair 12:00 p',
    'd before_repair 12:00 p',
    'e before_repair',
    'f after_repair',
  );
  expect(showcasePairs(list).map(({ key, before, after }) => key + ids([before, after]))).toEqual(['pdc']);
});

test.each([
  ['abc', { before: 'a', after: 'c' }],
  ['aba', { after: 'b' }],
  ['abac', { before: 'c', after: 'b' }],
  ['abb', { before: 'a' }],
])('tapping %s chooses %j', (taps, chosen) => {
  const choice = [...taps].reduce<PairChoice>(choose, {});
  expect(choice).toEqual(chosen);
  expect(stillOffered({ ...choice, before: 'gone' }, photos('a front', 'b front', 'c front')).before).toBeUndefined();
});
