/*
 * Shows the open shifts to those who may manage users, and a locked page to the rest. The right is
 * checked before the component that watches the shifts is mounted. From there the same provider
 * feeds the page width, the pull to refresh and the list, which is either an empty state or a
 * privacy notice followed by one card for each shift.
 */
import group from 'icon:group';
import privacyTip from 'icon:privacy_tip';
import { useDeferredValue } from 'react';
import { useWatch } from '~/core/container';
import { reloadData } from '~/core/data/dataVersion';
import { useAppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import type { LiveShift } from '~/domain/entities/LiveShift';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { useRight } from '~/features/auth/useRight';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { Loaded } from '~/shared/widgets/Loaded';
import { LockedPage } from '~/shared/widgets/LockedPage';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { OneByOne } from '~/ui/OneByOne';
import { Scaffold } from '~/ui/Scaffold';
import { liveShiftsProvider } from '../shiftProviders';
import { LiveShiftCard } from './LiveShiftCard';
import classes from './LiveTeamScreen.module.css';

const TITLE = 'Canlı Ekip';

/** Who is at work right now, and where. */
export function LiveTeamScreen() {
  const canManageUsers = useRight(RolePermissions.canManageUsers);
  // Watching `liveShiftsProvider` up here would load the locations for members without the right
  // too; keep it below this check.
  if (canManageUsers) return <LiveTeam />;
  return (
    <LockedPage
      title={TITLE}
      subtitle="Personel konumlarını KVKK gereği yalnız «Personel ekleme ve rol verme» yetkisi olanlar görür. Yetki için işletme sahibinize başvurun."
    />
  );
}

function LiveTeam() {
  const context = useAppContext();
  // Not loaded yet and loaded but empty both count as nobody, which leaves the width unset; one
  // shift is enough for 640. Being deferred, a change of width may come a render later than the
  // list itself.
  const isAnybodyThere = useDeferredValue(
    useWatch(liveShiftsProvider, ({ value }) => value !== undefined && value.length > 0),
  );
  return (
    <Scaffold title={TITLE} contentWidth={isAnybodyThere ? 640 : undefined}>
      <PlateRefreshIndicator onRefresh={() => reloadData(context, liveShiftsProvider)}>
        <Loaded source={liveShiftsProvider}>{(shifts) => <OpenShifts shifts={shifts} />}</Loaded>
      </PlateRefreshIndicator>
    </Scaffold>
  );
}

function OpenShifts({ shifts }: { shifts: readonly LiveShift[] }) {
  if (shifts.length === 0) {
    return (
      <EmptyState
        icon={group}
        title="Şu an vardiyada kimse yok"
        subtitle="Personel İş Başı yaptığında son konumu burada görünür."
      />
    );
  }
  // The key is the shift's id, so a card keeps its own state when a reload brings the shifts in
  // another order.
  return (
    <OneByOne>
      <Card color={tintedCard(SignalColor.blue, 0.06)}>
        <div className={classes.notice}>
          <Icon path={privacyTip} size={20} color={SignalColor.blue} />
          <p>Yalnızca vardiyadaki personelin SON konumu görünür; rota geçmişi tutulmaz (KVKK).</p>
        </div>
      </Card>
      {shifts.map((shift) => (
        <LiveShiftCard key={shift.id} shift={shift} />
      ))}
    </OneByOne>
  );
}
