/*
 * Shows four cards: orders due today, open orders, unpaid orders and the month's revenue. Each
 * number comes from the server's summary if there is one and is otherwise counted from the phone's
 * orders. A tap opens a sheet with the orders that the phone knows, beside the total that the card
 * shows.
 */
import build from 'icon:build';
import localShipping from 'icon:local_shipping';
import payments from 'icon:payments';
import trendingUp from 'icon:trending_up';
import { useWatch } from '~/core/container';
import { useToday } from '~/core/data/useNow';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils, MONTHS } from '~/core/utils/FormatUtils';
import type { MobileSummary } from '~/domain/entities/MobileSummary';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { WeeklyTrend } from '~/domain/entities/WeeklyTrend';
import { StatCard } from '~/shared/widgets/StatCard';
import { StatGrid } from '~/shared/widgets/StatGrid';
import { monthFigures } from '../monthFigures';
import type { ReportedOrders } from '../reportedOrders';
import { weeklyTrendProvider } from '../weeklyTrendProvider';
import { type ListedOrders, showOrdersSheet } from './showOrdersSheet';

interface ScorecardProps {
  orders: ReportedOrders;
  summary?: MobileSummary;
}

/** The four figures that matter most, each with its orders behind it. */
export function Scorecard({ orders, summary }: ScorecardProps) {
  const context = useAppContext();
  // Names the month in the title of the last sheet. MONTHS starts at 0 and calendar months at 1,
  // so March is MONTHS[2].
  const today = useToday();
  // Until the trend is there, the two cards that use it are drawn without bars.
  const trend = useWatch(weeklyTrendProvider, ({ value }) => value);
  // The three counts are taken from one source as a set, so they never mix server and phone. On
  // the phone, unpaid is undefined when some order has no known price; the card then shows a dash
  // and cannot be tapped.
  const { open, dueToday, unpaid } = summary?.dashboard ?? {
    open: orders.open.length,
    dueToday: orders.dueToday.length,
    unpaid: orders.unpaid?.length,
  };
  // Here the mix is by field: what the server leaves out is added up from the phone's orders. The
  // list behind this figure leaves out orders such as canceled ones, to agree with the count.
  const month = monthFigures(orders.month, summary?.month);
  // Gives back a handler, so that no sheet opens during rendering. The total is the figure on the
  // card, which lets the sheet say that it lists only 3 of 40.
  const list = (listed: ListedOrders) => () => void showOrdersSheet(context, listed);
  return (
    <StatGrid columns={4}>
      <StatCard
        title="Bugün Teslim Edilecekler"
        value={String(dueToday)}
        icon={localShipping}
        color={rvTokens.textPrimary}
        onTap={list({ title: 'Bugün Teslim Edilecekler', orders: orders.dueToday, total: dueToday })}
      />
      <StatCard
        title="Açık İş Emirleri"
        value={String(open)}
        icon={build}
        color={SignalColor.orange}
        bars={trend && WeeklyTrend.orderCounts(trend)}
        barsCaption="Gelen iş · son 8 hafta"
        onTap={list({ title: 'Açık İş Emirleri', orders: orders.open, total: open })}
      />
      <StatCard
        title="Ödeme Bekleyenler"
        value={String(unpaid ?? '—')}
        icon={payments}
        color={SignalColor.red}
        onTap={
          orders.unpaid &&
          list({
            title: 'Ödeme Bekleyenler',
            orders: orders.unpaid,
            total: unpaid ?? orders.unpaid.length,
            toPayment: true,
          })
        }
      />
      <StatCard
        highlighted
        title="Aylık Ciro Tahmini"
        value={FormatUtils.tl(month.revenue)}
        icon={trendingUp}
        color={SignalColor.green}
        bars={trend && WeeklyTrend.revenues(trend)}
        barsCaption="Gelen işlerin tutarı · son 8 hafta"
        onTap={list({
          title: `${MONTHS[today.month - 1]} Ayı İş Emirleri`,
          orders: orders.month.filter(ServiceOrder.counts),
          total: month.count,
        })}
      />
    </StatGrid>
  );
}
