import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { turkishNumber } from '~/core/utils/turkishNumber';
import { distanceLabel } from '~/domain/entities/distanceLabel';
import type { PartGroup } from '~/domain/entities/PartGroup';
import type { SupplierOffer } from '~/domain/entities/SupplierOffer';

export const PICK_UP_NOTE = 'Parçacı kabul edince ve parça hazır olunca bildirim gelir; gidip teslim alırsınız.';
export const SUPPLIER_GREETING = 'Merhaba, Ravelo üzerinden ulaşıyorum.';

const liraAndKurus = turkishNumber({ least: 2, most: 2 });

/** "1.250 TL", "1.250,50 TL" */
export const partsPrice = (amount: number): string =>
  `${Number.isInteger(amount) ? FormatUtils.count(amount) : liraAndKurus(amount)} TL`;

const distanceOf = ({ distanceKm, proximity }: SupplierOffer) => distanceLabel(distanceKm, proximity);

/** None where there is nothing to compare. */
export function bestOfferText({ offers: [best, ...others] }: PartGroup): string | undefined {
  if (!best || others.length === 0) return undefined;
  return `En uygun: ${partsPrice(best.price)} — ${joined([best.supplierName, distanceOf(best)])}`;
}

export function priceRangeText({ offers }: PartGroup): string | undefined {
  const [lowest, highest] = [offers[0], offers.at(-1)];
  if (!lowest || !highest || lowest === highest) return undefined;
  if (lowest.price === highest.price) return `${offers.length} parçacıda aynı fiyat: ${partsPrice(lowest.price)}`;
  return `${offers.length} parçacıda ${partsPrice(lowest.price)} – ${partsPrice(highest.price)}`;
}

/** What the same part costs elsewhere. */
export function comparisonText(offers: readonly SupplierOffer[]): string | undefined {
  if (offers.length === 0) return undefined;
  const told = offers.map((offer) => {
    const place = offer.stock < 1 ? `${distanceOf(offer)}, stokta yok` : distanceOf(offer);
    return joined([offer.supplierName, partsPrice(offer.price), `(${place})`], ' ');
  });
  return `Bu parça diğer parçacılarda: ${told.join(', ')}`;
}

export const supplierOrderWhatsAppText = (reference: string): string =>
  `Merhaba, Ravelo üzerinden gönderdiğim ${reference} parça talebim hakkında yazıyorum.`;

export const stockText = (stock: number): string => (stock < 1 ? 'Stokta yok' : `Stok: ${stock}`);
