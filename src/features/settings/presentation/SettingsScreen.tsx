/*
 * Gathers who is signed in, the workshop and whether customer mode is on, turns them into the list
 * of entries and hands that to the searchable list. A change in one of the three draws the page
 * anew with other entries.
 */
import { useWatch } from '~/core/container';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { customerModeEnabledProvider } from '~/features/customer_app/app_mode/customerModeEnabledProvider';
import { CentredProgress } from '~/ui/CentredProgress';
import { Scaffold } from '~/ui/Scaffold';
import { AccountFooter } from './AccountFooter';
import { RegistryUpdateCard } from './RegistryUpdateCard';
import { SearchableSettingsList } from './SearchableSettingsList';
import { settingsEntries } from './settingsSections';

export function SettingsScreen() {
  const user = useWatch(currentUserProvider);
  const business = useWatch(currentBusinessProvider);
  const customerModeEnabled = useWatch(customerModeEnabledProvider);
  // Either can be missing; the entries and the footer below read both without a check of their
  // own.
  if (!user || !business) {
    return (
      <Scaffold>
        <CentredProgress />
      </Scaffold>
    );
  }
  return (
    <Scaffold title="Ayarlar" contentWidth={640}>
      <SearchableSettingsList
        header={<RegistryUpdateCard />}
        entries={settingsEntries({ access: user.access, business, customerModeEnabled })}
        footer={<AccountFooter user={user} />}
      />
    </Scaffold>
  );
}
