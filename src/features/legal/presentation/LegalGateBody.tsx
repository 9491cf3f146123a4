import { CentredProgress } from '~/ui/CentredProgress';
import { Scaffold } from '~/ui/Scaffold';
import type { LegalGateState } from '../LegalGateState';
import { LegalAcceptanceScreen } from './LegalAcceptanceScreen';
import { LegalGateError } from './LegalGateError';

export function LegalGateBody({ gate: { status, pending } }: { gate: LegalGateState }) {
  // Other documents or versions make another screen: what was ticked counts only for the texts that stood there.
  if (status === 'pending') return <LegalAcceptanceScreen key={JSON.stringify(pending)} documents={pending} />;
  if (status === 'error') return <LegalGateError />;
  return (
    <Scaffold>
      <CentredProgress dataKey="legal-checking" />
    </Scaffold>
  );
}
