import type { JsonObject } from '~/core/utils/json';

/** What the form for a new request holds. */
export interface QuoteDraftInput {
  readonly tradeKey: string;
  readonly city: string;
  /** One per form: the same draft is never made twice. */
  readonly clientToken?: string;
  readonly district?: string;
  readonly plate?: string;
  readonly vehicleBrand?: string;
  readonly vehicleModel?: string;
  readonly vehicleYear?: number;
  readonly description: string;
  readonly durationMinutes?: number;
  readonly contactPhone?: string;
  readonly savePhoneToAccount: boolean;
  /** The workshops that are asked; none for all of the trade. */
  readonly businessSlugs: readonly string[];
  readonly tradeDetails?: JsonObject;
}

export const QuoteDraftInput = {
  targeted: ({ businessSlugs }: QuoteDraftInput): boolean => businessSlugs.length > 0,

  /** For a new draft. JSON leaves out what has no value. */
  toJson(input: QuoteDraftInput): JsonObject {
    const isTargeted = QuoteDraftInput.targeted(input);
    return {
      mode: isTargeted ? 'targeted' : 'open',
      trade_key: input.tradeKey,
      city: input.city,
      client_token: input.clientToken ?? null,
      district: input.district,
      plate: input.plate,
      vehicle_brand: input.vehicleBrand,
      vehicle_model: input.vehicleModel,
      vehicle_year: input.vehicleYear,
      description: input.description,
      contact_phone: input.contactPhone,
      save_phone_to_account: input.savePhoneToAccount || undefined,
      trade_details: input.tradeDetails,
      duration_minutes: isTargeted ? undefined : input.durationMinutes,
      business_slugs: isTargeted ? input.businessSlugs : undefined,
    };
  },

  /** For a draft that is there: what has been emptied is emptied on the server too. */
  toUpdateJson(input: QuoteDraftInput): JsonObject {
    const isTargeted = QuoteDraftInput.targeted(input);
    return {
      mode: isTargeted ? 'targeted' : 'open',
      trade_key: input.tradeKey,
      city: input.city,
      district: input.district ?? null,
      plate: input.plate ?? null,
      vehicle_brand: input.vehicleBrand ?? null,
      vehicle_model: input.vehicleModel ?? null,
      vehicle_year: input.vehicleYear ?? null,
      description: input.description,
      contact_phone: input.contactPhone ?? null,
      save_phone_to_account: input.savePhoneToAccount,
      duration_minutes: (isTargeted ? undefined : input.durationMinutes) ?? null,
      business_slugs: input.businessSlugs,
      trade_details: input.tradeDetails,
    };
  },
};
