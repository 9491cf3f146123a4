/*
 * Compares this month's revenue and collections with the month before, then breaks the collected
 * money down by payment method and by order. The totals come from monthFigures, which prefers the
 * server's summary to the orders. The list of paid orders is drawn from the orders alone, so it
 * can be shown without a summary.
 */
import payments from 'icon:payments';
import { useMemo } from 'react';
import { useToday } from '~/core/data/useNow';
import { FormatUtils, MONTHS } from '~/core/utils/FormatUtils';
import { sumOf } from '~/core/utils/sumOf';
import type { MobileSummary, MonthCounts } from '~/domain/entities/MobileSummary';
import { PaymentMethod } from '~/domain/enums/PaymentMethod';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Divider } from '~/ui/Divider';
import { monthFigures, paidOf } from '../monthFigures';
import type { ReportedOrders } from '../reportedOrders';
import { type Figure, Figures } from './Figures';
import { GrowthRow } from './GrowthRow';
import classes from './MonthlyCollections.module.css';
import { PaidOrders } from './PaidOrders';

interface MonthlyCollectionsProps {
  orders: ReportedOrders;
  summary?: MobileSummary;
}

/** What the month has brought in, beside the one before. */
export function MonthlyCollections({ orders, summary }: MonthlyCollectionsProps) {
  const month = monthFigures(orders.month, summary?.month);
  const previous = monthFigures(orders.previousMonth, summary?.previousMonth);
  // Filtering and sorting are repeated only when the orders object changes, not on each render.
  const paid = useMemo(() => paidOf(orders.month), [orders]);
  const methods = figuresByMethod(month.byMethod);
  const today = useToday();
  // Months count from 1 and the names from 0, hence the minus 1. In January, going back a month
  // gives 12 and so the name at index 11.
  return (
    <SectionCard title={`Aylık Tahsilat — ${MONTHS[today.month - 1]}`} icon={payments}>
      <GrowthRow label="Ciro (tahmini)" current={month.revenue} previous={previous.revenue} />
      <GrowthRow label="Tahsil edilen" current={month.collected} previous={previous.collected} />
      <Figures rows={figuresOf(month, previous.count)} />
      <p className={classes.comparison}>Karşılaştırma: {MONTHS[today.subtract({ months: 1 }).month - 1]} ayı</p>
      {methods.length > 0 && (
        <>
          <Divider height={24} />
          <h3 className={classes.heading}>Ödeme Yöntemi Dağılımı</h3>
          <Figures rows={methods} />
        </>
      )}
      {paid.length > 0 && (
        <>
          <Divider height={24} />
          <h3 className={classes.heading}>Bu Ay Araç Bazlı Tahsilat</h3>
          <PaidOrders orders={paid} />
        </>
      )}
    </SectionCard>
  );
}

function figuresOf({ count, revenue, collected }: MonthCounts, previousCount: number): Figure[] {
  // With no orders the average is left out, as it would divide by 0. Revenue of 3000 over 4 orders
  // gives 750.
  const average: Figure[] =
    count > 0 ? [['Ortalama emir tutarı', FormatUtils.tl(sumOf([revenue && revenue / count]))]] : [];
  // What is pending is revenue less collections: 3000 and 2200 leave 800. A missing amount is
  // passed to sumOf as undefined, because negating it first would give NaN.
  return [
    ['Bekleyen', FormatUtils.tl(sumOf([revenue, collected && -collected]))],
    ['İş emri sayısı', `${count} (geçen ay ${previousCount})`],
    ...average,
  ];
}

/**
 * Puts the method with the largest sum first. The cast is needed because Object.entries types its
 * keys as plain strings.
 */
const figuresByMethod = (byMethod: MonthCounts['byMethod']): Figure[] =>
  (Object.entries(byMethod) as [PaymentMethod, number][])
    .sort(([, a], [, b]) => b - a)
    .map(([method, paid]) => [PaymentMethod[method].label, FormatUtils.tl(paid)]);
