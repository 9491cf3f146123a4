/*
 * Shows the rules of one vehicle, each with a switch, below a form that adds a new one. The list
 * comes from the provider for this vehicle's id, and the switches write through the repository. No
 * copy of the rules is kept here, so a change becomes visible when the list reloads.
 */
import rule from 'icon:rule';
import { useAhead } from '~/core/data/useAhead';
import { useAppContext } from '~/core/router';
import { reminderRepositoryProvider } from '~/data/providers/reminderRepositoryProvider';
import type { MaintenanceReminder } from '~/domain/entities/MaintenanceReminder';
import { reminderTypeLabelTr } from '~/domain/enums/reminderTypes';
import { vehicleProvider } from '~/features/providers/vehicles';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { SkeletonList } from '~/ui/SkeletonList';
import { SwitchTile } from '~/ui/SwitchTile';
import { useChange } from '~/ui/saving/useChange';
import { vehicleRemindersProvider } from '../reminderProviders';
import { ruleLine } from '../reminderTexts';
import { NewReminderForm } from './NewReminderForm';

export function VehicleRemindersScreen({ vehicleId }: { vehicleId: string }) {
  // Nothing below reads the vehicle or waits for it; the page depends on the list of rules alone.
  useAhead([vehicleProvider(vehicleId)]);
  return (
    <LoadedPage title="Hatırlatmalar" source={vehicleRemindersProvider(vehicleId)} placeholder={<SkeletonList />}>
      {(rules) => (
        <>
          <NewReminderForm vehicleId={vehicleId} />
          <SectionCard title="Kurallar" icon={rule}>
            {rules.length === 0 && <p>Bu araç için hatırlatma kuralı yok.</p>}
            {rules.map((reminder) => (
              <RuleSwitch key={reminder.id} reminder={reminder} />
            ))}
          </SectionCard>
        </>
      )}
    </LoadedPage>
  );
}

/** Shows what the server last said; a tap changes it there, and it comes back with the reloaded list. */
function RuleSwitch({ reminder }: { reminder: MaintenanceReminder }) {
  const { id, type, isActive } = reminder;
  const { container } = useAppContext();
  const { change } = useChange();

  // The new value is the opposite of the one last drawn. A second tap before the list reloads
  // would therefore ask for the same value again, not switch the rule back.
  const toggleActive = () => {
    const write = () => container.read(reminderRepositoryProvider).updateReminder(id, !isActive);
    void change(write);
  };

  return (
    <SwitchTile
      flush
      title={<b>{reminderTypeLabelTr(type)}</b>}
      subtitle={ruleLine(reminder)}
      value={isActive}
      onChanged={toggleActive}
    />
  );
}
