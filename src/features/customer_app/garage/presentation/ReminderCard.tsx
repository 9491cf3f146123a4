/*
 * Shows one reminder with its state and due text, and a menu to mark it as done or delete it. Both
 * actions run through the act that the section passes in. Marking as done may first ask for a
 * reading, and deleting first asks for confirmation.
 */
import buildCircle from 'icon:build_circle';
import checkCircle from 'icon:check_circle-fill';
import { useAppContext } from '~/core/router';
import { GarageReminder } from '~/domain/entities/GarageReminder';
import { Card } from '~/ui/Card';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { Menu } from '~/ui/Menu';
import type { useGarage } from '../useGarage';
import { type DoneKm, DoneKmDialog } from './DoneKmDialog';
import { dueColor } from './dueColor';

interface ReminderCardProps {
  vehicleId: number;
  reminder: GarageReminder;
  /** The section's own: one thing at a time. */
  garage: ReturnType<typeof useGarage>;
}

/**
 * Since acting belongs to the whole section, one running action disables the menus of all its
 * reminder cards.
 */
export function ReminderCard({ vehicleId, reminder, garage: { acting, act } }: ReminderCardProps) {
  const { id, label, state, dueKm, intervalKm } = reminder;
  const context = useAppContext();
  const isDone = GarageReminder.isDone(reminder);

  // Takes the dialog's answer as it is. An empty object stands for done without a reading.
  const send = ({ km }: DoneKm) => act((garage, token) => garage.reminderDone(token, vehicleId, reminder, km));
  const markDone = () => {
    // Kilometres are asked for only where they matter. A reminder with dueKm 95000 opens the
    // dialog, as does one with just an interval in km; one that has only a date is sent at once. A
    // value of 0 counts as set.
    const countsKm = dueKm !== undefined || intervalKm !== undefined;
    void (countsKm ? context.router.show<DoneKm>(<DoneKmDialog />, send) : send({}));
  };
  const remove = async () => {
    const title = `"${label}" hatırlatması silinsin mi?`;
    const isSure = await confirmDestructive(context, { title, message: '', label: 'Sil' });
    // The card can disappear while the question is open, so it is checked again before anything is
    // deleted.
    if (isSure && context.mounted) await act((garage, token) => garage.deleteReminder(token, id));
  };
  return (
    <Card dataKey={`garage-reminder-${id}`}>
      <ListTile
        icon={<Icon path={isDone ? checkCircle : buildCircle} color={dueColor(state)} />}
        title={label}
        subtitle={GarageReminder.dueText(reminder)}
        trailing={
          <Menu
            tooltip={`${label} seçenekleri`}
            enabled={!acting}
            entries={[
              ...(isDone ? [] : [{ label: 'Yapıldı', onSelected: markDone }]),
              { label: 'Sil', onSelected: () => void remove() },
            ]}
          />
        }
      />
    </Card>
  );
}
