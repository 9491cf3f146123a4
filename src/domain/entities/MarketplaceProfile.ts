/*
 * Reads the workshop's public page from JSON, names its editable fields for describing changes,
 * and works out its gallery and cover. `fromJson` flattens the nested moderation and completeness
 * objects into the profile. Pictures live in two lists, `photos` for the order and `photoItems`
 * for the details, which `gallery` merges and `withGallery` writes back together; `coverUrl`
 * builds on the merged list. Keep both lists in step by going through these functions.
 */
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import {
  filledText,
  integer,
  isTrue,
  type JsonObject,
  moment,
  one,
  onlyFlag,
  onlyObject,
  optionalDecimal,
  sentFlag,
  sentList,
  sentObjects,
  text,
  textsByKey,
} from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import type { FieldNames } from '~/domain/changes/FieldNames';
import { listChanges } from '~/domain/changes/listChanges';
import { dayLabel } from './openingHours';
import { ServicePrice } from './ServicePrice';
import { ServiceSuggestionGroup } from './ServiceSuggestionGroup';
import { ShowcasePhoto } from './ShowcasePhoto';

/** Hours by day or days, in words: "Hafta içi": "09:00 - 18:00". */
export type HoursByDay = Readonly<Record<string, string>>;

/** The workshop's public page, as customers find it in the directory. */
export interface MarketplaceProfile {
  /**
   * Undefined when empty or missing, like the page's other optional texts.
   */
  readonly about?: string;
  readonly services: readonly string[];
  /** Addresses of the pictures, in their order on the page. */
  readonly photos: readonly string[];
  readonly workingHours: HoursByDay;
  readonly whatsappPhone?: string;
  readonly isPublished: boolean;
  readonly emergencyService: boolean;
  /** Whether the workshop's trades may offer it; none when the server does not say. */
  readonly emergencyServiceAvailable?: boolean;
  readonly emergencyHours: HoursByDay;
  readonly emergencySuspended: boolean;
  readonly emergencySuspensionNote?: string;
  readonly organicScore: number;
  readonly brandsServed: readonly string[];
  readonly vehicleTypes: readonly string[];
  readonly paymentMethods: readonly string[];
  readonly servicePrices: readonly ServicePrice[];
  readonly warrantyText?: string;
  readonly freeInspection: boolean;
  /**
   * Stays undefined when unknown, because 0 would be a real latitude.
   */
  readonly lat?: number;
  readonly lng?: number;
  readonly locationSource?: string;
  readonly locationArea?: string;
  readonly serviceSuggestions: readonly ServiceSuggestionGroup[];
  readonly showDeliveryCount: boolean;
  readonly completenessScore: number;
  readonly completenessMissing: readonly string[];
  /**
   * The details of the pictures; it may lack some addresses in `photos` and hold others that
   * `photos` lacks, so `gallery` is the one to read for the full list.
   */
  readonly photoItems: readonly ShowcasePhoto[];
  /** Set while the platform's staff have taken the page down. */
  readonly moderationLockedAt?: Moment;
  readonly moderationReason?: string;
  readonly reviewRequestedAt?: Moment;
  /**
   * Undefined both when prices were not confirmed and when the server sent no such field; the flag
   * below tells the two apart.
   */
  readonly pricesConfirmedAt?: Moment;
  /** Whether the server keeps such a time at all. */
  readonly pricesConfirmedAtPresent: boolean;
  readonly foundedYear?: number;
  readonly addressBlock?: string;
  readonly addressUnit?: string;
  readonly addressHint?: string;
  /** Whether the few facts of the directory's own card may be edited while the page itself is closed. */
  readonly basicCardEditable: boolean;
  readonly photoLimit?: number;
  readonly phonePublic?: boolean;
}

/**
 * Stands in for the time of a lock that came without a readable one. Whether a page is locked is
 * told by `moderationLockedAt` being set, so leaving it undefined would make the lock vanish.
 */
const UNKNOWN_TIME = Temporal.Instant.fromEpochMilliseconds(0);

const texts = (value: unknown): string[] => sentList(value).map(text);

function moderationOf(value: unknown) {
  const moderation = onlyObject(value);
  // Without a lock the reason and the review request are left out as well, even if the server sent
  // them.
  if (!isTrue(moderation?.locked)) return {};
  return {
    moderationLockedAt: moment(moderation?.locked_at) ?? UNKNOWN_TIME,
    moderationReason: filledText(moderation?.reason),
    reviewRequestedAt: moderation?.review_requested === false ? undefined : moment(moderation?.review_requested_at),
  };
}

/**
 * Gives a score of 0 when none can be read, and leaves out missing items whose label is empty, as
 * there would be nothing to show for them.
 */
function completenessOf(value: unknown) {
  const { score, missing } = one(value ?? {});
  return {
    completenessScore: integer(score) ?? 0,
    completenessMissing: sentObjects(missing)
      .map(({ label }) => text(label))
      .filter(Boolean),
  };
}

const asEntries = (names: readonly string[]) => names.map((name) => ({ name }));

/**
 * Keeps the raw day as `name`, while `words` joins its label and its hours for display.
 */
const hoursOf = (hours: HoursByDay) =>
  Object.entries(hours).map(([day, open]) => ({ name: day, words: `${dayLabel(day)} ${open}` }));

/**
 * The service is the `name`, and `words` adds its prices: 1500 to 2000 reads "₺1.500 – ₺2.000"
 * after the service. A bound that is undefined or 0 is not formatted as a price.
 */
const pricesOf = (prices: readonly ServicePrice[]) =>
  prices.map(({ service, fromTry, toTry }) => ({
    name: service,
    words: `${service} ${joined(
      [fromTry, toTry].map((lira) => lira && FormatUtils.tl(lira)),
      ' – ',
    )}`,
  }));

/**
 * The keys here also make up `ShowcaseField`, so adding or removing one changes that type.
 * `satisfies` checks them against the profile yet keeps the exact keys; a type annotation would
 * let `keyof` take in every field of the profile.
 */
const fieldNames = {
  about: 'Hakkında',
  services: ['Hizmetler', listChanges(asEntries)],
  workingHours: ['Çalışma saatleri', listChanges(hoursOf)],
  whatsappPhone: ['WhatsApp numarası', FormatUtils.phone],
  brandsServed: ['Baktığınız markalar', listChanges(asEntries)],
  // What two members choose comes together.
  vehicleTypes: undefined,
  paymentMethods: undefined,
  servicePrices: ['Fiyatlar', listChanges(pricesOf)],
  warrantyText: 'Garanti',
  freeInspection: 'Ücretsiz ekspertiz / keşif',
  foundedYear: ['Kuruluş yılı', String],
  addressBlock: 'Blok',
  addressUnit: 'Dükkân no',
  addressHint: 'Adres tarifi',
  showDeliveryCount: 'Teslim sayısı',
  phonePublic: 'Vitrinde telefon',
} satisfies Partial<FieldNames<MarketplaceProfile>>;

/** What its form has. */
export type ShowcaseField = keyof typeof fieldNames;

export const MarketplaceProfile = {
  fieldNames,

  // Missing fields don't make it throw by design of the defaults: flags such as `isPublished`
  // become false and scores 0. Prices without a service, suggestion groups without items and
  // picture items without an address are filtered out, so later code can count on these.
  fromJson(json: JsonObject): MarketplaceProfile {
    // A missing year becomes 0 here and is turned into undefined below, along with a 0 or a
    // negative year from the server; 1998 is kept.
    const foundedYear = integer(json.founded_year) ?? 0;
    return {
      about: filledText(json.about),
      services: texts(json.services),
      photos: texts(json.photos),
      workingHours: textsByKey(json.working_hours),
      whatsappPhone: filledText(json.whatsapp_phone),
      isPublished: sentFlag(json.is_published) ?? false,
      emergencyService: sentFlag(json.emergency_service) ?? false,
      emergencyServiceAvailable: sentFlag(json.emergency_service_available),
      emergencyHours: textsByKey(json.emergency_hours),
      emergencySuspended: isTrue(json.emergency_suspended),
      emergencySuspensionNote: filledText(json.emergency_suspension_note),
      organicScore: integer(json.organic_score) ?? 0,
      brandsServed: texts(json.brands_served),
      vehicleTypes: texts(json.vehicle_types),
      paymentMethods: texts(json.payment_methods),
      servicePrices: sentObjects(json.service_prices)
        .map(ServicePrice.fromJson)
        .filter(({ service }) => service),
      warrantyText: filledText(json.warranty_text),
      freeInspection: sentFlag(json.free_inspection) ?? false,
      lat: optionalDecimal(json.lat),
      lng: optionalDecimal(json.lng),
      locationSource: filledText(json.location_source),
      locationArea: filledText(json.location_area),
      serviceSuggestions: sentObjects(json.service_suggestions)
        .map(ServiceSuggestionGroup.fromJson)
        .filter(({ items }) => items.length > 0),
      showDeliveryCount: sentFlag(json.show_delivery_count) ?? false,
      ...completenessOf(json.completeness),
      photoItems: sentObjects(json.photo_items)
        .map(ShowcasePhoto.fromJson)
        .filter(({ url }) => url),
      ...moderationOf(json.moderation),
      pricesConfirmedAt: moment(json.prices_confirmed_at),
      pricesConfirmedAtPresent: 'prices_confirmed_at' in json,
      foundedYear: foundedYear >= 1 ? foundedYear : undefined,
      addressBlock: filledText(json.address_block),
      addressUnit: filledText(json.address_unit),
      addressHint: filledText(json.address_hint),
      basicCardEditable: isTrue(json.basic_card_editable),
      photoLimit: integer(json.photo_limit),
      phonePublic: onlyFlag(json.phone_public),
    };
  },

  /** All pictures in their order: some are known by their address alone, some are not in the order yet. */
  gallery({ photos, photoItems }: MarketplaceProfile): ShowcasePhoto[] {
    // Keyed by address, so for two items with the same address the later one supplies the details
    // of a placed picture.
    const items = new Map(photoItems.map((photo) => [photo.url, photo]));
    const placed = new Set(photos);
    // The order of `photos` comes first, then the items it does not mention. With photos a and b
    // and items b and c, the result is a with its address alone, b with its details, then c.
    return [...photos.map((url) => items.get(url) ?? { url }), ...photoItems.filter(({ url }) => !placed.has(url))];
  },

  /** With these pictures, the cover first. */
  withGallery: (profile: MarketplaceProfile, gallery: readonly ShowcasePhoto[]): MarketplaceProfile => ({
    ...profile,
    photos: gallery.map(({ url }) => url),
    photoItems: gallery.map((photo, i) => ({ ...photo, isCover: i === 0 })),
  }),

  // Undefined when no picture qualifies, which includes an empty gallery.
  coverUrl(profile: MarketplaceProfile): string | undefined {
    const gallery = MarketplaceProfile.gallery(profile);
    // Looks for a mark that is defined, not one that is true: as soon as one picture says whether
    // it is the cover, even with false, the marks decide.
    const isMarked = gallery.some(({ isCover }) => isCover !== undefined);
    // With marks, the first picture marked true is the cover, and if all are false there is none.
    // Without marks it is the first one that `isOwnStorage` accepts. After `withGallery` the first
    // picture is marked, so it becomes the cover.
    return gallery.find((photo) => (isMarked ? photo.isCover : ShowcasePhoto.isOwnStorage(photo)))?.url;
  },

  // `moderationOf` has already cleared the request time when the server says `review_requested` is
  // false, so a time left over from an earlier request does not count.
  isReviewRequested: ({ moderationLockedAt, reviewRequestedAt }: MarketplaceProfile): boolean =>
    moderationLockedAt !== undefined && reviewRequestedAt !== undefined,

  // One price with a filled key is enough; an empty key counts as none, and so does an empty price
  // list.
  hasBenchmarkPrices: ({ servicePrices }: MarketplaceProfile): boolean =>
    servicePrices.some(({ benchmarkKey }) => benchmarkKey),
};
