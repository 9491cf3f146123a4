import type { IntakeDraft } from './IntakeDraft';
import { OVERTAKEN, PARTLY_SENT } from './intakeFailureText';

/** What there is to say about a draft. */
export interface DraftNotice {
  readonly message: string;
  /** It tells of something that failed. */
  readonly warning: boolean;
}

/** For a draft that is opened again. */
export function draftNotice({ sending, overtakenBy, vehicleId }: IntakeDraft): DraftNotice | undefined {
  if (sending) return undefined;
  if (overtakenBy) return { message: OVERTAKEN, warning: true };
  if (vehicleId) return { message: PARTLY_SENT, warning: true };
  return {
    message: "Gönderilmemiş bir kabul taslağı açıldı. Bilgileri kontrol edip 'Gönder'e basın.",
    warning: false,
  };
}
