/*
 * Takes brand, model, part and note for a new part request and sends them to the repository.
 * `submit` gathers the text at the moment of sending, and `useSave` then leads either to an error
 * line below the fields or to emptied fields and a success message. Brand and part need at least
 * one character; model and note may stay empty.
 */
import campaign from 'icon:campaign';
import { useState } from 'react';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { partRequestsRepositoryProvider } from '~/data/providers/partRequestsRepositoryProvider';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { Button } from '~/ui/Button';
import { atLeast } from '~/ui/form/atLeast';
import { emptyLater } from '~/ui/form/emptyLater';
import { Form, useForm } from '~/ui/form/Form';
import { useTextController } from '~/ui/form/useTextController';
import { useSave } from '~/ui/saving/useSave';
import { showSaveSuccess } from '~/ui/showAppSnack';
import { TextField } from '~/ui/TextField';
import { partRequestsProvider } from '../partRequestProviders';
import classes from './PartRequests.module.css';

export function NewRequestForm() {
  const context = useAppContext();
  const { container } = context;
  const form = useForm();
  const brand = useTextController();
  const model = useTextController();
  const partName = useTextController();
  const note = useTextController();
  const [problem, setProblem] = useState<string>();
  const { saving, save } = useSave();

  const submit = () => {
    // Clears the message of the last attempt, so that it doesn't stand there while the new one
    // runs.
    setProblem(undefined);
    // Prepared before anything is sent, but called in `onSaved` alone: after a failure the member
    // still has the text and can send it again.
    const empty = emptyLater(brand, model, partName, note);
    const wanted = { brand: brand.text, model: model.text, partName: partName.text, note: note.text };
    // The ids of the own requests as the board has them when the form is sent, or undefined if
    // nothing is loaded yet. They are taken outside the callback, so a reload that comes in later
    // doesn't change what `create` is told was there before.
    const known = container.read(partRequestsProvider).value?.mine.map(({ id }) => id);
    void save(() => container.read(partRequestsRepositoryProvider).create(wanted, known), {
      failed: errorText,
      onFailed: setProblem,
      onSaved(message) {
        empty();
        showSaveSuccess(context, message);
      },
    });
  };

  return (
    <Form form={form} onSubmit={submit} className={classes.form}>
      <TextField
        controller={brand}
        label="Marka *"
        validator={atLeast(1, 'Marka girin')}
        autoCapitalize="words"
        maxLength={60}
        enterKeyHint="next"
        dataKey="part-request-brand"
      />
      <TextField
        controller={model}
        label="Model"
        autoCapitalize="words"
        maxLength={80}
        enterKeyHint="next"
        dataKey="part-request-model"
      />
      <TextField
        controller={partName}
        label="Parça *"
        validator={atLeast(1, 'Parça girin')}
        autoCapitalize="sentences"
        maxLength={120}
        dataKey="part-request-part"
      />
      <TextField
        controller={note}
        label="Not"
        helper="Müşteri bilgisi yazmayın."
        autoCapitalize="sentences"
        minLines={2}
        maxLines={2}
        maxLength={300}
        dataKey="part-request-note"
      />
      <ErrorLine text={problem} dataKey="part-request-error" />
      <Button type="submit" icon={campaign} enabled={!saving} dataKey="part-request-submit">
        İlanı yayınla
      </Button>
    </Form>
  );
}
