import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { dataOf, isTrue, type JsonObject, listOf, onlyDay, onlyFilledText, onlyObject } from '~/core/utils/json';
import { AppointmentRequestItem } from './AppointmentRequestItem';

export interface AgendaSpan {
  readonly from: Temporal.PlainDate;
  readonly days: number;
}

export interface BookingAgendaDay {
  readonly date: Temporal.PlainDate;
  /** The day in the server's words. */
  readonly label?: string;
  /** No bookings are taken. */
  readonly closed: boolean;
  /** The earliest first. */
  readonly rows: readonly AppointmentRequestItem[];
}

/** Who comes when. */
export interface BookingAgenda {
  /** Each day that was asked for, with or without bookings. */
  readonly days: readonly BookingAgendaDay[];
}

const FIRST = Temporal.PlainDate.from('2000-01-01');

const byTime = (a: AppointmentRequestItem, b: AppointmentRequestItem) =>
  IstanbulTime.compare(a.slotAt ?? FIRST, b.slotAt ?? FIRST);

function itemFromJson(value: unknown): AppointmentRequestItem | undefined {
  const json = onlyObject(value);
  return json && AppointmentRequestItem.fromJson(json);
}

const itemsOf = ({ items, appointments, rows }: JsonObject): AppointmentRequestItem[] =>
  listOf(items ?? appointments ?? rows, itemFromJson);

function dayFromJson(value: unknown): BookingAgendaDay | undefined {
  const json = onlyObject(value) ?? {};
  const date = onlyDay(json.date);
  return date && { date, label: onlyFilledText(json.label), closed: isTrue(json.closed), rows: itemsOf(json) };
}

/** A booking that stands under no day belongs to the one of its time. */
function dayOfItem(item: AppointmentRequestItem): BookingAgendaDay[] {
  return item.slotAt ? [{ date: IstanbulTime.day(item.slotAt), closed: false, rows: [item] }] : [];
}

/** The bookings come under their days, or all in one list. */
function sentDays(data: unknown): BookingAgendaDay[] {
  const json = onlyObject(data) ?? { items: data };
  return Array.isArray(json.days) ? listOf(json.days, dayFromJson) : itemsOf(json).flatMap(dayOfItem);
}

export const BookingAgenda = {
  fromReply(body: unknown, { from, days }: AgendaSpan): BookingAgenda {
    const sent = sentDays(dataOf(body));
    return {
      days: Array.from({ length: days }, (_, i) => {
        const date = from.add({ days: i });
        const parts = sent.filter((part) => part.date.equals(date));
        return {
          date,
          label: parts.findLast(({ label }) => label)?.label,
          closed: parts.some(({ closed }) => closed),
          rows: parts.flatMap(({ rows }) => rows).sort(byTime),
        };
      }),
    };
  },
};
