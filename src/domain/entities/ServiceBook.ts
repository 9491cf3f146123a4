/*
 * Reads a vehicle's service history from untyped JSON and finds the tracking token in what a user
 * pastes. ServiceBook.fromJson is the entry point: it hands the nested parts to entryOf, paymentOf
 * and odometerOf. An element that lacks what it can't do without becomes undefined and is left out
 * of its list, so one bad element doesn't spoil the rest. Dates and amounts stay text as sent;
 * BookEntry.dateLabel formats a date when asked.
 */
import { isTrue, listOf, onlyInteger, onlyObject, trimmed } from '~/core/utils/json';
import { trDate } from '~/core/utils/trDate';

export interface BookBusiness {
  readonly name?: string;
  readonly slug?: string;
  readonly phone?: string;
}

export interface BookPayment {
  readonly totalAmount?: string;
  readonly paidAmount?: string;
  readonly remainingAmount?: string;
  readonly settled: boolean;
}

export interface BookPhoto {
  readonly url: string;
  readonly thumbUrl?: string;
}

/** What a workshop did to the vehicle. */
export interface BookEntry {
  readonly date?: string;
  readonly business: BookBusiness;
  readonly statusLabel?: string;
  readonly items: readonly string[];
  readonly parts: readonly { readonly name: string; readonly quantity: number }[];
  readonly note?: string;
  readonly payment?: BookPayment;
  readonly photos: readonly BookPhoto[];
  readonly stages: readonly { readonly label: string; readonly at: string }[];
}

export interface BookOdometer {
  readonly km: number;
  readonly at?: string;
  readonly dailyAverageKm?: number;
}

export interface BookYearTotal {
  readonly year: number;
  readonly count: number;
  readonly amount: string;
}

/** What workshops have written down about a vehicle. */
export interface ServiceBook {
  readonly entries: readonly BookEntry[];
  /** The workshops of jobs that can no longer be opened. */
  readonly stale: readonly (string | undefined)[];
  /** Jobs of the owner that belong to no vehicle yet. */
  readonly unassignedCount: number;
  readonly odometer?: BookOdometer;
  readonly totals: readonly BookYearTotal[];
  readonly upcoming?: { readonly slot: string; readonly businessName?: string };
}

/**
 * Undefined means that no payment was sent, which differs from a payment with settled false.
 */
function paymentOf(value: unknown): BookPayment | undefined {
  const json = onlyObject(value);
  return (
    json && {
      totalAmount: trimmed(json.total_amount),
      paidAmount: trimmed(json.paid_amount),
      remainingAmount: trimmed(json.remaining_amount),
      settled: isTrue(json.settled),
    }
  );
}

/**
 * An entry needs an integer link_id to count, though the id itself is not kept. A missing business
 * still gives an object, with its three fields undefined.
 */
function entryOf(value: unknown): BookEntry | undefined {
  const json = onlyObject(value);
  if (!json || onlyInteger(json.link_id) === undefined) return undefined;
  const business = onlyObject(json.business);
  return {
    date: trimmed(json.date),
    business: { name: trimmed(business?.name), slug: trimmed(business?.slug), phone: trimmed(business?.phone) },
    statusLabel: trimmed(json.status_label),
    items: listOf(json.items, trimmed),
    parts: listOf(json.parts, (element) => {
      // A part without a name is dropped. A missing quantity counts as 1, while a sent 0 stays 0.
      const part = onlyObject(element);
      const name = trimmed(part?.name);
      return name ? { name, quantity: onlyInteger(part?.quantity) ?? 1 } : undefined;
    }),
    note: trimmed(json.note),
    payment: paymentOf(json.payment),
    photos: listOf(json.photos, (element) => {
      const photo = onlyObject(element);
      const url = trimmed(photo?.url);
      return url ? { url, thumbUrl: trimmed(photo?.thumb_url) } : undefined;
    }),
    stages: listOf(json.stages, (element) => {
      // A stage needs both its label and its time; with one of them alone it is dropped.
      const stage = onlyObject(element);
      const [label, at] = [trimmed(stage?.label), trimmed(stage?.at)];
      return label && at ? { label, at } : undefined;
    }),
  };
}

/**
 * Compares with undefined rather than testing for truth, so a reading of 0 km is kept.
 */
function odometerOf(value: unknown): BookOdometer | undefined {
  const json = onlyObject(value);
  const km = onlyInteger(json?.km);
  if (km === undefined) return undefined;
  return { km, at: trimmed(json?.at), dailyAverageKm: onlyInteger(json?.daily_average_km) };
}

export const BookEntry = {
  dateLabel: ({ date }: BookEntry): string | undefined => trDate(date),
};

export const ServiceBook = {
  // Takes any value: one that is no object gives a book without odometer or upcoming visit, not an
  // error. The names in stale are mapped after the list is read, so a job whose workshop has no
  // name stays in as undefined and still counts.
  fromJson(value: unknown): ServiceBook {
    const json = onlyObject(value);
    const booking = onlyObject(json?.upcoming_booking);
    const slot = trimmed(booking?.slot_at);
    return {
      entries: listOf(json?.entries, entryOf),
      stale: listOf(json?.stale, onlyObject).map(({ business }) => trimmed(onlyObject(business)?.name)),
      unassignedCount: onlyInteger(json?.unassigned_count) ?? 0,
      odometer: odometerOf(onlyObject(json?.vehicle)?.odometer),
      totals: listOf(json?.totals, (element) => {
        // A year without an amount is dropped, but the text "0" is an amount and stays.
        const total = onlyObject(element);
        const [year, amount] = [onlyInteger(total?.year), trimmed(total?.amount)];
        return year === undefined || !amount ? undefined : { year, amount, count: onlyInteger(total?.count) ?? 0 };
      }),
      upcoming: slot ? { slot, businessName: trimmed(booking?.business_name) } : undefined,
    };
  },
};

/**
 * Has no end anchor, so the token stops at the first other character:
 * "/takip/abcdefghij123456?x=1" gives "abcdefghij123456". Of a run longer than 100 characters it
 * takes the first 100.
 */
const IN_LINK = /\/takip\/([\w-]{16,100})/;
/**
 * Anchored at both ends, so a sentence, or a token of 15 or 101 characters, gives nothing.
 */
const ALONE = /^[\w-]{16,100}$/;

/** What tells one job of a workshop, in a link as pasted or by itself. */
export function trackingTokenFrom(pasted: string): string | undefined {
  // Trimming comes first because ALONE would fail on a space or line break around the token.
  const text = pasted.trim();
  return IN_LINK.exec(text)?.[1] ?? ALONE.exec(text)?.[0];
}
