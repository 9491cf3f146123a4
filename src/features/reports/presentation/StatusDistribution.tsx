/*
 * Draws a bar for each status that has orders, over all times or over a picked range of days. The
 * range is state of this component and steers both sources: it chooses the summary asked of the
 * server and filters the phone's orders. The server's counts win where they are known. A tap on a
 * row lists the orders that the phone has in that status and range.
 */
import barChart from 'icon:bar_chart';
import chevronRight from 'icon:chevron_right';
import clear from 'icon:close';
import dateRange from 'icon:date_range';
import { useMemo, useState } from 'react';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { DateRange } from '~/core/utils/DateRange';
import { enumValues } from '~/core/utils/enums';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';
import { mobileSummaryProvider } from '~/features/providers/mobileSummary';
import { statusColor } from '~/shared/statusStyles';
import { TourKeys } from '~/shared/tours/TourKeys';
import { TourTarget } from '~/shared/tours/TourTarget';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { Icon } from '~/ui/Icon';
import { pickDateRange } from '~/ui/pickDateRange';
import { Text } from '~/ui/Text';
import { takenIn } from '../reportedOrders';
import classes from './StatusDistribution.module.css';
import { showOrdersSheet } from './showOrdersSheet';

/** How many orders are in each status, of all times or of some days. */
export function StatusDistribution({ orders }: { orders: readonly ServiceOrder[] }) {
  const context = useAppContext();
  // Undefined means all times, which is also what clearing the filter sets.
  const [range, setRange] = useState<DateRange>();
  // Each range has a summary of its own, so a new range leads to a new request. Until its counts
  // arrive, or if they never do, the rows are counted on the phone.
  const sent = useWatch(mobileSummaryProvider(range), ({ value }) => value?.statusCounts);
  // Filtered again only when the range or the orders change, not on each render.
  const known = useMemo(() => (range ? takenIn(range, orders) : orders), [range, orders]);
  // Serves both as the fallback count and as the list behind a row, so the list may be shorter
  // than a count from the server.
  const ofStatus = (status: ServiceOrderStatus) => known.filter((order) => order.status === status);

  // Once counts were sent, a status missing from them is zero and is not looked up on the phone.
  // With only ready: 5 sent, a single row is drawn, even if the phone knows orders in progress.
  const rows = enumValues(ServiceOrderStatus)
    .map((status) => ({ status, count: sent ? (sent[status] ?? 0) : ofStatus(status).length }))
    .filter(({ count }) => count > 0);
  // The longest bar fills its room and the others follow in proportion: counts of 5 and 2 give
  // 100% and 40%. Without rows this is -Infinity, which does no harm as no bar is drawn then.
  const largest = Math.max(...rows.map(({ count }) => count));
  const days = range && FormatUtils.dateRange(range);

  const pickRange = async () => {
    // The first day on offer is 1 January two years back: on 10 March 2025 that is 1 January 2023.
    // Older orders are counted only without a range.
    const today = IstanbulTime.today();
    const picked = await pickDateRange(context, {
      title: 'Durum dağılımı için tarih aralığı',
      confirm: 'Uygula',
      first: today.with({ month: 1, day: 1 }).subtract({ years: 2 }),
      last: today,
      initial: range,
      opensAt: today,
    });
    // Nothing picked keeps the range as it was. The page may also have gone while the picker was
    // open, hence the look at mounted.
    if (picked && context.mounted) setRange(picked);
  };

  return (
    <SectionCard
      title="Durum Dağılımı"
      icon={barChart}
      trailing={
        <TourTarget tourKey={TourKeys.reportsMonthPicker}>
          <Button variant="text" icon={dateRange} onPressed={() => void pickRange()}>
            {days ?? 'Tüm zamanlar'}
          </Button>
        </TourTarget>
      }
    >
      {range && (
        <div className={classes.clear}>
          <Button variant="text" icon={clear} onPressed={() => setRange(undefined)}>
            Filtreyi temizle
          </Button>
        </div>
      )}
      {rows.length === 0 && <Text color={rvTokens.textSecondary}>Seçili aralıkta iş emri bulunamadı.</Text>}
      {rows.map(({ status, count }) => {
        const { label } = ServiceOrderStatus[status];
        // Names the days in the title of the sheet, as the list there is filtered by them.
        const title = days ? `${label} (${days})` : label;
        return (
          <button
            key={status}
            type="button"
            className={classes.row}
            aria-label={`${label}: ${count}`}
            onClick={() => void showOrdersSheet(context, { title, orders: ofStatus(status), total: count })}
          >
            <span className={classes.label}>{label}</span>
            <span className={classes.course}>
              <span className={classes.room}>
                <span
                  className={classes.bar}
                  style={{ width: `${(count / largest) * 100}%`, background: statusColor(status) }}
                />
              </span>
              <b className={classes.count}>{count}</b>
              <Icon path={chevronRight} size={18} color={rvTokens.textMuted} />
            </span>
          </button>
        );
      })}
    </SectionCard>
  );
}
