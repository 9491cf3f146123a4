import cloudOff from 'icon:cloud_off';
import refresh from 'icon:refresh';
import storefront from 'icon:storefront';
import { useState } from 'react';
import { useContainer, useWatch } from '~/core/container';
import { useFresh } from '~/core/data/useFresh';
import { CustomerApiException } from '~/core/network/CustomerApiException';
import type { CustomerAccount } from '~/domain/entities/CustomerAccount';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { customerSessionWaiting } from '~/features/customer_app/session/customerSessionWaiting';
import { CustomerSignInPanel } from '~/features/customer_app/shell/presentation/CustomerSignInPanel';
import { NewTermsCard } from '~/features/customer_app/shell/presentation/NewTermsCard';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { CentredProgress } from '~/ui/CentredProgress';
import { Scaffold } from '~/ui/Scaffold';
import { ApplicationDraft } from '../ApplicationDraft';
import { businessApplicationProvider } from '../businessApplicationProvider';
import { ApplicationForm } from './ApplicationForm';
import { ApplicationStatusView } from './ApplicationStatusView';

const TITLE = 'İşletme hesabı aç';

/** Leads a vehicle owner to a workshop's account: the form first, then how far it has come. */
export function BusinessApplicationScreen() {
  const session = useWatch(customerSessionProvider);
  const draft = useDraft(session.account);
  if (draft && session.account && !session.legalPending) return <Application draft={draft} />;
  return (
    <Scaffold title={TITLE} contentWidth={640}>
      {session.account ? (
        <NewTermsCard />
      ) : (
        (customerSessionWaiting(session) ?? (
          <CustomerSignInPanel
            title="İşletme hesabı açmak için giriş yap"
            text="Başvurun hesabına bağlanır; sonucu buradan takip edersin."
          />
        ))
      )}
    </Scaffold>
  );
}

/** Stays for whoever signs in again, and begins anew for somebody else. */
function useDraft(account: CustomerAccount | undefined): ApplicationDraft | undefined {
  const container = useContainer();
  const [held, setHeld] = useState<{ owner: number; draft: ApplicationDraft }>();
  if (account && account.id !== held?.owner) {
    setHeld({ owner: account.id, draft: new ApplicationDraft(container, account) });
  }
  return held?.draft;
}

function Application({ draft }: { draft: ApplicationDraft }) {
  const container = useContainer();
  useFresh(businessApplicationProvider);
  const { value: application, hasValue, loading, error } = useWatch(businessApplicationProvider);

  if (error !== undefined && !loading) {
    return (
      <Scaffold title={TITLE}>
        <EmptyState
          icon={cloudOff}
          title="Açılamadı"
          subtitle={error instanceof CustomerApiException ? error.message : 'Bağlantını kontrol edip tekrar dene.'}
          actionLabel="Tekrar dene"
          actionIcon={refresh}
          onAction={() => container.invalidate(businessApplicationProvider)}
        />
      </Scaffold>
    );
  }
  if (!hasValue) {
    return (
      <Scaffold title={TITLE}>
        <CentredProgress />
      </Scaffold>
    );
  }
  if (!application) {
    return (
      <Scaffold title={TITLE}>
        <EmptyState icon={storefront} title="Şu an başvuru alınmıyor" subtitle="Biraz sonra yeniden dene." />
      </Scaffold>
    );
  }
  if (application.status === 'none' || application.status === 'rejected') {
    return <ApplicationForm title={TITLE} draft={draft} application={application} />;
  }
  return (
    <Scaffold title={TITLE} contentWidth={640}>
      <ApplicationStatusView application={application} draft={draft} />
    </Scaffold>
  );
}
