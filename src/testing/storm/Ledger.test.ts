/*
 * Plays a short day against a `Ledger` without a phone or network: the wishes come first, then the
 * server's rows are altered directly, and `check` compares them with its copies. Each case of the
 * table starts from a fresh world and expects one kind of problem, or none. The last test looks at
 * `close`, which searches again for what was announced.
 */
import { expect, test } from 'vitest';
import type { Row } from '../../../backend/Row';
import { demoWorld } from '../../../backend/world';
import { Ledger, type Problem } from './Ledger';

/** A member wants a reminder for vehicle 2 and a note about it, while a colleague writes about its colour. */
function startDay() {
  const world = demoWorld();
  const ledger = new Ledger(world);
  const reminder = ledger.want({ table: 'reminders', fields: { note: 'Yağ 1.', vehicle_id: 2 } });
  const note = ledger.want({ table: 'vehicles', id: '2', fields: { notes: 'Çizik 2.' } });
  const vehicle: Row = world.vehicles[1]!;
  // The ledger copies the row along with this write, so `check` sees no change in the colour until
  // something replaces 'Mor'.
  ledger.colleagueWrites('vehicles', vehicle, 'color', 'Mor');
  // Each call pushes a new object, and rows are known by object: two calls count as two records
  // despite the same id 99.
  const remind = (fields: object) => world.reminders.push({ ...world.reminders[0]!, id: 99, ...fields });
  const change = (fields: object) => Object.assign(vehicle, fields);
  // Only the keys count: a changed field that is missing here would be skipped, so `brand` is
  // listed for 'Fiat' to be noticed.
  const answer = () => ledger.check([note], { notes: '', color: '', brand: '' });
  return { world, ledger, vehicle, reminder, note, remind, change, answer };
}

type Day = ReturnType<typeof startDay>;

test.each<[string, Problem['kind'] | undefined, (day: Day) => void]>([
  [
    'all that was wanted',
    undefined,
    ({ remind, change }) => [remind({ note: 'Yağ 1.', vehicle_id: 2 }), change({ notes: 'Çizik 2.' })],
  ],
  ['a record at another vehicle', 'mixed', ({ remind }) => remind({ note: 'Yağ 1.', vehicle_id: 3 })],
  ['a record that nobody wanted', 'mixed', ({ remind }) => remind({ note: null })],
  ['the same record twice', 'doubled', ({ remind }) => [1, 2].map(() => remind({ note: 'Yağ 1.', vehicle_id: 2 }))],
  ['a value that nobody wanted', 'mixed', ({ change }) => change({ brand: 'Fiat' })],
  ["a value in place of a colleague's", 'lost', ({ change }) => change({ notes: 'Çizik 2.', color: 'Kırmızı' })],
  [
    "a text in place of a colleague's that nobody has read",
    'lost',
    ({ ledger, vehicle, change }) => {
      ledger.colleagueTypes('vehicles', vehicle, 'notes', 'Usta 3');
      change({ notes: 'Çizik 2.' });
    },
  ],
  [
    "a text in place of a colleague's that the app has told",
    undefined,
    ({ ledger, vehicle, change }) => {
      ledger.colleagueTypes('vehicles', vehicle, 'notes', 'Usta 3');
      // Only the exact words between « and » release the colleague's text for overwriting.
      ledger.hear('Bu arada değişti: Notlar «Usta 3».');
      change({ notes: 'Çizik 2.' });
    },
  ],
  ['less than was announced', 'lost', ({ ledger, reminder }) => ledger.told(reminder)],
  ['the old value after the new one was announced', 'lost', ({ ledger, note }) => ledger.told(note)],
])('the server has %s: %s', (_, kind, happen) => {
  const day = startDay();
  happen(day);
  day.answer();
  expect(day.ledger.problem?.kind).toBe(kind);
});

test('what was announced has to be there in the evening, too', () => {
  const { world, ledger, reminder, remind, answer } = startDay();
  remind({ note: 'Yağ 1.', vehicle_id: 2 });
  // Ties the new row to the wish; without it `told` would find no row and report 'lost' at once.
  answer();
  ledger.told(reminder);
  ledger.close();
  expect(ledger.problem).toBeUndefined();
  world.reminders.pop();
  ledger.close();
  expect(ledger.problem?.kind).toBe('lost');
});
