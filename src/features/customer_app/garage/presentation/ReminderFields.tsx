import { useController } from '~/core/container';
import { useAppContext } from '~/core/router';
import { pickDay } from '~/core/widgets/pickDay';
import { ReminderSuggestion } from '~/domain/entities/GarageReminder';
import { OptionalDay } from '~/shared/widgets/OptionalDay';
import { useChoice } from '~/ui/form/useChoice';
import { Halves } from '~/ui/Halves';
import { Note } from '~/ui/Note';
import { TextField } from '~/ui/TextField';
import { sevenDigits } from '../garageRules';
import { type ReminderDraft, reminderDays } from '../ReminderDraft';

interface ReminderFieldsProps {
  draft: ReminderDraft;
  suggestion: ReminderSuggestion;
  /** What the server says about repetitions. */
  note: string | undefined;
}

/** When the chosen kind is due. The seasonal kind knows that by itself. */
export function ReminderFields({ draft, suggestion, note }: ReminderFieldsProps) {
  const context = useAppContext();
  const { day } = useController(draft);
  const pickDayOf = useChoice(undefined, day, (picked) => draft.pickDay(picked));
  if (ReminderSuggestion.seasonal(suggestion)) {
    return <p>{suggestion.fixedDates ?? 'Her yıl iki kez hatırlatılır.'}</p>;
  }
  const choose = async () => {
    const { first, last } = reminderDays();
    const picked = await pickDay(context, { title: 'Tarih seç', first, last, initial: day ?? first });
    if (picked) pickDayOf(picked);
  };
  return (
    <>
      {ReminderSuggestion.custom(suggestion) && (
        <TextField controller={draft.label} label="Ne hatırlatalım?" autoCapitalize="sentences" maxLength={60} />
      )}
      <Note>Tarih ya da km: en az biri gerekli.</Note>
      <OptionalDay day={day} label="Tarih seç" onPressed={() => void choose()} onCleared={() => pickDayOf(undefined)} />
      <TextField controller={draft.km} label="Km" hint="Örn: 95000" inputMode="numeric" format={sevenDigits} />
      <Halves>
        <TextField
          controller={draft.months}
          label="Kaç ayda bir"
          helper="İsteğe bağlı"
          inputMode="numeric"
          format={sevenDigits}
        />
        <TextField
          controller={draft.everyKm}
          label="Kaç km'de bir"
          helper="İsteğe bağlı"
          inputMode="numeric"
          format={sevenDigits}
        />
      </Halves>
      {note && <Note faint>{note}</Note>}
    </>
  );
}
