/*
 * Asks for a last confirmation before an offer is chosen and hands the answer back through the
 * layer the dialog stands in. The chips only set local state, so nothing leaves the dialog until
 * the confirm button closes the layer with the current reason. The quote gives the reasons and
 * whether the price is monthly; the offer gives the name and the price.
 */
import { useState } from 'react';
import { useLayer } from '~/core/router';
import type { QuoteDetail } from '~/domain/entities/customer_quotes/QuoteDetail';
import type { QuoteOffer } from '~/domain/entities/customer_quotes/QuoteOffer';
import { Chip } from '~/ui/Chip';
import { ConfirmDialog } from '~/ui/ConfirmDialog';
import { isMonthly } from '../quoteStanding';
import { offerPrice } from '../quoteTexts';
import classes from './quotes.module.css';

/**
 * An object without a reason still means yes: the reason is optional, so callers must test for the
 * object and not for what is in it.
 */
export interface AcceptedOffer {
  /** Why this one, by its key. */
  readonly reason?: string;
}

/** Asks before the workshop learns who the customer is. Closed without an answer, nothing is chosen. */
export function AcceptOfferDialog({ quote, offer }: { quote: QuoteDetail; offer: QuoteOffer }) {
  const { close } = useLayer<AcceptedOffer>();
  // Holds the key of one chip at most. A tap on another chip replaces it, and a tap on the
  // selected chip sets it back to undefined.
  const [reason, setReason] = useState<string>();
  const { selectionReasons } = quote;
  return (
    <ConfirmDialog
      title={`${offer.businessName ?? 'Bu işletme'} seçilsin mi?`}
      confirmLabel="Seç"
      onConfirmed={() => close({ reason })}
    >
      <p>Teklif: {offerPrice(offer, isMonthly(quote))}. Seçince adın ve telefonun bu işletmeyle paylaşılır.</p>
      {selectionReasons.length > 0 && (
        <div className={classes.reasons}>
          <p>Neden bu teklif? (isteğe bağlı)</p>
          <div className={classes.row}>
            {selectionReasons.map(({ key, label }) => (
              <Chip
                key={key}
                label={label}
                selected={key === reason}
                onTap={() => setReason(key === reason ? undefined : key)}
              />
            ))}
          </div>
        </div>
      )}
    </ConfirmDialog>
  );
}
