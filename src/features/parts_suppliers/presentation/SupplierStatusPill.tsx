/*
 * Gives a status its pill: colour and icon follow from `status`, while the words come ready in
 * `label`.
 */
import { RvPill } from '~/shared/widgets/RvPill';
import { supplierStatusColor, supplierStatusIcon } from '../supplierStatus';

interface SupplierStatusPillProps {
  status: string;
  label: string;
  dataKey?: string;
}

export function SupplierStatusPill({ status, label, dataKey }: SupplierStatusPillProps) {
  return (
    <RvPill label={label} color={supplierStatusColor(status)} icon={supplierStatusIcon(status)} dataKey={dataKey} />
  );
}
