/*
 * Reads one no-show record; QuoteStrikes uses it both for the workshop's own report and for a
 * record about the workshop.
 */
import { filledText, onlyObject } from '~/core/utils/json';
import { flag, time } from './readers';

/** A record of somebody who did not keep an appointment. */
export interface QuoteStrikeInfo {
  readonly id: string;
  readonly status: string;
  readonly kindLabel?: string;
  readonly statusLabel?: string;
  readonly objectionUntil?: Temporal.Instant;
  readonly canObject: boolean;
}

export const QuoteStrikeInfo = {
  tryParse(value: unknown): QuoteStrikeInfo | undefined {
    const json = onlyObject(value) ?? {};
    const id = filledText(json.id);
    // A record with only { status: 'final' } ends here, so QuoteStrikes leaves that side absent
    // rather than showing a strike nobody can refer to.
    if (id === undefined) return undefined;
    return {
      id,
      status: filledText(json.status) ?? 'pending',
      kindLabel: filledText(json.kind_label),
      statusLabel: filledText(json.status_label),
      objectionUntil: time(json.objection_until),
      canObject: flag(json.can_object) ?? false,
    };
  },
};
