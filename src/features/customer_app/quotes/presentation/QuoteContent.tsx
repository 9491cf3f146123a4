import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import type { QuoteDetail } from '~/domain/entities/customer_quotes/QuoteDetail';
import { Note } from '~/ui/Note';
import { QuotePhotos } from './QuotePhotos';
import classes from './quotes.module.css';

/** What the customer has written, and what others have paid for the like. */
export function QuoteContent({ quote }: { quote: QuoteDetail }) {
  const { summary, vehicleTitle, tradeDetails, description, photoIds, priceHintLow, priceHintHigh } = quote;
  const vehicle = joined([summary.plateDisplay, vehicleTitle]);
  const hasHint = priceHintLow !== undefined && priceHintHigh !== undefined;
  return (
    <>
      {(vehicle || tradeDetails.length > 0) && (
        <div>
          {vehicle && <p>{vehicle}</p>}
          {tradeDetails.map(({ label, value }) => (
            <Note key={`${label}: ${value}`}>
              {label}: {value}
            </Note>
          ))}
        </div>
      )}
      {description && <p className={classes.typed}>{description}</p>}
      {photoIds.length > 0 && <QuotePhotos id={summary.id} photoIds={photoIds} />}
      {hasHint && (
        <Note>
          Bu ilde bu iş için son teklifler genelde {FormatUtils.tl(priceHintLow)} - {FormatUtils.tl(priceHintHigh)}{' '}
          arasında.
        </Note>
      )}
    </>
  );
}
