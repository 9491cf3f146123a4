/*
 * Draws the dated steps of one supplier order as an ordered list in a card. The order entity works
 * out the steps; this component adds an icon from the step's status, and that status's colour,
 * passed through `accentText`.
 */
import { accentText } from '~/core/theme/accentText';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { SupplierOrder } from '~/domain/entities/SupplierOrder';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { Note } from '~/ui/Note';
import { supplierStatusColor, supplierStatusIcon } from '../supplierStatus';
import classes from './StatusHistory.module.css';

/** Nothing when nobody knows what has happened. */
export function StatusHistory({ order }: { order: SupplierOrder }) {
  // The rows below are keyed by `status`, so a timeline must hold a status once at most.
  const steps = SupplierOrder.timeline(order);
  // Without steps the whole card goes, or the heading would stand over an empty list.
  if (steps.length === 0) return null;
  return (
    <Card padding={14}>
      <h2 className={classes.heading}>Durum geçmişi</h2>
      <ol className={classes.steps}>
        {steps.map(({ at, label, status }) => (
          <li key={status}>
            <Icon path={supplierStatusIcon(status)} size={18} color={accentText(supplierStatusColor(status))} />
            <span className={classes.label}>{label}</span>
            <Note>{FormatUtils.dateTime(at)}</Note>
          </li>
        ))}
      </ol>
    </Card>
  );
}
