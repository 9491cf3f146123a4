import { AppClock } from '~/core/utils/AppClock';
import { given } from '~/core/utils/given';
import {
  isObject,
  isTrue,
  type JsonObject,
  onlyFilledText,
  onlyText,
  onlyWholeNumber,
  parseInteger,
  text,
} from '~/core/utils/json';
import type { Work } from '~/data/WorkInFlight';

/** What the server makes of an intake, one after the other. */
export type IntakeStep = 'customer' | 'vehicle' | 'order';

const LINKS = ['phone', 'choice'] as const;

const REGISTERED = ['id', 'plate', 'customerId', 'ownerName', 'ownerPhone'] as const;

/** A vehicle that is known here and whose it is, as they stood when its intake was sent. */
export type RegisteredVehicle = Readonly<Record<(typeof REGISTERED)[number], string>>;

/** An intake that was begun and not yet sent, or sent in part, as typed. */
export interface IntakeDraft extends Work {
  readonly businessId: string;
  readonly userId: string;
  readonly plate: string;
  /** Of a foreign plate only. */
  readonly plateCountry?: string;
  readonly brand: string;
  readonly model: string;
  readonly year: string;
  readonly color: string;
  /** "car" or "motorcycle". */
  readonly vehicleKind?: string;
  readonly name: string;
  readonly phone: string;
  /** Somebody else is registered with the same number. */
  readonly sharesPhone?: boolean;
  readonly email: string;
  /** The customer agreed to the processing of personal data. */
  readonly kvkk: boolean;
  readonly complaint: string;
  readonly templateId?: number;
  readonly appointmentRequestId?: string;
  /** The photo recognition that filled in the vehicle. */
  readonly recognitionId?: string;
  /** Where photos of the vehicle wait for its order. */
  readonly photoPlace: string;
  /** Some were taken. */
  readonly hasPhotos: boolean;
  /** Set once the server has the customer. */
  readonly customerId?: string;
  /** How a customer came to it who was registered before; none for one who was made for it. */
  readonly linkedBy?: (typeof LINKS)[number];
  /** Set once the server has the vehicle. */
  readonly vehicleId?: string;
  /** What the plate stands for here: then only an order is made. */
  readonly registered?: RegisteredVehicle;
  /** The open order of the vehicle that the member knows of, and means another one. */
  readonly seenOrderId?: string;
  /** An order that a colleague has opened for the same visit. The member has been told, and need not send anything. */
  readonly overtakenBy?: string;
  /** As it was when the last step was sent, while nobody knows what came of that. */
  readonly sent?: IntakeDraft;
  /** How the intake went, for the server's statistics. */
  readonly metrics?: string;
  readonly intakeAt: Temporal.Instant;
  readonly updatedAt: Temporal.Instant;
}

type Changes = Partial<Omit<IntakeDraft, 'uuid' | 'businessId' | 'userId' | 'intakeAt'>>;

const CLEARABLE: readonly (keyof Changes)[] = [
  'plateCountry',
  'vehicleKind',
  'templateId',
  'appointmentRequestId',
  'recognitionId',
  'customerId',
  'linkedBy',
  'vehicleId',
  'registered',
  'seenOrderId',
  'overtakenBy',
  'sent',
  'metrics',
];

const microseconds = (t: Temporal.Instant) => Number(t.epochNanoseconds / 1000n);

const instantOf = (microseconds: number) => Temporal.Instant.fromEpochNanoseconds(BigInt(microseconds) * 1000n);

function registeredVehicle(json: unknown): RegisteredVehicle | undefined {
  if (!isObject(json) || !onlyFilledText(json.id)) return undefined;
  return Object.fromEntries(REGISTERED.map((name) => [name, text(json[name])])) as RegisteredVehicle;
}

export const IntakeDraft = {
  start(businessId: string, userId: string): IntakeDraft {
    const now = AppClock.now();
    return {
      uuid: crypto.randomUUID(),
      businessId,
      userId,
      plate: '',
      brand: '',
      model: '',
      year: '',
      color: '',
      name: '',
      phone: '',
      email: '',
      kvkk: false,
      complaint: '',
      photoPlace: crypto.randomUUID(),
      hasPhotos: false,
      intakeAt: now,
      updatedAt: now,
    };
  },

  /** No value clears what may be absent and keeps the rest. */
  copyWith: (draft: IntakeDraft, changes: Changes): IntakeDraft => ({ ...draft, ...given(changes, CLEARABLE) }),

  toJson: (draft: IntakeDraft): JsonObject => ({
    v: 1,
    uuid: draft.uuid,
    business_id: draft.businessId,
    user_id: draft.userId,
    plate: draft.plate,
    plate_country: draft.plateCountry ?? null,
    brand: draft.brand,
    model: draft.model,
    year: draft.year,
    color: draft.color,
    vehicle_kind: draft.vehicleKind ?? null,
    name: draft.name,
    phone: draft.phone,
    shares_phone: draft.sharesPhone === true,
    email: draft.email,
    kvkk: draft.kvkk,
    complaint: draft.complaint,
    template_id: draft.templateId ?? null,
    appointment_request_id: draft.appointmentRequestId ?? null,
    recognition_id: draft.recognitionId ?? null,
    kabul_id: draft.photoPlace,
    has_photos: draft.hasPhotos,
    customer_id: draft.customerId ?? null,
    linked_by: draft.linkedBy ?? null,
    vehicle_id: draft.vehicleId ?? null,
    registered: draft.registered ?? null,
    seen_order_id: draft.seenOrderId ?? null,
    overtaken_by: draft.overtakenBy ?? null,
    sent: draft.sent ? IntakeDraft.toJson(draft.sent) : null,
    sending: draft.sending === true,
    metrics: draft.metrics ?? null,
    intake_at_us: microseconds(draft.intakeAt),
    updated_at_us: microseconds(draft.updatedAt),
  }),

  /** None when it cannot be told whose draft it is, or from when. */
  fromJson(json: unknown): IntakeDraft | undefined {
    if (!isObject(json)) return undefined;
    const [uuid, businessId, userId] = [json.uuid, json.business_id, json.user_id].map(onlyFilledText);
    const [intakeAt, updatedAt] = [json.intake_at_us, json.updated_at_us].map(onlyWholeNumber);
    if (!uuid || !businessId || !userId || intakeAt === undefined || updatedAt === undefined) return undefined;
    return {
      uuid,
      businessId,
      userId,
      plate: onlyText(json.plate) ?? '',
      plateCountry: onlyFilledText(json.plate_country),
      brand: onlyText(json.brand) ?? '',
      model: onlyText(json.model) ?? '',
      year: onlyText(json.year) ?? '',
      color: onlyText(json.color) ?? '',
      vehicleKind: onlyFilledText(json.vehicle_kind),
      name: onlyText(json.name) ?? '',
      phone: onlyText(json.phone) ?? '',
      sharesPhone: isTrue(json.shares_phone),
      email: onlyText(json.email) ?? '',
      kvkk: isTrue(json.kvkk),
      complaint: onlyText(json.complaint) ?? '',
      templateId: parseInteger(text(json.template_id)),
      appointmentRequestId: onlyFilledText(json.appointment_request_id),
      recognitionId: onlyFilledText(json.recognition_id),
      photoPlace: onlyFilledText(json.kabul_id) ?? uuid,
      hasPhotos: isTrue(json.has_photos),
      customerId: onlyFilledText(json.customer_id),
      linkedBy: LINKS.find((link) => link === json.linked_by),
      vehicleId: onlyFilledText(json.vehicle_id),
      registered: registeredVehicle(json.registered),
      seenOrderId: onlyFilledText(json.seen_order_id),
      overtakenBy: onlyFilledText(json.overtaken_by),
      sent: IntakeDraft.fromJson(json.sent),
      sending: isTrue(json.sending),
      metrics: onlyFilledText(json.metrics),
      intakeAt: instantOf(intakeAt),
      updatedAt: instantOf(updatedAt),
    };
  },

  /** Whether it is worth keeping: all else is quickly typed again. */
  hasContent: ({ plate, phone, hasPhotos }: IntakeDraft): boolean => (plate + phone).trim() !== '' || hasPhotos,

  /** Whether the member still has to send it. */
  isUnsent: ({ sending, overtakenBy }: IntakeDraft): boolean => !sending && !overtakenBy,

  /** Whether the server has a part of it, or may have. */
  hasLeft: ({ customerId, linkedBy, vehicleId, sent }: IntakeDraft): boolean =>
    Boolean(sent || vehicleId || (customerId && !linkedBy)),

  /** It stays for every attempt, so that the server recognises what it has already made. */
  keyFor: ({ uuid }: IntakeDraft, step: IntakeStep): string => `intake-${uuid}-${step}`,

  /** The next that the server has to make. */
  nextStep({ customerId, vehicleId, registered }: IntakeDraft): IntakeStep {
    if (vehicleId || registered) return 'order';
    return customerId ? 'vehicle' : 'customer';
  },

  /** What a workshop that takes these kinds is handed, unless somebody chose. */
  resolveVehicleKind(kinds: readonly string[], chosen?: string): 'car' | 'motorcycle' {
    if (chosen === 'car' || chosen === 'motorcycle') return chosen;
    return kinds.includes('motorcycle') && !kinds.includes('car') ? 'motorcycle' : 'car';
  },

  asksVehicleKind: (kinds: readonly string[]): boolean => kinds.includes('car') && kinds.includes('motorcycle'),
};
