import { CreateOnce } from '~/core/data/CreateOnce';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { isGone, isPayloadMismatch } from '~/core/data/outcome';
import type { AppContext } from '~/core/router/AppContext';
import { type SnackMessenger, snackMessengerProvider } from '~/core/router/SnackMessenger';
import { MessageError } from '~/core/utils/errors';
import { errorText } from '~/core/utils/errorText';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { rewardsRepositoryProvider } from '~/data/providers/rewardsRepositoryProvider';
import type { RewardRedemption } from '~/domain/entities/RewardRedemption';
import type { RewardShopItem } from '~/domain/entities/RewardShopItem';
import type { GiftShipping } from '~/domain/repositories/RewardsRepository';
import { keptStore } from '~/features/kept/keptStore';
import { memberWork } from '~/features/kept/memberWork';
import { rewardPointsProvider } from '~/features/providers/rewards';
import { showAppSnack, showSaveSuccess } from '~/ui/showAppSnack';
import { GiftRequest } from './GiftRequest';
import { giftKeysProvider } from './giftKeysProvider';

/** The last attempt has come through after all, with another address or for a gift that was taken back since. */
function throwIfMade(error: unknown): never {
  if (!isPayloadMismatch(error) && !isGone(error)) throw error;
  throw new MessageError(
    'Bu hediye az önce istenmiş olabilir; Hediye Taleplerim listesini kontrol edin. Yeni bir talep için yeniden gönderebilirsiniz.',
  );
}

const tellMade = (messenger: SnackMessenger, { itemName, pointsCost }: GiftRequest) =>
  showSaveSuccess({ messenger }, `${itemName} talebi oluşturuldu (-${FormatUtils.count(pointsCost)} puan).`);

/** The gifts that the owner has asked for, until the server says yes. At most one of each kind. */
export const giftRequestsProvider = memberWork<GiftRequest, RewardRedemption>('giftRequests', (ref) => {
  const keys = ref.read(giftKeysProvider);
  const messenger = ref.read(snackMessengerProvider);
  const rewards = ref.read(rewardsRepositoryProvider);
  return {
    store: keptStore(ref, 'gift-requests', GiftRequest),
    unsentIn: ({ sending, isUnanswered }) => ['hediye talebi', sending || isUnanswered ? 1 : 0],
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
      void keys.drop(request);
      bumpDataVersionRef(ref);
      tellMade(messenger, request);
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
  const { container } = context;
  const requests = container.read(giftRequestsProvider.controller);
  await requests.loaded;
  // The phone has forgotten all else of an attempt in an earlier session.
  const key = await container.read(giftKeysProvider).find(id);
  const begun = requests.state.find(({ itemId }) => itemId === id);
  if (begun?.sending || begun?.isUnanswered) {
    await requests.send(begun, context);
    return;
  }
  // It was refused, and this is another wish.
  if (begun && begun.uuid !== key) requests.drop(begun);
  const isUnanswered = key !== undefined;
  const uuid = key ?? crypto.randomUUID();
  const { value: points, loading } = container.read(rewardPointsProvider);
  const paidBefore = points && !loading ? GiftRequest.timesPaid({ pointsCost }, points.ledger) : undefined;
  await requests.send({ uuid, itemId: id, itemName: name, pointsCost, shipping, isUnanswered, paidBefore }, context);
}

/**
 * Lets go of a gift that nobody has answered for. Once the points for it are spent, it is on its way, and that is told.
 */
export async function giveUpGift({ container, messenger }: AppContext, request: GiftRequest): Promise<void> {
  const { ledger } = await container.read(rewardsRepositoryProvider).getPoints();
  const requests = container.read(giftRequestsProvider.controller);
  const { paidBefore = Number.POSITIVE_INFINITY } = request;
  if (GiftRequest.timesPaid(request, ledger) <= paidBefore) {
    // What was typed can be corrected. The key stays, should there be one after all: the server then says so.
    await requests.keep({ ...request, isUnanswered: false });
    return;
  }
  requests.drop(request);
  await container.read(giftKeysProvider).drop(request);
  tellMade(messenger, request);
}
