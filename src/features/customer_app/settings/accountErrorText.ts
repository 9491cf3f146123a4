import { CustomerApiException, customerErrorText } from '~/core/network/CustomerApiException';

/** What `customerErrorText` says, with everything that is wrong with what was typed, each thing once. */
export function accountErrorText(error: unknown): string {
  const refused = error instanceof CustomerApiException ? Object.values(error.fieldErrors) : [];
  return [...new Set(refused)].join('\n') || customerErrorText(error);
}
