import { TimeoutError } from '~/core/utils/errors';
import { MlkitPlateRegionFinder } from '~/data/services/MlkitPlateRegionFinder';
import type { NormRect } from './NormRect';

/** The text reader may still have to be downloaded. */
const LONGEST_MS = 30_000;

async function findPlates(picture: Blob): Promise<NormRect[]> {
  const tooLong = new Promise<never>((_, reject) => setTimeout(() => reject(new TimeoutError()), LONGEST_MS));
  const regions = await Promise.race([MlkitPlateRegionFinder.find(picture), tooLong]);
  return regions.map(([left, top, right, bottom]) => ({ left, top, right, bottom }));
}

/** Looks for the plates on a picture from now on. Whoever asks gets the same answer, or after a failure another try. */
export function plateSearch(picture: Blob): () => Promise<NormRect[]> {
  let search: Promise<NormRect[]> | undefined;
  const ask = () => {
    search ??= findPlates(picture).catch((error) => {
      search = undefined;
      throw error;
    });
    return search;
  };
  ask().catch(() => {});
  return ask;
}
