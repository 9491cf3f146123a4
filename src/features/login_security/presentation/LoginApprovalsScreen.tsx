/*
 * Puts the first waiting sign-in to the web panel before the member and sends the answer. Only the
 * head of the list is drawn; each answer invalidates the list, so the next request or the empty
 * view follows from what the server then says.
 */
import verifiedUser from 'icon:verified_user';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { loginSecurityRepositoryProvider } from '~/data/providers/loginSecurityRepositoryProvider';
import type { WebLoginRequestInfo } from '~/domain/entities/WebLoginRequestInfo';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { useSave } from '~/ui/saving/useSave';
import { pendingApprovalsProvider } from '../loginSecurityProviders';
import { LatestPage } from './LatestPage';
import classes from './loginSecurity.module.css';
import { WebLoginConfirmView } from './WebLoginConfirmView';

/** Where the member answers sign-ins to the web panel, one after the other. */
export function LoginApprovalsScreen() {
  // The key gives each request an `Approval` of its own, so the next one doesn't take over the
  // saving state of the one before.
  return (
    <LatestPage title="Giriş onayları" source={pendingApprovalsProvider}>
      {([request], { outdated, reload }) =>
        request ? <Approval key={request.id} request={request} outdated={outdated} /> : <NoneWaits onRefresh={reload} />
      }
    </LatestPage>
  );
}

/**
 * Refreshing runs the page's `reload`, by which a request that came in after loading can be found.
 */
function NoneWaits({ onRefresh }: { onRefresh: () => unknown }) {
  return (
    <PlateRefreshIndicator onRefresh={onRefresh}>
      <EmptyState
        icon={verifiedUser}
        title="Bekleyen giriş isteği yok"
        subtitle="Web paneline şifreyle girerken telefon onayı açıksa istek burada görünür. Onay süresi birkaç dakikadır; süresi dolan istek listeden düşer."
        dataKey="login-approvals-empty"
      />
    </PlateRefreshIndicator>
  );
}

interface ApprovalProps {
  request: WebLoginRequestInfo;
  /** Whether the next one is on its way. */
  outdated: boolean;
}

function Approval({ request, outdated }: ApprovalProps) {
  const { container } = useAppContext();
  const { saving, save } = useSave();
  // `choice` is the number that was tapped; a rejection goes out without one.
  const answer = (approve: boolean, choice?: number) => {
    const security = container.read(loginSecurityRepositoryProvider);
    const respond = () => security.respond(request.id, approve, { choice });
    // The list is asked for again after a failure as well, as the request may have run out in the
    // meantime and should then not stay on the page.
    void save(() => respond().finally(() => container.invalidate(pendingApprovalsProvider)), {
      done: approve ? 'Giriş onaylandı. Bilgisayardaki panel birkaç saniye içinde açılır.' : 'Giriş reddedildi.',
      failed: errorText,
      changesData: false,
    });
  };
  // `inert` shuts off the whole view, from the tap until the new list is in, so that a request
  // can't be answered twice. No `onApprove` is passed: a request without numbers can only be
  // rejected here.
  return (
    <div className={classes.request} inert={saving || outdated} data-key={`login-approval-${request.id}`}>
      <WebLoginConfirmView
        request={request}
        onChoose={(choice) => answer(true, choice)}
        onReject={() => answer(false)}
      />
    </div>
  );
}
