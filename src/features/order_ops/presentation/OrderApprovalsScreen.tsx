import history from 'icon:history';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { SkeletonList } from '~/ui/SkeletonList';
import { orderApprovalsProvider } from '../orderOpsProviders';
import { ApprovalCard } from './ApprovalCard';
import { NewApprovalForm } from './NewApprovalForm';

interface OrderApprovalsScreenProps {
  orderId: string;
  /** Work that waits for the customer's consent already. */
  suggestedNames: readonly string[];
}

/** Asks the customer of an order to agree to more work, and shows what came of it. */
export function OrderApprovalsScreen({ orderId, suggestedNames }: OrderApprovalsScreenProps) {
  return (
    <LoadedPage title="Müşteri Onayları" source={orderApprovalsProvider(orderId)} placeholder={<SkeletonList />}>
      {(approvals) => (
        <>
          <NewApprovalForm orderId={orderId} suggestedNames={suggestedNames} />
          {approvals.length === 0 && (
            <SectionCard title="Talep Geçmişi" icon={history}>
              <p>Bu iş emrinde onay talebi yok.</p>
            </SectionCard>
          )}
          {approvals.map((approval) => (
            <ApprovalCard key={approval.id} orderId={orderId} approval={approval} />
          ))}
        </>
      )}
    </LoadedPage>
  );
}
