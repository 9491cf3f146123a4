import type { NormRect } from './NormRect';

/** What a member has marked on a photo. */
export interface JobPoolPhotoEditResult {
  /** The part that others get to see; all of it when absent. */
  readonly crop?: NormRect;
  /** What nobody may read. */
  readonly blackouts: readonly NormRect[];
}
