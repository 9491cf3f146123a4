import { TimeoutError } from '~/core/utils/errors';
import { MlkitPlateRegionFinder } from '~/data/services/MlkitPlateRegionFinder';
import type { NormRect } from './NormRect';

/** How long a picture is waited for: the text reader may still have to be downloaded. */
const LONGEST_MS = 30_000;

async function findPlates(picture: Blob): Promise<NormRect[]> {
  const regions = await MlkitPlateRegionFinder.find(picture);
  return regions.map(([left, top, right, bottom]) => ({ left, top, right, bottom }));
}

interface Search {
  readonly plates: Promise<NormRect[]>;
  readonly tooLate: Promise<never>;
}

/**
 * Looks for the plates on a picture from now on. Whoever asks gets the same answer, or after a failure another try.
 * Once it has taken too long, nobody waits any more; the search goes on for those who ask later.
 */
export function plateSearch(picture: Blob): () => Promise<NormRect[]> {
  let search: Search | undefined;
  const begin = (): Search => ({
    plates: findPlates(picture).catch((error) => {
      search = undefined;
      throw error;
    }),
    tooLate: new Promise((_, reject) => setTimeout(reject, LONGEST_MS, new TimeoutError())),
  });
  const ask = () => {
    search ??= begin();
    return Promise.race([search.plates, search.tooLate]);
  };
  ask().catch(() => {});
  return ask;
}
