import { onlyFilledText } from '~/core/utils/json';
import { PendingQueue } from './PendingQueue';

/** Tokens of staff whose sign-out the server has yet to hear of. */
export class PendingRevokeQueue extends PendingQueue<string> {
  constructor() {
    super('ravelo_pending_revoke', onlyFilledText);
  }
}
