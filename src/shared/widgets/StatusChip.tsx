/*
 * Looks up the style that belongs to a service order's status and lets `ToneChip` draw it, label
 * included.
 */
import type { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';
import { serviceOrderStatusStyle } from '~/shared/statusStyles';
import { ToneChip } from './ToneChip';

export function StatusChip({ status, compact }: { status: ServiceOrderStatus; compact?: boolean }) {
  return <ToneChip status={serviceOrderStatusStyle(status)} compact={compact} />;
}
