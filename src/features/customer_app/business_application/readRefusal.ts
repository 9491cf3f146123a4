import { CustomerApiException } from '~/core/network/CustomerApiException';
import { MessageError } from '~/core/utils/errors';

/** What is wrong with fields, by the names that the server has for them. */
export type FieldErrors = Readonly<Record<string, string>>;

/** The fields of the first steps; all others stand on the last one. */
const FIELDS_OF_STEPS = [
  ['full_name', 'tc_no', 'phone', 'phone_verification_token', 'name', 'categories'],
  ['lat', 'lng', 'city', 'district', 'address', 'block', 'unit', 'industrial_site_id'],
];

const FAILED = 'Başvuru gönderilemedi. Lütfen tekrar dene.';

/** Why an application did not go through, and the step on which something can be done about it. */
export function readRefusal(error: unknown): { error: string; fieldErrors: FieldErrors; step: number } {
  const sent = error instanceof CustomerApiException ? error.fieldErrors : {};
  // "categories.0" is about the one category that there is.
  const named = Object.entries(sent).map(([name, words]) => [name.replace(/\.\d+$/, ''), words]);
  const { phone_verification_token: unproved, ...others }: Record<string, string> = Object.fromEntries(named);
  // Where a new code can be asked for.
  const fieldErrors = unproved ? { phone: unproved, ...others } : others;
  const step = FIELDS_OF_STEPS.findIndex((fields) => fields.some((name) => name in fieldErrors));
  return {
    error: error instanceof MessageError ? error.message : FAILED,
    fieldErrors,
    step: step < 0 ? FIELDS_OF_STEPS.length : step,
  };
}
