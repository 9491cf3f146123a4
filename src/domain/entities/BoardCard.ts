import { isTrue, type JsonObject, listOf, moment, onlyFilledText } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

const FLAGS = ['approval_pending', 'parts_pending'] as const;
export type BoardFlag = (typeof FLAGS)[number];

/** A vehicle on the board of the staff. */
export interface BoardCard {
  readonly plate?: string;
  readonly vehicle?: string;
  /** Since when it is at this stage. */
  readonly statusSince?: Moment;
  /** It is there for longer, but nobody knows since when. */
  readonly sinceIsLowerBound: boolean;
  /** When it is to be handed over. */
  readonly eta?: Moment;
  readonly late: boolean;
  readonly parking?: string;
  readonly flags: readonly BoardFlag[];
}

export const BoardCard = {
  fromJson: (json: JsonObject): BoardCard => ({
    plate: onlyFilledText(json.plate),
    vehicle: onlyFilledText(json.vehicle),
    statusSince: moment(json.status_since),
    sinceIsLowerBound: isTrue(json.since_is_lower_bound),
    eta: moment(json.eta),
    late: isTrue(json.late),
    parking: onlyFilledText(json.parking),
    flags: listOf(json.flags, (sent) => FLAGS.find((flag) => flag === sent)),
  }),
};
