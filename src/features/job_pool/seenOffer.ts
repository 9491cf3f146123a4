import { keyOf } from '~/core/container/keyOf';
import { MessageError } from '~/core/utils/errors';
import type { JobPoolOffer } from '~/domain/entities/JobPoolOffer';
import type { JobPoolOfferInput } from '~/domain/entities/JobPoolOfferInput';
import type { JobPoolRepository } from '~/domain/repositories/JobPoolRepository';

const termsOf = ({ offerType, price, priceMin, priceMax, partsIncluded, taxStatus, ...offer }: JobPoolOffer) =>
  keyOf([offerType, price, priceMin, priceMax, partsIncluded, taxStatus, offer.estimatedDays, offer.warrantyDays]);

/** The server knows an offer by its id only, while somebody else may have revised it. */
function checkTerms(seen: JobPoolOffer, now: JobPoolOffer | undefined): void {
  if (now?.id !== seen.id || termsOf(now) === termsOf(seen)) return;
  throw new MessageError('Bu teklif az önce değişti. Yeni hâline bakıp tekrar deneyin.');
}

/** Takes an offer at the price that the poster has seen. */
export async function selectSeenOffer(pool: JobPoolRepository, leadId: string, seen: JobPoolOffer): Promise<void> {
  const { offers } = await pool.leadDetail(leadId);
  checkTerms(
    seen,
    offers.find(({ id }) => id === seen.id),
  );
  await pool.selectOffer(leadId, seen.id);
}

/** Revises the workshop's own offer, unless a colleague has just done so. */
export async function reviseSeenOffer(
  pool: JobPoolRepository,
  leadId: string,
  seen: JobPoolOffer,
  revised: JobPoolOfferInput,
): Promise<JobPoolOffer> {
  checkTerms(seen, (await pool.leadDetail(leadId)).myOffer);
  return pool.reviseOffer(leadId, revised);
}
