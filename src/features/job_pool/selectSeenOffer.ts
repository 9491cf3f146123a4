import { keyOf } from '~/core/container/keyOf';
import { MessageError } from '~/core/utils/errors';
import type { JobPoolOffer } from '~/domain/entities/JobPoolOffer';
import type { JobPoolRepository } from '~/domain/repositories/JobPoolRepository';

const termsOf = ({ offerType, price, priceMin, priceMax, partsIncluded, taxStatus, ...offer }: JobPoolOffer) =>
  keyOf([offerType, price, priceMin, priceMax, partsIncluded, taxStatus, offer.estimatedDays, offer.warrantyDays]);

/** Takes an offer at the price that the poster has seen. The server knows it by its id only, and it may be revised. */
export async function selectSeenOffer(pool: JobPoolRepository, leadId: string, seen: JobPoolOffer): Promise<void> {
  const { offers } = await pool.leadDetail(leadId);
  const now = offers.find(({ id }) => id === seen.id);
  if (now && termsOf(now) !== termsOf(seen)) {
    throw new MessageError('Bu teklif az önce değişti. Yeni hâline bakıp tekrar seçin.');
  }
  await pool.selectOffer(leadId, seen.id);
}
