/*
 * Runs `TourRun` without a page: each control has a scripted list of sights, and the tests call
 * `measure` by hand where the overlay would do so every frame. State, scrolls and ends are
 * collected for comparison.
 */
import { expect, test } from 'vitest';
import type { TourKey } from '~/shared/tours/TourKeys';
import type { TourStep } from './TourDefinition';
import { type TourEnd, TourRun, type TourSight } from './TourRun';

const part = { left: 10, top: 10, right: 110, bottom: 60 };
const visible: TourSight = { seen: 'visible', part };
const partial: TourSight = { seen: 'partial', part };

/** What is seen of each control in turn; the last sight stays. */
function start(sights: Record<string, TourSight[]>, { scrolls = true } = {}) {
  const ends: TourEnd[] = [];
  const scrolled: string[] = [];
  const steps = Object.keys(sights).map((target): TourStep => ({ target: target as TourKey, title: '', body: '' }));
  const run = new TourRun({
    steps,
    targets: {
      see: (target) => (sights[target]!.length > 1 ? sights[target]!.shift()! : sights[target]![0]!),
      // `push` returns the new length, so a recorded scroll counts as one that moved something.
      scrollTo: (target) => scrolls && scrolled.push(target) > 0,
    },
    // A list, so that a second end would show.
    onEnd: (end) => ends.push(end),
  });
  return { run, ends, scrolled };
}

test('what is not there is passed over, what lies further down is scrolled to', () => {
  const { run, ends, scrolled } = start({
    a: [visible],
    b: [{ seen: 'missing' }],
    c: [{ seen: 'offscreen' }, visible],
    d: [partial],
  });
  run.measure();
  expect([run.state, run.hasBegun]).toEqual([{ index: 0, part }, true]);
  // Passes over `b`, then scrolls to `c`, which has no part until the next measure.
  run.next();
  expect(run.state).toEqual({ index: 2 });
  run.measure();
  expect(run.state).toEqual({ index: 2, part });
  run.next();
  // `next` has already scrolled to `d` once; two frames scroll again, the third reaches the limit
  // of three and settles for the partial sight.
  for (let frame = 0; frame < 5; frame++) run.measure();
  expect([run.state, scrolled]).toEqual([{ index: 3, part }, ['c', 'd', 'd', 'd']]);
  run.next();
  run.next();
  run.skip();
  // `a`, `c` and `d` were seen; the calls after the end change nothing.
  expect(ends).toEqual([{ outcome: 'completed', steps: 3 }]);
});

test('a tour ends as not shown when nothing can be seen, and may be skipped at any time', () => {
  const hidden = start({ a: [{ seen: 'missing' }], b: [{ seen: 'offscreen' }] }, { scrolls: false });
  hidden.run.measure();
  const { run, ends } = start({ a: [visible], b: [visible] });
  run.measure();
  run.skip();
  run.next();
  expect([hidden.ends, ends]).toEqual([[{ outcome: 'notShown', steps: 0 }], [{ outcome: 'skipped', steps: 1 }]]);
});
