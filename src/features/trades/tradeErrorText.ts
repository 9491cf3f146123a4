import { HttpError } from '~/core/network/HttpError';
import { errorText } from '~/core/utils/errorText';
import { onlyObject, onlyText } from '~/core/utils/json';

/** In the server's own words, wherever it has any. */
export function tradeErrorText(error: unknown): string {
  if (!(error instanceof HttpError)) return errorText(error);
  return onlyText(onlyObject(error.body)?.message) ?? 'Bağlantı hatası. Lütfen tekrar deneyin.';
}
