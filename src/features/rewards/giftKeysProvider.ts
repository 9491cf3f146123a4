import { provider } from '~/core/container';
import { attempt } from '~/core/utils/attempt';
import { memberProvider } from '~/features/auth/authControllerProvider';
import { GIFT_KEYS, keptWorkProvider } from '~/features/kept/KeptWork';
import type { GiftRequest } from './GiftRequest';

/**
 * The keys of gifts whose owner has not heard yet what came of them. They say nothing about anybody, and outlive the
 * session: who signs out and asks again spends the points once.
 */
export const giftKeysProvider = provider(
  (ref) => {
    const kept = ref.read(keptWorkProvider).of(GIFT_KEYS, ref.watch(memberProvider) ?? '');
    const tried = <T>(action: () => Promise<T>) => attempt(action, '[GiftKeys] saklanamadı: ');
    return {
      keep: ({ uuid, itemId }: GiftRequest) => tried(() => kept.save({ uuid, record: { itemId }, photos: new Map() })),
      drop: ({ uuid }: GiftRequest) => tried(() => kept.delete(uuid)),
      /** Of the last attempt to get this gift. */
      find: async (wanted: string): Promise<string | undefined> => {
        const pieces = await tried(() => kept.load());
        return pieces?.find(({ record }) => record.itemId === wanted)?.uuid;
      },
    };
  },
  { name: 'giftKeys' },
);
