import type { LatLng } from './DirectoryBusiness';

/** What somebody sends to get a workshop's account. */
export interface BusinessApplicationInput {
  readonly fullName: string;
  /** The national identity number. */
  readonly tcNo: string;
  /** As it was typed, in digits. */
  readonly phone: string;
  /** Shows that the phone is the applicant's. */
  readonly phoneToken: string;
  readonly shopName: string;
  readonly category: string;
  readonly location: LatLng;
  readonly city: string;
  readonly district: string;
  readonly address: string;
  readonly siteId?: number;
  readonly block?: string;
  readonly unit?: string;
  /** None for those who apply with their identity number alone. */
  readonly tax?: { readonly number: string; readonly office: string; readonly platePath: string };
  readonly photoPath?: string;
  readonly phonePublic: boolean;
  readonly invoiceTitle: string;
  readonly invoiceAddress?: string;
}

const flag = (value: boolean) => (value ? '1' : '0');

export const BusinessApplicationInput = {
  /** All but the files, in the order of the form. */
  fields(input: BusinessApplicationInput): ReadonlyMap<string, string> {
    const { location, siteId, tax } = input;
    const fields: Record<string, string | undefined> = {
      full_name: input.fullName,
      tc_no: input.tcNo,
      phone: input.phone,
      phone_verification_token: input.phoneToken,
      name: input.shopName,
      'categories[0]': input.category,
      lat: location.lat.toFixed(6),
      lng: location.lng.toFixed(6),
      city: input.city,
      district: input.district,
      address: input.address,
      industrial_site_id: siteId?.toString(),
      block: input.block,
      unit: input.unit,
      tax_no: tax?.number,
      no_tax_plate: flag(!tax),
      phone_public: flag(input.phonePublic),
      invoice_title: input.invoiceTitle || input.fullName,
      tax_office: tax?.office,
      invoice_address: input.invoiceAddress,
      accept_legal: flag(true),
      source: 'mobile',
    };
    return new Map(Object.entries(fields).flatMap(([name, value]) => (value ? [[name, value]] : [])));
  },
};
