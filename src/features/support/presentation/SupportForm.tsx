import { useState } from 'react';
import { useContainer } from '~/core/container';
import { isPayloadMismatch } from '~/core/data/CreateOnce';
import { useSave } from '~/core/data/useSave';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { AppSelectField } from '~/core/widgets/AppSelectField';
import { validateWithFeedback } from '~/core/widgets/validateWithFeedback';
import { supportRepositoryProvider } from '~/data/providers/supportRepositoryProvider';
import type { SupportCategory } from '~/domain/entities/SupportList';
import { Button } from '~/ui/Button';
import { atLeast } from '~/ui/form/atLeast';
import { emptyLater } from '~/ui/form/emptyLater';
import { Form, useForm } from '~/ui/form/Form';
import { useTextController } from '~/ui/form/useTextController';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';
import { supportListProvider } from '../supportListProvider';
import { supportFailureText, supportRequests } from '../supportRequests';
import classes from './SupportForm.module.css';

/** What came of the last attempt. */
type Outcome = { readonly done: string } | { readonly error: unknown };

export function SupportForm({ categories }: { categories: readonly SupportCategory[] }) {
  const container = useContainer();
  const [sendOnce] = useState(() => supportRequests(container.read(supportRepositoryProvider)));
  const form = useForm();
  const subject = useTextController();
  const message = useTextController();
  const phone = useTextController();
  const [chosenKey, setChosenKey] = useState<string>();
  const [outcome, setOutcome] = useState<Outcome>();
  const { saving, save } = useSave();
  const category = categories.find(({ key }) => key === chosenKey);

  const submit = () => {
    if (!validateWithFeedback(form) || !category) return;
    const request = {
      category: category.key,
      subject: subject.text.trim(),
      message: message.text.trim(),
      phone: phone.text.trim(),
    };
    const emptyTexts = emptyLater(subject, message, phone);
    // What went wrong is said in the form, where it stays beside what it is about.
    const send = async (): Promise<Outcome> => {
      setOutcome(undefined);
      return sendOnce(request).then(
        (done) => ({ done }),
        (error) => ({ error }),
      );
    };
    const show = (next: Outcome) => {
      setOutcome(next);
      if ('done' in next) {
        emptyTexts();
        setChosenKey(undefined);
      }
      if ('done' in next || isPayloadMismatch(next.error)) container.invalidate(supportListProvider);
    };
    void save(send, { changesData: false, onSaved: show });
  };

  return (
    <Form form={form} onSubmit={submit} className={classes.form}>
      <AppSelectField
        label="Konu *"
        value={category?.key}
        items={categories.map(({ key, label }) => ({ value: key, label }))}
        helper={category?.note}
        onChanged={saving ? undefined : setChosenKey}
        validator={(chosen) => (chosen === undefined ? 'Konu seçin.' : undefined)}
        dataKey="support-category"
      />
      <TextField
        controller={subject}
        label="Başlık *"
        autoCapitalize="sentences"
        maxLength={120}
        enterKeyHint="next"
        validator={atLeast(3, 'Başlık en az 3 karakter olmalı.')}
        dataKey="support-subject"
      />
      <TextField
        controller={message}
        label="Mesajınız *"
        autoCapitalize="sentences"
        minLines={4}
        maxLines={8}
        maxLength={3_000}
        counter
        validator={atLeast(10, 'Mesaj en az 10 karakter olmalı.')}
        dataKey="support-message"
      />
      <TextField
        controller={phone}
        label="Telefon (isteğe bağlı)"
        hint="05xx xxx xx xx"
        inputMode="tel"
        autoComplete="tel"
        maxLength={20}
        dataKey="support-phone"
      />
      <div className={classes.outcome} aria-live="polite">
        {outcome && 'done' in outcome && (
          <Text color={rvTokens.successText} dataKey="support-done">
            {outcome.done}
          </Text>
        )}
        {outcome && 'error' in outcome && (
          <Text color={rvTokens.dangerText} dataKey="support-error">
            {supportFailureText(outcome.error)}
          </Text>
        )}
      </div>
      <Button type="submit" wide enabled={!saving} dataKey="support-submit">
        {saving ? 'Gönderiliyor…' : 'Gönder'}
      </Button>
    </Form>
  );
}
