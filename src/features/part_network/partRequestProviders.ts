import { keyOf } from '~/core/container/keyOf';
import { seekAmong } from '~/core/data/lookFirst';
import { partRequestsRepositoryProvider } from '~/data/providers/partRequestsRepositoryProvider';
import type { PartRequest } from '~/domain/entities/PartRequest';
import type { NewPartReply, NewPartRequest } from '~/domain/repositories/PartRequestsRepository';
import { memberWish } from '~/features/providers/memberWish';
import { workshopData } from '~/features/providers/serverData';

export const partRequestsProvider = workshopData(
  'partRequests',
  partRequestsRepositoryProvider,
  (requests) => requests.load(),
  { open: [], mine: [], usedToday: 0 },
);

const wordsOf = ({ brand, model = '', partName, note = '' }: Pick<PartRequest, keyof NewPartRequest>) =>
  keyOf([brand, model, partName, note].map((words) => words.trim()));

/** Each one counts against what the workshop may ask for in a day. */
export const createPartRequestProvider = memberWish(
  'createPartRequest',
  partRequestsRepositoryProvider,
  (requests, wanted: NewPartRequest, idempotencyKey) => requests.create(wanted, { idempotencyKey }),
  (requests, container) => {
    const seek = seekAmong<NewPartRequest, PartRequest>({
      known: () => container.read(partRequestsProvider).value?.mine,
      load: async () => (await requests.load()).mine,
      // Whoever asks again after the part was found needs another one.
      isOf: (request, wanted) => request.isOpen && wordsOf(request) === wordsOf(wanted),
    });
    return (wanted) => {
      const find = seek(wanted);
      return async () => (await find()) && 'İlan yayına alındı.';
    };
  },
);

export const replyToPartRequestProvider = memberWish(
  'replyToPartRequest',
  partRequestsRepositoryProvider,
  (requests, reply: NewPartReply, idempotencyKey) => requests.reply(reply, { idempotencyKey }),
);
