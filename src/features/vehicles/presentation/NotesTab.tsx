/*
 * Shows the notes of a vehicle on a card; where they are missing or empty, a hint says that they
 * can be added on the edit screen.
 */
import notes from 'icon:notes';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { SectionCard } from '~/shared/widgets/SectionCard';
import classes from './NotesTab.module.css';

export function NotesTab({ vehicle }: { vehicle: Vehicle }) {
  return (
    <SectionCard title="Araç Notları" icon={notes}>
      <p className={classes.notes}>
        {vehicle.notes || 'Bu araç için not girilmemiş. Düzenle ekranından not ekleyebilirsiniz.'}
      </p>
    </SectionCard>
  );
}
