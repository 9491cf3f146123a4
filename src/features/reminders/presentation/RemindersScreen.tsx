/*
 * Shows the reminders that are due, under a summary and a notice on consent. LoadedPage hands the
 * loaded list to the function inside it, which draws either an empty state that leads to the
 * vehicles or a virtual list of tiles. The summary does not get its numbers from there but watches
 * the stats provider itself.
 */
import directionsCar from 'icon:directions_car';
import notificationImportant from 'icon:notification_important';
import notifications from 'icon:notifications';
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Card } from '~/ui/Card';
import { SkeletonList } from '~/ui/SkeletonList';
import { VirtualList } from '~/ui/VirtualList';
import { dueRemindersProvider, reminderStatsProvider } from '../reminderProviders';
import classes from './RemindersScreen.module.css';
import { ReminderTile } from './ReminderTile';

/** What is due on the workshop's vehicles within 30 days, with a message for each owner. */
export function RemindersScreen() {
  // The empty state uses go and not push, so the vehicles page opens without a way back to this
  // one.
  const router = useRouter();
  return (
    <LoadedPage
      title="Geri Çağırma"
      source={dueRemindersProvider}
      besides={[reminderStatsProvider]}
      placeholder={<SkeletonList />}
    >
      {(reminders) => (
        <>
          <Summary />
          <p className={classes.notice} data-key="reminders-consent-notice">
            Hatırlatma mesajını kendi telefonunuzdan siz gönderirsiniz. Bakım hatırlatması ticari ileti sayılabilir;
            yalnız ileti izni veren müşterilere gönderin.
          </p>
          {reminders.length === 0 ? (
            <EmptyState
              icon={notifications}
              title="Vadesi yaklaşan hatırlatma yok"
              subtitle="Araç detayından bakım/muayene hatırlatma kuralları ekleyebilirsiniz."
              actionLabel="Araçlara Git"
              actionIcon={directionsCar}
              onAction={() => router.go('/vehicles')}
            />
          ) : (
            <SectionCard title="Vadesi Gelenler (30 gün)" icon={notificationImportant}>
              <VirtualList items={reminders} keyOf={({ id }) => id} itemHeight={180}>
                {(reminder) => <ReminderTile reminder={reminder} />}
              </VirtualList>
            </SectionCard>
          )}
        </>
      )}
    </LoadedPage>
  );
}

/**
 * Watches the stats apart from the list, so the reminders can be drawn while the stats have no
 * value yet.
 */
function Summary() {
  const { value: stats } = useWatch(reminderStatsProvider);
  // Without stats the card is left out altogether, rather than claiming 0 active rules. A loaded
  // count of 0 is still shown, because the check is on the object and not on the number.
  if (!stats) return null;
  return (
    <Card padding={16} color="var(--rv-snack-bar)">
      <div className={classes.summary}>
        <b>{stats.headline}</b>
        <span>{stats.activeRules} aktif hatırlatma kuralı</span>
      </div>
    </Card>
  );
}
