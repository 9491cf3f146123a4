import { PlateFormatter } from '~/core/plate/PlateFormatter';
import type { PlateLock } from '~/core/plate/PlateLock';
import type { PlateReading } from '~/core/plate/PlateReading';
import { isTurkishPlate } from '~/core/plate/turkishPlate';
import { contenders, type Tally, tallyVotes, type Vote, WORTH_OFFERING } from './plateVotes';

const THRESHOLD = 3;
const CLOSE_RANGE_THRESHOLD = 2;
const WINDOW = 8;
const MOST_MISSES = 3;
const MOST_ALTERNATIVES = 2;

/** Lets the frames of a live scan vote, since a single one is not to be trusted. */
export class PlateVoter {
  #threshold = THRESHOLD;
  #window: Vote[] = [];
  #misses = 0;

  /** The weight of all votes that still count. */
  get votes(): number {
    return this.#window.reduce((sum, vote) => sum + vote.weight, 0);
  }

  /** How near the plate is to being settled, from 0 to 1. */
  get progress(): number {
    const tally = this.#tally();
    return tally ? Math.min(1, tally.support / tally.needed) : 0;
  }

  /** The plates between which the votes waver; none when there is at most one. */
  get ambiguous(): PlateReading[] {
    const plates = contenders(this.#window, { weight: WORTH_OFFERING });
    return plates.length > 1 ? plates : [];
  }

  /** Counts what a frame showed, if anything, and answers once the plate is settled. */
  add(reading: PlateReading | undefined, { weight = 1 } = {}): PlateLock | undefined {
    if (!reading) {
      this.#misses++;
      if (this.#misses >= MOST_MISSES) this.#window = [];
      return undefined;
    }
    this.#misses = 0;
    this.#window = [...this.#window, { reading, weight }].slice(-WINDOW);
    const tally = this.#tally();
    return tally?.locked ? this.#lock(tally) : undefined;
  }

  /** Settles on this plate, or else on the likeliest so far, without waiting for clear votes. */
  lockNow(wanted?: PlateReading): PlateLock | undefined {
    const lock = wanted && this.add(wanted);
    if (lock) return lock;
    const tally = this.#tally();
    if (!tally) return undefined;
    const reading = wanted ?? this.ambiguous[0] ?? tally.reading;
    return {
      reading,
      alternatives: contenders(this.#window)
        .filter((other) => other.plate !== reading.plate)
        .slice(0, MOST_ALTERNATIVES),
      disputed: tally.reading.plate.length === reading.plate.length ? tally.disputed : new Set(),
      dissent: this.#dissent(reading),
      voted: false,
    };
  }

  /** For a new scan. From close by, fewer frames have to agree. */
  reset(closeRange: boolean): void {
    this.#threshold = closeRange ? CLOSE_RANGE_THRESHOLD : THRESHOLD;
    this.#window = [];
    this.#misses = 0;
  }

  #tally(): Tally | undefined {
    return tallyVotes(this.#window, this.#threshold);
  }

  #lock({ reading, disputed, alternatives }: Tally): PlateLock {
    const others = new Map<string, PlateReading>();
    const variants = [...alternatives].map(([position, character]) => withCharacter(reading, position, character));
    const possible = variants.filter((variant) => variant.foreign || isTurkishPlate(variant.plate));
    for (const other of [...possible, ...contenders(this.#window, { weight: WORTH_OFFERING })]) {
      if (other.plate !== reading.plate && !others.has(other.plate)) others.set(other.plate, other);
    }
    return {
      reading,
      alternatives: [...others.values()].slice(0, MOST_ALTERNATIVES),
      disputed,
      dissent: this.#dissent(reading),
      voted: true,
    };
  }

  #dissent({ plate }: PlateReading): number {
    return this.#window.filter((vote) => vote.reading.plate !== plate).length;
  }
}

function withCharacter({ plate, foreign, country }: PlateReading, position: number, character: string): PlateReading {
  const changed = plate.slice(0, position) + character + plate.slice(position + 1);
  return {
    plate: changed,
    display: foreign ? changed : PlateFormatter.display(changed),
    foreign,
    country,
    fixedFrom: new Map(),
    lineIndices: [],
    incomplete: false,
    countryDoubt: false,
  };
}
