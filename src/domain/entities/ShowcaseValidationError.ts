/*
 * Turns a 422 reply with an `errors` object into an error that carries one message per field. Any
 * other status or shape gives undefined, which leaves the caller to handle the failure in another
 * way.
 */
import { MessageError } from '~/core/utils/errors';
import { readable } from '~/core/utils/errorText';
import { filledText, isObject } from '~/core/utils/json';

/** The server refuses the showcase for what stands in some of its fields. */
export class ShowcaseValidationError extends MessageError {
  override name = 'ShowcaseValidationError';
  readonly fieldErrors: Readonly<Record<string, string>>;

  constructor(message: string, fieldErrors: Readonly<Record<string, string>>, options?: ErrorOptions) {
    super(message, options);
    this.fieldErrors = fieldErrors;
  }
}

/** None when the reply does not speak of fields. */
export function showcaseValidationErrorFrom(
  status: number | undefined,
  body: unknown,
): ShowcaseValidationError | undefined {
  if (status !== 422 || !isObject(body) || !isObject(body.errors)) return undefined;
  // A field may hold a list or a single message; of a list only the first counts. `{ phone: ['A',
  // 'B'], city: '' }` gives `{ phone: 'A' }`, and if no field has a message there is no validation
  // error.
  const messages = Object.entries(body.errors).flatMap(([field, said]) => {
    const message = filledText(Array.isArray(said) ? said[0] : said);
    return message ? [[field, message] as const] : [];
  });
  const [first] = messages;
  if (!first) return undefined;
  return new ShowcaseValidationError(readable(body.message) ?? first[1], Object.fromEntries(messages));
}
