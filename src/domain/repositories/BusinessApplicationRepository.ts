import type { BusinessApplicationInput } from '../entities/BusinessApplicationInput';
import type { BusinessApplicationState } from '../entities/BusinessApplicationState';

export interface ApplicationAnswer {
  /** What the review team has asked, in its words. */
  readonly question?: string | undefined;
  readonly message: string;
  readonly filePath?: string | undefined;
}

/** A vehicle owner's way to a workshop's account. Everything is asked with the vehicle owner's token. */
export interface BusinessApplicationRepository {
  /** None while no applications are taken. */
  status(token: string): Promise<BusinessApplicationState | undefined>;
  /** A repetition with the same key changes nothing. */
  submit(token: string, input: BusinessApplicationInput, idempotencyKey: string): Promise<BusinessApplicationState>;
  reply(token: string, answer: ApplicationAnswer): Promise<BusinessApplicationState>;
  /** Opens the workshop's side once, without its password. */
  panelTicket(token: string): Promise<string>;
  /** Has a code sent to the applicant's phone. */
  startPhone(phone: string): Promise<void>;
  /** Gives the token that goes along with an application for this very number. */
  checkPhone(token: string, phone: string, code: string): Promise<string>;
}
