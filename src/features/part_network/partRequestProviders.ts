import { partRequestsRepositoryProvider } from '~/data/providers/partRequestsRepositoryProvider';
import type { NewPartReply, NewPartRequest } from '~/domain/repositories/PartRequestsRepository';
import { memberWish } from '~/features/providers/memberWish';
import { workshopData } from '~/features/providers/serverData';

export const partRequestsProvider = workshopData(
  'partRequests',
  partRequestsRepositoryProvider,
  (requests) => requests.load(),
  { open: [], mine: [], usedToday: 0 },
);

/** Each one counts against what the workshop may ask for in a day. */
export const createPartRequestProvider = memberWish(
  'createPartRequest',
  partRequestsRepositoryProvider,
  (requests, wanted: NewPartRequest, idempotencyKey) => requests.create(wanted, { idempotencyKey }),
);

export const replyToPartRequestProvider = memberWish(
  'replyToPartRequest',
  partRequestsRepositoryProvider,
  (requests, reply: NewPartReply, idempotencyKey) => requests.reply(reply, { idempotencyKey }),
);
