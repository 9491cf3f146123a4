import { joined } from '~/core/utils/joined';
import { searchForm } from '~/core/utils/searchForm';
import type { WorkPriceChange, WorkPriceList, WorkPriceRow } from '~/domain/entities/WorkPriceList';
import { numbers } from '~/ui/form/numbers';
import { formatTrPrice, parseTrPrice } from './trPrice';

export function findWork(rows: readonly WorkPriceRow[], search: string): readonly WorkPriceRow[] {
  const wanted = searchForm(search);
  return rows.filter(({ name }) => searchForm(name).includes(wanted));
}

/** Whoever can't see the prices would write over them. */
export const canEditPrices = ({ canSeePrices, canEdit }: WorkPriceList): boolean => canSeePrices && canEdit;

export function priceNotice({ canSeePrices, canEdit }: WorkPriceList): string | undefined {
  if (!canSeePrices) {
    return 'Tutarları görme yetkiniz kapalı. İş kalemi fiyatlarını düzenlemek için «Tutarları görme» ve «Fiyat belirleme ve değiştirme» yetkileri gerekir.';
  }
  if (canEdit) return undefined;
  return 'Fiyatları değiştirmek için «Fiyat belirleme ve değiştirme» yetkisi gerekir. Yetki için işletme sahibinize başvurun.';
}

export const workDetails = ({ tradeLabel, unit, defaultMinutes, isPlatform, isHidden }: WorkPriceRow): string =>
  joined([
    tradeLabel,
    unit,
    defaultMinutes !== undefined && `${defaultMinutes} dk`,
    !isPlatform && 'kendi kaleminiz',
    isHidden && 'önerilerde gizli',
  ]);

export const shownPrice = ({ canSeePrices }: WorkPriceList, { price }: WorkPriceRow): string =>
  canSeePrices && price !== undefined ? `${formatTrPrice(price)} TL` : '—';

interface TypedPrice {
  readonly price: string;
  readonly minutes: string;
  readonly isSuggested: boolean;
}

/** None when a field holds something else than what it is for. */
export function priceChange({ id, isPlatform }: WorkPriceRow, typed: TypedPrice): WorkPriceChange | undefined {
  const price = parseTrPrice(typed.price);
  const defaultMinutes = numbers.whole.read(typed.minutes);
  const isPrice = !typed.price.trim() || (price ?? -1) >= 0;
  const isDuration = !typed.minutes.trim() || (defaultMinutes ?? 0) >= 1;
  if (!isPrice || !isDuration) return undefined;
  return { id, price, defaultMinutes, isHidden: isPlatform ? !typed.isSuggested : undefined };
}
