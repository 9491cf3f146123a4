import requestQuote from 'icon:request_quote';
import type { ReactNode } from 'react';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { QuoteOffer } from '~/domain/entities/quote_center/QuoteOffer';
import type { QuoteRequestDetail } from '~/domain/entities/quote_center/QuoteRequestDetail';
import { RvPill } from '~/shared/widgets/RvPill';
import { RvSplitWrap } from '~/shared/widgets/RvSplitWrap';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { quoteAmountLabel, quoteMonthlyPriceTrade } from '../quoteLabels';
import { OfferRows } from './OfferRows';
import classes from './QuoteRequestParts.module.css';

interface QuoteOfferTermsProps {
  request: QuoteRequestDetail;
  offer: QuoteOffer;
  /** Below what it says. */
  children?: ReactNode;
}

/** What the workshop has offered. */
export function QuoteOfferTerms({ request, offer, children }: QuoteOfferTermsProps) {
  const { amountVisible, discountedFrom } = offer;
  const hasPrice = offer.offerType !== 'onsite_assessment' && amountVisible;
  const isMonthly = hasPrice && offer.quotedAmount !== undefined && quoteMonthlyPriceTrade(request.tradeKey);
  const color = QuoteOffer.isActive(offer) ? SignalColor.amber : SignalColor.slate;
  return (
    <SectionCard title="Teklifiniz" icon={requestQuote} dataKey="quote-my-offer">
      <RvSplitWrap>
        <p className={classes.amount} data-key="quote-my-offer-amount">
          {quoteAmountLabel(offer) + (isMonthly ? ' / ay' : '')}
        </p>
        <RvPill label={QuoteOffer.statusLabelTr(offer)} color={color} />
      </RvSplitWrap>
      {hasPrice && <p className={classes.muted}>KDV dahil</p>}
      {amountVisible && discountedFrom !== undefined && (
        <p className={classes.firstPrice} data-key="quote-my-offer-first-price">
          {`İlk fiyatınız: ${FormatUtils.tl(discountedFrom)}`}
        </p>
      )}
      <OfferRows offer={offer} />
      {children}
    </SectionCard>
  );
}
