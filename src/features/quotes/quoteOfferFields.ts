import { fromIstanbulWall } from '~/core/utils/fromIstanbulWall';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import type { QuoteRequestDetail } from '~/domain/entities/quote_center/QuoteRequestDetail';
import { quoteMonthlyPriceTrade } from './quoteLabels';

/** Where the customer wants one price, it can only go down from the one that they have heard. */
export const mostQuotedAmount = ({ priceAsk, myOffer }: QuoteRequestDetail): number | undefined =>
  priceAsk && myOffer?.amountVisible ? myOffer.quotedAmount : undefined;

interface AmountLabels {
  readonly fixed: string;
  readonly discounted: string;
  readonly least: string;
  readonly most: string;
}

const MONTHLY: AmountLabels = {
  fixed: 'Aylık ücret (KDV dahil)',
  discounted: 'İndirimli aylık ücret (KDV dahil)',
  least: 'En düşük aylık ücret (KDV dahil)',
  most: 'En yüksek aylık ücret (KDV dahil)',
};

const ONCE: AmountLabels = {
  fixed: 'Tutar (KDV dahil, ₺)',
  discounted: 'İndirimli fiyat (KDV dahil, ₺)',
  least: 'Alt tutar (KDV dahil, ₺)',
  most: 'Üst tutar (KDV dahil, ₺)',
};

export const quoteAmountLabels = ({ tradeKey }: QuoteRequestDetail): AmountLabels =>
  quoteMonthlyPriceTrade(tradeKey) ? MONTHLY : ONCE;

/** A time of day tomorrow, as Istanbul counts the days. */
export function tomorrowAt(hour: number): Temporal.Instant {
  const { year, month, day } = IstanbulTime.today();
  return fromIstanbulWall(year, month, day + 1, hour, 0);
}
