/*
 * Puts into words what a member reads around an order: the rows to confirm beforehand, the message
 * afterwards, and the terms on start and refund. The functions only compute text from the package,
 * order or ad passed in. Where the time matters, the caller supplies `now`.
 */
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import {
  BoostPackage,
  BoostQueue,
  boostQueuedText,
  boostReviewQueuedStartText,
  weekLabel,
} from '~/domain/entities/BoostPackage';
import { BusinessBoost } from '~/domain/entities/BusinessBoost';
import type { PurchaseSummaryRow } from '~/shared/widgets/confirmCommercialWaiver';
import type { AdOrder } from './AdPurchases';
import { NO_REFUND_BEFORE_START, REVIEW_HOURS } from './adSentences';

/** What the member is asked to confirm. */
export function purchaseSummary(offered: BoostPackage, { weeks, district }: AdOrder): PurchaseSummaryRow[] {
  // Without a price for this number of weeks the total row is left out altogether, so no empty or
  // zero sum is ever put up for confirmation.
  const total = BoostPackage.pointsFor(offered, weeks);
  // Two weeks or more are named by their number; for a single one the package's own duration text
  // is used.
  const duration = weeks > 1 ? weekLabel(weeks) : BoostPackage.durationText(offered);
  return [
    { label: 'Hizmet', value: joined([offered.name, district?.trim()]) },
    ...(total === undefined
      ? []
      : [{ label: 'Toplam', value: `${FormatUtils.count(total)} puan (1 puan = 0,25 TL, KDV dahil)` }]),
    { label: 'Süre', value: `${duration}; onayla başlar, kendiliğinden yenilenmez.` },
  ];
}

/** What has become of the order. */
export function purchasedText(boost: BusinessBoost, now: Temporal.Instant): string {
  // Comes before the look at the dates, because an ad awaiting approval counts its time from that
  // approval.
  if (boost.status === 'pending') {
    return `Reklamınız alındı; görseliniz onaylanınca başlar ve süre onay anından sayılır. ${REVIEW_HOURS}`;
  }
  return boost.startsAt && BusinessBoost.isScheduled(boost, now)
    ? boostQueuedText(boost.startsAt, now)
    : 'Reklamınız başladı; birkaç saniye içinde sitede görünür.';
}

interface StartAndRefund {
  readonly start: string;
  readonly refund: string;
}

/** When the ad begins, and what becomes of its points if the workshop ends it. */
export function startAndRefund({ queue }: BoostPackage, now: Temporal.Instant): StartAndRefund {
  // A queue without a known start falls through to the general wording, as there is no date to
  // name.
  if (BoostQueue.isQueue(queue) && queue.startsAt) {
    return { start: boostReviewQueuedStartText(queue.startsAt, now), refund: NO_REFUND_BEFORE_START };
  }
  return {
    start:
      'Ravelo onaylayınca başlar; süre onay anından sayılır. Aynı türde ve aynı yerde yayında ya da sırada bekleyen reklamınız varsa onun bitişinden sonra başlar.',
    refund: 'Durdurursanız harcanan puan iade edilmez.',
  };
}
