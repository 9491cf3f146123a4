/*
 * Sends a wish for other trades and describes how to recognise a request that already carries it,
 * among the requests in memory or those loaded from the repository.
 */
import { seekAmong } from '~/core/data/lookFirst';
import { businessRepositoryProvider } from '~/data/providers/businessRepositoryProvider';
import { TradeChangeRequest } from '~/domain/entities/TradeChangeRequest';
import { memberWish } from '~/features/providers/memberWish';
import { TradeChoice } from './TradeChoice';
import { tradeChangeRequestsProvider } from './tradeChangeRequestsProvider';

/**
 * A choice may lack a main trade, but a wish may not.
 */
interface TradeWish extends TradeChoice {
  readonly primary: string;
  readonly note: string;
}

/** Asks for other trades. */
export const newTradeRequestProvider = memberWish(
  'newTradeRequest',
  businessRepositoryProvider,
  (business, { primary, secondary, note }: TradeWish) => business.createTradeChangeRequest(primary, note, secondary),
  (business, container) =>
    seekAmong<TradeWish, TradeChangeRequest>({
      known: () => container.read(tradeChangeRequestsProvider).value,
      load: () => business.getTradeChangeRequests(),
      // Requests that are no longer pending do not count. The note is not compared, so the same
      // trades with another note are the same wish.
      isOf: (request, wish) =>
        TradeChangeRequest.isPending(request) &&
        TradeChoice.matches(wish, [request.requestedPrimaryTrade, ...request.requestedSecondaryTrades]),
    }),
);
