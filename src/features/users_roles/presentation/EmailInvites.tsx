/*
 * Lists the e-mail invitations with their status and offers to resend or cancel them. The list
 * comes from `staffInvitesProvider`, while each tile writes through the repository and then bumps
 * the data version. Saving is tracked per tile, so a running request disables the menu of that
 * invitation and leaves the others usable.
 */
import { bumpDataVersion } from '~/core/data/dataVersion';
import { useAppContext } from '~/core/router';
import { accentText } from '~/core/theme/accentText';
import { rvTokens, type ThemeColor } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { errorText } from '~/core/utils/errorText';
import { joined } from '~/core/utils/joined';
import { staffInvitesRepositoryProvider } from '~/data/providers/staffInvitesRepositoryProvider';
import type { StaffInvite } from '~/domain/entities/StaffInvite';
import type { StaffInviteResult } from '~/domain/repositories/StaffInvitesRepository';
import { Loaded } from '~/shared/widgets/Loaded';
import { Card } from '~/ui/Card';
import { ListTile } from '~/ui/ListTile';
import { Menu } from '~/ui/Menu';
import { useSave } from '~/ui/saving/useSave';
import { showSaveSuccess } from '~/ui/showAppSnack';
import { staffInvitesProvider } from '../staffInvitesProvider';
import classes from './staff.module.css';

/**
 * A status without an entry here is drawn in the secondary text colour, so a new one needs no
 * change to be shown.
 */
const statusColors: Readonly<Record<string, ThemeColor>> = {
  accepted: accentText(SignalColor.green),
  mail_failed: accentText(SignalColor.red),
};

/** Who was invited by e-mail. Takes no room while there is nobody to show. */
export const EmailInvites = () => (
  <Loaded compact source={staffInvitesProvider} placeholder={null} failedTitle="Davetler yüklenemedi">
    {(invites) =>
      invites.length > 0 && (
        <Card dataKey="users-email-invites">
          <h2 className={classes.heading}>Davetler</h2>
          {invites.map((invite) => (
            <InviteTile key={invite.id} invite={invite} />
          ))}
        </Card>
      )
    }
  </Loaded>
);

/**
 * What can be done is decided by the invitation's own flags, not worked out from its status.
 */
function InviteTile({ invite }: { invite: StaffInvite }) {
  const { id, fullName, email, roleLabel, status, statusLabel, canResend, canCancel } = invite;
  const context = useAppContext();
  const invites = context.container.read(staffInvitesRepositoryProvider);
  const { saving, save } = useSave();
  // The shared path of both actions. The version is bumped in `finally`, thus after a failure too:
  // a request whose reply was lost may still have changed the invitation. As the bump happens
  // here, `save` is told not to count this as a data change.
  const run = (write: () => Promise<StaffInviteResult>) =>
    void save(() => write().finally(() => bumpDataVersion(context)), {
      changesData: false,
      failed: errorText,
      // Shows the message that came with the result, so resending and cancelling need no texts of
      // their own.
      onSaved: ({ message }) => showSaveSuccess(context, message),
    });
  // A flag that is off leaves `false` in the array, which the filter takes out. With only
  // `canCancel` set, one entry remains; with neither, the array is empty and no menu is drawn.
  const actions = [
    canResend && { label: 'Tekrar gönder', onSelected: () => run(() => invites.resend(id)) },
    canCancel && { label: 'İptal et', onSelected: () => run(() => invites.cancel(id)) },
  ].filter((action) => action !== false);
  return (
    <ListTile
      title={<b>{fullName}</b>}
      subtitle={
        <>
          {joined([email, roleLabel])}
          <b className={classes.line} style={{ color: statusColors[status] ?? rvTokens.textSecondary }}>
            {statusLabel}
          </b>
        </>
      }
      trailing={
        actions.length > 0 && <Menu tooltip={`${fullName} için işlemler`} enabled={!saving} entries={actions} />
      }
      dataKey={`users-invite-${id}`}
    />
  );
}
