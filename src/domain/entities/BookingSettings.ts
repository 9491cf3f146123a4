/*
 * Reads a workshop's booking settings from JSON, writes the editable part back, and names each
 * editable field in Turkish for telling what has changed. The table of field names is the hinge:
 * its keys also decide which fields the writer asks for. Reading fills gaps with defaults, so a
 * later write sends those defaults as if they had been set.
 */
import { WEEKDAYS } from '~/core/utils/FormatUtils';
import { integer, type JsonObject, numericFlag, onlyFilledText } from '~/core/utils/json';
import type { FieldNames } from '~/domain/changes/FieldNames';
import { listChanges } from '~/domain/changes/listChanges';
import { BookingOptions } from './BookingOptions';
import { type BookingWeek, bookingWeekFromJson, bookingWeekToJson } from './BookingWeek';
import { bookingHoursLabel, bookingSlotMinutesLabel } from './bookingMinutes';

/** When and how a workshop takes bookings. */
export interface BookingSettings {
  readonly enabled: boolean;
  readonly slotMinutes: number;
  /** Vehicles at the same time. */
  readonly capacityPerSlot: number;
  /** How long before its time a slot can still be booked. */
  readonly minLeadMinutes: number;
  /** How many days ahead customers can book. */
  readonly horizonDays: number;
  /** "manual": the workshop answers each booking, within `confirmWindowMinutes`. */
  readonly confirmMode: 'auto' | 'manual';
  readonly confirmWindowMinutes: number;
  /** How long before its time a customer can still cancel. */
  readonly cancelCutoffMinutes: number;
  readonly weeklyHours: BookingWeek;
  readonly customerNote?: string;
  readonly canManage: boolean;
  readonly options: BookingOptions;
}

/** "Pazartesi 09:00-12:00 13:00-18:00", "Salı kapalı" */
const daysOf = (week: BookingWeek) =>
  WEEKDAYS.map((name, day) => {
    // Hours are found by the weekday's position in WEEKDAYS. A day that is missing and one with an
    // empty list both end as "kapalı", so going from one to the other does not count as a change
    // of words.
    const hours = week[day]?.map(({ start, end }) => `${start}-${end}`) ?? [];
    return { name, words: `${name} ${hours.join(' ') || 'kapalı'}` };
  });

/**
 * An entry is a plain name, or a name with a function that puts the value into words. canManage
 * and options are left out because they are not for editing. "satisfies" keeps the exact keys, on
 * which the parameter type of toJson rests. As the type is Partial, the compiler does not ask for
 * an entry when a field is added.
 */
const fieldNames = {
  enabled: 'Takvimden randevu',
  slotMinutes: ['Randevu aralığı', bookingSlotMinutesLabel],
  capacityPerSlot: ['Aynı saatte kabul edilen araç', String],
  minLeadMinutes: ['En erken randevu', (minutes) => `${bookingHoursLabel(minutes)} sonra`],
  horizonDays: ['Görünen günler', (days) => `${days} gün`],
  confirmMode: ['Onay', (mode) => (mode === 'auto' ? 'Hemen kesinleşir' : 'İşletme onaylar')],
  confirmWindowMinutes: ['Onay süresi', bookingHoursLabel],
  cancelCutoffMinutes: ['Müşterinin iptali', (minutes) => `randevudan ${bookingHoursLabel(minutes)} önceye kadar`],
  weeklyHours: ['Randevu saatleri', listChanges(daysOf)],
  customerNote: 'Müşteriye not',
} satisfies Partial<FieldNames<BookingSettings>>;

export const BookingSettings = {
  fieldNames,

  // Only the exact text "auto" makes bookings final at once; anything else, also a missing mode,
  // means "manual". The numbers are defaults for missing values only: a sent 0 is kept, because ??
  // does not replace it.
  fromJson: (json: JsonObject): BookingSettings => ({
    enabled: numericFlag(json.enabled) ?? false,
    slotMinutes: integer(json.slot_minutes) ?? 60,
    capacityPerSlot: integer(json.capacity_per_slot) ?? 1,
    minLeadMinutes: integer(json.min_lead_minutes) ?? 180,
    horizonDays: integer(json.horizon_days) ?? 14,
    confirmMode: json.confirm_mode === 'auto' ? 'auto' : 'manual',
    confirmWindowMinutes: integer(json.confirm_window_minutes) ?? 720,
    cancelCutoffMinutes: integer(json.cancel_cutoff_minutes) ?? 120,
    weeklyHours: bookingWeekFromJson(json.weekly_hours),
    customerNote: onlyFilledText(json.customer_note),
    canManage: numericFlag(json.can_manage) ?? false,
    options: BookingOptions.fromJson(json.options),
  }),

  // A field that is new in fieldNames is demanded from callers here, but it reaches the server
  // only once it has its own line below. A note that is missing or holds only spaces is sent as
  // null, so a cleared note is sent explicitly and not left out.
  toJson: (settings: Pick<BookingSettings, keyof typeof fieldNames>): JsonObject => ({
    enabled: settings.enabled,
    slot_minutes: settings.slotMinutes,
    capacity_per_slot: settings.capacityPerSlot,
    min_lead_minutes: settings.minLeadMinutes,
    horizon_days: settings.horizonDays,
    confirm_mode: settings.confirmMode,
    confirm_window_minutes: settings.confirmWindowMinutes,
    cancel_cutoff_minutes: settings.cancelCutoffMinutes,
    weekly_hours: bookingWeekToJson(settings.weeklyHours),
    customer_note: settings.customerNote?.trim() || null,
  }),

  isAutoConfirm: ({ confirmMode }: BookingSettings): boolean => confirmMode === 'auto',
};
