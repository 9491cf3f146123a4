import { MessageError } from '../utils/errors';

interface Step<Status> {
  /** Where the user saw the record. */
  readonly from: Status;
  readonly to: Status;
}

/**
 * Whether the record is there already, as after a reply that was lost. Fails when a colleague has meanwhile moved it
 * elsewhere: the user's step, which was offered for its former status, would undo his. One that is gone is for the
 * server to tell.
 */
export function checkStep<Status>(now: Status | undefined, { from, to }: Step<Status>, label: (now: Status) => string) {
  if (now === undefined || now === from || now === to) return now === to;
  throw new MessageError(`Durum bu arada değişti: ${label(now)}`);
}
