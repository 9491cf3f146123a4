/*
 * Decides what a member sees after choosing a package. A showcase that isn't ready leads to the
 * readiness sheet, and a full queue with no other district to offer leads to a short message.
 * Otherwise the campaign or the plain purchase sheet opens, and it hands back the resulting ad,
 * from which the closing message is made.
 */
import type { AppContext } from '~/core/router/AppContext';
import { AppClock } from '~/core/utils/AppClock';
import { BoostPackage, BoostQueue } from '~/domain/entities/BoostPackage';
import { BoostReadiness } from '~/domain/entities/BoostReadiness';
import type { Business } from '~/domain/entities/Business';
import type { BusinessBoost } from '~/domain/entities/BusinessBoost';
import { showAppSheet } from '~/ui/showAppSheet';
import { showAppSnack } from '~/ui/showAppSnack';
import { QUEUE_FULL } from '../adSentences';
import { allowsExtraDistrict, extraDistrictChoices } from '../purchaseExtras';
import { purchasedText } from '../purchaseTexts';
import { CampaignOrderSheet } from './CampaignOrderSheet';
import { PurchaseSheet } from './PurchaseSheet';
import { ReadinessSheet } from './ReadinessSheet';

interface BoostPurchase {
  offered: BoostPackage;
  balance: number;
  business: Business;
}

/** Lets the member order an ad with points, or says what stands in the way. */
export async function openBoostPurchase(context: AppContext, purchase: BoostPurchase): Promise<void> {
  const { offered, business } = purchase;
  const { readiness, queue } = offered;
  if (BoostReadiness.blocked(readiness)) {
    await showAppSheet(context, <ReadinessSheet readiness={readiness} />);
    return;
  }
  // Empty for a package that allows no extra district, which makes a full queue final in the next
  // check. Where other districts exist the sheet opens even so, since one of them may be chosen.
  const districts = allowsExtraDistrict(offered) ? extraDistrictChoices(business.city, business.district) : [];
  if (BoostQueue.isFull(queue) && districts.length === 0) {
    showAppSnack(context, QUEUE_FULL, 'info');
    return;
  }
  const sheet = BoostPackage.isCampaign(offered) ? (
    <CampaignOrderSheet {...purchase} />
  ) : (
    <PurchaseSheet {...purchase} districts={districts} />
  );
  const boost = await showAppSheet<BusinessBoost>(context, sheet);
  // There is no ad when the sheet was left without an order. The screen may also have gone while
  // the sheet was open, so `mounted` is checked before the message is shown on it.
  if (boost && context.mounted) showAppSnack(context, purchasedText(boost, AppClock.now()), 'success');
}
