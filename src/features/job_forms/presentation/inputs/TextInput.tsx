import { text } from '~/core/utils/json';
import { useTextController } from '~/ui/form/useTextController';
import { TextField } from '~/ui/TextField';
import { fieldLabel } from '../../fieldLabel';
import type { FieldInputProps } from './FieldInput';

export function TextInput({ field, answer, onChanged }: FieldInputProps) {
  const controller = useTextController(text(answer));
  return (
    <TextField
      controller={controller}
      label={fieldLabel(field)}
      maxLength={field.maxLength}
      autoCapitalize="sentences"
      onChanged={onChanged}
    />
  );
}
