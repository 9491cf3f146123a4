/*
 * Turns an intake draft into the customer, vehicle and order records that are sent for it. Ids
 * that the draft already carries win over ones made from its uuid, so repeating a step for the
 * same draft yields the same customer and vehicle id. The order takes its vehicle and customer
 * from vehicleOf, which keeps the two records in agreement.
 */
import { PlateFormatter } from '~/core/plate/PlateFormatter';
import { AppClock } from '~/core/utils/AppClock';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { parseInteger } from '~/core/utils/json';
import type { Customer } from '~/domain/entities/Customer';
import { fallbackName } from '~/domain/entities/customerName';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { Vehicle } from '~/domain/entities/Vehicle';
import type { IntakeDraft } from './IntakeDraft';

const OLDEST_YEAR = 1950;

/** None for a year in which no such vehicle can have been built. */
export function yearOf(text: string): number | undefined {
  const year = parseInteger(text.trim());
  // Text that is no number and zero both give undefined. The upper limit is next year in Istanbul:
  // during 2030, 2031 passes and 2032 doesn't.
  return year && year >= OLDEST_YEAR && year <= IstanbulTime.today().year + 1 ? year : undefined;
}

const plateOf = ({ plate, plateCountry }: IntakeDraft) => PlateFormatter.displayFor(plate, plateCountry);

export const customerOf = (draft: IntakeDraft): Customer => ({
  id: draft.customerId ?? `c-${draft.uuid}`,
  businessId: draft.businessId,
  fullName: fallbackName(draft.name, draft.phone, plateOf(draft)),
  phone: draft.phone,
  email: draft.email || undefined,
  kvkkConsent: draft.kvkk,
  marketingConsent: false,
});

/**
 * A registered vehicle keeps its own id, plate text and customer, whatever the draft says. The
 * customer id is empty when neither the registration nor the draft has one.
 */
export const vehicleOf = (draft: IntakeDraft): Vehicle => ({
  id: draft.vehicleId ?? draft.registered?.id ?? `v-${draft.uuid}`,
  businessId: draft.businessId,
  plateDisplay: draft.registered?.plate ?? plateOf(draft),
  plateNormalized: PlateFormatter.normalize(draft.plate),
  plateCountry: draft.plateCountry,
  brand: draft.brand.trim(),
  model: draft.model.trim(),
  year: yearOf(draft.year),
  color: draft.color.trim() || undefined,
  customerId: draft.registered?.customerId ?? draft.customerId ?? '',
  vehicleKind: draft.vehicleKind ?? 'car',
  recognitionId: draft.recognitionId,
});

export function orderOf(draft: IntakeDraft): ServiceOrder {
  const { id, customerId } = vehicleOf(draft);
  // The defaults apply only where the registration leaves a field undefined. An owner name
  // registered as blank doesn't fall back to the draft's name, but ends up as undefined below.
  const { ownerName = draft.name, ownerPhone = draft.phone } = draft.registered ?? {};
  const name = ownerName.trim() || undefined;
  const phone = ownerPhone.trim() || undefined;
  // The id is the clock in whole microseconds: 1_234_567n nanoseconds give 'o-1234'. It differs
  // from call to call, unlike the ids built from the uuid.
  return {
    id: `o-${AppClock.now().epochNanoseconds / 1_000n}`,
    businessId: draft.businessId,
    vehicleId: id,
    customerId,
    broughtByName: name,
    broughtByPhone: phone,
    ownerName: name,
    ownerPhone: phone,
    intakeAt: draft.intakeAt,
    status: 'received',
    customerComplaint: draft.complaint.trim() || undefined,
    laborAmount: 0,
    partsAmount: 0,
    discountAmount: 0,
    paidAmount: 0,
    paymentStatus: 'unpaid',
    sharedHistoryExcluded: false,
    sharedHistoryPool: 'joins',
    photoConsent: false,
    boardHidden: false,
  };
}
