/*
 * Shows the number of vehicles and of services and, for those who see amounts, the turnover.
 */
import build from 'icon:build';
import car from 'icon:directions_car';
import payments from 'icon:payments';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { sumOf } from '~/core/utils/sumOf';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { StatCard } from '~/shared/widgets/StatCard';
import classes from './CustomerFigures.module.css';

interface CustomerFiguresProps {
  vehicleCount: number;
  orders: readonly ServiceOrder[];
  seesAmounts: boolean;
}

export function CustomerFigures({ vehicleCount, orders, seesAmounts }: CustomerFiguresProps) {
  // The turnover runs over every order, while the number of services takes only those that
  // `ServiceOrder.counts` accepts. The two can differ: a canceled order with 100 paid adds 100
  // here and nothing to the count.
  const turnover = sumOf(orders.map(ServiceOrder.revenueAmount));
  return (
    <div className={classes.row}>
      <StatCard title="Araç" value={String(vehicleCount)} icon={car} color={SignalColor.blue} />
      <StatCard
        title="Servis"
        value={String(orders.filter(ServiceOrder.counts).length)}
        icon={build}
        color={SignalColor.orange}
      />
      {seesAmounts && (
        <StatCard title="Toplam Ciro" value={FormatUtils.tl(turnover)} icon={payments} color={SignalColor.green} />
      )}
    </div>
  );
}
