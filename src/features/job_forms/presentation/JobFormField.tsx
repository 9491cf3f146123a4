import { memo, useId } from 'react';
import { CheckboxTile } from '~/ui/CheckboxTile';
import { useChoice } from '~/ui/form/useChoice';
import { EntryPrefix } from '~/ui/form/useEntry';
import type { JobFormFieldDef } from '../JobFormFieldDef';
import { fieldInputs } from './inputs';
import type { FieldHelp } from './inputs/FieldInput';
import classes from './JobFormRenderer.module.css';

interface JobFormFieldProps extends FieldHelp {
  field: JobFormFieldDef;
  answer: unknown;
  error?: string;
  warning?: string;
  shared: boolean;
  onChanged: (code: string, answer: unknown) => void;
  onToggleShare: (code: string) => void;
}

/** One question with what is to be said about its answer. While another is answered, it is not drawn anew. */
export const JobFormField = memo(function JobFormField({
  field,
  answer,
  error,
  warning,
  shared,
  onChanged,
  onToggleShare,
  ...help
}: JobFormFieldProps) {
  const { code, type, label, shareableWithCustomer } = field;
  const id = useId();
  const Input = fieldInputs.get(type);
  const choose = useChoice(code, answer, (next) => onChanged(code, next));
  const message = error ?? warning ?? field.help;
  return (
    <fieldset
      className={classes.field}
      aria-label={label}
      aria-describedby={message && id}
      data-key={`jf-${code}`}
      data-wrong={error && true}
    >
      <EntryPrefix value={code}>
        {Input && <Input {...help} field={field} answer={answer} onChanged={choose} />}
        {message && (
          <p id={id} className={error ? classes.error : classes.message}>
            {message}
          </p>
        )}
        {shareableWithCustomer && (
          <CheckboxTile
            dense
            flush
            title="Müşteri görsün"
            value={shared}
            onChanged={() => onToggleShare(code)}
            dataKey={`jf-share-${code}`}
          />
        )}
      </EntryPrefix>
    </fieldset>
  );
});
