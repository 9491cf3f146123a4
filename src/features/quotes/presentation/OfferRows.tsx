/*
 * Lists an offer's terms as label and value rows. Type and parts are always stated; the other rows
 * appear only if the offer has something to say there.
 */
import { QuoteMediaInfo } from '~/domain/entities/quote_center/QuoteMediaInfo';
import { QuoteOffer } from '~/domain/entities/quote_center/QuoteOffer';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { quoteSlotLabel } from '../quoteLabels';

/** What an offer says beside its price. */
export function OfferRows({ offer }: { offer: QuoteOffer }) {
  // The price isn't taken from the offer here, so showing it, and deciding who may see it, is up
  // to the parent.
  const { slotAt, partsIncluded, warrantyDays, note, media } = offer;
  const duration = QuoteOffer.durationLabel(offer);
  // The warranty is compared with undefined, so 0 days still shows as "0 gün", while an empty note
  // shows no row. Media without a length label reads "Eklendi".
  return (
    <>
      <InfoRow label="Tip" value={QuoteOffer.typeLabelTr(offer)} />
      {duration && <InfoRow label="Tahmini süre" value={duration} />}
      {slotAt && <InfoRow label="İlk uygun saat" value={quoteSlotLabel(slotAt)} />}
      <InfoRow label="Parça" value={partsIncluded ? 'Dahil' : 'Dahil değil'} />
      {warrantyDays !== undefined && <InfoRow label="Garanti" value={`${warrantyDays} gün`} />}
      {note && <InfoRow label="Not" value={note} />}
      {media && (
        <div data-key="quote-offer-media">
          <InfoRow
            label={QuoteMediaInfo.isVideo(media) ? 'Görüntülü not' : 'Sesli not'}
            value={QuoteMediaInfo.lengthLabel(media) ?? 'Eklendi'}
          />
        </div>
      )}
    </>
  );
}
