import { StateController } from '~/core/container/StateController';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { parseInteger } from '~/core/utils/json';
import { type ReminderInput, ReminderSuggestion } from '~/domain/entities/GarageReminder';
import { TextController } from '~/ui/form/TextController';
import { MOST_KM } from './garageRules';

interface ReminderChoices {
  readonly suggestion?: ReminderSuggestion;
  readonly day?: Temporal.PlainDate;
  readonly error?: string;
}

const numberIn = ({ text }: TextController) => parseInteger(text.trim());

const isOutside = (number: number | undefined, least: number, most: number) =>
  number !== undefined && (number < least || number > most);

/** What is chosen and typed of a new reminder. */
export class ReminderDraft extends StateController<ReminderChoices> {
  readonly label = new TextController();
  readonly km = new TextController();
  readonly months = new TextController();
  readonly everyKm = new TextController();

  constructor() {
    super({});
  }

  /** Each kind brings how often it is due; what was typed besides stays. */
  pick(suggestion: ReminderSuggestion): void {
    this.everyKm.text = suggestion.intervalKm?.toString() ?? '';
    this.months.text = suggestion.intervalMonths?.toString() ?? '';
    this.state = { day: this.state.day, suggestion };
  }

  pickDay(day: Temporal.PlainDate | undefined): void {
    this.state = { ...this.state, day };
  }

  readonly fail = (error: string | undefined): void => {
    this.state = { ...this.state, error };
  };

  /** What still has to be put right; none when it can be sent. */
  get problem(): string | undefined {
    const { suggestion, day } = this.state;
    if (!suggestion) return 'Hatırlatma türünü seç.';
    if (ReminderSuggestion.custom(suggestion) && !this.label.text.trim()) return 'Hatırlatmaya bir ad ver.';
    // Its fields can't be seen, so nobody could put them right.
    if (ReminderSuggestion.seasonal(suggestion)) return undefined;
    const km = numberIn(this.km);
    if (!day && km === undefined) return 'Bir tarih ya da km gir.';
    if (isOutside(km, 1, MOST_KM)) return "Km'yi 1 ile 2.000.000 arasında bir sayı olarak yaz.";
    if (isOutside(numberIn(this.months), 1, 60)) return 'Tekrar aralığı 1 ile 60 ay arasında olmalı.';
    if (isOutside(numberIn(this.everyKm), 500, 100_000)) return 'Tekrar aralığı 500 ile 100.000 km arasında olmalı.';
    return undefined;
  }

  inputOf(suggestion: ReminderSuggestion): ReminderInput {
    const { type } = suggestion;
    if (ReminderSuggestion.seasonal(suggestion)) return { type };
    return {
      type,
      label: ReminderSuggestion.custom(suggestion) ? this.label.text.trim() : undefined,
      dueDate: this.state.day?.toString(),
      dueKm: numberIn(this.km),
      intervalMonths: numberIn(this.months),
      intervalKm: numberIn(this.everyKm),
    };
  }
}

/** Reminders are due within five years. */
export function reminderDays(): { first: Temporal.PlainDate; last: Temporal.PlainDate } {
  const today = IstanbulTime.today();
  // The eve of this day in five years, also where that year has no such day.
  return {
    first: today,
    last: today
      .with({ day: 1 })
      .add({ years: 5 })
      .add({ days: today.day - 2 }),
  };
}
