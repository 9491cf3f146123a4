/*
 * Reads a vehicle's maintenance reminders from JSON, along with the suggested kinds and the
 * workshops' advice, and puts them into Turkish sentences. ReminderList.fromJson is the way in: it
 * hands each entry to a reader that returns undefined when a required part is missing, and fills
 * in the limits. The text functions work on the finished objects, and ReminderInput goes the other
 * way, from the form to the server's field names.
 */
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { isTrue, listOf, onlyInteger, onlyObject, trimmed } from '~/core/utils/json';
import { trDate } from '~/core/utils/trDate';

/** Maintenance that a vehicle owner wants to be reminded of. */
export interface GarageReminder {
  readonly id: number;
  /**
   * The owner's own custom_label if there is one, otherwise the label of the kind.
   */
  readonly label: string;
  /** "2025-03-07", like the days below. */
  readonly dueDate?: string;
  readonly dueKm?: number;
  readonly intervalMonths?: number;
  readonly intervalKm?: number;
  /** "active" or "done". */
  readonly status: string;
  /** How near it is: "ok", "soon", "today", "past" or "done". */
  readonly state: string;
  readonly lastDoneAt?: string;
  /** The server's guess, where only the kilometres are known. */
  readonly estimatedDate?: string;
}

/** A kind of reminder that the form offers. */
export interface ReminderSuggestion {
  readonly type: string;
  readonly label: string;
  readonly intervalKm?: number;
  readonly intervalMonths?: number;
  /** When a seasonal kind reminds, in words. */
  readonly fixedDates?: string;
}

/** What a workshop advises for the vehicle. */
export interface ServiceRule {
  readonly linkId: number;
  readonly ruleType: string;
  readonly label: string;
  readonly businessName?: string;
  readonly dueDate?: string;
  readonly dueKm?: number;
  readonly alreadyAdded: boolean;
  /**
   * True unless the server sends exactly false, while alreadyAdded needs a clear yes.
   */
  readonly copyable: boolean;
}

export interface ReminderList {
  readonly reminders: readonly GarageReminder[];
  readonly suggestions: readonly ReminderSuggestion[];
  readonly serviceRules: readonly ServiceRule[];
  readonly intervalsNote?: string;
  readonly maxActive: number;
  /**
   * The server's figure, not a count of the reminders above; 0 when it is missing.
   */
  readonly activeCount: number;
  readonly emailEnabled: boolean;
}

export interface ReminderInput {
  readonly type: string;
  readonly label?: string;
  readonly dueDate?: string;
  readonly dueKm?: number;
  readonly intervalMonths?: number;
  readonly intervalKm?: number;
}

/**
 * The limit on active reminders when the server names none. A limit of 0 from the server is kept.
 */
const MOST_ACTIVE = 12;

/**
 * Without a status the reminder counts as 'active', and without a state as 'ok', so a sparse entry
 * can still be shown.
 */
function reminderOf(value: unknown): GarageReminder | undefined {
  const json = onlyObject(value);
  const [id, label] = [onlyInteger(json?.id), trimmed(json?.custom_label) ?? trimmed(json?.label)];
  // The type is only required to be there; it isn't kept in the reminder.
  if (!json || id === undefined || !label || !trimmed(json.type)) return undefined;
  return {
    id,
    label,
    dueDate: trimmed(json.due_date),
    dueKm: onlyInteger(json.due_km),
    intervalMonths: onlyInteger(json.interval_months),
    intervalKm: onlyInteger(json.interval_km),
    status: trimmed(json.status) ?? 'active',
    state: trimmed(json.state) ?? 'ok',
    lastDoneAt: trimmed(json.last_done_at),
    estimatedDate: trimmed(json.estimated_date),
  };
}

function suggestionOf(value: unknown): ReminderSuggestion | undefined {
  const json = onlyObject(value);
  const [type, label] = [trimmed(json?.type), trimmed(json?.label)];
  if (!json || !type || !label) return undefined;
  return {
    type,
    label,
    intervalKm: onlyInteger(json.interval_km),
    intervalMonths: onlyInteger(json.interval_months),
    fixedDates: trimmed(json.fixed_dates),
  };
}

function ruleOf(value: unknown): ServiceRule | undefined {
  const json = onlyObject(value);
  const [linkId, ruleType, label] = [onlyInteger(json?.link_id), trimmed(json?.type), trimmed(json?.label)];
  // A link id of 0 is valid, hence the check against undefined. The workshop's name may be
  // missing, and adviceText then leaves out the brackets.
  if (!json || linkId === undefined || !ruleType || !label) return undefined;
  return {
    linkId,
    ruleType,
    label,
    businessName: trimmed(onlyObject(json.business)?.name),
    dueDate: trimmed(json.due_date),
    dueKm: onlyInteger(json.due_km),
    alreadyAdded: isTrue(json.already_added),
    copyable: json.copyable !== false,
  };
}

/**
 * Gives false for a missing distance, which the lists for joined take as a gap. A distance of 0 is
 * still written out.
 */
const km = (distance: number | undefined) => distance !== undefined && FormatUtils.km(distance);

export const GarageReminder = {
  // Goes by status and not by state, though state can also say "done".
  isDone: ({ status }: GarageReminder): boolean => status === 'done',

  /** "01.09.2025 ya da 95.000 km · tekrar: 12 ayda bir, 10.000 km'de bir" */
  dueText(reminder: GarageReminder): string {
    const { dueDate, dueKm, estimatedDate, intervalMonths, intervalKm } = reminder;
    const doneOn = trDate(reminder.lastDoneAt);
    // The server's guess counts only when there is no due date, so a firm date and an estimate
    // never stand side by side.
    const guess = dueDate === undefined && trDate(estimatedDate);
    // With dueKm 95000, no due date and an estimate of 2025-09-01 this gives "95.000 km ya da
    // tahmini 01.09.2025".
    const when = joined([trDate(dueDate), km(dueKm), guess && `tahmini ${guess}`], ' ya da ');
    // Either interval may stand alone: 12 months without kilometres gives just "12 ayda bir".
    const every = joined(
      [
        intervalMonths !== undefined && `${intervalMonths} ayda bir`,
        intervalKm !== undefined && `${km(intervalKm)}'de bir`,
      ],
      ', ',
    );
    // A finished reminder shows when it was done in place of when it is due. If that day is
    // unknown, this part stays empty and only the repetition is left.
    const state = GarageReminder.isDone(reminder) ? doneOn && `Yapıldı: ${doneOn}` : when;
    // The test on every keeps a lone "tekrar:" from showing when no interval is set.
    return joined([state, every && `tekrar: ${every}`]);
  },
};

export const ServiceRule = {
  /** "Servisin önerisi (Aydın Oto) · 01.09.2025 · 95.000 km" */
  adviceText: ({ businessName, dueDate, dueKm }: ServiceRule): string =>
    joined([`Servisin önerisi${businessName ? ` (${businessName})` : ''}`, trDate(dueDate), km(dueKm)]),
};

export const ReminderSuggestion = {
  seasonal: ({ type }: ReminderSuggestion): boolean => type === 'seasonal_check',
  custom: ({ type }: ReminderSuggestion): boolean => type === 'custom',
};

export const ReminderList = {
  // Returns a list even for unusable JSON, with the limit at 12 and no active reminders.
  fromJson(value: unknown): ReminderList {
    const json = onlyObject(value);
    const limits = onlyObject(json?.limits);
    return {
      reminders: listOf(json?.reminders, reminderOf),
      suggestions: listOf(json?.suggestions, suggestionOf),
      serviceRules: listOf(json?.service_rules, ruleOf),
      intervalsNote: trimmed(onlyObject(json?.notes)?.intervals),
      maxActive: onlyInteger(limits?.max_active) ?? MOST_ACTIVE,
      activeCount: onlyInteger(limits?.active_count) ?? 0,
      emailEnabled: isTrue(json?.email_enabled),
    };
  },
};

/**
 * Writes the snake_case names that the readers above use. The label goes out as label, though
 * reminderOf looks at custom_label first when reading.
 */
export const ReminderInput = {
  /** JSON leaves out what has no value. */
  toJson: ({ type, label, dueDate, dueKm, intervalMonths, intervalKm }: ReminderInput) => ({
    type,
    label,
    due_date: dueDate,
    due_km: dueKm,
    interval_months: intervalMonths,
    interval_km: intervalKm,
  }),
};
