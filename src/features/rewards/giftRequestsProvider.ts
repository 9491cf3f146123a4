import { CreateOnce } from '~/core/data/CreateOnce';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import type { AppContext } from '~/core/router/AppContext';
import { attempt } from '~/core/utils/attempt';
import { errorText } from '~/core/utils/errorText';
import { snackMessengerProvider } from '~/core/widgets/SnackMessenger';
import { showAppSnack, showSaveSuccess } from '~/core/widgets/showAppSnack';
import { rewardsRepositoryProvider } from '~/data/providers/rewardsRepositoryProvider';
import type { RewardRedemption } from '~/domain/entities/RewardRedemption';
import type { RewardShopItem } from '~/domain/entities/RewardShopItem';
import type { GiftShipping } from '~/domain/repositories/RewardsRepository';
import { memberProvider } from '~/features/auth/authControllerProvider';
import { memberWork } from '~/features/providers/memberWork';
import { GiftRequest } from './GiftRequest';
import { keptGiftRequestsProvider } from './keptGiftRequestsProvider';

/** The gifts that the owner has asked for, until the server says yes. At most one of each kind. */
export const giftRequestsProvider = memberWork<GiftRequest, RewardRedemption>('giftRequests', (ref) => {
  const member = ref.read(memberProvider);
  const kept = ref.read(keptGiftRequestsProvider);
  const messenger = ref.read(snackMessengerProvider);
  const rewards = ref.read(rewardsRepositoryProvider);
  return {
    store: {
      load: async () => {
        const left = member && (await attempt(() => kept.load(member), '[GiftRequests] okunamadı: '));
        return (left || []).map(GiftRequest.fromKept);
      },
      save: async (request) => {
        if (member) await kept.save(member, GiftRequest.toKept(request));
      },
      delete: async ({ uuid }) => {
        if (member) await kept.delete(member, uuid);
      },
    },
    send: (request, note) => {
      const { uuid, itemId, shipping, isUnanswered } = request;
      const redemption = new CreateOnce(
        {
          create: (sent: GiftShipping, idempotencyKey) => rewards.createRedemption(itemId, sent, { idempotencyKey }),
        },
        {
          key: `mob-${uuid}`,
          sent: isUnanswered ? shipping : undefined,
          keep: (sent) => note({ ...request, isUnanswered: sent !== undefined }),
        },
      );
      return redemption.save(shipping);
    },
    onSent: (_, { itemName, pointsCost }) => {
      bumpDataVersionRef(ref);
      showSaveSuccess({ messenger }, `${itemName} talebi oluşturuldu (-${pointsCost} puan).`);
    },
    onFailedUnseen: (error, { itemName }) =>
      showAppSnack({ messenger }, `${itemName} talebi oluşturulamadı. ${errorText(error)}`, 'error'),
  };
});

/**
 * Asks for a gift. Where an earlier attempt has gone unanswered, it is that one which is sent again, to the letter: the
 * points are spent once.
 */
export async function requestGift(context: AppContext, item: RewardShopItem, shipping: GiftShipping): Promise<void> {
  const requests = context.container.read(giftRequestsProvider.controller);
  await requests.loaded;
  const begun = requests.state.find(({ itemId }) => itemId === item.id);
  const wanted: GiftRequest = {
    uuid: begun?.uuid ?? crypto.randomUUID(),
    itemId: item.id,
    itemName: item.name,
    pointsCost: item.pointsCost,
    shipping,
    isUnanswered: false,
  };
  await requests.send(begun?.isUnanswered ? begun : wanted, context);
}
