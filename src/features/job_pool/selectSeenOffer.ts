/*
 * Reads the lead again just before selecting and refuses if the terms of the offer no longer match
 * those the poster saw.
 */
import type { JobPoolOffer } from '~/domain/entities/JobPoolOffer';
import { JobPoolOfferInput } from '~/domain/entities/JobPoolOfferInput';
import type { JobPoolRepository } from '~/domain/repositories/JobPoolRepository';
import { offerChanged } from '~/features/offers/OwnOffer';

/** Takes an offer as the poster has seen it. */
export async function selectSeenOffer(pool: JobPoolRepository, leadId: string, seen: JobPoolOffer): Promise<void> {
  const { offers } = await pool.leadDetail(leadId);
  const latest = offers.find(({ id }) => id === seen.id);
  const { termsOf } = JobPoolOfferInput;
  // An offer missing from the fresh list is not stopped here; the request goes out and the server
  // answers.
  if (latest && termsOf(latest) !== termsOf(seen)) throw offerChanged();
  await pool.selectOffer(leadId, seen.id);
}
