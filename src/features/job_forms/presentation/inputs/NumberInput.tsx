import { fieldLabel } from '../../fieldLabel';
import type { FieldInputProps } from './FieldInput';
import { NumberBox } from './NumberBox';

export function NumberInput(props: FieldInputProps) {
  return <NumberBox {...props} label={fieldLabel(props.field)} />;
}
