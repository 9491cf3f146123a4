/*
 * Shows the phone and name fields of an intake, with a card between them once the number has found
 * a registered customer. Typing a number notifies the match, whose state then decides which fields
 * can still be edited.
 */
import call from 'icon:call';
import person from 'icon:person';
import { useController } from '~/core/container';
import { checkPhone } from '~/features/customers/checkPhone';
import { TextField } from '~/ui/TextField';
import type { IntakeForm } from '../IntakeForm';
import { PhoneMatchCard } from './PhoneMatchCard';

/** Who brings the vehicle. A registered customer is found by the phone number. */
export function CustomerFields({ form, readOnly }: { form: IntakeForm; readOnly: boolean }) {
  const { texts, match } = form;
  const { customer, filledPhone } = useController(match);
  // Dropping the match changes the intake without a keystroke, so the save is asked for here,
  // after the match has let go of the customer.
  const dismiss = () => {
    match.dismiss();
    form.draft.scheduleSave();
  };
  // With a customer found or locked, the phone check is off, so a registered number in an unusual
  // form can't block sending. The name is then read-only, as it belongs to the record; the phone
  // only if the match has filled it in.
  return (
    <>
      <TextField
        controller={texts.phone}
        label="Telefon"
        hint="05XX XXX XX XX"
        helper="Boş kalabilir; teslimden önce istenir."
        icon={call}
        inputMode="tel"
        // Also while the form is being sent: that begins with its checks.
        validator={form.customerLocked || customer ? undefined : checkPhone}
        readOnly={readOnly || filledPhone}
        onChanged={() => match.onPhoneChanged()}
        dataKey="intake-phone"
      />
      {customer && <PhoneMatchCard customer={customer} onDismiss={readOnly ? undefined : dismiss} />}
      <TextField
        controller={texts.name}
        label="Müşteri adı"
        hint="Boş kalabilir"
        icon={person}
        autoCapitalize="words"
        readOnly={readOnly || customer !== undefined}
        dataKey="intake-name"
      />
    </>
  );
}
