import { PlateFormatter } from '~/core/plate/PlateFormatter';
import type { PlateReading } from '~/core/plate/PlateReading';
import { isTurkishPlate } from '~/core/plate/turkishPlate';

export interface Vote {
  readonly reading: PlateReading;
  readonly weight: number;
}

/** Votes that have something in common. */
interface Party {
  readonly name: string;
  readonly votes: readonly Vote[];
  readonly weight: number;
}

/** How the votes stand. */
export interface Tally {
  /** The plate they make together, or else the plainest reading of the strongest party. */
  readonly reading: PlateReading;
  readonly locked: boolean;
  /** The weight behind the weakest character, and how much it takes. */
  readonly support: number;
  readonly needed: number;
  readonly disputed: ReadonlySet<number>;
  /** Characters that came second with some weight, by position. */
  readonly alternatives: ReadonlyMap<number, string>;
}

const LEAD = 2;
const SHARE = 0.8;
export const WORTH_OFFERING = 2;

const weigh = (votes: readonly Vote[]) => votes.reduce((sum, vote) => sum + vote.weight, 0);

/** The heaviest first; of equal ones, the one that was voted for earlier. */
function parties(votes: readonly Vote[], nameOf: (reading: PlateReading) => string): Party[] {
  const byName = new Map<string, Vote[]>();
  for (const vote of votes) {
    const name = nameOf(vote.reading);
    const party = byName.get(name);
    if (party) party.push(vote);
    else byName.set(name, [vote]);
  }
  return [...byName]
    .map(([name, members]) => ({ name, votes: members, weight: weigh(members) }))
    .sort((a, b) => b.weight - a.weight);
}

/** Readings are compared character by character only where letters and digits stand in the same places. */
const shapeOf = ({ foreign, plate }: PlateReading) =>
  (foreign ? 'F' : 'T') + plate.replace(/\D/g, 'A').replace(/\d/g, '9');

/** The one with the fewest corrections, and of those, one whose country was read too. */
const plainest = (votes: readonly Vote[]) =>
  votes
    .map((vote) => vote.reading)
    .sort((a, b) => a.fixedFrom.size - b.fixedFrom.size || Number(!!b.country) - Number(!!a.country))[0]!;

const differences = (a: string, b: string) => [...a].filter((character, i) => character !== b[i]).length;

/** The reading of the plate that the votes make together. */
function readingOf(plate: string, votes: readonly Vote[], incomplete: boolean): PlateReading | undefined {
  const same = votes.filter((vote) => vote.reading.plate === plate);
  if (same.length > 0) return { ...plainest(same), incomplete };

  const { foreign, lineIndices } = votes[0]!.reading;
  if (foreign || incomplete || !votes.some((vote) => differences(vote.reading.plate, plate) <= 1)) return undefined;
  const fixedFrom = new Map<number, string>();
  for (const { reading } of votes) {
    for (const [position, character] of reading.fixedFrom) {
      if (reading.plate[position] === plate[position] && !fixedFrom.has(position)) fixedFrom.set(position, character);
    }
  }
  const display = PlateFormatter.display(plate);
  return { plate, display, foreign, fixedFrom, lineIndices, incomplete, countryDoubt: false };
}

/** Votes character by character. `threshold` is the weight that every character needs. */
export function tallyVotes(votes: readonly Vote[], threshold: number): Tally | undefined {
  const [strongest, second] = parties(votes, shapeOf);
  if (!strongest) return undefined;

  let plate = '';
  let decisive = true;
  let support = strongest.weight;
  const disputed = new Set<number>();
  const alternatives = new Map<number, string>();
  for (let i = 0; i < strongest.votes[0]!.reading.plate.length; i++) {
    const [winner, runnerUp] = parties(strongest.votes, (reading) => reading.plate[i]!);
    plate += winner!.name;
    support = Math.min(support, winner!.weight);
    const lead = winner!.weight - (runnerUp?.weight ?? 0);
    if (lead < LEAD || winner!.weight < SHARE * strongest.weight) decisive = false;
    if (!runnerUp) continue;
    disputed.add(i);
    if (runnerUp.weight >= WORTH_OFFERING) alternatives.set(i, runnerUp.name);
  }

  const incomplete = weigh(strongest.votes.filter((vote) => vote.reading.incomplete)) > strongest.weight / 2;
  const needed = incomplete ? 2 * threshold : threshold;
  const reading = readingOf(plate, strongest.votes, incomplete);
  const locked =
    decisive &&
    support >= needed &&
    strongest.weight - (second?.weight ?? 0) >= LEAD &&
    strongest.weight >= SHARE * weigh(votes) &&
    reading !== undefined &&
    (reading.foreign || incomplete || isTurkishPlate(plate));
  return { reading: reading ?? plainest(strongest.votes), locked, support, needed, disputed, alternatives };
}

/** Every plate that could be the right one as it stands, the heaviest first. */
export function contenders(votes: readonly Vote[], { weight = 1 } = {}): PlateReading[] {
  return parties(votes, (reading) => reading.plate)
    .filter((party) => party.weight >= weight)
    .map((party) => plainest(party.votes))
    .filter(({ incomplete, foreign, plate }) => !incomplete && (foreign || isTurkishPlate(plate)));
}
