/*
 * Puts the member's own notifications and the customer message settings on one screen. The first
 * are kept with the account and the second on the device, as the closing note tells the member.
 */
import { Together } from '~/shared/widgets/Together';
import { Scaffold } from '~/ui/Scaffold';
import { inAppNotificationPreferencesProvider } from '../inAppNotificationPreferencesProvider';
import { CustomerMessageSettings } from './CustomerMessageSettings';
import { InAppPreferences } from './InAppPreferences';
import { PushPermissionCard } from './PushPermissionCard';
import classes from './settings.module.css';

/** What the member is told, and how customers are written to. */
export function NotificationSettingsScreen() {
  // The customer part is wrapped with the in-app preferences as its source, although it shows none
  // of them itself.
  return (
    <Scaffold title="Bildirim Ayarları" contentWidth={640}>
      <h2 className={classes.heading}>Uygulama Bildirimleri</h2>
      <PushPermissionCard />
      <InAppPreferences />
      <Together sources={[inAppNotificationPreferencesProvider]}>
        <CustomerMessageSettings />
        <p className={classes.note}>
          Uygulama bildirimleri hesabınıza, müşteriye gönderim tercihleri bu cihaza kaydedilir.
        </p>
      </Together>
    </Scaffold>
  );
}
