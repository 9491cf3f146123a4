/*
 * Turns offers and request summaries into the short Turkish texts that stand on screen. The
 * functions share no state: a time goes through the parser before it is formatted, and the parts
 * of a line go through `joined`, which leaves out what is missing. So a field that is not known
 * costs its own part of the line and no more.
 */
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { parseMoment } from '~/core/utils/parseMoment';
import type { QuoteOffer } from '~/domain/entities/customer_quotes/QuoteOffer';
import type { QuoteSummary } from '~/domain/entities/customer_quotes/QuoteSummary';
import { quotedPrice } from '../activity/appointmentTexts';

/** "01.03.2026 12:30"; none for what is no time. */
export function quoteWhen(time = ''): string | undefined {
  const moment = parseMoment(time);
  return moment && FormatUtils.dateTime(moment);
}

/** "Teklif bekleniyor · 2 teklif · Kadıköy, İstanbul" */
export const quoteLine = ({ statusLabel, offerCount, district, city }: QuoteSummary): string =>
  joined([statusLabel, offerCount > 0 && `${offerCount} teklif`, joined([district, city], ', ')]);

/** "₺2.400 - ₺3.600", for a parking space "₺4.000 / ay" */
export function offerPrice(offer: QuoteOffer, isMonthly: boolean): string {
  const price = quotedPrice(offer);
  // Comes before the monthly suffix, so that an offer without a price does not read "Fiyat
  // sorulunca / ay".
  if (!price) return 'Fiyat sorulunca';
  return isMonthly ? `${price} / ay` : price;
}

/** "Süre: 3 saat · 180 gün garanti · parça dahil · ★ 4,5 (12) · Kadıköy" */
export function offerFacts(offer: QuoteOffer): string {
  const { durationLabel, warrantyDays = 0, partsIncluded, ratingAvg, reviewCount, businessDistrict } = offer;
  return joined([
    durationLabel && `Süre: ${durationLabel}`,
    warrantyDays > 0 && `${warrantyDays} gün garanti`,
    partsIncluded && 'parça dahil',
    ratingAvg !== undefined && `★ ${FormatUtils.oneDecimal(ratingAvg)} (${reviewCount})`,
    businessDistrict,
  ]);
}

const BADGES = { price: 'En uygun fiyat', duration: 'En kısa süre', rating: 'En iyi puan' };

/**
 * The order is that of `BADGES`, and a key without a label is dropped: `['rating', 'speed',
 * 'price']` gives the price badge, then the rating badge.
 */
export const offerBadges = ({ best }: QuoteOffer): string[] =>
  Object.entries(BADGES).flatMap(([key, label]) => (best.includes(key) ? label : []));
