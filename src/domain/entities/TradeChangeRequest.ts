import { type JsonObject, listOf, onlyText, text } from '~/core/utils/json';

/** A workshop's wish to change its trades. They are keys such as "mekanik". */
export interface TradeChangeRequest {
  readonly id: string;
  /** As sent, such as "approved". */
  readonly status: string;
  readonly requestedPrimaryTrade: string;
  readonly requestedSecondaryTrades: readonly string[];
}

export const TradeChangeRequest = {
  fromJson: (json: JsonObject): TradeChangeRequest => ({
    id: text(json.id),
    status: onlyText(json.status) ?? 'pending',
    requestedPrimaryTrade: onlyText(json.requested_primary_trade) ?? '',
    requestedSecondaryTrades: listOf(json.requested_secondary_trades, onlyText),
  }),

  isPending: ({ status }: TradeChangeRequest): boolean => status === 'pending',
};
