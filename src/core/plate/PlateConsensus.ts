import type { PlateLock } from './PlateLock';
import type { PlateReading } from './PlateReading';

/** Takes the plate of a still picture, and doubts it where the earlier ones say otherwise. */
export class PlateConsensus {
  readonly #readings: PlateReading[] = [];

  lockSingle(reading: PlateReading): PlateLock {
    this.#readings.push(reading);
    const others = this.#readings.filter((other) => other.plate !== reading.plate);
    const comparable = others.filter((other) => other.plate.length === reading.plate.length);
    const positions = [...reading.plate].keys();
    const disputed = [...positions].filter((i) => comparable.some((other) => other.plate[i] !== reading.plate[i]));
    return { reading, alternatives: [], disputed: new Set(disputed), dissent: others.length, voted: false };
  }
}
