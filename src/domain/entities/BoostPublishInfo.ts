/*
 * Reads the publishing state of an ad's picture; anything but an object gives undefined, which
 * keeps "nothing sent" apart from an object with empty fields.
 */
import { filledText, isObject, isTrue } from '~/core/utils/json';

/** How far an ad's picture is on its way to being published. */
export interface BoostPublishInfo {
  readonly statusLabel?: string;
  readonly note?: string;
  readonly reviewPromise?: string;
  /**
   * False unless isTrue accepts the sent value.
   */
  readonly awaitingNewCreative: boolean;
}

export const BoostPublishInfo = {
  tryParse(value: unknown): BoostPublishInfo | undefined {
    if (!isObject(value)) return undefined;
    return {
      statusLabel: filledText(value.status_label),
      note: filledText(value.note),
      reviewPromise: filledText(value.review_promise),
      awaitingNewCreative: isTrue(value.awaiting_new_creative),
    };
  },
};
