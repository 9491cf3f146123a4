import { paymentStatusStyle } from '~/core/theme/statusStyles';
import type { PaymentStatus } from '~/domain/enums/PaymentStatus';
import { ToneChip } from './ToneChip';

export function PaymentStatusChip({ status }: { status: PaymentStatus }) {
  return <ToneChip status={paymentStatusStyle(status)} compact />;
}
