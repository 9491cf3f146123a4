/*
 * Offers the one button that moves a lead towards its end, chosen by the lead's status alone:
 * asking for completion while in progress, confirming once it has been asked for. Both go through
 * take, and both are disabled together by enabled.
 */
import type { JobPoolLead } from '~/domain/entities/JobPoolLead';
import { Button } from '~/ui/Button';
import type { LeadSteps } from './useLeadSteps';

interface CompletionStepProps {
  lead: JobPoolLead;
  steps: LeadSteps;
}

/** Either side may say that the work is done, and the other one confirms it. */
export function CompletionStep({ lead: { id, status }, steps: { enabled, take } }: CompletionStepProps) {
  if (status === 'in_progress') {
    const request = () => take((pool) => pool.requestCompletion(id));
    return (
      <Button wide enabled={enabled} onPressed={request} dataKey="pool-request-completion">
        Tamamlama Onayı İste
      </Button>
    );
  }
  // Any other status has no completion step, so nothing is drawn.
  if (status !== 'completion_requested') return null;
  return (
    <Button
      wide
      enabled={enabled}
      onPressed={() => take((pool) => pool.confirmCompletion(id))}
      dataKey="pool-confirm-completion"
    >
      Tamamlamayı Onayla
    </Button>
  );
}
