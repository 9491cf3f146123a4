/*
 * Decides what a person who wants a workshop account sees: sign-in, new terms, the application
 * form or the progress of an application. Session and application come from watched providers,
 * while the draft and the reply are kept in this component's state, so both outlast a switch
 * between those views. Application is mounted only with an account and no pending terms, and only
 * it calls useFresh on the application provider. From there a failed load, a running load, an
 * empty result and the status are told apart, in that order.
 */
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
import { ApplicationReply } from '../ApplicationReply';
import { businessApplicationProvider } from '../businessApplicationProvider';
import { ApplicationForm } from './ApplicationForm';
import { ApplicationStatusView } from './ApplicationStatusView';

const TITLE = 'İşletme hesabı aç';

/** Leads a vehicle owner to a workshop's account: the form first, then how far it has come. */
export function BusinessApplicationScreen() {
  const session = useWatch(customerSessionProvider);
  const draft = useDraft(session.account);
  const reply = useReply(session.account);
  // The account is checked as well as the draft, because useHeld goes on returning the old draft
  // after a sign-out. Pending terms hold back the form even when a draft exists.
  if (draft && session.account && !session.legalPending) return <Application draft={draft} reply={reply} />;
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

/** The form's. Stays for whoever signs in again, and begins anew for somebody else. */
function useDraft(account: CustomerAccount | undefined): ApplicationDraft | undefined {
  const container = useContainer();
  return useHeld(account?.id, () => new ApplicationDraft(container, account!));
}

/** Begins anew with each question of the review team. */
function useReply(account: CustomerAccount | undefined): ApplicationReply | undefined {
  const container = useContainer();
  const { value: application } = useWatch(businessApplicationProvider);
  // A refetch with the same status and message gives the same string, so a half-written answer
  // survives it. For account 7, a change of status or a new message gives another string and thus
  // an empty reply. Without an account or application it is undefined, which leaves the held reply
  // alone.
  const question = account && application && `${account.id} ${application.status} ${application.message}`;
  return useHeld(question, () => new ApplicationReply(container, application?.message));
}

/** Something that belongs to `owner`, and stays until there is another. */
function useHeld<T>(owner: string | number | undefined, make: () => T): T | undefined {
  const [held, setHeld] = useState<{ owner: string | number; value: T }>();
  // Setting state while rendering makes React drop this pass and render again at once, so the old
  // owner's value returned below never reaches the screen. The comparison with held.owner ends the
  // loop; an undefined owner replaces nothing.
  if (owner !== undefined && owner !== held?.owner) setHeld({ owner, value: make() });
  return held?.value;
}

function Application({ draft, reply }: { draft: ApplicationDraft; reply?: ApplicationReply }) {
  const container = useContainer();
  useFresh(businessApplicationProvider);
  const { value: application, hasValue, loading, error } = useWatch(businessApplicationProvider);

  // Stands before the hasValue check, since a first load that failed without a value would
  // otherwise stay on the progress ring. With an application at hand, an error is passed over and
  // the application stays visible.
  if (error !== undefined && !loading && !application) {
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
  // The load has finished here, so an empty value is an answer in itself and not a sign of
  // waiting.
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
      <ApplicationStatusView application={application} reply={reply} />
    </Scaffold>
  );
}
