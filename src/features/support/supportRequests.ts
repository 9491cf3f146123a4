import { isPayloadMismatch } from '~/core/data/outcome';
import { errorText } from '~/core/utils/errorText';
import type { NewSupportRequest, SupportRepository } from '~/domain/repositories/SupportRepository';

const newSupportKey = () => `mob-destek-${crypto.randomUUID()}`;

/**
 * Sends requests to the support team, one after another. Each keeps its key until the server has it, so that an attempt
 * whose reply was lost is not read twice.
 */
export function supportRequests(support: SupportRepository) {
  let key: string | undefined;
  return async (request: NewSupportRequest): Promise<string> => {
    key ??= newSupportKey();
    try {
      const confirmation = await support.create(request, key);
      key = undefined;
      return confirmation;
    } catch (error) {
      if (isPayloadMismatch(error)) key = undefined;
      throw error;
    }
  };
}

export const supportFailureText = (error: unknown): string =>
  isPayloadMismatch(error)
    ? 'Bu talep az önce gönderilmiş olabilir; Taleplerim listesini kontrol edin. Yeni bir talep için yeniden gönderebilirsiniz.'
    : errorText(error);
