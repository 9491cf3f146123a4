/*
 * Checks how `NewerRecord` brings together what the form knew, what it shows and what is stored
 * now. Lists are written as words; the part before `=` identifies an entry, so 'a=1' and 'a=2' are
 * one entry with different content.
 */
import { expect, test } from 'vitest';
import { NewerRecord } from './NewerRecord';

const words = (text: string) => text.split(' ').filter(Boolean);

test.each([
  ['nobody did anything', 'a b', 'a b', 'a b', 'a b'],
  ['each added one', 'a', 'a mine', 'a his', 'a mine his'],
  ['both added the same', 'a', 'a b', 'a b', 'a b'],
  ['each took one out', 'a b c', 'b c', 'a b', 'b'],
  ['only the colleague changed one', 'a=1 b=1', 'b=1 a=1', 'a=1 b=2', 'b=2 a=1'],
  ['both changed one', 'a=1', 'a=2', 'a=3', 'a=2'],
  ['the colleague took out what was changed here', 'a=1 b=1', 'a=2 b=1', '', 'a=2'],
])('a list when %s: "%s", here "%s", there "%s"', (_, known, shown, now, merged) => {
  const newer = new NewerRecord({ text: now }, [{ text: known }]);
  const merge = newer.list(
    'text',
    words(shown),
    ({ text }) => words(text),
    (entry) => entry.replace(/=.*/, ''),
  );
  expect(merge).toEqual(words(merged));
});

test('what was put back after a save without an answer is a change like any other', () => {
  // 'old' matches only one of the two known versions, so it counts as a change and stays. 'sent'
  // is in a known version, so it was taken out here and isn't added as a colleague's.
  const newer = new NewerRecord({ text: 'old sent' }, [{ text: 'old' }, { text: 'old sent' }]);
  expect(newer.value('text', 'old', ({ text }) => text)).toBe('old');
  expect(newer.list('text', ['old'], ({ text }) => words(text))).toEqual(['old']);
});

test('what a colleague has put in the place of a change is told', () => {
  const newer = new NewerRecord({ about: 'Sanayide 20 yıl', warranty: 'Yok' }, [{ about: '', warranty: '1 yıl' }]);
  expect(newer.value('about', 'Ümraniye', ({ about }) => about)).toBe('Ümraniye');
  expect(newer.value('warranty', '1 yıl', ({ warranty }) => warranty)).toBe('Yok');
  // `warranty` still shows what was known, so it just follows the server and isn't told.
  expect([...newer.overtaken]).toEqual(['about']);
});
