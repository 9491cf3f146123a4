import type { LatLng } from '~/domain/entities/DirectoryBusiness';
import type { BusinessCategoryKey } from '~/domain/enums/businessCategories';
import type { FieldErrors } from './readRefusal';

/** What is chosen rather than typed. */
export interface Choices {
  readonly category?: BusinessCategoryKey;
  readonly city?: string;
  readonly district?: string;
  readonly siteId?: number;
  readonly location?: LatLng;
  /** Applies with the identity number alone. */
  readonly noTaxPlate: boolean;
  readonly taxPlate?: string;
  readonly photo?: string;
  readonly invoiceAtShop: boolean;
  readonly phonePublic: boolean;
}

export interface ApplicationDraftState extends Choices {
  readonly step: number;
  /** A code is being sent or checked, or the application itself is on its way. */
  readonly busy: boolean;
  readonly locating: boolean;
  readonly codeSent: boolean;
  /** Shows that a phone is the applicant's. It counts for this number only. */
  readonly proof?: { readonly phone: string; readonly token: string };
  readonly error?: string;
  readonly fieldErrors: FieldErrors;
}
