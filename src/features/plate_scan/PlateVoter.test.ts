/*
 * Tests how readings of single frames add up to one settled plate, and what doubts the settled
 * plate carries. The tests feed lines of text through the real extractor into a voter that is new
 * for each test, then look at the lock it returns, its confidence and the result made from it. The
 * last ones leave the voter out and check still pictures, photos of several plates and the order
 * of candidates.
 */
import { beforeEach, expect, test } from 'vitest';
import { PlateConsensus } from '~/core/plate/PlateConsensus';
import type { PlateFinding } from '~/core/plate/PlateFinding';
import { PlateLock } from '~/core/plate/PlateLock';
import type { PlateReading } from '~/core/plate/PlateReading';
import { PlateScanResult } from '~/core/plate/PlateScanResult';
import { PlateTextExtractor } from '~/core/plate/PlateTextExtractor';
import { PlateCandidates } from './PlateCandidates';
import { PlateVoter } from './PlateVoter';

const read = (line: string) => PlateTextExtractor.read([line])!;
const plates = (readings: readonly PlateReading[]) => readings.map((reading) => reading.plate);

let voter: PlateVoter;
beforeEach(() => {
  voter = new PlateVoter();
});
/**
 * Gives one entry for each line, undefined where that frame settled nothing, so the index tells
 * which frame brought the lock.
 */
const vote = (...lines: string[]) => lines.map((line) => voter.add(read(line)));

test('three frames that agree settle a plate', () => {
  expect(vote('34 ABC 123', '34 ABC 123')).toEqual([undefined, undefined]);
  expect(voter.progress).toBeCloseTo(2 / 3);
  const [lock] = vote('34 ABC 123');
  expect(lock).toMatchObject({ reading: { plate: '34ABC123' }, alternatives: [], dissent: 0, voted: true });
  expect(PlateLock.confidence(lock!)).toBe(1);
});

test('two are enough from close by; a heavy vote alone is not enough otherwise', () => {
  expect(voter.add(read('34 ABC 123'), { weight: 2 })).toBeUndefined();
  expect([voter.votes, voter.progress]).toEqual([2, 2 / 3]);
  // The reset drops the votes so far and, with true, lowers the need from three frames to two.
  voter.reset(true);
  expect(vote('34 ABC 123', '34 ABC 123')[1]).toBeDefined();
});

test('frames that waver settle nothing, until one is forced to choose', () => {
  const locks = vote('34 ABC 123', '34 ABC 128', '34 ABC 123', '34 ABC 128');
  expect(locks.filter(Boolean)).toEqual([]);
  expect(plates(voter.ambiguous)).toEqual(['34ABC123', '34ABC128']);

  const lock = voter.lockNow()!;
  // Two frames stand against two, and the plate that was read first wins. Positions count from 0
  // in the compact plate, so 7 is the last character, the 3 against the 8.
  expect(lock).toMatchObject({ reading: { plate: '34ABC123' }, disputed: new Set([7]), dissent: 2, voted: false });
  expect(plates(lock.alternatives)).toEqual(['34ABC128']);
  expect(PlateLock.confidence(lock)).toBe(0.4);
});

test('one frame that disagrees delays the plate and leaves a doubt', () => {
  const locks = vote('34 ABC 123', '34 ABC 123', '34 ABC 123', '34 ABC 128', '34 ABC 123');
  // The third frame settles the plate, the fourth takes that back at three to one, and the fifth
  // settles it again at four to one.
  expect(locks.map(Boolean)).toEqual([false, false, true, false, true]);
  expect(locks[4]).toMatchObject({ disputed: new Set([7]), dissent: 1, alternatives: [] });
  expect(PlateLock.confidence(locks[4]!)).toBe(0.8);
});

test('every character is voted on by itself', () => {
  // No frame had it all right.
  const wrong = ['34 ABD 123', '34 ABC 128', '35 ABC 123', '34 ABC 723', '34 AEC 123'];
  // Each frame is wrong in another place, so every character still has four of five votes. The
  // dissent is 5 because no frame matches the plate as a whole.
  const locks = vote(...wrong);
  expect(locks[4]).toMatchObject({ reading: { plate: '34ABC123', display: '34 ABC 123' }, dissent: 5 });
});

test('readings of another form have to be clearly outnumbered', () => {
  // Three frames are in, but the last reads seven characters instead of eight, and two to one is
  // not enough.
  expect(vote('34 ABC 123', '34 ABC 123', '34 ABC 12').filter(Boolean)).toEqual([]);
});

test('a plate that stays cut off takes twice as long', () => {
  const locks = vote(...Array(6).fill('34 ABC'));
  // Without its last digits the plate may just not be fully in the picture yet, so six frames are
  // needed instead of three.
  expect(locks.map(Boolean)).toEqual([false, false, false, false, false, true]);
  expect(locks[5]!.reading.incomplete).toBe(true);
  expect(PlateLock.confidence(locks[5]!)).toBe(0.6);
});

test('a second plate with some weight is offered beside the first', () => {
  vote('34 ABC 123', '34 ABC 123');
  for (const line of ['34 ABC 128', '34 ABC 123']) voter.add(read(line), { weight: 2 });
  // This makes 8 against 2. Four frames to one are the same share, yet there the other plate is
  // not offered: a single plain vote is too light, a weight of 2 is enough.
  const lock = voter.add(read('34 ABC 123'), { weight: 4 });
  expect(plates(lock!.alternatives)).toEqual(['34ABC128']);
});

test('the plainest reading of a plate is kept', () => {
  const lock = vote('34 A8C 123', '34 ABC 123', '34 A8C 123')[2]!;
  // Two of the three frames had an 8 that was corrected to B. The one that read the B outright is
  // kept, so no correction is left to doubt.
  expect(lock.reading.fixedFrom.size).toBe(0);
});

test('three frames in a row without a plate forget the votes', () => {
  vote('34 ABC 123', '34 ABC 123');
  // Two empty frames may be a mere flicker and cost no votes; the third clears them.
  for (let frame = 0; frame < 2; frame++) voter.add(undefined);
  expect(voter.votes).toBe(2);
  voter.add(undefined);
  expect([voter.votes, voter.progress, voter.lockNow()]).toEqual([0, 0, undefined]);
});

test('a plate may be settled on at once, with the doubts that are left', () => {
  vote('34 ABC 128');
  // The reading passed in wins over the vote for 128, which stays as the doubt at position 7.
  // Position 3 becomes suspicious as well, since its B was read as an 8.
  const lock = voter.lockNow(read('34 A8C 123'))!;
  expect(lock).toMatchObject({ reading: { plate: '34ABC123' }, disputed: new Set([7]), dissent: 1 });
  expect([...PlateLock.suspicious(lock)]).toEqual([3, 7]);
  expect(PlateScanResult.fromLock(lock)).toMatchObject({
    display: '34 ABC 123',
    fixes: new Map([[3, '8']]),
    candidates: [{ plate: '34ABC123' }, { plate: '34ABC128' }],
    candidateReason: 'uncertain',
  });
});

test('still pictures are compared with the ones before', () => {
  const consensus = new PlateConsensus();
  expect(PlateLock.confidence(consensus.lockSingle(read('34 ABC 123')))).toBe(0.85);
  expect(consensus.lockSingle(read('34 ABC 128'))).toMatchObject({ disputed: new Set([7]), dissent: 1 });
});

test('a photo of several plates leaves the choice to the user', () => {
  const box = { left: 0, top: 0, right: 1, bottom: 1 };
  const found = ['34 ABC 123', '06 BOL 34', '35 AA 111', '01 AB 123', '16 AB 123'].map(
    (line): PlateFinding => ({ reading: read(line), box, inGuide: false }),
  );
  expect(PlateScanResult.fromFindings([])).toBeUndefined();
  expect(PlateScanResult.fromFindings(found.slice(0, 1))).toMatchObject({ confidence: 0.85, candidates: [] });
  const result = PlateScanResult.fromFindings(found)!;
  expect(result).toMatchObject({ confidence: 0.6, candidateReason: 'multiplePlates' });
  expect(PlateScanResult.normalized(result)).toBe('34ABC123');
  // The first plate found is the result and also leads the candidates. Of the five, only four are
  // offered.
  expect(result.candidates.map((candidate) => candidate.plate)).toEqual(['34ABC123', '06BOL34', '35AA111', '01AB123']);
});

test('registered plates are offered first', () => {
  // The registered plate moves to the front; the others keep their order.
  const order = PlateCandidates.order(['34A1111', '34B2222', '34C3333'], (plate) => plate, new Set(['34C3333']));
  expect(order).toEqual(['34C3333', '34A1111', '34B2222']);
});
