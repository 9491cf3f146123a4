import { useState } from 'react';
import { useAppContext, useLayer } from '~/core/router';
import { MessageError } from '~/core/utils/errors';
import type { BoostPackage } from '~/domain/entities/BoostPackage';
import type { BusinessBoost } from '~/domain/entities/BusinessBoost';
import { confirmCommercialWaiver } from '~/shared/widgets/confirmCommercialWaiver';
import { useChange } from '~/ui/saving/useChange';
import { type AdOrder, adPurchasesProvider } from './AdPurchases';
import { purchaseSummary } from './purchaseTexts';

export interface AdOrdering {
  /** What was sent before, while nobody knows what came of it. Only this can be ordered then. */
  readonly unsettled: AdOrder | undefined;
  /** Whether the choice is fixed: it is being sent, or was. */
  readonly isFixed: boolean;
  readonly saving: boolean;
  readonly error: string | undefined;
  readonly order: (choice: Omit<AdOrder, 'packageCode'>) => void;
}

/** Orders the ad from the sheet that the component stands in, which ends with it. */
export function useAdOrder(businessId: string, offered: BoostPackage): AdOrdering {
  const context = useAppContext();
  const { close } = useLayer<BusinessBoost>();
  const { saving, change } = useChange();
  const purchases = context.container.read(adPurchasesProvider);
  const readUnsettled = () => purchases.unsettled(businessId, offered.code);
  const [unsettled, setUnsettled] = useState(readUnsettled);
  const [error, setError] = useState<string>();

  const order = (choice: Omit<AdOrder, 'packageCode'>) => {
    const buy = async () => {
      setError(undefined);
      const wanted = unsettled ?? { ...choice, packageCode: offered.code };
      if (!(await confirmCommercialWaiver(context, purchaseSummary(offered, wanted)))) {
        throw new MessageError('Satın almak için iki onay kutusunu da işaretleyin.');
      }
      return purchases.buy(businessId, wanted);
    };
    const onFailed = (words: string) => {
      setError(words);
      setUnsettled(readUnsettled());
    };
    change(buy, { onFailed, onSaved: close });
  };
  return { unsettled, isFixed: saving || unsettled !== undefined, saving, error, order };
}
