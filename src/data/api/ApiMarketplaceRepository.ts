/*
 * Reads and edits a workshop's public showcase: profile, photos, location, prices, industrial site
 * and appointment requests. Calls go out through one of three channels that differ in how a
 * refusal is told: `form` for profile edits, `refusable` for acts and reads whose refusal carries
 * a message, and `ops` for the rest. Changes are mapped to the server's field names on the way
 * out, and replies are parsed into entities on the way back. The one state kept between calls is
 * the set of photo ids heard of so far, which uploads need to recognise their own photo.
 */
import { HttpError } from '~/core/network/HttpError';
import { MessageError } from '~/core/utils/errors';
import {
  dataOf,
  filledText,
  isTrue,
  type JsonObject,
  one,
  onlyNumber,
  onlyObject,
  sentObjects,
  text,
} from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import {
  industrialSiteMembershipFromJson,
  industrialSiteOptionsFromJson,
  validateIndustrialSiteRequest,
} from '~/domain/entities/IndustrialSite';
import { MarketplaceAnalytics } from '~/domain/entities/MarketplaceAnalytics';
import { MarketplaceProfile } from '~/domain/entities/MarketplaceProfile';
import { priceBenchmarkKeysFromJson } from '~/domain/entities/PriceBenchmarkKey';
import { ServicePrice } from '~/domain/entities/ServicePrice';
import { ShowcaseEstablishmentInput } from '~/domain/entities/ShowcaseEstablishmentInput';
import { ShowcasePhoto } from '~/domain/entities/ShowcasePhoto';
import { ShowcasePreview } from '~/domain/entities/ShowcasePreview';
import { showcaseValidationErrorFrom } from '~/domain/entities/ShowcaseValidationError';
import { TrustBadgesCard } from '~/domain/entities/TrustBadgesCard';
import type {
  AppointmentAnswerPayload,
  LocationCandidate,
  MarketplaceRepository,
  ShowcaseChanges,
} from '~/domain/repositories/MarketplaceRepository';
import { asks, edits, removes, sets } from './acts';
import { explained, isClientError, throwOpsError } from './apiErrors';
import { readRecords } from './readRecords';
import { ops, requests } from './requests';
import { takes } from './takes';

const PROFILE = '/marketplace/profile';
const NO_LOCATION = 'Adresinizden konum bulunamadı.';

/**
 * For client errors the server's `message` is the one text offered as explanation.
 */
const refusable = requests(explained(isClientError, ({ message }) => [message]));

/** A refused field is told beside it, anything else as usual. */
const form = requests((error) => {
  // Field errors are looked for first. An error that is no `HttpError`, or that names no field,
  // leaves this undefined and goes on to `throwOpsError`.
  const fields = error instanceof HttpError ? showcaseValidationErrorFrom(error.status, error.body) : undefined;
  if (fields) throw fields;
  return throwOpsError(error);
});

/** JSON leaves out what has no value. */
const changesToJson = ({ establishment, servicePrices, ...changes }: ShowcaseChanges): JsonObject => ({
  about: changes.about,
  services: changes.services,
  working_hours: changes.workingHours,
  whatsapp_phone: changes.whatsappPhone,
  emergency_service: changes.emergencyService,
  emergency_hours: changes.emergencyHours,
  brands_served: changes.brandsServed,
  vehicle_types: changes.vehicleTypes,
  payment_methods: changes.paymentMethods,
  service_prices: servicePrices?.map(ServicePrice.toJson),
  warranty_text: changes.warrantyText,
  free_inspection: changes.freeInspection,
  show_delivery_count: changes.showDeliveryCount,
  phone_public: changes.phonePublic,
  ...(establishment && ShowcaseEstablishmentInput.toJson(establishment)),
});

const profileOf = (body: unknown) => MarketplaceProfile.fromJson(one(body));

export class ApiMarketplaceRepository implements MarketplaceRepository {
  /**
   * Photos that were heard to have arrived, by their ids. Nothing else tells them from one of which nobody has heard.
   */
  readonly #heardOf = new Set<string | undefined>();

  async getProfile() {
    // Undefined when the reply holds no object, so callers such as `requestReview` must allow for
    // a missing profile.
    const profile = onlyObject(dataOf(await ops.get(PROFILE)));
    return profile && MarketplaceProfile.fromJson(profile);
  }

  async updateProfile(changes: ShowcaseChanges) {
    // Only fields that have a value reach the server: `{ services: ['Fren'], phonePublic: false }`
    // sends exactly those two, since false and an empty text are values. The establishment is the
    // exception, as its fields are sent together.
    return profileOf(await form.put(PROFILE, changesToJson(changes), edits));
  }

  async setPublished(published: boolean) {
    return profileOf(await ops.post(`${PROFILE}/${published ? 'publish' : 'unpublish'}`, undefined, sets));
  }

  async getPublishState() {
    const state = one(await ops.get(`${PROFILE}/state`));
    return {
      published: isTrue(state.is_published),
      rehberOpen: isTrue(state.rehber_open),
      basicCardEditable: isTrue(state.basic_card_editable),
    };
  }

  /**
   * The source is `device` unless the caller names another, such as the one that came with a place
   * from `locateFromAddress`.
   */
  async saveDeviceLocation(lat: number, lng: number, { source = 'device' } = {}) {
    return profileOf(await ops.post(`${PROFILE}/location`, { lat, lng, source }, sets));
  }

  async locateFromAddress(): Promise<LocationCandidate> {
    const { candidate: found } = one(await ops.post(`${PROFILE}/location/from-address`, undefined, asks));
    const candidate = onlyObject(found);
    const [lat, lng] = [onlyNumber(candidate?.lat), onlyNumber(candidate?.lng)];
    // Compared with undefined, so a coordinate of 0 is accepted; a latitude of 41 without a
    // longitude is not.
    if (lat === undefined || lng === undefined) throw new MessageError(NO_LOCATION);
    return {
      label: text(candidate?.label),
      lat,
      lng,
      source: candidate?.source === 'district' ? 'district' : 'address',
    };
  }

  /**
   * `known` lists the photos the caller already has. The more complete it is, the surer a photo
   * outside it is the one just sent.
   */
  async uploadShowcasePhoto(photo: Blob, fileName: string, known: readonly ShowcasePhoto[] = []) {
    const file = new FormData();
    file.append('file', photo, fileName);
    const others = new Set(known.map(({ id }) => id));
    // A photo is new when neither the caller nor this repository has heard of it. If the caller
    // knows p1, an earlier upload here gave p2 and the server lists p1, p2 and p3, then p3 is
    // taken. A photo without an id cannot be told apart and is passed over.
    const isUnheardOf = ({ id }: ShowcasePhoto) => id !== undefined && !others.has(id) && !this.#heardOf.has(id);
    // Answers the raw item, not the parsed photo, because it stands in for the server's reply and
    // is parsed below like one.
    const find = async () =>
      sentObjects(one(await ops.get(PROFILE)).photo_items).find((item) => isUnheardOf(ShowcasePhoto.fromJson(item)));
    const reply = one(await refusable.post(`${PROFILE}/photos`, file, takes(find)));
    // The photo may lie under `photo` or be the reply itself, as an item found in the profile is.
    const added = ShowcasePhoto.fromJson(onlyObject(reply.photo) ?? reply);
    // Noted only after success. A failed upload stays out of the set, so that a later try can
    // still find its photo if it did arrive. The set belongs to this instance, so uploads through
    // another one do not see it.
    this.#heardOf.add(added.id);
    return added;
  }

  async deleteShowcasePhoto(id: string) {
    await refusable.delete(path`/marketplace/profile/photos/${id}`, undefined, removes);
  }

  async reorderShowcasePhotos(urls: readonly string[]) {
    // The order of the list is the new order; photos are named here by address and not by id.
    await refusable.put(`${PROFILE}/photos/order`, { urls }, sets);
  }

  async confirmPrices() {
    await refusable.post(`${PROFILE}/prices/confirm`, undefined, sets);
  }

  async getPriceKeys() {
    return priceBenchmarkKeysFromJson(await refusable.get('/marketplace/price-keys'));
  }

  async requestReview() {
    // The reply to the request is not read, so it is enough to answer whether the profile now
    // counts as awaiting review. A missing profile counts as not requested.
    const isRequested = async () => {
      const profile = await this.getProfile();
      return profile && MarketplaceProfile.isReviewRequested(profile);
    };
    await refusable.post(`${PROFILE}/review-request`, undefined, takes(isRequested));
  }

  async getIndustrialSiteOptions() {
    return industrialSiteOptionsFromJson(await refusable.get('/marketplace/industrial-sites'));
  }

  async getIndustrialSite() {
    return industrialSiteMembershipFromJson(dataOf(await refusable.get('/marketplace/industrial-site')));
  }

  async requestIndustrialSite(blockLabel: string, industrialSiteId?: number, suggestedName?: string) {
    // Checked before anything is sent, so a wish that names no site costs no request.
    const problem = validateIndustrialSiteRequest(blockLabel, industrialSiteId, suggestedName);
    if (problem) throw new MessageError(problem);
    const block = blockLabel.trim() || undefined;
    // The number wins when both number and name are given. A block of ' ' with site 1 becomes `{
    // industrial_site_id: 1, block_label: null }`: null keeps the field in the body, where
    // undefined would drop it.
    const wish = {
      ...(industrialSiteId === undefined
        ? { suggested_name: suggestedName?.trim() }
        : { industrial_site_id: industrialSiteId }),
      block_label: block ?? null,
    };
    const reply = await refusable.put('/marketplace/industrial-site', wish, sets);
    const stored = industrialSiteMembershipFromJson(dataOf(reply));
    // When the reply holds no membership, the wish itself is answered as pending.
    return stored ?? { status: 'pending' as const, industrialSiteId, suggestedName, blockLabel: block };
  }

  async withdrawIndustrialSite() {
    await refusable.delete('/marketplace/industrial-site', undefined, removes);
  }

  async getTrustBadges() {
    return TrustBadgesCard.fromJson(one(await refusable.get('/marketplace/trust-badges')));
  }

  async getAnalytics() {
    return MarketplaceAnalytics.fromJson(one(await ops.get('/marketplace/analytics')));
  }

  async getPreviewCard() {
    return ShowcasePreview.fromJson(one(await refusable.get(`${PROFILE}/preview-card`)));
  }

  getAppointmentRequests() {
    return readRecords(ops.getList('/appointment-requests'), AppointmentRequestItem.fromJson);
  }

  async updateAppointmentRequest(id: string, status: string, contacted: boolean) {
    // `contacted` is sent only when true; false leaves the field out and so does not ask for it to
    // be taken back.
    const change = { status, ...(contacted && { contacted }) };
    const reply = one(await ops.put(path`/appointment-requests/${id}`, change, edits));
    // Only id and status are taken from this reply, and the status asked for stands in when none
    // is sent back.
    return AppointmentRequestItem.partial(text(reply.id), filledText(reply.status) ?? status);
  }

  async answerAppointmentRequest(id: string, answer: AppointmentAnswerPayload) {
    const reply = one(await ops.put(path`/appointment-requests/${id}`, answer, edits));
    // The presence of `customer_name`, even with an empty value, marks a full record. Without it
    // only id and status are filled in, from the reply or else from the given id and `contacted`.
    if ('customer_name' in reply) return AppointmentRequestItem.fromJson(reply);
    return AppointmentRequestItem.partial(filledText(reply.id) ?? id, filledText(reply.status) ?? 'contacted');
  }
}
