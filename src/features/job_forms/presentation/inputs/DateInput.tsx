import { useAppContext } from '~/core/router';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { onlyDay, text } from '~/core/utils/json';
import { PickerField } from '~/ui/PickerField';
import { fieldLabel } from '../../fieldLabel';
import type { FieldInputProps } from './FieldInput';
import { pickDayOfYears } from './pickDayOfYears';

export function DateInput({ field, answer, onChanged }: FieldInputProps) {
  const context = useAppContext();
  const day = onlyDay(answer);
  const pick = async () => {
    const picked = await pickDayOfYears(context, { back: 30, ahead: 10, opensAt: day ?? IstanbulTime.today() });
    if (picked) onChanged(picked.toString());
  };
  return (
    <PickerField
      label={fieldLabel(field)}
      value={day ? FormatUtils.date(day) : text(answer)}
      hint="Tarih seçin"
      onPressed={() => void pick()}
      onCleared={() => onChanged(undefined)}
    />
  );
}
