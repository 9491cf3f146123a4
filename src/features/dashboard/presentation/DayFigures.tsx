/*
 * Shows five counts of the day as a row of cards, drawn from one fixed table. Each entry names the
 * field of `counts` it reads and, if there is one, the filtered order list a tap leads to. To add
 * or change a figure, the table is the place; the component only walks through it.
 */
import checkCircle from 'icon:check_circle';
import localShipping from 'icon:local_shipping';
import login from 'icon:login';
import manufacturing from 'icon:manufacturing';
import pendingActions from 'icon:pending_actions';
import { useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { type AccentColor, SignalColor } from '~/core/theme/SignalColor';
import { StatCard } from '~/shared/widgets/StatCard';
import { StatGrid } from '~/shared/widgets/StatGrid';
import type { DayCounts } from '../countOrders';

interface DayFigure {
  /**
   * Also the React key of the card, so no two figures may share a title.
   */
  readonly title: string;
  /**
   * Bound to the fields of `DayCounts`, so a renamed count is caught by the type check and does
   * not show as 'undefined'.
   */
  readonly count: keyof DayCounts;
  readonly icon: string;
  readonly color: AccentColor;
  /** The list of these orders. */
  readonly opens?: string;
  readonly dataKey?: string;
}

/**
 * The order here is the order on the page, and the five entries fill the grid's `columns={5}`. A
 * sixth would begin a new row.
 */
const FIGURES: readonly DayFigure[] = [
  {
    title: 'Bugün Gelenler',
    count: 'intakeToday',
    icon: login,
    color: SignalColor.blue,
    dataKey: 'dashboard-stat-today-in',
  },
  {
    title: 'Teslime Hazır',
    count: 'ready',
    icon: checkCircle,
    color: SignalColor.green,
    opens: '/orders?durum=ready',
  },
  {
    title: 'Parça Bekleyenler',
    count: 'waitingParts',
    icon: manufacturing,
    color: SignalColor.amber,
    opens: '/orders?durum=waitingParts',
  },
  {
    title: 'Onay Bekleyenler',
    count: 'waitingApproval',
    icon: pendingActions,
    color: SignalColor.orange,
    opens: '/orders?durum=waitingCustomerApproval',
  },
  {
    title: 'Bugün Teslim Edilecekler',
    count: 'dueToday',
    icon: localShipping,
    color: rvTokens.textPrimary,
    opens: '/orders?teslim=bugun',
  },
];

export function DayFigures({ counts }: { counts: DayCounts }) {
  const router = useRouter();
  // With `waitingParts` at 1, the third card shows '1' and a tap goes to
  // `/orders?durum=waitingParts`. An entry without `opens` gets no handler at all, so its card
  // can't be tapped.
  return (
    <StatGrid columns={5}>
      {FIGURES.map(({ title, count, icon, color, opens, dataKey }) => (
        <StatCard
          key={title}
          title={title}
          value={String(counts[count])}
          icon={icon}
          color={color}
          onTap={opens === undefined ? undefined : () => router.go(opens)}
          dataKey={dataKey}
        />
      ))}
    </StatGrid>
  );
}
