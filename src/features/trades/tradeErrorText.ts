import { HttpError } from '~/core/network/HttpError';
import { errorText, looksTechnical } from '~/core/utils/errorText';
import { filledText, onlyObject } from '~/core/utils/json';

/** In the server's own words, wherever it has any for the user. */
export function tradeErrorText(error: unknown): string {
  if (!(error instanceof HttpError)) return errorText(error);
  const message = filledText(onlyObject(error.body)?.message);
  if (!message) return 'Bağlantı hatası. Lütfen tekrar deneyin.';
  return looksTechnical(message) ? errorText(error) : message;
}
