/*
 * Lets the owner rewrite a campaign in a sheet and hands the result to whoever opened it.
 * Submitting closes the layer with the draft's text, while backing out dismisses it without one.
 * The sheet sends nothing itself, so storing the text is up to the opener.
 */
import send from 'icon:send';
import { useLayer } from '~/core/router';
import type { BoostCampaign } from '~/domain/entities/BoostCampaign';
import type { BusinessBoost } from '~/domain/entities/BusinessBoost';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import { Form } from '~/ui/form/Form';
import { campaignFixMessage } from '../campaignRules';
import classes from './AdSheets.module.css';
import { CampaignFields, useCampaignDraft } from './CampaignFields';

interface CampaignEditSheetProps {
  boost: BusinessBoost;
  businessName: string;
  /** What the fields begin with. */
  campaign: BoostCampaign;
}

/** Corrects what an ad says. Its result is the new text. */
export function CampaignEditSheet({ boost, businessName, campaign }: CampaignEditSheetProps) {
  // The type argument ties the value given to close to what the opener gets.
  const { close, dismiss } = useLayer<BoostCampaign>();
  // The campaign fills the fields at the start, and from then on the draft holds what is typed.
  const draft = useCampaignDraft(campaign);
  return (
    <AppSheetBody title="Kampanya metnini düzelt">
      <Form form={draft.form} onSubmit={() => close(draft.read())} className={classes.sheet}>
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
