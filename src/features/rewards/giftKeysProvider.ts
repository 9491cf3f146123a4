import { provider } from '~/core/container';
import { attempt } from '~/core/utils/attempt';
import { authControllerProvider, memberProvider } from '~/features/auth/authControllerProvider';
import { KeptWork } from '~/features/kept/KeptWork';
import type { GiftRequest } from './GiftRequest';

/**
 * The keys of gifts whose owner has not heard yet what came of them. They say nothing about anybody, and outlive the
 * session: who signs out and asks again spends the points once.
 */
export const giftKeysProvider = provider(
  (ref) => {
    const member = ref.watch(memberProvider) ?? '';
    const auth = ref.read(authControllerProvider.controller);
    const kept = new KeptWork('gift-keys/', () => auth.state);
    const tried = <T>(action: () => Promise<T>) => attempt(action, '[GiftKeys] saklanamadı: ');
    return {
      keep: ({ uuid, itemId }: GiftRequest) =>
        tried(() => kept.save(member, { uuid, record: { itemId }, photos: new Map() })),
      drop: ({ uuid }: GiftRequest) => tried(() => kept.delete(member, uuid)),
      /** Of the last attempt to get this gift. */
      find: async (wanted: string): Promise<string | undefined> => {
        const pieces = await tried(() => kept.load(member));
        return pieces?.find(({ record }) => record.itemId === wanted)?.uuid;
      },
    };
  },
  { name: 'giftKeys' },
);
