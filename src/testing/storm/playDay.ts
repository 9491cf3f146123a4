import { SimulatedTime } from '../SimulatedTime';
import { Day } from './Day';
import type { Problem } from './Ledger';
import { Member } from './Member';
import { beginTroubles } from './troubles';

interface DayReport {
  readonly seed: number;
  readonly steps: readonly string[];
  /** What went wrong around the app, and how often. */
  readonly faults: Readonly<Record<string, number>>;
  /** The first record that is not as the member was told; the day ends with it. */
  readonly problem?: Problem;
}

/** Plays the day that belongs to this seed: the same one each time. */
export async function playDay(seed: number): Promise<DayReport> {
  const time = new SimulatedTime('2026-03-02T08:00:00Z');
  const takeBack = time.install();
  const day = new Day(time, seed);
  const member = new Member(day);
  let isOver = false;
  const onFailure = (error: unknown) => day.ledger.report('lost', `the app fails: ${(error as Error).stack}`);
  process.on('unhandledRejection', onFailure);
  try {
    beginTroubles(day, member);
    const work = member.work().finally(() => {
      isOver = true;
    });
    const isDone = await time.passUntil(() => isOver || day.ledger.problem !== undefined);
    if (isOver) await work;
    day.ledger.close();
    const { steps, faults, ledger } = day;
    return { seed, steps, faults, problem: ledger.problem ?? (isDone ? undefined : STUCK) };
  } finally {
    process.off('unhandledRejection', onFailure);
    member.phone.endApp();
    takeBack();
  }
}

const STUCK: Problem = { kind: 'lost', what: 'the app waits for something that never comes' };
