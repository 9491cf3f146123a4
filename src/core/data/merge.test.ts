import { expect, test } from 'vitest';
import { merge, type Overtaken, seenOf } from './merge';

const item = (name: string, quantity = 1) => ({ name, quantity });
const price = (service: string, fromTry: number) => ({ service, fromTry });
const hours = (start: number, end: number) => [{ start, end }];

/** What was opened, what a colleague has made of it, what the member has made of it, and what is stored then. */
test.each<[string, unknown, unknown, unknown, unknown, Overtaken[]?]>([
  ['other fields', { a: 1, b: 1 }, { a: 2, b: 1 }, { a: 1, b: 2 }, { a: 2, b: 2 }],
  [
    'parts of a group',
    { pads: { front: '' } },
    { pads: { front: 8 } },
    { pads: { rear: 6 } },
    { pads: { front: 8, rear: 6 } },
  ],
  ['ticks', ['a', 'b'], ['b', 'c'], ['a', 'b', 'd'], ['b', 'c', 'd']],
  [
    'two items of a list, and another one',
    [item('Yağ'), item('Filtre')],
    [item('Yağ', 4), item('Filtre'), item('Buji')],
    [item('Yağ'), item('Filtre', 2)],
    [item('Yağ', 4), item('Filtre', 2), item('Buji')],
  ],
  [
    'two items of one name',
    [item('Yağ'), item('Yağ')],
    [item('Yağ'), item('Yağ'), item('Buji')],
    [item('Yağ', 3), item('Yağ')],
    [item('Yağ', 3), item('Yağ'), item('Buji')],
  ],
  [
    'the prices of two services',
    [price('Yağ', 900), price('Fren', 2_000)],
    [price('Yağ', 950), price('Fren', 2_000)],
    [price('Yağ', 900), price('Fren', 2_400)],
    [price('Yağ', 950), price('Fren', 2_400)],
  ],
  ['days of a week', [['9-18'], ['9-18']], [['9-18'], []], [['9-13'], ['9-18']], [['9-13'], []]],
  [
    'the hours of one day',
    [hours(9, 18), hours(9, 18)],
    [hours(10, 18), hours(10, 18)],
    [hours(9, 13), hours(9, 18)],
    [hours(9, 13), hours(10, 18)],
    [{ field: '', value: hours(10, 18) }],
  ],
  ['the same value in the same way', { a: 1 }, { a: 2 }, { a: 2 }, { a: 2 }],
  [
    'the same value',
    { note: '' },
    { note: 'Sabah aransın.' },
    { note: 'Vadeli' },
    { note: 'Vadeli' },
    [{ field: 'note', value: 'Sabah aransın.' }],
  ],
  ['an item that is gone', [item('Yağ')], [], [item('Yağ', 2)], [item('Yağ', 2)], [{ field: '', value: undefined }]],
])('two members change %s', (_, opened, now, edited, stored, overtaken = []) => {
  const heard: Overtaken[] = [];
  const { value, opened: seen } = merge(now, [opened], edited, heard);
  expect([value, heard]).toEqual([stored, overtaken]);
  // Whoever has been told writes it knowingly, and still takes nothing else back.
  const again: Overtaken[] = [];
  expect(merge(now, [opened, seen], edited, again).value).toEqual(stored);
  expect(again).toEqual([]);
});

/** What is stored, what was opened before that, what the form says by now, and what its user has seen of the first. */
test.each([
  ['texts', { a: 'his', b: 'his' }, { a: '', b: '' }, { a: 'mine', b: 'his' }, { a: '', b: 'his' }],
  ['a list that came back whole', ['a', 'c'], ['a'], ['a', 'b'], ['a']],
  ['a list with an entry more', ['a', 'c'], ['a'], ['a', 'c', 'b'], ['a', 'c']],
])('a form that shows %s goes on from what its user has seen', (_, now, opened, edited, seen) => {
  expect(seenOf(now, [opened], edited)).toEqual(seen);
});
