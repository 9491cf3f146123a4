import requestQuote from 'icon:request_quote';
import type { ReactNode } from 'react';
import { useWatch } from '~/core/container';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { Scaffold } from '~/ui/Scaffold';
import { QuoteAccess } from '../QuoteAccess';

interface QuoteGateProps {
  /** Of the page that says what is missing. */
  title: string;
  children: ReactNode;
}

/** A page for those who may see what customers ask for. */
export function QuoteGate({ title, children }: QuoteGateProps) {
  const user = useWatch(currentUserProvider);
  const business = useWatch(currentBusinessProvider);
  if (QuoteAccess.canView(user, business)) return children;
  return (
    <Scaffold title={title}>
      <EmptyState
        icon={requestQuote}
        title={
          business?.quoteCenter
            ? 'Teklif taleplerini görmek için «Teklif taleplerini ve randevuları görme» yetkisi gerekir. Yetki için işletme sahibinize başvurun.'
            : 'Teklif talepleri şu an kullanılamıyor.'
        }
      />
    </Scaffold>
  );
}
