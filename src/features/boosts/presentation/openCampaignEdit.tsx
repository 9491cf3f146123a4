/*
 * Opens a sheet in which the text of an existing campaign ad can be corrected, and hands the
 * result to the caller. `useCampaignEdit` supplies the function that checks the preconditions and
 * awaits the sheet; `CampaignEditSheet` holds the draft and closes with what it reads from it.
 * Nothing is saved here: sending the correction on is up to the caller.
 */
import send from 'icon:send';
import { useAppContext, useLayer } from '~/core/router';
import { AppSheetBody } from '~/core/widgets/AppSheetBody';
import { showAppSheet } from '~/core/widgets/showAppSheet';
import type { BoostCampaign } from '~/domain/entities/BoostCampaign';
import type { BusinessBoost } from '~/domain/entities/BusinessBoost';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { Button } from '~/ui/Button';
import { Form } from '~/ui/form/Form';
import { campaignFixMessage } from '../campaignRules';
import classes from './AdOrder.module.css';
import { CampaignFields, useCampaignDraft } from './CampaignFields';

/**
 * Just the three fields that are words or price, so a caller gets no other part of the campaign
 * back.
 */
export type CampaignText = Pick<BoostCampaign, 'title' | 'text' | 'previousPrice'>;

/** Has the text of an ad corrected; none when the member leaves it as it is. */
export function useCampaignEdit(): (boost: BusinessBoost) => Promise<CampaignText | undefined> {
  const context = useAppContext();
  return async (boost) => {
    // Read when the function is called and not when the component renders, so the business is the
    // current one at that moment. Without a business or a campaign the caller gets undefined, the
    // same as when the member leaves the sheet.
    const business = context.container.read(currentBusinessProvider);
    if (!business || !boost.metadata.campaign) return undefined;
    return showAppSheet<CampaignText>(context, <CampaignEditSheet boost={boost} businessName={business.name} />);
  };
}

function CampaignEditSheet({ boost, businessName }: { boost: BusinessBoost; businessName: string }) {
  const { close, dismiss } = useLayer<CampaignText>();
  const draft = useCampaignDraft(boost.metadata.campaign);
  const submit = () => {
    // When the draft yields nothing the sheet stays open with the input in place; it closes only
    // with a campaign to return.
    const campaign = draft.read();
    if (campaign) close(campaign);
  };
  return (
    <AppSheetBody title="Kampanya metnini düzelt">
      <Form form={draft.form} onSubmit={submit} className={classes.sheet}>
        <p>{campaignFixMessage(boost)}</p>
        <CampaignFields draft={draft} businessName={businessName} />
        <Button wide type="submit" icon={send} dataKey="campaign-buy-confirm">
          Düzeltmeyi gönder
        </Button>
        <Button wide variant="text" onPressed={dismiss}>
          Vazgeç
        </Button>
      </Form>
    </AppSheetBody>
  );
}
