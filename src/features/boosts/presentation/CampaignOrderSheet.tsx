/*
 * Order form for a campaign ad, paid with points. useAdOrder supplies the order function and, if
 * an earlier attempt has no known result, that attempt, whose campaign and picture fill the form
 * again. OrderEnd gets no onPressed here, so its main button submits the surrounding Form, and the
 * Form then calls submit.
 */
import { useState } from 'react';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { BoostCampaignEmail, BoostPackage, BoostQueue } from '~/domain/entities/BoostPackage';
import type { Business } from '~/domain/entities/Business';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Form } from '~/ui/form/Form';
import { Text } from '~/ui/Text';
import { allowsPurchaseCreative } from '../purchaseExtras';
import { useAdOrder } from '../useAdOrder';
import classes from './AdSheets.module.css';
import { CampaignFields, useCampaignDraft } from './CampaignFields';
import { OrderEnd } from './OrderEnd';
import { ShortfallNote, StartAndRefundLines } from './OrderNotes';
import { PurchaseCreativeField } from './PurchaseCreativeField';

interface CampaignOrderSheetProps {
  offered: BoostPackage;
  balance: number;
  business: Business;
}

/** Orders the announcement of a campaign with points. Its result is the ad. */
export function CampaignOrderSheet({ offered, balance, business }: CampaignOrderSheetProps) {
  const ordering = useAdOrder(business.id, offered);
  const { unsettled, isFixed, saving, order } = ordering;
  // Both the draft and the picture below start from the unsettled order, so that a retry shows
  // what was sent before; on a fresh order both start from undefined.
  const draft = useCampaignDraft(unsettled?.campaign);
  const [creative, setCreative] = useState(unsettled?.creative);
  // A package without pointsPrice counts as costing 0 in the comparison and in the price row.
  const { name, campaignEmail, pointsPrice = 0, queue } = offered;
  // A balance equal to the price is enough: 300 points against 300 is not short, 299 is.
  const isShort = balance < pointsPrice;
  // The draft is read when the form is submitted, not while rendering. This sheet offers no choice
  // of weeks, so it sends 1.
  const submit = () => order({ weeks: 1, campaign: draft.read(), creative });
  return (
    <AppSheetBody title={name} busy={saving}>
      <Form form={draft.form} onSubmit={submit} className={classes.sheet}>
        <p>
          {BoostPackage.durationText(offered)}. Kampanyanız süre boyunca işletme sayfanızda bant olarak, arama
          listelerindeki kartınızda etiketle, il ve kategori sayfalarındaki Kampanyalar şeridinde ve Kampanyalar
          sayfasında görünür. Her yerde "Sponsorlu" ibaresi taşır.
        </p>
        {campaignEmail && <Text dataKey="campaign-email-reach">{BoostCampaignEmail.text(campaignEmail)}</Text>}
        <CampaignFields draft={draft} businessName={business.name} readOnly={isFixed} />
        <div>
          <InfoRow numeric label="Bedel" value={`${FormatUtils.count(pointsPrice)} puan`} />
          <InfoRow numeric label="Bakiyeniz" value={`${FormatUtils.count(balance)} puan`} />
        </div>
        <StartAndRefundLines offered={offered} />
        {allowsPurchaseCreative(offered) && (
          <PurchaseCreativeField
            creative={creative}
            onChanged={isFixed ? undefined : setCreative}
            queued={BoostQueue.isQueue(queue)}
          />
        )}
        {isShort && <ShortfallNote />}
        <OrderEnd ordering={ordering} enabled={!isShort} dataKey="campaign-buy-confirm" />
      </Form>
    </AppSheetBody>
  );
}
