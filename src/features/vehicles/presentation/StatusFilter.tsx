/*
 * Draws a row of chips that choose one order status or all of them. The parent holds the choice,
 * with undefined for all.
 */
import { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';
import { Chip } from '~/ui/Chip';
import classes from './VehicleSearchScreen.module.css';

/**
 * Also the order of the chips. The literal types let each name index ServiceOrderStatus.
 */
const OFFERED = ['inProgress', 'waitingParts', 'waitingCustomerApproval', 'ready', 'delivered'] as const;

interface StatusFilterProps {
  value: ServiceOrderStatus | undefined;
  onChanged: (status: ServiceOrderStatus | undefined) => void;
}

export function StatusFilter({ value, onChanged }: StatusFilterProps) {
  // A second tap on the chosen status gives undefined, just like a tap on the first chip.
  return (
    <div className={classes.filters}>
      <Chip label="Tümü" selected={!value} onTap={() => onChanged(undefined)} />
      {OFFERED.map((status) => (
        <Chip
          key={status}
          label={ServiceOrderStatus[status].label}
          selected={status === value}
          onTap={() => onChanged(status === value ? undefined : status)}
        />
      ))}
    </div>
  );
}
