import type { ReactNode } from 'react';
import { useWatch } from '~/core/container';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { LegalAcceptanceGate } from '~/features/legal/presentation/LegalAcceptanceGate';
import { AdaptiveScaffold } from './AdaptiveScaffold';

/** The frame around the main pages of business mode, closed while there are legal texts to accept. */
export function BusinessShell({ path, children }: { path: string; children: ReactNode }) {
  const access = useWatch(currentUserProvider, (user) => user?.access);
  return (
    <LegalAcceptanceGate>
      <AdaptiveScaffold path={path} access={access}>
        {children}
      </AdaptiveScaffold>
    </LegalAcceptanceGate>
  );
}
