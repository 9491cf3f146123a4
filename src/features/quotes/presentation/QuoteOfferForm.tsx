import send from 'icon:send';
import { type ReactNode, useState } from 'react';
import { useController } from '~/core/container';
import { useLayer } from '~/core/router';
import { quoteDurationUnits } from '~/domain/entities/quote_center/QuoteOffer';
import type { QuoteOfferInput } from '~/domain/entities/quote_center/QuoteOfferInput';
import { QuoteRequestDetail } from '~/domain/entities/quote_center/QuoteRequestDetail';
import { ReplyTemplatePicker } from '~/features/work_tools/presentation/ReplyTemplatePicker';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { AppSelectField } from '~/ui/AppSelectField';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import { CheckboxTile } from '~/ui/CheckboxTile';
import { Form, useForm } from '~/ui/form/Form';
import { numbers } from '~/ui/form/numbers';
import { Halves } from '~/ui/Halves';
import { itemsOf } from '~/ui/itemsOf';
import { Note } from '~/ui/Note';
import { TextField } from '~/ui/TextField';
import { QuoteOfferDraft } from '../QuoteOfferDraft';
import classes from './QuoteOfferForm.module.css';
import { QuotePriceFields } from './QuotePriceFields';
import { SlotChoice } from './SlotChoice';

const UNITS = itemsOf(quoteDurationUnits);

interface QuoteOfferFormProps {
  request: QuoteRequestDetail;
  /** Above the button. */
  children?: ReactNode;
}

/** Closes with an offer that can be sent. */
export function QuoteOfferForm({ request, children }: QuoteOfferFormProps) {
  const { close } = useLayer<QuoteOfferInput>();
  const revised = QuoteRequestDetail.activeOffer(request);
  const [draft] = useState(() => new QuoteOfferDraft(request, revised));
  const { durationUnit, slotAt, partsIncluded } = useController(draft);
  const form = useForm();
  const [error, setError] = useState<string>();
  const { dotCommitment } = request;

  const submit = () => {
    const { offer, fault } = draft;
    if (fault) setError(fault);
    else close(offer);
  };

  return (
    <AppSheetBody title={revised ? 'Teklifi düzenle' : 'Teklif ver'}>
      <Form form={form} onSubmit={submit} className={classes.form}>
        <Note dataKey="quote-offer-free-notice">Teklif başına ücret yok; Ravelo komisyon almaz.</Note>
        <QuotePriceFields request={request} draft={draft} onTypeChosen={() => setError(undefined)} />
        {dotCommitment && (
          <TextField
            controller={draft.dotYear}
            label={
              dotCommitment === 'required'
                ? 'Lastiklerin en eski üretim yılı (DOT)'
                : 'Lastiklerin en eski üretim yılı (DOT, isteğe bağlı)'
            }
            helper="Takacağınız lastikler bu yıldan eski olmaz; müşteri teklifte görür."
            number={numbers.whole}
            dataKey="quote-offer-dot"
          />
        )}
        <Halves>
          <TextField
            controller={draft.duration}
            label="Teslim süresi"
            number={numbers.whole}
            dataKey="quote-offer-duration"
          />
          <AppSelectField
            label="Birim"
            value={durationUnit}
            items={UNITS}
            onChanged={(unit) => unit && draft.choose({ durationUnit: unit })}
            dataKey="quote-offer-unit"
          />
        </Halves>
        <SlotChoice
          slotAt={slotAt}
          onChosen={(slot) => {
            draft.choose({ slotAt: slot });
            setError(undefined);
          }}
        />
        <CheckboxTile
          dense
          flush
          title="Parça dahil"
          value={partsIncluded}
          onChanged={(included) => draft.choose({ partsIncluded: included })}
          dataKey="quote-offer-parts"
        />
        <TextField
          controller={draft.warranty}
          label="Garanti (gün, isteğe bağlı)"
          number={numbers.whole}
          dataKey="quote-offer-warranty"
        />
        <div>
          <ReplyTemplatePicker kind="quoteNote" controller={draft.note} />
          <TextField
            controller={draft.note}
            label="Not (müşteri görür)"
            helper="Telefon, e-posta ya da adres yazmayın; teklif kabul edilince müşterinin numarası size açılır, sizinki de müşteriye."
            minLines={2}
            maxLines={3}
            maxLength={500}
            counter
            autoCapitalize="sentences"
            dataKey="quote-offer-note"
          />
        </div>
        {children}
        <ErrorLine text={error} dataKey="quote-offer-error" />
        <Button wide type="submit" icon={send} dataKey="quote-offer-submit">
          {revised ? 'Teklifi güncelle' : 'Teklifi gönder'}
        </Button>
      </Form>
    </AppSheetBody>
  );
}
