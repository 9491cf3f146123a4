/*
 * Shows the sessions of a member and ends one of them, or all but the current one, on the server.
 * `LatestPage` loads the list and passes it on with a way to reload it and word of whether it is
 * outdated. Both ways of ending a session run through `close`, which saves, has the list reloaded
 * whatever came of it, and reports the outcome.
 */
import computer from 'icon:computer';
import logout from 'icon:logout';
import mobile from 'icon:mobile';
import { Fragment } from 'react';
import { useNow } from '~/core/data/useNow';
import { useAppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { errorText } from '~/core/utils/errorText';
import { loginSecurityRepositoryProvider } from '~/data/providers/loginSecurityRepositoryProvider';
import type { ActiveSessionInfo } from '~/domain/entities/ActiveSessionInfo';
import type { LoginSecurityRepository } from '~/domain/repositories/LoginSecurityRepository';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { Divider } from '~/ui/Divider';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { useSave } from '~/ui/saving/useSave';
import { showSaveSuccess } from '~/ui/showAppSnack';
import { activeSessionsProvider } from '../loginSecurityProviders';
import { sessionLastSeenText } from '../sessionLastSeenText';
import { LatestPage, type Reloading } from './LatestPage';
import classes from './loginSecurity.module.css';

/** Where the member is signed in, and the way to end that from afar. */
export function ActiveSessionsScreen() {
  return (
    <LatestPage title="Aktif oturumlar" source={activeSessionsProvider} contentWidth={640}>
      {(sessions, reloading) => <SessionList sessions={sessions} {...reloading} />}
    </LatestPage>
  );
}

/**
 * An empty or missing city reads as unknown. With the city "İzmir" and a last use three minutes
 * ago the line is "Yaklaşık İzmir · Son görülme: 3 dk önce".
 */
const placeOf = ({ city, lastUsedAt }: ActiveSessionInfo, now: Temporal.Instant) =>
  `${city ? `Yaklaşık ${city}` : 'Konum bilinmiyor'} · Son görülme: ${sessionLastSeenText(lastUsedAt, now)}`;

/**
 * Takes in the fields of `Reloading`, so that the page can spread them straight into the list's
 * props.
 */
interface SessionListProps extends Reloading {
  sessions: readonly ActiveSessionInfo[];
}

function SessionList({ sessions, outdated, reload }: SessionListProps) {
  const context = useAppContext();
  const { saving, save } = useSave();
  // `saving` covers the request and `outdated` the reload after it. The reload is started before
  // the save settles, so the buttons don't come back in between; if it fails, they stay off, since
  // the list may name sessions that have ended.
  const enabled = !saving && !outdated;
  // One instant for all rows, so that their times are measured alike.
  const now = useNow();

  /** `end` gives the sentence that says what came of it. */
  const close = (end: (security: LoginSecurityRepository) => Promise<string>) =>
    save(() => end(context.container.read(loginSecurityRepositoryProvider)).finally(() => void reload()), {
      // The sentence comes from `end` rather than from a fixed text, because it can depend on the
      // server's answer.
      onSaved: (outcome) => showSaveSuccess(context, outcome),
      failed: errorText,
      changesData: false,
    });
  // Asks for no confirmation, as only the session in the tapped row ends. If the server refuses,
  // the sentence is never reached and `errorText` words the failure instead.
  const revoke = ({ id }: ActiveSessionInfo) =>
    close(async (security) => {
      await security.revokeSession(id);
      return 'Oturum kapatıldı.';
    });
  const revokeOthers = async () => {
    const sure = await confirmDestructive(context, {
      title: 'Diğer tüm oturumlar kapatılsın mı?',
      message:
        'Bu telefon dışındaki bütün bilgisayar ve telefon oturumları kapanır; oralarda yeniden giriş yapmak gerekir.',
      label: 'Kapat',
      dataKey: 'sessions-revoke-others-confirm',
    });
    // Without consent nothing is sent, and the list is not reloaded either.
    if (!sure) return;
    await close(async (security) => {
      const closed = await security.revokeOtherSessions();
      // The server's count decides, not the length of the list, which may have changed since it
      // was loaded: 0 says that there was nothing to close, 3 gives "3 oturum kapatıldı."
      return closed < 1 ? 'Kapatılacak başka oturum yok.' : `${closed} oturum kapatıldı.`;
    });
  };

  // The current session gets no button of its own, and the button for the others is drawn only if
  // there is at least one other. Signing out of this phone is thus not possible from here.
  return (
    <PlateRefreshIndicator onRefresh={reload}>
      <Card>
        {sessions.map((session, i) => (
          <Fragment key={session.id}>
            {i > 0 && <Divider height={1} />}
            <ListTile
              icon={<Icon path={session.kind === 'mobile' ? mobile : computer} />}
              title={<b>{session.isCurrent ? `${session.deviceLabel} · Bu telefon` : session.deviceLabel}</b>}
              subtitle={placeOf(session, now)}
              trailing={
                !session.isCurrent && (
                  <Button
                    variant="text"
                    color={SignalColor.red}
                    enabled={enabled}
                    onPressed={() => void revoke(session)}
                    dataKey={`session-revoke-${session.id}`}
                  >
                    Çıkış
                  </Button>
                )
              }
              dataKey={`session-${session.id}`}
            />
          </Fragment>
        ))}
      </Card>
      <div className={classes.others}>
        {sessions.some(({ isCurrent }) => !isCurrent) && (
          <Button
            variant="outlined"
            icon={logout}
            color={SignalColor.red}
            enabled={enabled}
            onPressed={() => void revokeOthers()}
            dataKey="sessions-revoke-others"
          >
            Diğer tüm oturumlardan çıkış yap
          </Button>
        )}
        <p className={classes.note}>
          Konum, giriş yapılan IP adresinden tahmin edilen yaklaşık şehirdir; tahmin edilemezse "Konum bilinmiyor"
          yazar. IP adresi gösterilmez.
        </p>
      </div>
    </PlateRefreshIndicator>
  );
}
