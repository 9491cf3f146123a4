/*
 * Turns JSON objects, whose keys are in snake case, into the entities for vehicle cards, their
 * sharing, batches and credits. Fields go through the JSON helpers, and `??` replaces a missing
 * result with a default where the entity wants a value; the others stay empty. The larger mappers
 * call the smaller ones for nested objects and lists, and no state is kept between calls.
 */
import { integer, isTrue, type JsonObject, moment, onlyObject, sentObjects, sentText, text } from '~/core/utils/json';
import type { CardBatchInfo } from '~/domain/entities/CardBatchInfo';
import type { CardCreditEntryInfo } from '~/domain/entities/CardCreditEntryInfo';
import type { CardCredits } from '~/domain/entities/CardCredits';
import type { CardShare } from '~/domain/entities/CardShare';
import type { CardShippingAddress } from '~/domain/entities/CardShippingAddress';
import type { VehicleCard } from '~/domain/entities/VehicleCard';
import type { VehicleCardActivation } from '~/domain/entities/VehicleCardActivation';

/**
 * An empty object gives an address of three empty strings, so callers need not check for a missing
 * one.
 */
const shippingFromJson = (json: JsonObject): CardShippingAddress => ({
  name: sentText(json.name) ?? '',
  phone: sentText(json.phone) ?? '',
  address: sentText(json.address) ?? '',
});

export const CardMapper = {
  // Without a status the card counts as 'unassigned'. A scan count of 0 that was sent is kept,
  // since `??` replaces only null and undefined.
  cardFromJson: (json: JsonObject): VehicleCard => ({
    id: text(json.id),
    serial: sentText(json.serial) ?? '',
    status: sentText(json.status) ?? 'unassigned',
    statusLabel: sentText(json.status_label) ?? '',
    plateDisplay: sentText(json.plate_display),
    scanCount: integer(json.scan_count) ?? 0,
    lastScannedAt: moment(json.last_scanned_at),
    activatedAt: moment(json.activated_at),
    verifyBlocked: isTrue(json.verify_blocked),
  }),

  shareFromJson: (json: JsonObject): CardShare => ({
    publicUrl: sentText(json.public_url) ?? '',
    smsText: sentText(json.sms_text) ?? '',
    whatsappUrl: sentText(json.whatsapp_url),
    canMessage: isTrue(json.can_message),
    kvkkRequired: isTrue(json.kvkk_required),
  }),

  // The card is nested under `card`, but the share fields lie beside it, so the share is read from
  // the same outer object. Without a nested card, the card is built from `{}` and gets the
  // defaults.
  activationFromJson: (json: JsonObject): VehicleCardActivation => ({
    card: CardMapper.cardFromJson(onlyObject(json.card) ?? {}),
    share: CardMapper.shareFromJson(json),
  }),

  batchFromJson: (json: JsonObject): CardBatchInfo => ({
    id: text(json.id),
    sourceLabel: sentText(json.source_label) ?? '',
    quantity: integer(json.quantity) ?? 0,
    status: sentText(json.status) ?? 'pending',
    carrier: sentText(json.carrier),
    trackingNo: sentText(json.tracking_no),
    createdAt: moment(json.created_at),
  }),

  entryFromJson: (json: JsonObject): CardCreditEntryInfo => ({
    delta: integer(json.delta) ?? 0,
    reasonLabel: sentText(json.reason_label) ?? '',
    expiresAt: moment(json.expires_at),
    createdAt: moment(json.created_at),
  }),

  // The period grant, grant months and next grant have no default, so an absent one stays distinct
  // from 0. With `{}`, a shipment ranges from 25 to 100 cards. `map` also hands over an index and
  // the array, which the one-parameter mappers ignore.
  creditsFromJson: (json: JsonObject): CardCredits => ({
    balance: integer(json.balance) ?? 0,
    monthlyGrant: integer(json.monthly_grant) ?? 0,
    periodGrant: integer(json.period_grant),
    grantMonths: integer(json.grant_months),
    nextGrantAt: moment(json.next_grant_at),
    expiringSoon: integer(json.expiring_soon) ?? 0,
    minPerShipment: integer(json.min_per_shipment) ?? 25,
    maxPerShipment: integer(json.max_per_shipment) ?? 100,
    shippedTotal: integer(json.shipped_total) ?? 0,
    pendingQuantity: integer(json.pending_quantity) ?? 0,
    activeCards: integer(json.active_cards) ?? 0,
    unassignedCards: integer(json.unassigned_cards) ?? 0,
    defaultShipping: shippingFromJson(onlyObject(json.default_shipping) ?? {}),
    batches: sentObjects(json.batches).map(CardMapper.batchFromJson),
    entries: sentObjects(json.entries).map(CardMapper.entryFromJson),
  }),
};
