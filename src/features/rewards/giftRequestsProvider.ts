import { CreateOnce, isGone, isPayloadMismatch } from '~/core/data/CreateOnce';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import type { AppContext } from '~/core/router/AppContext';
import { attempt } from '~/core/utils/attempt';
import { MessageError } from '~/core/utils/errors';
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
import { giftKeysProvider } from './giftKeysProvider';
import { keptGiftRequestsProvider } from './keptGiftRequestsProvider';

/** The last attempt has come through after all, with another address or for a gift that was taken back since. */
function throwIfMade(error: unknown): never {
  if (!isPayloadMismatch(error) && !isGone(error)) throw error;
  throw new MessageError(
    'Bu hediye az önce istenmiş olabilir; Hediye Taleplerim listesini kontrol edin. Yeni bir talep için yeniden gönderebilirsiniz.',
  );
}

/** The gifts that the owner has asked for, until the server says yes. At most one of each kind. */
export const giftRequestsProvider = memberWork<GiftRequest, RewardRedemption>('giftRequests', (ref) => {
  const member = ref.read(memberProvider);
  const kept = ref.read(keptGiftRequestsProvider);
  const keys = ref.read(giftKeysProvider);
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
          create: (sent: GiftShipping, idempotencyKey) =>
            rewards.createRedemption(itemId, sent, { idempotencyKey }).catch(throwIfMade),
        },
        {
          key: `mob-${uuid}`,
          sent: isUnanswered ? shipping : undefined,
          keep: async (sent) => {
            await note({ ...request, isUnanswered: sent !== undefined });
            await (sent ? keys.keep(request) : keys.drop(request));
          },
        },
      );
      return redemption.save(shipping);
    },
    onSent: (_, request) => {
      const { itemName, pointsCost } = request;
      void keys.drop(request);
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
export async function requestGift(
  context: AppContext,
  { id, name, pointsCost }: RewardShopItem,
  shipping: GiftShipping,
): Promise<void> {
  const requests = context.container.read(giftRequestsProvider.controller);
  await requests.loaded;
  // The phone has forgotten all else of an attempt in an earlier session.
  const key = await context.container.read(giftKeysProvider).find(id);
  const begun = requests.state.find(({ itemId }) => itemId === id);
  if (begun?.sending || begun?.isUnanswered) {
    await requests.send(begun, context);
    return;
  }
  // It was refused, and this is another wish.
  if (begun) requests.drop(begun);
  const isUnanswered = key !== undefined;
  const uuid = key ?? crypto.randomUUID();
  await requests.send({ uuid, itemId: id, itemName: name, pointsCost, shipping, isUnanswered }, context);
}
