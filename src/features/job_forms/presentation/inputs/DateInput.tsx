import { useAppContext } from '~/core/router';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { onlyDay, text } from '~/core/utils/json';
import { PickerField } from '~/ui/PickerField';
import { fieldLabel } from '../../fieldLabel';
import type { FieldInputProps } from './FieldInput';
import { pickDayOfYears } from './pickDayOfYears';

export function DateInput({ field, answer, onChanged }: FieldInputProps) {
  const context = useAppContext();
  const pick = async () => {
    const opensAt = onlyDay(answer) ?? IstanbulTime.today();
    const day = await pickDayOfYears(context, { back: 30, ahead: 10, opensAt });
    if (day) onChanged(day.toString());
  };
  return (
    <PickerField label={fieldLabel(field)} value={text(answer)} hint="Tarih seçin" onPressed={() => void pick()} />
  );
}
