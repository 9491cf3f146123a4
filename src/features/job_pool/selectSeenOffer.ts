import type { JobPoolOffer } from '~/domain/entities/JobPoolOffer';
import type { JobPoolRepository } from '~/domain/repositories/JobPoolRepository';
import { offerChanged } from '~/features/offers/OwnOffer';
import { poolOfferTerms } from './poolOfferTerms';

/** Takes an offer as the poster has seen it. */
export async function selectSeenOffer(pool: JobPoolRepository, leadId: string, seen: JobPoolOffer): Promise<void> {
  const { offers } = await pool.leadDetail(leadId);
  const latest = offers.find(({ id }) => id === seen.id);
  if (latest && poolOfferTerms(latest) !== poolOfferTerms(seen)) throw offerChanged();
  await pool.selectOffer(leadId, seen.id);
}
