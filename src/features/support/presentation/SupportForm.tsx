import { useState } from 'react';
import { useContainer } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { supportRepositoryProvider } from '~/data/providers/supportRepositoryProvider';
import type { SupportCategory } from '~/domain/entities/SupportList';
import { AppSelectField } from '~/ui/AppSelectField';
import { Button } from '~/ui/Button';
import { atLeast } from '~/ui/form/atLeast';
import { emptyLater } from '~/ui/form/emptyLater';
import { Form, useForm } from '~/ui/form/Form';
import { useTextController } from '~/ui/form/useTextController';
import { useSave } from '~/ui/saving/useSave';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';
import { supportListProvider } from '../supportListProvider';
import { supportFailureText, supportRequests } from '../supportRequests';
import classes from './SupportForm.module.css';

export function SupportForm({ categories }: { categories: readonly SupportCategory[] }) {
  const container = useContainer();
  const [sendOnce] = useState(() => supportRequests(container.read(supportRepositoryProvider)));
  const form = useForm();
  const subject = useTextController();
  const message = useTextController();
  const phone = useTextController();
  const [chosenKey, setChosenKey] = useState<string>();
  /** What came of the last attempt, said in the form, where it stays beside what it is about. */
  const [outcome, setOutcome] = useState<{ done?: string; problem?: string }>({});
  const { saving, save } = useSave();
  const category = categories.find(({ key }) => key === chosenKey);

  const submit = () => {
    if (!category) return;
    const request = {
      category: category.key,
      subject: subject.text.trim(),
      message: message.text.trim(),
      phone: phone.text.trim(),
    };
    const empty = emptyLater(subject, message, phone, [chosenKey, setChosenKey]);
    setOutcome({});
    void save(() => sendOnce(request).finally(() => container.invalidate(supportListProvider)), {
      failed: supportFailureText,
      onFailed: (problem) => setOutcome({ problem }),
      onSaved(done) {
        setOutcome({ done });
        empty();
      },
    });
  };

  return (
    <Form form={form} onSubmit={submit}>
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
        {outcome.done && (
          <Text color={rvTokens.successText} dataKey="support-done">
            {outcome.done}
          </Text>
        )}
        {outcome.problem && (
          <Text color={rvTokens.dangerText} dataKey="support-error">
            {outcome.problem}
          </Text>
        )}
      </div>
      <Button type="submit" wide enabled={!saving} dataKey="support-submit">
        {saving ? 'Gönderiliyor…' : 'Gönder'}
      </Button>
    </Form>
  );
}
