/*
 * Reads the service names suggested for one trade, leaving out items that are blank once trimmed;
 * the trim only decides the filter and does not alter names that stay.
 */
import { type JsonObject, sentList, text } from '~/core/utils/json';

/** Services that workshops of a trade usually offer. */
export interface ServiceSuggestionGroup {
  readonly tradeKey: string;
  readonly tradeLabel: string;
  readonly items: readonly string[];
}

export const ServiceSuggestionGroup = {
  fromJson: (json: JsonObject): ServiceSuggestionGroup => ({
    tradeKey: text(json.trade_key),
    tradeLabel: text(json.trade_label),
    items: sentList(json.items)
      .map(text)
      .filter((item) => item.trim()),
  }),
};
