import { type HttpErrorKind, isConnectionError, replyIn } from '~/core/network/HttpError';
import { MessageError } from '~/core/utils/errors';
import { errorText } from '~/core/utils/errorText';
import { onlyObject } from '~/core/utils/json';
import type { IntakeDraft } from './IntakeDraft';

/** The server has the customer and the vehicle, and lacks the order. */
export const PARTLY_SENT = "Müşteri ve araç kaydedildi; iş emri açılamadı. 'Gönder'e yeniden basın.";

/** A colleague was faster. */
export const OVERTAKEN = "Bu kabulün iş emri zaten açıldı. Başka bir iş emri gerekiyorsa 'Gönder'e basın.";

/** In the place of where the draft lies. */
export const NOT_KEPT = 'telefona kaydedilemedi, uygulamayı kapatmayın';

/** Whether the vehicle is here already. */
export const NOT_CHECKED = 'Aracın açık iş emri olup olmadığı denetlenemedi.';

/** Has opened the order already, or closed it: only the member can tell whether another one is meant. */
export class FasterColleague extends MessageError {}

const REFUSALS: ReadonlyMap<unknown, string> = new Map([
  [
    'idempotency_payload_mismatch',
    'Bu kabul daha önce farklı bilgilerle gönderilmiş. Bilgileri ilk hâline getirin ya da taslağı silip yeniden başlayın.',
  ],
  ['idempotent_resource_gone', 'Bu taslakla açılan kayıt silinmiş. Taslağı silip yeniden başlayın.'],
]);

const TIMEOUTS: readonly HttpErrorKind[] = ['connectionTimeout', 'sendTimeout', 'receiveTimeout'];

/** What to tell of an intake that could not be sent; `draft` as it stands after the failure. */
export function intakeFailureText(error: unknown, draft?: IntakeDraft): string {
  const reply = replyIn(error);
  const refusal = REFUSALS.get(onlyObject(reply?.body)?.code);
  if (refusal) return refusal;
  if (draft?.vehicleId && !(error instanceof FasterColleague)) return PARTLY_SENT;
  const whereabouts = draft?.unkept ? NOT_KEPT : 'bu telefonda taslak olarak saklandı';
  if (isConnectionError(error) || (reply && TIMEOUTS.includes(reply.kind))) {
    return `Bağlantı yok. Kabul bilgileri ${whereabouts}; bağlantı gelince 'Gönder'e basın.`;
  }
  if (reply?.status && reply.status >= 500) {
    return `Sunucuda geçici bir hata var. Kabul bilgileri ${whereabouts}; biraz sonra 'Gönder'e basın.`;
  }
  return `${errorText(error)} Bilgiler ${draft?.unkept ? NOT_KEPT : 'bu telefonda taslak olarak duruyor'}.`;
}

/** Why an intake has failed, where nothing on the screen tells which one it was. */
export const unseenFailureText = (error: unknown, draft: IntakeDraft): string =>
  `${draft.plate}: ${intakeFailureText(error, draft)}`;
