import { rvTokens } from '~/core/theme/RaveloTokens';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { QuoteDetail } from '~/domain/entities/customer_quotes/QuoteDetail';
import { Text } from '~/ui/Text';
import { QuotePhotos } from './QuotePhotos';
import classes from './quotes.module.css';

/** What the customer has written, and what others have paid for the like. */
export function QuoteContent({ quote }: { quote: QuoteDetail }) {
  const { summary, vehicleTitle, tradeDetails, description, photoIds, priceHintLow, priceHintHigh } = quote;
  const vehicle = [summary.plateDisplay, vehicleTitle].filter(Boolean).join(' · ');
  const hasHint = priceHintLow !== undefined && priceHintHigh !== undefined;
  return (
    <>
      {(vehicle || tradeDetails.length > 0) && (
        <div>
          {vehicle && <p>{vehicle}</p>}
          {tradeDetails.map(({ label, value }) => (
            <Text key={`${label}: ${value}`} size={13} color={rvTokens.textSecondary}>
              {label}: {value}
            </Text>
          ))}
        </div>
      )}
      {description && <p className={classes.typed}>{description}</p>}
      {photoIds.length > 0 && <QuotePhotos id={summary.id} photoIds={photoIds} />}
      {hasHint && (
        <Text size={13} color={rvTokens.textSecondary}>
          Bu ilde bu iş için son teklifler genelde {FormatUtils.tl(priceHintLow)} - {FormatUtils.tl(priceHintHigh)}{' '}
          arasında.
        </Text>
      )}
    </>
  );
}
