/*
 * Loads the member's in-app notification preferences and lets the cards below change them. The
 * cards report just the fields that changed; these are laid over the current preferences and sent
 * as a whole, and the stored answer goes back into the provider that the screen watches. One
 * saving flag is shared by both cards.
 */
import cloudOff from 'icon:cloud_off';
import { useDeferredValue } from 'react';
import { useContainer, useWatch } from '~/core/container';
import { bumpDataVersion } from '~/core/data/dataVersion';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { inAppNotificationRepositoryProvider } from '~/data/providers/inAppNotificationRepositoryProvider';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { CentredProgress } from '~/ui/CentredProgress';
import { ListTile } from '~/ui/ListTile';
import { useChange } from '~/ui/saving/useChange';
import { inAppNotificationPreferencesProvider } from '../inAppNotificationPreferencesProvider';
import { NotificationCategories } from './NotificationCategories';
import type { PreferenceChanges } from './PreferenceCardProps';
import { QuietHours } from './QuietHours';
import classes from './settings.module.css';

/** What the member is told by the app, and when not. */
export function InAppPreferences() {
  const container = useContainer();
  // Deferred, so React may first render with the former value and bring in the new one at lower
  // priority.
  const { value: preferences, loading, error } = useDeferredValue(useWatch(inAppNotificationPreferencesProvider));
  const { saving, change } = useChange();
  // Preferences that are there win over loading and error, so a failed reload doesn't take the
  // switches away. The hooks stand above this return because their order must be the same in every
  // render.
  if (!preferences) return loading ? <Loading /> : <NotLoaded error={error} />;

  // Takes a part and sends the whole: a change of quietStart alone leaves the muted events as they
  // are in the current preferences. Those preferences also go along as the version the change was
  // based on.
  const save = (changes: PreferenceChanges) => {
    const write = async () => {
      const notifications = container.read(inAppNotificationRepositoryProvider);
      // The member may have another phone.
      const stored = await notifications.updatePreferences({ ...preferences, ...changes }, [preferences]);
      // Reached after a successful write. What is shown next is what was stored, which may differ
      // from what was sent.
      container.answer(inAppNotificationPreferencesProvider, stored);
    };
    change(write, { failed: (cause) => `Tercih kaydedilemedi. ${errorText(cause)}` });
  };
  // Both cards get the same props, so a save begun in one is known to the other.
  const card = { preferences, saving, onChanged: save };
  return (
    <>
      <NotificationCategories {...card} />
      <h2 className={classes.heading}>Sessiz Saatler</h2>
      <QuietHours {...card} />
      {!preferences.hasPreference && (
        <p className={classes.note}>
          Anahtarlar rolünüze göre varsayılan ayarda; değiştirdiğinizde kendi tercihiniz kaydedilir.
        </p>
      )}
    </>
  );
}

const Loading = () => (
  <Card padding={24}>
    <CentredProgress />
  </Card>
);

/**
 * Shown when there are no preferences and nothing is loading. Trying again raises the data version
 * instead of calling the repository from here.
 */
function NotLoaded({ error }: { error: unknown }) {
  const context = useAppContext();
  return (
    <Card>
      <ListTile
        icon={cloudOff}
        title="Tercihler yüklenemedi"
        subtitle={errorText(error)}
        trailing={
          <Button variant="text" onPressed={() => bumpDataVersion(context)}>
            Tekrar dene
          </Button>
        }
      />
    </Card>
  );
}
