import type { Row } from '../../../backend/Row';
import type { Table } from '../../../backend/world';
import type { Day } from './Day';
import { errands } from './errands';
import type { Shares } from './Ledger';
import type { Member } from './Member';

const fieldsIn = (shares: Shares = {}) => Object.entries(shares) as [Table, string[]][];

const SHARED = errands.flatMap(({ shares }) => fieldsIn(shares));

function changeWeather(day: Day): void {
  const { network, dice } = day;
  network.weather = dice.pick(['fair', 'fair', 'patchy', 'patchy', 'gone']);
  day.note(`  the connection is ${network.weather}`);
}

/** A colleague writes into the records, most often into the one that the member has in hand, and in the same place. */
function colleagueWrites(day: Day): void {
  const { dice, world, network, ledger } = day;
  const [table, fields] = dice.pick(day.shares ? fieldsIn(day.shares) : SHARED);
  const rows: readonly Row[] = world[table];
  const row = rows.find(({ id }) => String(id) === day.inHand) ?? dice.pick(rows);
  // Of two who write at the same moment, the API keeps the later one.
  if (network.isBusyWith(table, row.id)) return;
  const [field, text] = [dice.pick(fields), `Usta ${day.nextNumber()}`];
  day.meet('colleague', `${table} ${row.id}: ${field} ${text}`);
  ledger.colleagueTypes(table, row, field, text);
}

function endApp(day: Day, member: Member): void {
  day.meet('closed', 'the app');
  member.interrupt();
}

function endSession(day: Day): void {
  day.meet('expired', 'a session');
  const { tokens, customerTokens } = day.world;
  day.dice.pick([tokens, tokens, customerTokens]).clear();
}

/** What comes between, each with the least and the most seconds until it comes again. */
const TROUBLES: readonly [least: number, most: number, strike: (day: Day, member: Member) => void][] = [
  [0, 90, changeWeather],
  [1, 40, colleagueWrites],
  [10, 200, endApp],
  [30, 400, endSession],
  [10, 200, (_, { phone }) => phone.leaveApp()],
];

export function beginTroubles(day: Day, member: Member): void {
  for (const [least, most, strike] of TROUBLES) {
    const strikeAgain = async () => {
      await day.time.pause(day.dice.between(least * 1_000, most * 1_000));
      if (day.isCalm) return;
      strike(day, member);
      void strikeAgain();
    };
    void strikeAgain();
  }
}
