import type { PaymentStatus } from '~/domain/enums/PaymentStatus';
import { paymentStatusStyle } from '~/shared/statusStyles';
import { ToneChip } from './ToneChip';

export function PaymentStatusChip({ status }: { status: PaymentStatus }) {
  return <ToneChip status={paymentStatusStyle(status)} compact />;
}
