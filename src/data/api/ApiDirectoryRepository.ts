/*
 * Answers the public directory's questions: lists, searches, single pages, reviews, campaigns,
 * industrial sites and the province at a position. Requests go through publicApi and take no
 * token. Replies are unwrapped and parsed into entities, and chosen statuses are turned by noneOn
 * into an absent result instead of an error. The full list can also show its first part early,
 * through a callback.
 */
import { trProvinceNames } from '~/core/constants/turkishLocations';
import { CustomerApiException } from '~/core/network/CustomerApiException';
import { AppClock } from '~/core/utils/AppClock';
import { FormatError } from '~/core/utils/errors';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { listOf, onlyObject, onlyText } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { lowerTurkish } from '~/core/utils/turkish';
import { DirectoryBusiness, DirectoryListResult, DirectoryQuery } from '~/domain/entities/DirectoryBusiness';
import { DirectoryBusinessDetail } from '~/domain/entities/DirectoryBusinessDetail';
import { DirectoryCampaign } from '~/domain/entities/DirectoryCampaign';
import { DirectoryIndustrialSite } from '~/domain/entities/DirectoryIndustrialSite';
import { DirectoryRecentReview, DirectoryReviewPage } from '~/domain/entities/DirectoryReview';
import { DirectoryEvent, type DirectoryRepository } from '~/domain/repositories/DirectoryRepository';
import { creates } from './creates';
import { publicApi, replyData, throwCustomerError } from './customerRequests';
import { readRecords } from './readRecords';
import { noneOn } from './requests';

/**
 * A list may arrive bare or wrapped in an object, and both are accepted.
 */
const recordsOf = (body: unknown) => listOf(Array.isArray(body) ? body : replyData(body), onlyObject);

/**
 * Counted after trimming, so spaces do not make a search long enough.
 */
const SHORTEST_SEARCH = 2;
const LONGEST_SEARCH = 60;

/**
 * Makes spellings comparable: Ankara Province becomes ankara. The suffix needs white space before
 * it, so a name that merely ends in the same letters is left whole.
 */
const foldProvince = (name: string) =>
  lowerTurkish(name.trim())
    .replace(/\s+(ili|province)$/, '')
    .trim();

/** As the app spells it. */
export function matchProvince(name: unknown): string | undefined {
  // Both sides are folded before they are compared, but the listed spelling is what comes back:
  // istanbul ili gives İstanbul. Anything that is not text gives undefined.
  const wanted = onlyText(name);
  return wanted === undefined
    ? undefined
    : trProvinceNames.find((known) => foldProvince(known) === foldProvince(wanted));
}

export class ApiDirectoryRepository implements DirectoryRepository {
  async list(query: DirectoryQuery, begin?: (first: DirectoryListResult) => void) {
    // Records that could not be parsed are dropped before the rest is divided into full and basic.
    const split = (read: readonly (DirectoryBusiness | undefined)[]) =>
      DirectoryListResult.split(read.filter((business) => business !== undefined));
    const params = DirectoryQuery.toParams(query);
    // Those of which little is known come last: more of the others would push them down.
    const beginWith = (first: readonly (DirectoryBusiness | undefined)[]) => begin?.({ ...split(first), basic: [] });
    const reply = publicApi.getList('/public/businesses', params);
    // The callback gets the first records with an empty basic list; the awaited result divides the
    // complete set again, so it replaces what was shown early.
    const records = readRecords(reply, DirectoryBusiness.fromJson, { recordsOf, begin: beginWith });
    return split(await records.catch(throwCustomerError));
  }

  async search(text: string, city?: string) {
    // Trimmed first, so that leading spaces do not use up the 60 characters. Longer text is cut,
    // not refused.
    const q = text.trim().slice(0, LONGEST_SEARCH);
    // Too short a text gives an empty list without a request.
    if (q.length < SHORTEST_SEARCH) return [];
    const reply = await publicApi.get('/public/search/services', { q, il: city });
    return listOf(onlyObject(replyData(reply))?.businesses, DirectoryBusiness.fromJson);
  }

  async detail(slug: string) {
    // A 404 leaves first undefined, and the method then ends in undefined instead of an error.
    const first = onlyObject(await noneOn([404], publicApi.get(path`/public/businesses/${slug}`)));
    // A record in data wins over moved_to; a blank target counts as no move.
    const movedTo = first?.data ? '' : (onlyText(first?.moved_to) ?? '').trim();
    if (!movedTo) return DirectoryBusinessDetail.fromJson(first?.data);
    // The second reply is read for its data alone, so a further move is not followed and two pages
    // that point at each other cannot cause a loop.
    return DirectoryBusinessDetail.fromJson(
      replyData(await noneOn([404], publicApi.get(path`/public/businesses/${movedTo}`))),
    );
  }

  async reviews(slug: string, page: number) {
    return DirectoryReviewPage.fromJson(await publicApi.get(path`/public/businesses/${slug}/reviews`, { page }));
  }

  async recordEvent(slug: string, event: DirectoryEvent, channel?: string) {
    try {
      const happened = { type: DirectoryEvent[event], channel };
      await publicApi.post(path`/public/businesses/${slug}/events`, happened, creates(undefined));
    } catch (error) {
      // A visit that could not be reported must not disturb the page, so failed requests and
      // unreadable replies are swallowed. Other errors, such as a mistake in the code, still get
      // through.
      if (!(error instanceof CustomerApiException || error instanceof FormatError)) throw error;
    }
  }

  async recentReviews() {
    return listOf(
      replyData(await publicApi.get('/public/recent-reviews', { limit: 6 })),
      DirectoryRecentReview.fromJson,
    );
  }

  async newest() {
    return listOf(replyData(await publicApi.get('/public/new-businesses', { limit: 10 })), DirectoryBusiness.fromJson);
  }

  async featured(city?: string) {
    return listOf(
      replyData(await publicApi.get('/public/featured', { il: city, limit: 30 })),
      DirectoryBusiness.fromJson,
    );
  }

  async campaigns(city?: string) {
    const sent = listOf(
      replyData(await publicApi.get('/public/campaigns', { il: city, limit: 24 })),
      DirectoryCampaign.fromJson,
    );
    // Read once after the reply has come, so the whole list is measured against the same instant.
    const now = AppClock.now();
    // A campaign without an end stays. One that ends exactly now is already over.
    return sent.filter(({ endsAt }) => !endsAt || IstanbulTime.compare(endsAt, now) > 0);
  }

  async industrialSites(city?: string) {
    return listOf(
      replyData(await publicApi.get('/public/industrial-sites', { il: city })),
      DirectoryIndustrialSite.fromJson,
    );
  }

  async industrialSite(slug: string) {
    // An unknown site answers 404, which becomes an absent record for fromJson, not an error.
    return DirectoryIndustrialSite.fromJson(
      replyData(await noneOn([404], publicApi.get(path`/public/industrial-sites/${slug}`))),
    );
  }

  async cityAt(lat: number, lng: number) {
    // About a kilometre: nobody needs to know it better.
    const place = { lat: lat.toFixed(2), lng: lng.toFixed(2) };
    // With these statuses the place simply stays unknown: the city is then undefined, and so is
    // the result. Other failures are still thrown.
    const reply = await noneOn([404, 422, 429, 503], publicApi.get('/public/geocode/reverse', place));
    return matchProvince(onlyObject(replyData(reply))?.city);
  }
}
