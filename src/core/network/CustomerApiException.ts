import { isPhoneFull, MessageError } from '../utils/errors';
import { type JsonObject, onlyObject, onlyText, text } from '../utils/json';
import { keysOf, needsLegal } from './legalTexts';

const FAILED = 'İşlem tamamlanamadı. Lütfen tekrar dene.';

/** What a framework says by itself, in English. With a code beside it the words are the server's own. */
const BY_ITSELF = [
  'could not be found',
  'not found',
  'not supported for route',
  'too many',
  'unauthenticated',
  'forbidden',
  'unauthorized',
];

interface Refusal {
  readonly code?: string;
  readonly statusCode?: number;
  readonly fieldErrors?: Readonly<Record<string, string>>;
  readonly pending?: readonly string[];
}

/** Why a request of the vehicle owner's side failed, in words for the vehicle owner. */
export class CustomerApiException extends MessageError {
  override name = 'CustomerApiException';
  /** "network" when no reply came. */
  readonly code: string | undefined;
  readonly statusCode: number | undefined;
  /** What is wrong with each field, by its name. */
  readonly fieldErrors: Readonly<Record<string, string>>;
  /** Legal texts that have to be accepted first. */
  readonly pending: readonly string[];

  constructor(message: string, refusal: Refusal = {}, options?: ErrorOptions) {
    super(message, options);
    this.code = refusal.code;
    this.statusCode = refusal.statusCode;
    this.fieldErrors = refusal.fieldErrors ?? {};
    this.pending = refusal.pending ?? [];
  }

  static fromBody(statusCode: number | undefined, reply: unknown, options?: ErrorOptions): CustomerApiException {
    const body = onlyObject(reply) ?? {};
    const code = onlyText(body.code);
    const fieldErrors = fieldMessages(body.errors);
    const message = sentence(statusCode ?? 0, code, text(onlyText(body.message)).trim(), fieldErrors);
    return new CustomerApiException(message, { code, statusCode, fieldErrors, pending: pendingOf(body) }, options);
  }

  get needsLegal(): boolean {
    return needsLegal(this.statusCode, this.code);
  }

  get unverified(): boolean {
    return this.code === 'email_unverified';
  }

  get sessionClosed(): boolean {
    return this.statusCode === 401 || this.code === 'session_password_locked';
  }
}

/** What is said of each field: the first sentence, be it one text or a list of them. */
function fieldMessages(errors: unknown): Record<string, string> {
  const messages = Object.entries(onlyObject(errors) ?? {}).map(([field, said]) => [
    field,
    onlyText(Array.isArray(said) ? said[0] : said),
  ]);
  return Object.fromEntries(messages.filter(([, message]) => message !== undefined));
}

const pendingOf = (body: JsonObject) => keysOf(body.pending ?? onlyObject(body.data)?.pending);

function sentence(
  status: number,
  code: string | undefined,
  said: string,
  fieldErrors: Readonly<Record<string, string>>,
): string {
  if (code !== undefined) return said || FAILED;
  const [field] = Object.values(fieldErrors);
  if (field !== undefined) return field;
  if (status === 413) return 'Dosya çok büyük. Daha küçük bir dosyayla tekrar dene.';
  if (status >= 500) return 'Sunucuda geçici bir hata var. Birkaç dakika sonra tekrar dene.';
  const isOwnWords = said !== '' && !BY_ITSELF.some((phrase) => said.toLowerCase().includes(phrase));
  return isOwnWords ? said : FAILED;
}

/** For whatever went wrong on the vehicle owner's side. */
export function customerErrorText(error: unknown): string {
  if (isPhoneFull(error)) return 'Telefonda yer kalmadı. Yer açıp tekrar dene.';
  return error instanceof CustomerApiException ? error.message : FAILED;
}
