/*
 * Keeps a campaign's draft and draws the fields that fill it. The hook makes one form and three
 * text controllers, and the component binds these to inputs and to the live preview. The component
 * renders no form element of its own, so the caller has to wrap it in a Form with the same
 * draft.form, as the validators would otherwise not guard the submission. Once that form has been
 * submitted, read turns the typed text into a BoostCampaign.
 */
import info from 'icon:info';
import { amountText } from '~/core/utils/typedNumbers';
import { BoostCampaign } from '~/domain/entities/BoostCampaign';
import { useForm } from '~/ui/form/Form';
import type { FormController } from '~/ui/form/FormController';
import { numbers } from '~/ui/form/numbers';
import type { TextController } from '~/ui/form/TextController';
import { useTextController } from '~/ui/form/useTextController';
import { Icon } from '~/ui/Icon';
import { TextField } from '~/ui/TextField';
import { campaignTextError, campaignTitleError, MOST_TEXT, MOST_TITLE, previousPriceError } from '../campaignRules';
import classes from './AdSheets.module.css';
import { CampaignCardPreview } from './CampaignCardPreview';

interface CampaignDraft {
  readonly form: FormController;
  readonly title: TextController;
  readonly text: TextController;
  /**
   * Holds the typed text, not a number; it is parsed only in read.
   */
  readonly price: TextController;
  /** The campaign as it is written, for a form that has been submitted. */
  readonly read: () => BoostCampaign;
}

/**
 * Without an initial campaign the three controllers get no starting text from one, which is the
 * case of a new campaign.
 */
export function useCampaignDraft(initial?: BoostCampaign): CampaignDraft {
  const form = useForm();
  const title = useTextController(initial?.title);
  const text = useTextController(initial?.text);
  // The stored amount is turned into text as someone would type it, and parsePrice in read goes
  // the other way.
  const price = useTextController(amountText(initial?.previousPrice));
  // Takes the controllers' text at the moment of the call, not that of the last render. "  Kış
  // bakımı " is read as "Kış bakımı", and moderationHidden starts as false whatever the initial
  // campaign said, so a corrected text does not carry the old hiding along.
  const read = () => ({
    title: title.text.trim(),
    text: text.text.trim(),
    moderationHidden: false,
    previousPrice: BoostCampaign.parsePrice(price.text),
  });
  return { form, title, text, price, read };
}

interface CampaignFieldsProps {
  draft: CampaignDraft;
  businessName: string;
  /**
   * Locks the three inputs together; the rules and the preview stay visible.
   */
  readOnly?: boolean;
}

/** What a campaign says, with what customers will see of it. */
export function CampaignFields({ draft: { title, text, price }, businessName, readOnly }: CampaignFieldsProps) {
  // The price cannot be judged alone: its validator also gets the current title and text, since a
  // claim of a discount there makes it compulsory. With "%20 indirim" in the title an empty price
  // is against the rule, and without such a claim it may stay empty.
  return (
    <>
      <TextField
        controller={title}
        label="Kampanya başlığı"
        hint="Örn. Bu hafta pasta cilada %20 indirim"
        maxLength={MOST_TITLE}
        counter
        autoCapitalize="sentences"
        validator={campaignTitleError}
        readOnly={readOnly}
        dataKey="campaign-title"
      />
      <TextField
        controller={text}
        label="Kampanya metni"
        hint="Kısa ve net: ne, ne zamana kadar, hangi araçlar."
        maxLines={3}
        maxLength={MOST_TEXT}
        counter
        autoCapitalize="sentences"
        validator={campaignTextError}
        readOnly={readOnly}
        dataKey="campaign-text"
      />
      <TextField
        controller={price}
        label="İndirimden önceki fiyat (TL, KDV dahil)"
        hint="ör. 1.500"
        helper={
          'Metinde indirim iddiası (%, "… TL yerine", "indirim") varsa zorunludur: son 30 günde uyguladığınız en düşük fiyatı yazın. İddia yoksa boş bırakabilirsiniz.'
        }
        maxLength={14}
        number={numbers.amount}
        autoCapitalize="none"
        validator={(typed) => previousPriceError(typed, [title.text, text.text])}
        readOnly={readOnly}
        dataKey="campaign-previous-price"
      />
      <p className={classes.rules} data-key="campaign-rules">
        <Icon path={info} size={18} />
        <span>
          Kampanya metninde telefon, bağlantı, e-posta ve hakaret bulunamaz; yanıltıcı kampanyalar yayından kaldırılır.
        </span>
      </p>
      <CampaignCardPreview businessName={businessName} title={title} text={text} />
    </>
  );
}
