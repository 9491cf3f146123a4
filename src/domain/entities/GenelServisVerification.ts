/*
 * Reads the verification part of a reply and turns it into the tone, label and message to show.
 * tryParse takes the flags as sent and leaves the request to GsVerificationRequest; view then
 * decides in a fixed order, first verified, then the status of the request. Whether a new request
 * is offered follows the server's can_request, except where view itself rules it out.
 */
import { cleanReason } from '~/core/utils/cleanReason';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { isTrue, type JsonObject, onlyFlag } from '~/core/utils/json';
import { GsVerificationRequest } from './GsVerificationRequest';
import type { GsView } from './GsView';

/** Whether the platform has checked that the workshop really is a "Genel Servis". */
export interface GenelServisVerification {
  /** Whether the trade concerns this workshop at all. */
  readonly applies: boolean;
  readonly verified: boolean;
  /** Whether the signed-in member's role may ask for it. */
  readonly roleCanRequest: boolean;
  /** Whether a request may be sent now. */
  readonly canRequest: boolean;
  /**
   * Undefined where none was sent and also where its id or status can't be read; view treats both
   * alike.
   */
  readonly request?: GsVerificationRequest;
}

const NO_PERMISSION =
  'Doğrulama isteği göndermek için «Dükkân düzeni» yetkisi gerekir. Yetki için işletme sahibinize başvurun.';
const NOT_VERIFIED =
  "Doğrulanana kadar Genel Servis'in kapsadığı Mekanik ve Oto Elektrik işleri açılmaz ve vitrinde kapsam olarak gösterilmez. Vergi levhası, tabela ya da oda kaydıyla doğrulama isteyin.";

function waiting({ requestedAt }: GsVerificationRequest): string {
  const received = requestedAt ? `${FormatUtils.date(requestedAt)} tarihinde alındı` : 'alındı';
  return `Doğrulama isteğiniz ${received}; sırada. Sonuçlanınca bildirim gelir.`;
}

/**
 * The && relies on cleanReason giving an empty text when nothing is left: that prints as nothing,
 * while undefined would appear as a word in the message.
 */
function rejected({ decisionReason }: GsVerificationRequest): string {
  const reason = cleanReason(decisionReason);
  return `Doğrulanamadı${reason && `: ${reason}`}. Bilgileri düzeltip yeniden isteyebilirsiniz.`;
}

export const GenelServisVerification = {
  /** None where the reply tells of no verification. */
  tryParse(json: JsonObject): GenelServisVerification | undefined {
    const verified = onlyFlag(json.verified);
    // A plain false goes on, as it is an answer; without a readable flag there is nothing to show.
    if (verified === undefined) return undefined;
    return {
      applies: isTrue(json.applies),
      verified,
      roleCanRequest: isTrue(json.role_can_request),
      canRequest: isTrue(json.can_request),
      request: GsVerificationRequest.tryParse(json.request),
    };
  },

  view({ verified, roleCanRequest, canRequest, request }: GenelServisVerification): GsView {
    // Shared by the two outcomes after which a member may ask again. The note depends on the role
    // alone, not on canRequest.
    const asking = { canRequest, permissionNote: roleCanRequest ? undefined : NO_PERMISSION };
    // Comes before the request, so an old rejected one can't hide a verification that holds.
    if (verified) {
      const message = 'Genel Servis doğrulandı; Mekanik ve Oto Elektrik işleri de açık.';
      return { tone: 'ready', label: 'Doğrulandı', message, canRequest: false };
    }
    switch (request?.status) {
      case 'pending':
        return { tone: 'wait', label: 'Bekliyor', message: waiting(request), canRequest: false };
      case 'in_review': {
        const message = 'İsteğiniz Ravelo ekibinde inceleniyor. Sonuçlanınca bildirim gelir.';
        return { tone: 'flow', label: 'İncelemede', message, canRequest: false };
      }
      case 'rejected':
        return { tone: 'stop', label: 'Reddedildi', message: rejected(request), ...asking };
      // Takes in a missing request and also "approved" while verified is still false: the approval
      // alone doesn't count as verified.
      default:
        return { tone: 'wait', label: 'Doğrulanmadı', message: NOT_VERIFIED, ...asking };
    }
  },
};
