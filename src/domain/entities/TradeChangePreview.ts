/*
 * Turns a snake_case JSON object into two lists of module names and a flag; it only describes the
 * change and applies nothing itself.
 */
import { isTrue, type JsonObject, listOf, onlyText } from '~/core/utils/json';

/** What a change of trades would switch on and off. */
export interface TradeChangePreview {
  readonly modulesAdded: readonly string[];
  readonly modulesRemoved: readonly string[];
  readonly genelServisRequiresVerification: boolean;
}

export const TradeChangePreview = {
  fromJson: (json: JsonObject): TradeChangePreview => ({
    modulesAdded: listOf(json.modules_added, onlyText),
    modulesRemoved: listOf(json.modules_removed, onlyText),
    genelServisRequiresVerification: isTrue(json.genel_servis_requires_verification),
  }),
};
