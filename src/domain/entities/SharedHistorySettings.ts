/*
 * Reads the workshop's settings for shared vehicle history, taking some values from the top level
 * of the JSON and others from its nested `access` object. A missing `access` becomes an empty
 * object, so the reads below need no guards.
 */
import { FormatUtils } from '~/core/utils/FormatUtils';
import { isTrue, type JsonObject, moment, onlyObject, sentText } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

/** The workshop's part in the vehicle history that workshops share. */
export interface SharedHistorySettings {
  /** From when on sharing is compulsory. */
  readonly mandatorySince?: Moment;
  readonly legacyEnabled: boolean;
  readonly canRead: boolean;
  readonly message?: string;
  readonly canEdit: boolean;
}

export const SharedHistorySettings = {
  fromJson(json: JsonObject): SharedHistorySettings {
    const access = onlyObject(json.access) ?? {};
    return {
      mandatorySince: moment(json.mandatory_since ?? access.mandatory_since),
      legacyEnabled: isTrue(json.legacy_enabled ?? json.enabled),
      canRead: isTrue(access.can_read),
      message: sentText(access.message),
      canEdit: isTrue(json.can_edit),
    };
  },

  // Midnight at the start of 12 November 2026 in Istanbul, which is three hours ahead of UTC;
  // hence the 11th here and "12.11.2026" in the label.
  defaultMandatorySince: (): Temporal.Instant => Temporal.Instant.from('2026-11-11T21:00:00Z'),

  /** "12.11.2026" */
  mandatorySinceLabel: ({ mandatorySince }: SharedHistorySettings): string =>
    FormatUtils.date(mandatorySince ?? SharedHistorySettings.defaultMandatorySince()),
};
