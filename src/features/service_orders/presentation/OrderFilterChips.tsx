/*
 * Shows the filters of the order list as a row of chips: three general ones, then one for each
 * status. The chosen value is held by the parent, and a tap only reports the next one. Tapping a
 * chosen status again goes back to all orders, while the general chips don't toggle.
 */
import { useEffect, useRef } from 'react';
import { enumValues } from '~/core/utils/enums';
import { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';
import { Chip } from '~/ui/Chip';
import type { OrderFilter } from '../OrderFilter';
import classes from './ServiceOrdersListScreen.module.css';

const STATUSES = enumValues(ServiceOrderStatus);

interface OrderFilterChipsProps {
  value: OrderFilter;
  onChanged: (filter: OrderFilter) => void;
}

export function OrderFilterChips({ value, onChanged }: OrderFilterChipsProps) {
  const row = useRef<HTMLDivElement>(null);
  // An address may have chosen a status whose chip stands outside.
  useEffect(() => {
    // Runs after rendering, so the new chip is already marked as pressed. General filters aren't
    // keys of the enum and cause no scrolling; neither does a chip that is fully visible, thanks
    // to "nearest".
    const chosen = value in ServiceOrderStatus && row.current?.querySelector('[aria-pressed="true"]');
    if (chosen) chosen.scrollIntoView({ block: 'nearest', inline: 'nearest' });
  }, [value]);
  const chip = (filter: OrderFilter, label: string, dataKey?: string) => (
    <Chip label={label} selected={value === filter} onTap={() => onChanged(filter)} dataKey={dataKey} />
  );
  return (
    <div ref={row} className={classes.filters}>
      {chip('open', 'Açık İşler')}
      {chip('dueToday', 'Bugün Teslim', 'orders-due-today')}
      {chip('all', 'Tümü')}
      {STATUSES.map((status) => (
        <Chip
          key={status}
          label={ServiceOrderStatus[status].label}
          selected={value === status}
          onTap={() => onChanged(value === status ? 'all' : status)}
        />
      ))}
    </div>
  );
}
