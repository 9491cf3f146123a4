import { onlyText } from '~/core/utils/json';
import { AppSelectField } from '~/ui/AppSelectField';
import { fieldLabel } from '../../fieldLabel';
import type { FieldInputProps } from './FieldInput';

const NONE = { value: undefined, label: '—' };

export function SelectInput({ field, answer, onChanged }: FieldInputProps) {
  return (
    <AppSelectField
      label={fieldLabel(field)}
      value={onlyText(answer)}
      items={[NONE, ...field.options]}
      onChanged={onChanged}
    />
  );
}
