import { FormatUtils } from '~/core/utils/FormatUtils';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { filledText, listOf, onlyObject } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { sentItems } from './IndustrialSite';

/** A service whose prices are compared across the region. */
export interface PriceBenchmarkKey {
  readonly key: string;
  readonly label: string;
}

const FRESH_SECONDS = 180 * 24 * 60 * 60;

export const priceBenchmarkKeysFromJson = (body: unknown): PriceBenchmarkKey[] =>
  listOf(sentItems(body), (element) => {
    const json = onlyObject(element);
    const [key, label] = [filledText(json?.key), filledText(json?.label)];
    return key && label ? { key, label } : undefined;
  });

/** Why the workshop's prices are not part of the region's, if they are not. */
export function pricesFreshnessText(
  confirmedAt: Moment | undefined,
  hasBenchmarkPrices: boolean,
  now: Temporal.Instant,
  isKept: boolean,
): string | undefined {
  if (!isKept || !hasBenchmarkPrices) return undefined;
  if (!confirmedAt) return 'Fiyatlarınız henüz onaylanmadı; bölge fiyat bilgisine katılmıyor.';
  const age = Math.trunc((now.epochMilliseconds - IstanbulTime.instant(confirmedAt).epochMilliseconds) / 1000);
  if (age <= FRESH_SECONDS) return undefined;
  return `Fiyatlarınız en son ${FormatUtils.date(confirmedAt)} tarihinde onaylandı. 6 aydan eski fiyatlar bölge fiyat bilgisine katılmaz.`;
}
