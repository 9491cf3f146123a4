import { HttpError } from '~/core/network/HttpError';
import { errorText, readable } from '~/core/utils/errorText';
import { filledText, onlyObject } from '~/core/utils/json';

/** In the server's own words, wherever it has any for the user. */
export function tradeErrorText(error: unknown): string {
  if (!(error instanceof HttpError)) return errorText(error);
  const { message } = onlyObject(error.body) ?? {};
  if (!filledText(message)) return 'Bağlantı hatası. Lütfen tekrar deneyin.';
  return readable(message) ?? errorText(error);
}
