/*
 * Sums up the workshop's own offer in a tile, with the status in the title and the terms in one
 * line below.
 */
import { joined } from '~/core/utils/joined';
import { JobPoolOffer } from '~/domain/entities/JobPoolOffer';
import { ListTile } from '~/ui/ListTile';

/** What the workshop has offered. */
export function MyOfferTile({ offer }: { offer: JobPoolOffer }) {
  const { partsIncluded, warrantyDays, message } = offer;
  // The flag partsIncluded has three states: true and false each add their words, while undefined
  // adds none. A warranty of 0 days is still listed.
  const terms = [
    JobPoolOffer.offerTypeTr(offer),
    JobPoolOffer.priceSummary(offer),
    partsIncluded === true && 'Parça dahil',
    partsIncluded === false && 'Parça hariç',
    warrantyDays !== undefined && `${warrantyDays} gün garanti`,
    message,
  ];
  return <ListTile title={`Teklifiniz: ${JobPoolOffer.statusTr(offer)}`} subtitle={joined(terms, ' • ')} />;
}
