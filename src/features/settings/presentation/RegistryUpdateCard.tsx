/*
 * Draws a hint to close and reopen the app while the watched status asks for an update, and
 * nothing otherwise.
 */
import systemUpdate from 'icon:system_update_alt';
import { useWatch } from '~/core/container';
import { SignalColor } from '~/core/theme/SignalColor';
import { registryUpdateStatusProvider } from '~/features/trades/registryUpdateStatusProvider';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';

/** Shows only while the server knows newer trades than this version of the app. */
export function RegistryUpdateCard() {
  const { value: status } = useWatch(registryUpdateStatusProvider);
  // Covers the time before a status has arrived as well: the value is then undefined, which is not
  // 'updateSuggested', so the page starts without the hint.
  if (status !== 'updateSuggested') return null;
  return (
    <Card dataKey="settings-registry-update">
      <ListTile
        icon={<Icon path={systemUpdate} color={SignalColor.orange} />}
        title={<b>Uygulama güncellemesi önerilir</b>}
        subtitle="Meslek tanımları yenilendi. En iyi deneyim için uygulamayı kapatıp yeniden açın."
      />
    </Card>
  );
}
