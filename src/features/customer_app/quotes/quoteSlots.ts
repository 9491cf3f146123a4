import type { CustomerApiException } from '~/core/network/CustomerApiException';

/** The parts of the form for a new request that something can be wrong with. */
export type QuoteSlot =
  | 'targets'
  | 'trade'
  | 'trade_details'
  | 'description'
  | 'photos'
  | 'video'
  | 'plate'
  | 'brand'
  | 'model'
  | 'year'
  | 'city'
  | 'district'
  | 'duration'
  | 'phone'
  | 'privacy';

export type SlotProblems = Readonly<Partial<Record<QuoteSlot, string>>>;

const FIELDS = new Map<string, QuoteSlot>([
  ['trade_key', 'trade'],
  ['trade_details', 'trade_details'],
  ['description', 'description'],
  ['plate', 'plate'],
  ['vehicle_brand', 'brand'],
  ['vehicle_model', 'model'],
  ['vehicle_year', 'year'],
  ['city', 'city'],
  ['district', 'district'],
  ['contact_phone', 'phone'],
  ['business_slugs', 'targets'],
  ['duration_minutes', 'duration'],
  ['photos', 'photos'],
  ['file', 'photos'],
  ['privacy_ack', 'privacy'],
]);

const CODES = new Map<string, QuoteSlot>([
  ['target_unavailable', 'targets'],
  ['target_trade_mismatch', 'trade'],
  ['no_eligible_business', 'city'],
  ['photos_required', 'photos'],
  ['photo_limit_reached', 'photos'],
  ['privacy_ack_required', 'privacy'],
  ['duration_too_short', 'duration'],
  ['media_invalid', 'video'],
  ['media_too_long', 'video'],
  ['media_too_large', 'video'],
  ['blocked_request', 'description'],
]);

/** Of "trade_details.kilometre" the part before the dot counts. */
const slotOfField = (field: string) => FIELDS.get(field.split('.', 1)[0] ?? '');

/** What the server has refused, by the part of the form that it is about. */
export function refusedSlots({
  fieldErrors,
  code = '',
  message,
}: CustomerApiException): ReadonlyMap<QuoteSlot, string> {
  const said = Object.entries(fieldErrors).map(([field, words]) => [slotOfField(field), words] as const);
  const refused = new Map<QuoteSlot, string>();
  for (const [slot, words] of [...said, [CODES.get(code), message] as const]) {
    if (slot && !refused.has(slot)) refused.set(slot, words);
  }
  return refused;
}
