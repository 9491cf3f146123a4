/*
 * Shows the inputs that fit the chosen suggestion. A seasonal one gets only a sentence, a custom
 * one an extra field for its name, and all but the seasonal share date, kilometres and repetition.
 * Texts go straight into the draft's controllers, while the day is read from the draft and set
 * through pickDay.
 */
import { useController } from '~/core/container';
import { ReminderSuggestion } from '~/domain/entities/GarageReminder';
import { OptionalDay } from '~/shared/widgets/OptionalDay';
import { Halves } from '~/ui/Halves';
import { Note } from '~/ui/Note';
import { TextField } from '~/ui/TextField';
import { sevenDigits } from '../garageRules';
import { type ReminderDraft, reminderDays } from '../ReminderDraft';

interface ReminderFieldsProps {
  /**
   * Owned by the sheet, so input survives when another suggestion replaces these fields.
   */
  draft: ReminderDraft;
  suggestion: ReminderSuggestion;
  /** What the server says about repetitions. */
  note: string | undefined;
}

/** When the chosen kind is due. The seasonal kind knows that by itself. */
export function ReminderFields({ draft, suggestion, note }: ReminderFieldsProps) {
  // Stands before the seasonal return because hooks must run in the same order on every render.
  const { day } = useController(draft);
  // Nothing can be entered here. The general sentence steps in only when fixedDates is null or
  // undefined.
  if (ReminderSuggestion.seasonal(suggestion)) {
    return <p>{suggestion.fixedDates ?? 'Her yıl iki kez hatırlatılır.'}</p>;
  }
  // The bounds of the date picker. Without a chosen day it opens at the first one allowed.
  const { first, last } = reminderDays();
  return (
    <>
      {ReminderSuggestion.custom(suggestion) && (
        <TextField controller={draft.label} label="Ne hatırlatalım?" autoCapitalize="sentences" maxLength={60} />
      )}
      <Note>Tarih ya da km: en az biri gerekli.</Note>
      <OptionalDay
        day={day}
        label="Tarih seç"
        title="Tarih seç"
        first={first}
        last={last}
        opensAt={first}
        onChanged={(picked) => draft.pickDay(picked)}
      />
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
