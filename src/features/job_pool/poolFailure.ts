import { MessageError } from '~/core/utils/errors';
import { errorText } from '~/core/utils/errorText';

/** What the pool refuses comes with words of its own; anything else that goes wrong gets these. */
export const poolFailure =
  (otherwise: string) =>
  (error: unknown): string =>
    error instanceof MessageError ? errorText(error) : otherwise;
