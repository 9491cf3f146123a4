/*
 * Words the state line of an ad that has not ended. boostStateText takes the stage from
 * boostStageOf, then describes the wait for approval, the coming start or the time left. The
 * current instant is passed in, so the same ad and instant lead to the same stage.
 */
import { AppSettings } from '~/core/constants/AppSettings';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { RemainingLabel } from '~/core/utils/RemainingLabel';
import { BoostReviewInfo } from '~/domain/entities/BoostReviewInfo';
import type { BusinessBoost } from '~/domain/entities/BusinessBoost';
import { NO_REFUND_BEFORE_START, REVIEW_HOURS } from './adSentences';
import { boostStageOf } from './boostStages';

/**
 * Without an end this is 0, and past the end it is negative; both read as expired. It is used only
 * when the boost carries no remainingSeconds.
 */
const secondsUntil = (end: BusinessBoost['endsAt'], now: Temporal.Instant) =>
  end ? now.until(IstanbulTime.instant(end)).total('seconds') : 0;

/** How long an ad still runs. */
export const remainingText = ({ remainingSeconds, endsAt }: BusinessBoost, now: Temporal.Instant): string =>
  RemainingLabel.remaining(remainingSeconds ?? secondsUntil(endsAt, now));

/**
 * The order matters: an open review speaks before the call for a new picture, which shows only
 * once neither review check holds.
 */
function pendingText({ review, publish }: BusinessBoost): string {
  if (review && BoostReviewInfo.changesRequested(review)) {
    return `Düzeltme istendi: ${review.reason ?? ''} Reklamlarım ekranından web paneline geçip düzeltin.`;
  }
  if (review && BoostReviewInfo.inReview(review)) {
    return 'Ravelo reklamınızı inceliyor; onaylanınca başlar ve süre onay anından sayılır. Onaylanmazsa puanınız aynen iade edilir.';
  }
  if (publish?.awaitingNewCreative) {
    const panel = AppSettings.webPanel.replace(/^https?:\/\//, '');
    return `Reklamınız başlamadı: web panelde (${panel} › Vitrin) yeni bir görsel yükleyin; onaylanınca başlar ve süre onay anından sayılır. ${NO_REFUND_BEFORE_START}`;
  }
  return `Reklamınız görselinizin onayını bekliyor; onaylanınca başlar ve süre onay anından sayılır. ${REVIEW_HOURS}`;
}

/** What an ad waits for, or how long it still runs. */
export function boostStateText(boost: BusinessBoost, now: Temporal.Instant): string {
  switch (boostStageOf(boost, now)) {
    case 'pending':
      return pendingText(boost);
    case 'queued':
      // A queued ad may have no start time yet; it then waits for the running one to end.
      return boost.startsAt
        ? `${RemainingLabel.at(boost.startsAt, now)} başlayacak`
        : 'Yayındaki reklamınız bitince başlayacak.';
    case 'live':
      return remainingText(boost, now);
  }
}
