/*
 * Reads the JSON of a workshop's page into one read-only detail object. The business comes first,
 * taken by DirectoryBusiness.fromJson from the same JSON object, and without it there is no detail
 * at all. The other fields are looser: a missing text or number stays undefined, and lists are
 * read entry by entry. The small readers for prices, packages, questions, picture pairs and
 * criteria return undefined when an entry lacks a part that it needs.
 */
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { isObject, isTrue, listOf, onlyInteger, onlyNumber, onlyObject, trimmed } from '~/core/utils/json';
import { DirectoryBusiness } from './DirectoryBusiness';
import { DirectoryReview } from './DirectoryReview';
import { rangeEnd } from './ServicePrice';

/** What a service costs, in lira. */
export interface DirectoryPrice {
  readonly service: string;
  readonly fromTry: number;
  /**
   * The upper end of a range. It comes from rangeEnd, which sees both ends, so it need not be the
   * to_try that was sent.
   */
  readonly toTry?: number;
}

/** Work at a fixed price. */
export interface ServicePackageInfo {
  readonly title: string;
  readonly priceTry: number;
  /** The vehicle that it is meant for: "Renault Clio · 12.500 km" */
  readonly vehicleLine?: string;
  readonly includes?: string;
}

/** A workshop's own page. */
export interface DirectoryBusinessDetail {
  readonly business: DirectoryBusiness;
  readonly bookingEnabled: boolean;
  readonly acceptsQuotes: boolean;
  readonly about?: string;
  readonly services: readonly string[];
  readonly photos: readonly string[];
  /**
   * True when there is a phone or a WhatsApp number. The numbers themselves are not kept here,
   * only whether they exist.
   */
  readonly hasContact: boolean;
  readonly hasPhone: boolean;
  readonly hasWhatsapp: boolean;
  readonly address?: string;
  readonly reviews: readonly DirectoryReview[];
  /**
   * Stays undefined when no usable count came, which keeps "unknown" apart from a real 0.
   */
  readonly deliveredCount?: number;
  readonly responseTimeLabel?: string;
  /** Put into the directory by the platform's people; nobody of the workshop has taken it over yet. */
  readonly fieldUnclaimed: boolean;
  readonly warrantyText?: string;
  readonly paymentMethods: readonly string[];
  readonly brandsServed: readonly string[];
  readonly vehicleTypes: readonly string[];
  readonly servicePrices: readonly DirectoryPrice[];
  readonly servicePackages: readonly ServicePackageInfo[];
  readonly emergencyOptions: readonly string[];
  readonly faq: readonly { readonly question: string; readonly answer: string }[];
  readonly beforeAfter: readonly { readonly before: string; readonly after: string }[];
  readonly ratingCriteria: readonly { readonly label: string; readonly avg: number }[];
  readonly freeInspection: boolean;
  readonly loyaltySentence?: string;
  readonly availability?: string;
}

function priceOf(value: unknown): DirectoryPrice | undefined {
  const json = onlyObject(value);
  const [service, fromTry, toTry] = [trimmed(json?.service), onlyNumber(json?.from_try), onlyNumber(json?.to_try)];
  // The check against undefined is spelled out because 0 is a valid price: a plain !fromTry would
  // drop a free service. A start of -1 is refused.
  if (!service || fromTry === undefined || fromTry < 0) return undefined;
  return { service, fromTry, toTry: rangeEnd(fromTry, toTry) };
}

/**
 * Shares its name with the interface above, so one import gives both the type and its reader.
 */
export const ServicePackageInfo = {
  fromJson(value: unknown): ServicePackageInfo | undefined {
    const json = onlyObject(value);
    const [title, priceTry] = [trimmed(json?.title), onlyNumber(json?.price_try)];
    if (!json || !title || priceTry === undefined) return undefined;
    const vehicle = joined([json.vehicle_brand, json.vehicle_model, json.vehicle].map(trimmed), ' ');
    // A missing distance becomes 0, and the test below then puts false in the list instead of a
    // text, so that no "0 km" is shown.
    const km = onlyInteger(json.km) ?? 0;
    // With the brand "Renault", the model "Clio" and km 12500, vehicle is "Renault Clio" and the
    // line becomes "Renault Clio · 12.500 km". When neither vehicle nor distance is known, the
    // empty result is turned into undefined, so a caller need only test whether the field is
    // there.
    const vehicleLine = joined([vehicle, km > 0 && FormatUtils.km(km)]) || undefined;
    return { title, priceTry, vehicleLine, includes: trimmed(json.includes) };
  },
};

/**
 * Needs both the question and its answer. The local is called asked because question is already
 * the name of this reader.
 */
const question = (value: unknown) => {
  const json = onlyObject(value);
  const [asked, answer] = [trimmed(json?.question), trimmed(json?.answer)];
  return asked && answer ? { question: asked, answer } : undefined;
};

/**
 * A comparison needs both pictures, so an entry with only one of them gives undefined.
 */
const pair = (value: unknown) => {
  const json = onlyObject(value);
  const [before, after] = [trimmed(json?.before_url), trimmed(json?.after_url)];
  return before && after ? { before, after } : undefined;
};

const criterion = (value: unknown) => {
  const json = onlyObject(value);
  const [label, avg] = [trimmed(json?.label), onlyNumber(json?.avg)];
  // The average is compared with undefined, not tested for truth, so a criterion with an average
  // of 0 is kept.
  return label && avg !== undefined ? { label, avg } : undefined;
};

export const DirectoryBusinessDetail = {
  fromJson(json: unknown): DirectoryBusinessDetail | undefined {
    const business = DirectoryBusiness.fromJson(json);
    // The object check also narrows json from unknown, without which the fields below could not be
    // read.
    if (!business || !isObject(json)) return undefined;
    const [hasPhone, hasWhatsapp] = [Boolean(trimmed(json.phone)), Boolean(trimmed(json.whatsapp_phone))];
    return {
      business,
      bookingEnabled: isTrue(onlyObject(json.booking)?.enabled),
      acceptsQuotes: isTrue(json.accepts_quotes),
      about: trimmed(json.about),
      services: listOf(json.services, trimmed),
      photos: listOf(json.photos, trimmed),
      hasContact: hasPhone || hasWhatsapp,
      hasPhone,
      hasWhatsapp,
      address: trimmed(json.address),
      reviews: listOf(json.reviews, DirectoryReview.fromJson),
      deliveredCount: onlyInteger(json.delivered_count),
      responseTimeLabel: trimmed(json.response_time_label),
      fieldUnclaimed: isTrue(json.field_unclaimed),
      warrantyText: trimmed(json.warranty_text),
      paymentMethods: listOf(json.payment_methods, trimmed),
      brandsServed: listOf(json.brands_served, trimmed),
      vehicleTypes: listOf(json.vehicle_types, trimmed),
      servicePrices: listOf(json.service_prices, priceOf),
      servicePackages: listOf(json.service_packages, ServicePackageInfo.fromJson),
      emergencyOptions: listOf(json.emergency_options, trimmed),
      faq: listOf(json.faq, question),
      beforeAfter: listOf(json.before_after, pair),
      ratingCriteria: listOf(json.rating_criteria, criterion),
      freeInspection: isTrue(json.free_inspection),
      loyaltySentence: trimmed(json.loyalty_sentence),
      availability: trimmed(json.availability),
    };
  },
};
