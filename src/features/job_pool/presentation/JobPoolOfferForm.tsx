/*
 * Collects an offer, new or revised, and closes its layer with the result; sending it is left to
 * whoever opened the form. The fields start from typedOffer, are kept as raw text and choices
 * while the member types, and are turned into an offer by readOffer only on submit. That reading
 * gives either a fault, which is shown above the button and keeps the form open, or an offer,
 * which closes it. The offer type decides which price fields are on screen.
 */
import { type ReactNode, useState } from 'react';
import { useLayer } from '~/core/router';
import { type JobPoolOffer, jobPoolOfferTypes } from '~/domain/entities/JobPoolOffer';
import type { JobPoolOfferInput } from '~/domain/entities/JobPoolOfferInput';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { AppSelectField } from '~/ui/AppSelectField';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import { Form, useForm } from '~/ui/form/Form';
import { numbers } from '~/ui/form/numbers';
import { useTextController } from '~/ui/form/useTextController';
import { Halves } from '~/ui/Halves';
import { itemsOf } from '~/ui/itemsOf';
import { TextField } from '~/ui/TextField';
import { readOffer, typedOffer } from '../typedOffer';
import classes from './JobPool.module.css';

/**
 * Three answers, not two: undefined means the member has not said, which is different from false,
 * parts excluded. A check for truthiness would mix them up.
 */
const PARTS = [
  { value: undefined, label: 'Parça: belirsiz' },
  { value: true, label: 'Parça dahil' },
  { value: false, label: 'Parça hariç' },
];
const TAXES = [
  { value: undefined, label: 'KDV: —' },
  { value: 'kdv_dahil', label: 'KDV dahil' },
  { value: 'kdv_haric', label: 'KDV hariç' },
];

interface JobPoolOfferFormProps {
  /**
   * Fills in the fields and changes the title and the button; without it the form is for a first
   * offer.
   */
  revised?: JobPoolOffer;
  /** Above the button. */
  children?: ReactNode;
}

/** Closes with an offer that can be sent. */
export function JobPoolOfferForm({ revised, children }: JobPoolOfferFormProps) {
  const { close } = useLayer<JobPoolOfferInput>();
  // Worked out once, when the form opens. If revised changes later, what has been typed stays as
  // it is.
  const [typed] = useState(() => typedOffer(revised));
  const [offerType, setOfferType] = useState(typed.offerType);
  const [partsIncluded, setPartsIncluded] = useState(typed.partsIncluded);
  const [taxStatus, setTaxStatus] = useState(typed.taxStatus);
  // The controllers live here and not in the fields, so a text outlasts its field being hidden.
  // Type 5000 as a price, switch to a range and back, and the 5000 is still there.
  const price = useTextController(typed.price);
  const priceMin = useTextController(typed.priceMin);
  const priceMax = useTextController(typed.priceMax);
  const estimatedDays = useTextController(typed.estimatedDays);
  const warrantyDays = useTextController(typed.warrantyDays);
  const validDays = useTextController(typed.validDays);
  const message = useTextController(typed.message);
  const form = useForm();
  const [fault, setFault] = useState<string>();

  const submit = () => {
    // All three prices go along whatever the type, also those whose fields are hidden: after a
    // switch from a price of 5000 to a range, price is still "5000" here. It is offerType that
    // tells readOffer which kind of offer is meant.
    const reading = readOffer({
      offerType,
      price: price.text,
      priceMin: priceMin.text,
      priceMax: priceMax.text,
      partsIncluded,
      taxStatus,
      estimatedDays: estimatedDays.text,
      warrantyDays: warrantyDays.text,
      validDays: validDays.text,
      message: message.text,
    });
    // The two results are told apart by the presence of the fault key, so an offer result must not
    // carry one.
    if ('fault' in reading) setFault(reading.fault);
    else close(reading.offer);
  };
  // A fault may be about a price field that the new type no longer shows, so it is cleared with
  // each choice. An undefined choice keeps the current type, as an offer must have one.
  const chooseType = (type: string | undefined) => {
    if (type) setOfferType(type);
    setFault(undefined);
  };

  return (
    <AppSheetBody title={revised ? 'Teklifi Revize Et' : 'Teklif Ver'}>
      <Form form={form} onSubmit={submit} className={classes.form}>
        <AppSelectField
          label="Teklif tipi"
          value={offerType}
          items={itemsOf(jobPoolOfferTypes)}
          onChanged={chooseType}
          dataKey="pool-offer-type"
        />
        {offerType === 'range' && (
          <Halves>
            <TextField controller={priceMin} label="Alt (₺)" number={numbers.amount} dataKey="pool-offer-price-min" />
            <TextField controller={priceMax} label="Üst (₺)" number={numbers.amount} dataKey="pool-offer-price-max" />
          </Halves>
        )}
        {offerType === 'onsite_assessment' && (
          <p className={classes.waiting}>Fiyat yerinde görüldükten sonra verilecek — bu teklifte fiyat girilmez.</p>
        )}
        {offerType !== 'range' && offerType !== 'onsite_assessment' && (
          <TextField
            controller={price}
            label={offerType === 'starting' ? 'Başlangıç fiyatı (₺)' : 'Fiyat (₺)'}
            number={numbers.amount}
            dataKey="pool-offer-price"
          />
        )}
        <Halves>
          <AppSelectField
            label="Parça"
            value={partsIncluded}
            items={PARTS}
            onChanged={(chosen) => setPartsIncluded(chosen)}
          />
          <AppSelectField label="Vergi" value={taxStatus} items={TAXES} onChanged={(chosen) => setTaxStatus(chosen)} />
        </Halves>
        <Halves>
          <TextField controller={estimatedDays} label="Süre (gün)" number={numbers.whole} />
          <TextField controller={warrantyDays} label="Garanti (gün)" number={numbers.whole} />
        </Halves>
        <TextField controller={validDays} label="Teklif geçerlilik (gün, isteğe bağlı)" number={numbers.whole} />
        <TextField
          controller={message}
          label="Not (iletişim bilgisi paylaşmayın)"
          minLines={2}
          maxLines={2}
          maxLength={500}
          counter
          autoCapitalize="sentences"
          dataKey="pool-offer-message"
        />
        {children}
        <ErrorLine text={fault} />
        <Button wide type="submit" dataKey="pool-offer-submit">
          {revised ? 'Revize Et' : 'Teklifi Gönder'}
        </Button>
      </Form>
    </AppSheetBody>
  );
}
