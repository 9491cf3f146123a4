/*
 * Plays the days of seeds 1 to 100, 20 to a case, so the starting seeds lie 20 apart; a failure
 * prints the seed, the steps and the problem.
 */
import { expect, test } from 'vitest';
import { playDay } from './playDay';

const DAYS = 20;

test.each([1, 21, 41, 61, 81])('every record is as the member was told, on stormy days from %i on', async (first) => {
  for (let seed = first; seed < first + DAYS; seed++) {
    const { steps, problem } = await playDay(seed);
    expect(problem && [`Day ${seed}`, ...steps, problem.what].join('\n')).toBeUndefined();
  }
});
