/*
 * Edits a customer or takes down a new one in the same form. The text controllers and `consents`
 * hold what is typed, `entered` gathers it, and `submit` has `save` run `send`, which creates or
 * updates and passes the reply to `answerCustomer`. Whether a `customer` was given decides between
 * the two ways. `contactOnly` hides fields, but their values still go along.
 */
import call from 'icon:call';
import mail from 'icon:mail';
import person from 'icon:person';
import saveIcon from 'icon:save';
import { useState } from 'react';
import { useKnown } from '~/core/data/useKnown';
import { useAppContext, useLayer } from '~/core/router';
import { isEmail } from '~/core/utils/isEmail';
import { customerRepositoryProvider } from '~/data/providers/customerRepositoryProvider';
import type { Customer } from '~/domain/entities/Customer';
import { givenName } from '~/domain/entities/customerName';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { answerCustomer } from '~/features/providers/customers';
import { Button } from '~/ui/Button';
import { atLeast } from '~/ui/form/atLeast';
import { Form, useForm } from '~/ui/form/Form';
import { useCreation } from '~/ui/form/useCreation';
import { useTextController } from '~/ui/form/useTextController';
import { Note } from '~/ui/Note';
import { useSave } from '~/ui/saving/useSave';
import { TextField } from '~/ui/TextField';
import { requirePhone } from '../checkPhone';
import { newCustomer } from '../newCustomer';
import { type Consents, CustomerConsentFields, restoresMarketing } from './CustomerConsentFields';

/**
 * The e-mail is optional: a text of nothing but spaces passes, and `entered` leaves it out.
 */
const checkEmail = (text: string) => (!text.trim() || isEmail(text) ? undefined : 'Geçerli e-posta girin');

type Check = (text: string) => string | undefined;

/** What is stored already keeps nobody from changing the rest, nor does a number that is not shown. */
const unlessStored =
  (stored: string | undefined, check: Check): Check =>
  (text) =>
    text === stored ? undefined : check(text);

interface CustomerFormProps {
  /** The one to edit; none for a new one. */
  customer?: Customer;
  /** Offers the name and the phone only. */
  contactOnly?: boolean;
}

export function CustomerForm({ customer, contactOnly = false }: CustomerFormProps) {
  const { container } = useAppContext();
  const page = useLayer();
  const form = useForm();
  // Can be empty although the customer is called something: one known only as "0544 555 01 30"
  // starts with an empty field.
  const storedName = customer && givenName(customer.fullName);
  const fullName = useTextController(storedName);
  const phone = useTextController(customer?.phone);
  const secondaryPhone = useTextController(customer?.secondaryPhone);
  const email = useTextController(customer?.email);
  const note = useTextController(customer?.note);
  // The confirmation starts unticked each time, as it speaks for this save and is not read from
  // the customer.
  const [consents, setConsents] = useState<Consents>({
    kvkk: customer?.kvkkConsent ?? false,
    marketing: customer?.marketingConsent ?? false,
    marketingReobtained: false,
  });
  // Serves new customers only. After a lost reply, saving again corrects the customer that was
  // made instead of making a second one.
  const creation = useCreation(newCustomer);
  const { saving, save } = useSave();

  // An emptied second phone or note stays an empty string, which an update sends to clear the
  // stored one; `newCustomer` turns it into undefined when creating. With `contactOnly` the hidden
  // controllers still hold the stored texts, so these are sent back unchanged.
  const entered = () => ({
    // What the app has made up stays until there is a name.
    fullName: fullName.text.trim() || customer?.fullName || '',
    phone: phone.text.trim(),
    secondaryPhone: secondaryPhone.text.trim(),
    email: email.text.trim() || undefined,
    note: note.text.trim(),
    kvkkConsent: consents.kvkk,
    marketingConsent: consents.marketing,
  });
  // Undefined for a new customer, which is how `send` tells creating from updating.
  const known = useKnown(customer && [customer], (version) => ({ ...version, ...entered() }));

  const send = async (businessId: string) => {
    if (!known) return answerCustomer(container, await creation.save({ ...entered(), id: '', businessId }));
    const [opened] = known;
    // Judged by the opened version together with the present switches. A tick counts only while
    // this save would really bring back a withdrawn consent.
    const reobtained = restoresMarketing(opened, consents) && consents.marketingReobtained;
    const customers = container.read(customerRepositoryProvider);
    // What was entered is laid over the opened version, so that whatever the form has no field for
    // keeps its value, the id among it.
    return answerCustomer(container, await customers.updateCustomer({ ...opened, ...entered() }, reobtained, known));
  };

  const submit = () => {
    const business = container.read(currentBusinessProvider);
    // A new customer is created under the business's id, so nothing is sent while there is none.
    if (!business) return;
    void save(() => send(business.id), {
      done: customer ? 'Müşteri güncellendi.' : 'Müşteri kaydedildi.',
      onSaved: () => page.leave('/customers'),
    });
  };

  // A stored name or phone that is empty takes the star off its label. This matches
  // `unlessStored`, which lets the empty text stand until somebody types another.
  return (
    <Form form={form} onSubmit={submit}>
      <TextField
        controller={fullName}
        label={storedName === '' ? 'Ad Soyad' : 'Ad Soyad *'}
        icon={person}
        autoCapitalize="words"
        validator={unlessStored(storedName, atLeast(3, 'Ad soyad girin'))}
      />
      <TextField
        controller={phone}
        label={customer?.phone === '' ? 'Telefon' : 'Telefon *'}
        hint="05XX XXX XX XX"
        icon={call}
        inputMode="tel"
        validator={unlessStored(customer?.phone, requirePhone)}
      />
      {contactOnly ? (
        <Note dataKey="customer-contact-only-note">
          Kendi açtığınız müşterinin adını ve telefonunu ilk 24 saatte düzeltebilirsiniz; diğer bilgileri «Müşteri
          bilgisi düzenleme» yetkisi olanlar değiştirir.
        </Note>
      ) : (
        <>
          <TextField controller={secondaryPhone} label="İkinci Telefon" inputMode="tel" />
          <TextField
            controller={email}
            label="E-posta"
            hint="ad.soyad@posta.example"
            icon={mail}
            inputMode="email"
            autoCapitalize="none"
            validator={unlessStored(customer?.email, checkEmail)}
            dataKey="customer-email"
          />
          <TextField controller={note} label="Not" hint="Müşteriyle ilgili notlar..." minLines={3} maxLines={3} />
          <CustomerConsentFields customer={customer} consents={consents} onChanged={setConsents} />
        </>
      )}
      <Button type="submit" icon={saveIcon} busy={saving}>
        {customer ? 'Güncelle' : 'Müşteriyi Kaydet'}
      </Button>
    </Form>
  );
}
