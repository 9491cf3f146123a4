import { FormatUtils, WEEKDAYS } from '~/core/utils/FormatUtils';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { joined } from '~/core/utils/joined';
import type { Moment } from '~/core/utils/moment';
import { QuoteVehicle } from '~/domain/entities/quote_center/QuoteVehicle';

const lira = (amount: number, upTo?: number) =>
  upTo === undefined ? FormatUtils.tl(amount) : `${FormatUtils.tl(amount)} – ${FormatUtils.tl(upTo)}`;

/** "6 Ocak Pazartesi 09:30" */
export const quoteSlotLabel = (t: Moment): string =>
  `${FormatUtils.dayMonth(t)} ${WEEKDAYS[IstanbulTime.day(t).dayOfWeek - 1]} ${FormatUtils.time(t)}`;

/** "₺1.250 – ₺1.500 (KDV dahil)" */
export const appointmentAmountLabel = (amount: number, upTo?: number): string => `${lira(amount, upTo)} (KDV dahil)`;

interface QuotedAmount {
  readonly quotedAmount?: number;
  readonly quotedAmountMax?: number;
  readonly amountVisible: boolean;
  readonly offerType: string;
}

/** What an offer costs, as far as the member may know. */
export function quoteAmountLabel({ quotedAmount, quotedAmountMax, amountVisible, offerType }: QuotedAmount): string {
  if (offerType === 'onsite_assessment') return 'Fiyatı aracı görünce verirsiniz';
  if (!amountVisible || quotedAmount === undefined) return '—';
  return lira(quotedAmount, offerType === 'range' ? quotedAmountMax : undefined);
}

/** The price that the customer has accepted, as far as the member may know. */
export function agreedAmountLabel(offer: QuotedAmount, mayView: boolean): string {
  const { quotedAmount, quotedAmountMax, amountVisible, offerType } = offer;
  if (!mayView || !amountVisible || quotedAmount === undefined) return '—';
  return appointmentAmountLabel(quotedAmount, offerType === 'range' ? quotedAmountMax : undefined);
}

/** A place in a car park is paid by the month. */
export const quoteMonthlyPriceTrade = (tradeKey: string | undefined): boolean => tradeKey === 'otopark';

/** "Fiat Egea 2019 · 34 *** 12" */
export const quoteVehicleLine = (vehicle: QuoteVehicle, plateMasked?: string): string =>
  joined([QuoteVehicle.title(vehicle), plateMasked]);

interface TitledRequest {
  readonly tradeLabel?: string;
  readonly district?: string;
  readonly city?: string;
}

/** "Kaportacı · Ümraniye" */
export const quoteTitleLine = ({ tradeLabel, district, city }: TitledRequest): string =>
  joined([tradeLabel, district ?? city]);
