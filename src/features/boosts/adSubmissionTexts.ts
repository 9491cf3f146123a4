/*
 * Gives a submission the accent colour of its status, says in words what becomes of the points
 * spent on it, and builds the panel link from the configured web address.
 */
import { AppSettings } from '~/core/constants/AppSettings';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { AdSubmissionItem } from '~/domain/entities/AdSubmissionItem';

/** Where ads are made and corrected. */
export const panelUri = (): string => `${AppSettings.webPanel}/vitrin#reklam-hazirlik`;

const ACCENTS = new Map([
  ['in_review', SignalColor.amber],
  ['changes_requested', SignalColor.amber],
  ['paused', SignalColor.amber],
  ['rejected', SignalColor.red],
  ['approved_waiting', SignalColor.green],
  ['live', SignalColor.green],
]);

/**
 * A status missing from the map gets blue, so an unknown one still has a colour.
 */
export const submissionAccent = (status: string): SignalColor => ACCENTS.get(status) ?? SignalColor.blue;

/** What becomes of the points when an ad comes back from its review. */
export function pointsNote({ status, pointsSpent = 0 }: AdSubmissionItem): string {
  // Every status but 'rejected' ends here, 'live' included, so callers decide when the note fits.
  if (status !== 'rejected') return 'Ücretiniz ayrılmış olarak bekliyor; düzeltip gönderince yeniden incelenir.';
  // A missing amount counts as 0 and gets the first sentence.
  return pointsSpent < 1
    ? 'Bu reklam için puan düşülmemişti.'
    : `${FormatUtils.count(pointsSpent)} puan hesabınıza aynen iade edildi.`;
}
