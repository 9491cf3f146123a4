/*
 * Maps a customer between the server's JSON and the app's record, and names the fields that can be
 * edited. Reading covers the whole record; writing covers the fields listed in fieldNames and no
 * others, so the opt-out time, the note's history and the edit scope are never sent back.
 */
import { FormatUtils } from '~/core/utils/FormatUtils';
import { type JsonObject, moment, onlyText, sentFlag, sentText, text } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import type { FieldNames } from '~/domain/changes/FieldNames';
import { listedName } from './customerName';

/** One of the workshop's customers. A vehicle owner who signs in is a `CustomerAccount`. */
export interface Customer {
  readonly id: string;
  readonly businessId: string;
  readonly fullName: string;
  readonly phone: string;
  readonly secondaryPhone?: string;
  readonly email?: string;
  readonly note?: string;
  /** Consent under the Turkish personal-data law. */
  readonly kvkkConsent: boolean;
  readonly marketingConsent: boolean;
  readonly marketingOptOutAt?: Moment;
  readonly noteUpdatedAt?: Moment;
  readonly noteUpdatedBy?: string;
  /** How far the signed-in member may edit; `RolePermissions.customerEditScope` reads it. */
  readonly editScope?: string;
}

/**
 * `satisfies` checks the entries but keeps their exact keys, and toJson takes its parameter type
 * from those keys. A field added here becomes required there, yet its JSON line must be written by
 * hand. An entry is a label alone, or a label with the function that formats the value.
 */
const fieldNames = {
  fullName: 'Ad Soyad',
  phone: ['Telefon', FormatUtils.phone],
  secondaryPhone: ['İkinci Telefon', FormatUtils.phone],
  email: 'E-posta',
  note: 'Not',
  kvkkConsent: 'KVKK Onayı',
  marketingConsent: 'Kampanya onayı',
} satisfies Partial<FieldNames<Customer>>;

export const Customer = {
  fieldNames,

  // Consent that can't be read counts as not given. The phone is also handed to listedName, there
  // without the empty-text fallback.
  fromJson: (json: JsonObject): Customer => ({
    id: text(json.id),
    businessId: text(json.business_id),
    fullName: listedName(sentText(json.full_name) ?? '', sentText(json.phone)),
    phone: sentText(json.phone) ?? '',
    secondaryPhone: sentText(json.secondary_phone),
    email: sentText(json.email),
    note: sentText(json.note),
    kvkkConsent: sentFlag(json.kvkk_consent) ?? false,
    marketingConsent: sentFlag(json.marketing_consent) ?? false,
    marketingOptOutAt: moment(json.marketing_opt_out_at),
    noteUpdatedAt: moment(json.note_updated_at),
    noteUpdatedBy: onlyText(json.note_updated_by),
    editScope: onlyText(json.edit_scope),
  }),

  // Absent optional fields go out as null, because JSON.stringify drops undefined keys and the
  // server would not see that a field was emptied.
  toJson: (customer: Pick<Customer, keyof typeof fieldNames>): JsonObject => ({
    full_name: customer.fullName,
    phone: customer.phone,
    secondary_phone: customer.secondaryPhone ?? null,
    email: customer.email ?? null,
    note: customer.note ?? null,
    kvkk_consent: customer.kvkkConsent,
    marketing_consent: customer.marketingConsent,
  }),
};
