/*
 * Reads three kinds of replies about booking at a workshop: an appointment, the contact details
 * and the calendar of free times. Each reader takes unknown input and checks it before use. What
 * cannot be used without its key fields becomes undefined, while contact and calendar always give
 * a record, if need be an empty one. The calendar is built from the outside in: the body gives
 * days, and each day gives its slots.
 */
import { clamp } from '~/core/utils/clamp';
import { isTrue, listOf, onlyInteger, onlyNumber, onlyObject, trimmed } from '~/core/utils/json';

/** What a vehicle owner has asked a workshop for: to be called, or a time of its calendar. Labels are the server's. */
export interface Appointment {
  readonly id: number;
  readonly reference?: string;
  readonly statusLabel?: string;
  /** "2025-03-07" */
  readonly preferredDate?: string;
  readonly plateDisplay?: string;
  readonly slotAt?: string;
  /** The vehicle owner's own. */
  readonly note?: string;
  readonly businessNote?: string;
  readonly quotedAmount?: number;
  readonly quotedAmountMax?: number;
  readonly businessName?: string;
  readonly businessSlug?: string;
  readonly canWithdraw: boolean;
  readonly slotStateLabel?: string;
  readonly canCancel: boolean;
  readonly canReschedule: boolean;
  readonly cancelledAt?: string;
}

export const Appointment = {
  // The id decides: without an integer there, nothing is returned. All else is optional, and a
  // permission such as canCancel holds only if it was sent as true.
  fromJson(value: unknown): Appointment | undefined {
    const json = onlyObject(value);
    const id = onlyInteger(json?.id);
    if (!json || id === undefined) return undefined;
    const business = onlyObject(json.business);
    return {
      id,
      reference: trimmed(json.reference),
      statusLabel: trimmed(json.status_label),
      preferredDate: trimmed(json.preferred_date),
      plateDisplay: trimmed(json.plate_display),
      slotAt: trimmed(json.slot_at),
      note: trimmed(json.note),
      businessNote: trimmed(json.business_note),
      quotedAmount: onlyNumber(json.quoted_amount),
      quotedAmountMax: onlyNumber(json.quoted_amount_max),
      businessName: trimmed(business?.name),
      businessSlug: trimmed(business?.slug),
      canWithdraw: isTrue(json.can_withdraw),
      slotStateLabel: trimmed(json.slot_state_label),
      canCancel: isTrue(json.can_cancel),
      canReschedule: isTrue(json.can_reschedule),
      cancelledAt: trimmed(json.cancelled_at),
    };
  },
};

/** How to reach a workshop, for who is signed in. */
export interface BusinessContact {
  readonly phone?: string;
  readonly whatsappPhone?: string;
}

export const BusinessContact = {
  fromJson(value: unknown): BusinessContact {
    const json = onlyObject(value);
    return { phone: trimmed(json?.phone), whatsappPhone: trimmed(json?.whatsapp_phone) };
  },
};

export interface BookingSlot {
  /** As it is sent back. */
  readonly start: string;
  readonly time: string;
  readonly available: boolean;
}

export interface BookingDay {
  /** "2025-03-07" */
  readonly date: string;
  readonly label: string;
  readonly closed: boolean;
  readonly slots: readonly BookingSlot[];
}

/** When a workshop can still be booked. */
export interface BookingCalendarData {
  readonly enabled: boolean;
  /** How many photographs may go with a booking. */
  readonly photoMax: number;
  readonly slotMinutes?: number;
  /** "manual": the workshop answers each booking itself. */
  readonly confirmMode?: string;
  readonly note?: string;
  readonly days: readonly BookingDay[];
}

/**
 * Upper limit for what the server may allow: a photo_max of 5 becomes 3, a negative one 0, and a
 * missing one 0 as well.
 */
const MOST_PHOTOS = 3;

/**
 * A slot needs both its start and its time, since one is sent back and the other is shown. An
 * empty text counts as missing here, because the test is for truthiness.
 */
export function slotOf(value: unknown): BookingSlot | undefined {
  const json = onlyObject(value);
  const [start, time] = [trimmed(json?.start), trimmed(json?.time)];
  return start && time ? { start, time, available: isTrue(json?.available) } : undefined;
}

/**
 * A day without a date is dropped, and one without a label is called by its date. Slots that
 * cannot be read vanish from the list without costing the day.
 */
function dayOf(value: unknown): BookingDay | undefined {
  const json = onlyObject(value);
  const date = trimmed(json?.date);
  if (!json || !date) return undefined;
  return {
    date,
    label: trimmed(json.label) ?? date,
    closed: isTrue(json.closed),
    slots: listOf(json.slots, slotOf),
  };
}

/**
 * A closed day has nothing free even if some of its slots are marked as available. An open day
 * without slots has nothing free either.
 */
export const BookingDay = {
  hasFree: ({ closed, slots }: BookingDay): boolean => !closed && slots.some(({ available }) => available),
};

export const BookingCalendarData = {
  none: { enabled: false, photoMax: 0, days: [] } as BookingCalendarData,

  fromJson(body: unknown): BookingCalendarData {
    // The calendar may come wrapped in "data" or bare. If neither is an object, json is undefined
    // and the reads below end in a disabled calendar without days.
    const json = onlyObject(onlyObject(body)?.data) ?? onlyObject(body);
    return {
      enabled: isTrue(json?.enabled),
      photoMax: clamp(onlyInteger(json?.photo_max) ?? 0, 0, MOST_PHOTOS),
      slotMinutes: onlyInteger(json?.slot_minutes),
      confirmMode: trimmed(json?.confirm_mode),
      note: trimmed(json?.note),
      days: listOf(json?.days, dayOf),
    };
  },
};
