import { HttpError } from '~/core/network/HttpError';
import { errorText } from '~/core/utils/errorText';
import { type JsonObject, onlyFilledText, onlyObject, text } from '~/core/utils/json';

const bodyOf = (error: unknown): JsonObject => (error instanceof HttpError && onlyObject(error.body)) || {};

/** What the server says of the fields that it refuses. */
const refusedFields = (error: unknown): JsonObject => onlyObject(bodyOf(error).errors) ?? {};

/** An earlier attempt has arrived after all, and was for something else than this one. */
export const isSupplierPayloadMismatch = (error: unknown): boolean =>
  bodyOf(error).code === 'idempotency_payload_mismatch';

/** What is wrong with single lines of an order, such as a part that was sold meanwhile. */
export function supplierItemErrors(error: unknown): string[] {
  const { items } = refusedFields(error);
  return Array.isArray(items) ? items.map(text) : [];
}

/** What is wrong with the note. */
export function supplierFieldError(error: unknown): string | undefined {
  const { note } = refusedFields(error);
  return Array.isArray(note) && note.length > 0 ? text(note[0]) : onlyFilledText(note);
}

export function supplierFailureText(error: unknown): string {
  if (isSupplierPayloadMismatch(error)) {
    return 'Bu talep az önce gönderilmiş olabilir; Parça taleplerim listesini kontrol edin. Yeni talep için yeniden gönderebilirsiniz.';
  }
  if (error instanceof HttpError && error.status === 409) {
    return 'Talep aynı anda güncellendi. Ekranı yenileyip tekrar deneyin.';
  }
  return supplierItemErrors(error).join('\n') || errorText(error);
}
