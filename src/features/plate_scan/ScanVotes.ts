import { PlateConsensus } from '~/core/plate/PlateConsensus';
import type { PlateLock } from '~/core/plate/PlateLock';
import type { PlateReading } from '~/core/plate/PlateReading';
import type { StillReading } from '~/data/services/PlateStillReader';
import { PlateVoter } from './PlateVoter';

const STILL_AFTER_MS = 2_500;

/** What the frames and pictures of one scan say, until they settle on a plate. */
export class ScanVotes {
  readonly #voter = new PlateVoter();
  #firstPlateAt: number | undefined;
  #stillTried = false;

  /** How near the plate is to being settled, from 0 to 1. */
  get progress(): number {
    return this.#voter.progress;
  }

  restart(closeRange: boolean): void {
    this.#voter.reset(closeRange);
    this.#firstPlateAt = undefined;
    this.#stillTried = false;
  }

  addFrame(reading: PlateReading | undefined): PlateLock | undefined {
    if (reading) this.#firstPlateAt ??= performance.now();
    return this.#voter.add(reading);
  }

  /** Once in a scan, a plate has been in sight for a while: a sharp picture may tell what the frames could not. */
  takesStill(): boolean {
    const isDue = this.#firstPlateAt !== undefined && performance.now() - this.#firstPlateAt >= STILL_AFTER_MS;
    if (!isDue || this.#stillTried) return false;
    this.#stillTried = true;
    return true;
  }

  addStill(still: StillReading | undefined): PlateLock | undefined {
    const [plain, closer] = [still?.primary?.reading, still?.enhanced[0]?.reading];
    const agree = !plain || !closer || plain.plate === closer.plate;
    const readings = agree ? [plain ?? closer] : [plain, closer];
    let lock: PlateLock | undefined;
    for (const reading of readings) lock ??= reading && this.#voter.add(reading, { weight: agree ? 2 : 1 });
    if (this.#voter.ambiguous.length > 0) lock ??= this.#voter.lockNow();
    return lock;
  }

  /** For a user who doesn't wait for more. */
  settleOn(reading: PlateReading): PlateLock {
    return this.#voter.lockNow(reading) ?? new PlateConsensus().lockSingle(reading);
  }
}
