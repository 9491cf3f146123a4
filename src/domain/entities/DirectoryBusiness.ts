/*
 * Reads the workshops of the public directory, and works out what a list of them needs: whether
 * one is open, how far away it is, and in which order and group it appears. Unknown JSON goes
 * through fromJson, which gives undefined for a row without a slug or a name. The resulting
 * records are read-only, and the functions that sort and split leave their input as it was.
 * Distances are in kilometres, and both the label and the sorting get them from the same function.
 */
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { isObject, isTrue, listOf, onlyInteger, onlyNumber, trimmed } from '~/core/utils/json';
import { hoursMap } from './directoryReaders';
import { type ClosureRange, closureRanges, isOpenNow, type OpenStatus } from './openingHours';

export interface DirectoryPhoto {
  readonly url: string;
  /** The picture, smaller. */
  readonly thumb?: string;
}

/** The industrial site that a workshop lies in. */
export interface DirectorySite {
  readonly name: string;
  readonly slug?: string;
  readonly blockLabel?: string;
}

/** A workshop as vehicle owners find it in a list. */
export interface DirectoryBusiness {
  /** Its name in addresses. */
  readonly slug: string;
  readonly name: string;
  readonly city?: string;
  readonly district?: string;
  readonly categories: readonly string[];
  readonly isVerified: boolean;
  readonly emergencyService: boolean;
  /** Has paid to stand first among the emergency services. */
  readonly emergencySponsored: boolean;
  /** "pazartesi": "09:00-18:00" */
  readonly emergencyHours: Readonly<Record<string, string>>;
  readonly organicScore: number;
  readonly ratingAvg?: number;
  /** In the place of a rating. */
  readonly ratingNote?: string;
  readonly ratingCount: number;
  readonly sponsored: boolean;
  readonly coverPhoto?: DirectoryPhoto;
  /** In the workshop's own words. */
  readonly workingHours: Readonly<Record<string, string>>;
  /**
   * Both stay undefined when not sent, and sorting relies on that to tell an unknown place from a
   * real one.
   */
  readonly lat?: number;
  readonly lng?: number;
  readonly locationApprox: boolean;
  /** Little is known of it: it has no page of its own making. */
  readonly basicListing: boolean;
  readonly phoneChecked: boolean;
  readonly industrialSite?: DirectorySite;
  readonly addressBlock?: string;
  readonly addressUnit?: string;
  readonly addressHint?: string;
  readonly yearsOpen?: number;
  /**
   * Read from the field `closure`, in the singular. openStatus passes these on together with the
   * weekly hours.
   */
  readonly closures: readonly ClosureRange[];
}

export interface LatLng {
  readonly lat: number;
  readonly lng: number;
}

/**
 * A photo without an address is dropped as a whole, while one without a thumbnail is kept. The
 * second isObject is there for the type checker, which can't infer it from url.
 */
function photoOf(value: unknown): DirectoryPhoto | undefined {
  const url = isObject(value) ? trimmed(value.url) : undefined;
  return isObject(value) && url ? { url, thumb: trimmed(value.thumb) } : undefined;
}

/**
 * The name alone is required; a site without it is treated as no site.
 */
function siteOf(value: unknown): DirectorySite | undefined {
  const name = isObject(value) ? trimmed(value.name) : undefined;
  if (!isObject(value) || !name) return undefined;
  return { name, slug: trimmed(value.slug), blockLabel: trimmed(value.block_label) };
}

/** "Kadıköy, İstanbul" */
export const placeOf = ({ district, city }: { district?: string; city?: string }): string =>
  joined([district, city], ', ');

export const DirectoryBusiness = {
  fromJson(json: unknown): DirectoryBusiness | undefined {
    if (!isObject(json)) return undefined;
    // Trimming comes before the check, so a name made of spaces is refused like a missing one.
    const [slug, name] = [trimmed(json.slug), trimmed(json.name)];
    if (!slug || !name) return undefined;
    return {
      slug,
      name,
      city: trimmed(json.city),
      district: trimmed(json.district),
      categories: listOf(json.categories, trimmed),
      isVerified: isTrue(json.is_verified),
      emergencyService: isTrue(json.emergency_service),
      emergencySponsored: isTrue(json.emergency_sponsored),
      emergencyHours: hoursMap(json.emergency_hours),
      organicScore: onlyInteger(json.organic_score) ?? 0,
      ratingAvg: onlyNumber(json.rating_avg),
      ratingNote: trimmed(json.rating_note),
      ratingCount: onlyInteger(json.rating_count) ?? 0,
      sponsored: isTrue(json.sponsored),
      coverPhoto: photoOf(json.cover_photo),
      workingHours: hoursMap(json.working_hours),
      lat: onlyNumber(json.lat),
      lng: onlyNumber(json.lng),
      locationApprox: isTrue(json.location_approx),
      basicListing: isTrue(json.basic_listing),
      phoneChecked: isTrue(json.phone_checked),
      industrialSite: siteOf(json.industrial_site),
      addressBlock: trimmed(json.address_block),
      addressUnit: trimmed(json.address_unit),
      addressHint: trimmed(json.address_hint),
      yearsOpen: onlyInteger(json.years_open),
      closures: closureRanges(json.closure),
    };
  },

  // The caller passes the time in, so the answer depends on the arguments and not on a hidden
  // clock.
  openStatus: ({ workingHours, closures }: DirectoryBusiness, now: Temporal.Instant): OpenStatus | undefined =>
    isOpenNow(workingHours, now, closures),

  place: placeOf,

  /** "850 m", "~2,4 km" */
  distanceLabel({ lat = 0, lng = 0, locationApprox }: DirectoryBusiness, from: LatLng): string {
    // Under 1 km the distance is rounded to whole metres, so 0.8496 km reads "850 m"; from 1 km on
    // it has one decimal.
    const km = distanceKm(from, lat, lng);
    const distance = km < 1 ? `${Math.round(km * 1000)} m` : `${FormatUtils.oneDecimal(km)} km`;
    return locationApprox ? `~${distance}` : distance;
  },
};

/**
 * This is the Earth's diameter, not its radius: the haversine formula multiplies by twice the
 * radius, and that factor is already included.
 */
const EARTH_KM = 12_742;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/**
 * Great-circle distance by the haversine formula, with all arguments in degrees. One degree
 * straight north makes the `across` part 0 and gives 12,742 × asin(sin(0.5°)), about 111.2 km.
 */
export function distanceKm(from: LatLng, lat: number, lng: number): number {
  const [a, b] = [radians(from.lat), radians(lat)];
  // The east-west part. The cosines shrink it towards the poles, where the meridians run together.
  const across = Math.cos(a) * Math.cos(b) * Math.sin(radians(lng - from.lng) / 2) ** 2;
  // For points on opposite sides of the globe, rounding can push the root slightly above 1, where
  // Math.asin gives NaN. Math.min prevents that.
  return EARTH_KM * Math.asin(Math.min(1, Math.sqrt(Math.sin((b - a) / 2) ** 2 + across)));
}

/** The nearest first; whoever does not say where they are comes last. */
export function sortByDistance(businesses: readonly DirectoryBusiness[], from?: LatLng): readonly DirectoryBusiness[] {
  // Without a starting point the order stays as it came, and the caller gets the same array back,
  // not a copy.
  if (!from) return businesses;
  // If either coordinate is missing the distance is infinite, which puts the workshop behind all
  // that have one.
  const far = ({ lat, lng }: DirectoryBusiness) =>
    lat === undefined || lng === undefined ? Number.POSITIVE_INFINITY : distanceKm(from, lat, lng);
  // Each distance is worked out once, before sorting, and not again at every comparison. Equal
  // distances are caught first because Infinity - Infinity is NaN, which is no usable order.
  // Returning 0 also keeps workshops without a place in the order they came in, as the sort is
  // stable. The first map makes a new array, so sorting does not touch the one passed in.
  return businesses
    .map((business) => ({ business, km: far(business) }))
    .sort((a, b) => (a.km === b.km ? 0 : a.km - b.km))
    .map(({ business }) => business);
}

/** Which workshops a list shows. */
export interface DirectoryQuery {
  readonly il?: string;
  readonly ilce?: string;
  readonly kategori?: string;
  /** Those alone that come in an emergency. */
  readonly emergency?: boolean;
}

export const DirectoryQuery = {
  // Empty and missing filters get no key at all, so { il: 'Bursa', ilce: '', emergency: false }
  // gives { il: 'Bursa' }. An emergency filter that is set goes out as the text "1".
  toParams: ({ il, ilce, kategori, emergency }: DirectoryQuery): Record<string, string> => ({
    ...(il && { il }),
    ...(ilce && { ilce }),
    ...(kategori && { kategori }),
    ...(emergency && { emergency: '1' }),
  }),
};

/** Workshops with a page of their own, and those of which little is known. */
export interface DirectoryListResult {
  readonly full: readonly DirectoryBusiness[];
  readonly basic: readonly DirectoryBusiness[];
}

export const DirectoryListResult = {
  // The two filters are exact opposites, so each workshop lands in one group and no other. Both
  // keep the incoming order, so a list that was sorted by distance stays sorted within each group.
  split: (businesses: readonly DirectoryBusiness[]): DirectoryListResult => ({
    full: businesses.filter(({ basicListing }) => !basicListing),
    basic: businesses.filter(({ basicListing }) => basicListing),
  }),

  isEmpty: ({ full, basic }: DirectoryListResult): boolean => full.length + basic.length === 0,
};
