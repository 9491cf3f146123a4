import { MessageError } from '../utils/errors';

interface Step<Status> {
  /** Where the user saw the record. */
  readonly from: Status;
  readonly to: Status;
}

/**
 * Fails when a colleague has meanwhile moved the record elsewhere: the user's step, which was offered for its former
 * status, would undo his. A record that is there already does no harm, and one that is gone is for the server to tell.
 */
export function checkStep<Status>(now: Status | undefined, { from, to }: Step<Status>, label: (now: Status) => string) {
  if (now === undefined || now === from || now === to) return;
  throw new MessageError(`Durum bu arada değişti: ${label(now)}`);
}
