import { useAppContext } from '~/core/router';
import { showAppSheet } from '~/core/widgets/showAppSheet';
import { showAppSnack } from '~/core/widgets/showAppSnack';
import { BoostPackage, BoostQueue } from '~/domain/entities/BoostPackage';
import { BoostReadiness } from '~/domain/entities/BoostReadiness';
import type { Business } from '~/domain/entities/Business';
import type { BusinessBoost } from '~/domain/entities/BusinessBoost';
import { allowsExtraDistrict, extraDistrictChoices } from '../purchaseExtras';
import { purchasedText, QUEUE_FULL } from '../purchaseTexts';
import { CampaignOrderSheet } from './CampaignOrderSheet';
import { PurchaseSheet } from './PurchaseSheet';
import { ReadinessSheet } from './ReadinessSheet';

interface BoostPurchase {
  balance: number;
  business: Business;
  boostPackage: BoostPackage;
}

/** Lets the member order an ad with points, or says what stands in the way. */
export function useBoostPurchase(): (order: BoostPurchase) => Promise<void> {
  const context = useAppContext();
  return async ({ balance, business, boostPackage: offered }) => {
    const { readiness, queue } = offered;
    if (BoostReadiness.blocked(readiness)) {
      await showAppSheet(context, <ReadinessSheet readiness={readiness} />);
      return;
    }
    const districts = allowsExtraDistrict(offered) ? extraDistrictChoices(business.city, business.district) : [];
    if (BoostQueue.isFull(queue) && districts.length === 0) {
      showAppSnack(context, QUEUE_FULL, 'info');
      return;
    }
    const order = { offered, balance, business };
    const sheet = BoostPackage.isCampaign(offered) ? (
      <CampaignOrderSheet {...order} />
    ) : (
      <PurchaseSheet {...order} districts={districts} />
    );
    const boost = await showAppSheet<BusinessBoost>(context, sheet);
    if (boost && context.mounted) showAppSnack(context, purchasedText(boost), 'success');
  };
}
