import { HttpError, isSocketError } from '../network/HttpError';
import { errorType, FormatError, isPhoneFull, MessageError } from './errors';
import { isObject, text, trimmed } from './json';

const NO_CONNECTION = 'İnternet bağlantısı yok. Bağlantınızı kontrol edip tekrar deneyin.';
const TIMEOUT = 'Sunucu zamanında yanıt vermedi. Bağlantınızı kontrol edip tekrar deneyin.';
const UNEXPECTED_REPLY = 'Sunucudan beklenmeyen bir yanıt geldi. Tekrar deneyin; sürerse uygulamayı güncelleyin.';
const APP_ERROR = 'İşlem tamamlanamadı (uygulama hatası). Tekrar deneyin; sürerse uygulamayı güncelleyin.';
const ROUTE_MISSING = 'Bu bölüm şu an sunucuda açık değil. Uygulama ya da sunucu güncellenince açılır.';
const BAD_CERTIFICATE = 'Güvenli bağlantı kurulamadı. Başka bir ağla (ör. mobil veri) tekrar deneyin.';
const CANCELLED = 'İşlem iptal edildi.';
const UNREACHABLE = 'Sunucuya ulaşılamadı. İnternet bağlantınızı kontrol edip tekrar deneyin.';
const SERVER_FAULT = 'Sunucuda geçici bir hata var. Birkaç dakika sonra tekrar deneyin.';
const SESSION_EXPIRED = 'Oturumunuzun süresi doldu. Çıkış yapıp yeniden giriş yapın.';
const FORBIDDEN = 'Bu işlem için yetkiniz yok. İşletme sahibinize danışın.';
const NOT_FOUND = 'Kayıt bulunamadı; silinmiş olabilir. Listeyi yenileyip tekrar deneyin.';
const TOO_LARGE = 'Dosya çok büyük. Daha küçük bir dosyayla tekrar deneyin.';
const PHONE_FULL = 'Telefonda yer kalmadı. Yer açıp tekrar deneyin.';
const TOO_MANY = 'Çok fazla deneme yaptınız. Birkaç dakika sonra tekrar deneyin.';

const TECHNICAL = [
  'Exception',
  'Error',
  'App\\',
  'SQLSTATE',
  'No query results',
  'Unauthenticated',
  'unauthorized',
  'Not Found',
  'Too Many',
  'Null check',
  "type '",
  'NoSuchMethod',
];

const TECHNICAL_IN_ANY_CASE = [
  'could not be found',
  'not found',
  'not supported for route',
  'method not allowed',
  'the given data was invalid',
  'server error',
];

/** Words for programmers, which tell the user nothing. */
function looksTechnical(words: string): boolean {
  const lower = words.toLowerCase();
  return (
    TECHNICAL.some((marker) => words.includes(marker)) || TECHNICAL_IN_ANY_CASE.some((marker) => lower.includes(marker))
  );
}

/** The server is older than the app. */
export function isRouteMissing(words: string): boolean {
  const lower = words.toLowerCase();
  return (
    (lower.includes('the route') && lower.includes('could not be found')) ||
    lower.includes('is not supported for route')
  );
}

function isFormatError(error: unknown): boolean {
  return error instanceof FormatError || error instanceof SyntaxError;
}

/** What the server says about the first field that it refuses: one text or a list of them. */
export function fieldMessage(errors: unknown): string {
  const [first] = isObject(errors) ? Object.values(errors) : [];
  if (Array.isArray(first)) return text(first[0]);
  return typeof first === 'string' ? first : '';
}

/** The first of these that somebody can read: neither blank nor written for programmers. */
export const readable = (...candidates: readonly unknown[]): string | undefined =>
  candidates.map(trimmed).find((words) => words && !looksTechnical(words));

/** What the server says for the user to read: about the first field, else in its summary. */
const serverMessage = (body: unknown) =>
  isObject(body) ? readable(fieldMessage(body.errors), text(body.message)) : undefined;

function replyText({ status = 0, body }: HttpError): string {
  const message = serverMessage(body);
  if ((status === 404 || status === 405) && isObject(body) && isRouteMissing(text(body.message))) return ROUTE_MISSING;
  if (status === 503 && message) return message;
  if (status >= 500) return SERVER_FAULT;
  if (status === 401) return SESSION_EXPIRED;
  if (status === 403) return message ?? FORBIDDEN;
  if (status === 404) return message ?? NOT_FOUND;
  if (status === 413) return TOO_LARGE;
  if (status === 419 || status === 429) return TOO_MANY;
  return message ?? `İstek kabul edilmedi (kod ${status}). Bilgileri kontrol edip tekrar deneyin.`;
}

function httpText(error: HttpError): string {
  switch (error.kind) {
    case 'connectionTimeout':
    case 'sendTimeout':
    case 'receiveTimeout':
      return TIMEOUT;
    case 'badCertificate':
      return BAD_CERTIFICATE;
    case 'badResponse':
      return replyText(error);
    case 'cancel':
      return CANCELLED;
    case 'connectionError':
      return NO_CONNECTION;
    case 'unknown':
      if (isSocketError(error.cause)) return NO_CONNECTION;
      return isFormatError(error.cause) ? UNEXPECTED_REPLY : UNREACHABLE;
  }
}

/** The sentence that an error brings along. All but our own errors speak to programmers, in English. */
function ownWords(error: unknown): string {
  if (typeof error === 'string') return error;
  return error instanceof MessageError ? error.message : '';
}

function userText(words: string): string {
  if (!words.trim()) return APP_ERROR;
  if (isRouteMissing(words)) return ROUTE_MISSING;
  return looksTechnical(words) ? APP_ERROR : words;
}

/** One Turkish sentence for whatever was caught. Never empty, and never throws itself. */
export function errorText(error: unknown): string {
  try {
    if (error instanceof HttpError) return httpText(error);
    if (isSocketError(error)) return NO_CONNECTION;
    if (errorType(error) === 'TimeoutError') return TIMEOUT;
    if (isPhoneFull(error)) return PHONE_FULL;
    if (isFormatError(error)) return UNEXPECTED_REPLY;
    return userText(ownWords(error).replace(/^(Exception: )?(Bad state: )?/, ''));
  } catch {
    return APP_ERROR;
  }
}

function mayPassLater(error: unknown): boolean {
  if (!(error instanceof HttpError)) return isSocketError(error);
  return error.kind !== 'badCertificate' && error.kind !== 'badResponse' && error.kind !== 'cancel';
}

/** For forms that keep what was typed after a save that failed. `keptIn` says where; blank when it is gone. */
export function saveErrorText(error: unknown, keptIn = 'bu ekranda'): string {
  const advice =
    keptIn && mayPassLater(error) ? ` Girdiğiniz bilgiler ${keptIn} duruyor; bağlantı gelince yeniden kaydedin.` : '';
  return `Kaydedilemedi. ${errorText(error)}${advice}`;
}
