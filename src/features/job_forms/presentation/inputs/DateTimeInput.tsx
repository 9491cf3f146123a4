import { useAppContext } from '~/core/router';
import { AppClock } from '~/core/utils/AppClock';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { text } from '~/core/utils/json';
import { formatLocalDateTime } from '~/domain/entities/job_forms/entryText';
import { PickerField } from '~/ui/PickerField';
import { pickTime } from '~/ui/pickTime';
import { fieldLabel } from '../../fieldLabel';
import type { FieldInputProps } from './FieldInput';
import { pickDayOfYears } from './pickDayOfYears';

/** The day and the time of an answer as it is kept; now, where there is none. */
function momentOf(answer: unknown): Temporal.PlainDateTime {
  try {
    return Temporal.PlainDateTime.from(text(answer).slice(0, 16));
  } catch {
    return IstanbulTime.wall(AppClock.now());
  }
}

export function DateTimeInput({ field, answer, onChanged }: FieldInputProps) {
  const context = useAppContext();
  const label = fieldLabel(field);
  const pick = async () => {
    const former = momentOf(answer);
    const day = await pickDayOfYears(context, { back: 1, ahead: 1, opensAt: former.toPlainDate() });
    if (!day || !context.mounted) return;
    const time = await pickTime(context, { title: label, initial: former.toPlainTime() });
    if (time) onChanged(day.toPlainDateTime(time).toString({ smallestUnit: 'minute' }));
  };
  return (
    <PickerField
      label={label}
      value={formatLocalDateTime(text(answer))}
      hint="Tarih ve saat seçin"
      onPressed={() => void pick()}
      onCleared={() => onChanged(undefined)}
    />
  );
}
