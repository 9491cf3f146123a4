import { type JsonObject, listOf, onlyInteger } from '~/core/utils/json';
import { JobPoolCircleEntry } from './JobPoolCircleEntry';

/** The workshops that the signed-in one works with. */
export interface JobPoolCircleOverview {
  /** While it is off, nobody can be added. */
  readonly enabled: boolean;
  /** For how long a new lead may be open to the circle alone. */
  readonly firstWindowHours: number;
  readonly circle: readonly JobPoolCircleEntry[];
  readonly blocked: readonly JobPoolCircleEntry[];
  /** With whom a job was completed, and who might be added. */
  readonly candidates: readonly JobPoolCircleEntry[];
}

export const JobPoolCircleOverview = {
  parse: (json: JsonObject): JobPoolCircleOverview => ({
    enabled: json.enabled !== false,
    firstWindowHours: onlyInteger(json.first_window_hours) ?? 0,
    circle: listOf(json.circle, JobPoolCircleEntry.tryParse),
    blocked: listOf(json.blocked, JobPoolCircleEntry.tryParse),
    candidates: listOf(json.candidates, JobPoolCircleEntry.tryParse),
  }),
};
