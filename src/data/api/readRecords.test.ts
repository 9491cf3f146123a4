/*
 * Feeds `readRecords` with replies made from blobs in memory and compares what comes out with what
 * went in. `many` makes the long lists, `reply` wraps a text the way `getList` would, and `asIs`
 * hands records on untouched, so that a difference can only come from the cutting. The later tests
 * look at the order of reading, at the turns left to others and at records that are refused.
 */
import { expect, test, vi } from 'vitest';
import { FormatError } from '~/core/utils/errors';
import { sentText } from '~/core/utils/json';
import { readList } from './readList';
import { readRecords } from './readRecords';

const many = (record: object) => Array.from({ length: 3_000 }, (_, id) => ({ id, ...record }));
const asIs = (json: object) => json;
const reply = async (text: string) => ({ sent: new Blob([text]), keep() {} });
const sent = (body: object) => reply(JSON.stringify(body));

// With a name, 3,000 records come to about 74,000 characters, more than one piece of 50,000. A
// `},{` inside a note or a nested list is no place to cut: the piece doesn't parse there and is
// made longer. Where `meta` comes first, the beginning isn't recognised and the whole text is
// parsed in one go.
test.each([
  ['with an envelope', { data: many({ name: 'Ali' }), meta: { total: 3_000 } }],
  ['without one', many({ name: 'Ali' })],
  ['that comes after something else', { meta: { total: 3_000 }, data: many({ name: 'Ali' }) }],
  ['of lists', { data: many({ parts: [{ no: 1 }, { no: 2 }, { no: 3 }] }) }],
  ['of texts that look like the end of a record', { data: many({ note: '"},{"},{\\' }) }],
  ['with one record that holds all others', [{ orders: many({}) }, ...many({})]],
  ['that comes in several bits', { data: many({ name: 'Işık Ağaoğlu'.repeat(9) }) }],
  ['of nothing', { data: [] }],
])('a long list %s is read whole', async (_, body) => {
  expect(await readRecords(sent(body), asIs)).toEqual('data' in body ? body.data : body);
});

test.each([
  ['a page in place of JSON', '<html></html>'],
  ['a reply that breaks off', JSON.stringify({ data: many({ name: 'Ali' }) }).slice(0, -5)],
  ['texts', JSON.stringify({ data: ['Ali'] })],
])('%s is no list of records', async (_, text) => {
  await expect(readRecords(reply(text), asIs)).rejects.toBeInstanceOf(FormatError);
});

test('the first records of a long list come before the others are read', async () => {
  const read = vi.fn(asIs);
  let first: object[] = [];
  const records = await readRecords(sent(many({ name: 'Ali' })), read, {
    begin: (beginning) => {
      first = beginning;
      // Only the first piece has been read by now: one call for each record in it, none for the
      // rest.
      expect(read).toHaveBeenCalledTimes(first.length);
    },
  });
  expect(first.length).toBeGreaterThan(0);
  expect(first.length).toBeLessThan(records.length);
  // The same objects: whoever has drawn them needn't do so again.
  expect(first.every((record, i) => record === records[i])).toBe(true);
});

test('others have their turn while a long list is read', async () => {
  let now = 0;
  const clock = vi.spyOn(performance, 'now').mockImplementation(() => now);
  const turns = vi.fn();
  const other = setInterval(turns);
  // The clock moves on by a millisecond per record, so 3,000 of them seem to take three seconds,
  // however fast the machine is.
  await readRecords(sent(many({ note: 'Ali'.repeat(99) })), () => ({ time: ++now }));
  clearInterval(other);
  clock.mockRestore();
  expect(turns.mock.calls.length).toBeGreaterThan(3);
});

test("one record that makes no sense closes nobody else's page", async () => {
  // A list in place of an id makes `sentText` throw a `FormatError`, the one kind of error that
  // `leavingOut` turns into a gap.
  const read = ({ id }: { id?: unknown }) => ({ id: sentText(id === 7 ? [id] : id) });
  const records = [{ id: 6 }, { id: 7 }, { id: 8 }];
  expect(await readRecords(sent(records), read)).toEqual([{ id: '6' }, { id: '8' }]);
  expect(readList(records, read)).toEqual([{ id: '6' }, { id: '8' }]);
  expect(await readRecords(sent(many({})), read)).toHaveLength(2_999);
});
