import carCrash from 'icon:car_crash';
import twoWheeler from 'icon:two_wheeler';
import { useWatch } from '~/core/container';
import { Vehicle } from '~/domain/entities/Vehicle';
import { DamageSketch, SketchMark } from '~/features/intake_mode/presentation/DamageSketch';
import { vehicleProvider } from '~/features/providers/vehicles';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { Chip } from '~/ui/Chip';
import { useChoice } from '~/ui/form/useChoice';
import { Note } from '~/ui/Note';
import type { ChecklistDraft } from '../ChecklistDraft';
import { damageColor, damageTypes } from '../damageTypes';
import classes from './DamageCard.module.css';

interface DamageCardProps {
  /** None until the order has been loaded. */
  vehicleId: string | undefined;
  draft: ChecklistDraft;
  onChanged: (changes: Partial<ChecklistDraft>) => void;
}

/** The vehicle from above, on which damage is marked by a tap. */
export function DamageCard({ vehicleId = '', draft, onChanged }: DamageCardProps) {
  const { damageMarks, damageType } = draft;
  const mark = useChoice('damage', damageMarks, (marks) => onChanged({ damageMarks: marks }));
  const { value: vehicle } = useWatch(vehicleProvider(vehicleId));
  const isMotorcycle = vehicle !== undefined && Vehicle.isMotorcycle(vehicle);
  return (
    <SectionCard
      title="Hasar Krokisi"
      icon={isMotorcycle ? twoWheeler : carCrash}
      trailing={
        damageMarks.length > 0 && (
          <Button variant="text" onPressed={() => mark([])}>
            Temizle
          </Button>
        )
      }
    >
      <div className={classes.types}>
        {damageTypes.map(({ type, label }) => (
          <Chip key={type} label={label} selected={type === damageType} onTap={() => onChanged({ damageType: type })} />
        ))}
      </div>
      <Note>Hasarlı bölgeye dokunarak işaretleyin.</Note>
      <DamageSketch
        motorcycle={isMotorcycle}
        onTap={(x, y) => mark([...damageMarks, { x, y, type: damageType }])}
        dataKey="intake-sketch"
      >
        {damageMarks.map(({ x, y, type }, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they are only added, or taken away all together
          <SketchMark key={i} x={x} y={y}>
            <div className={classes.dot} style={{ background: damageColor(type) }} />
          </SketchMark>
        ))}
      </DamageSketch>
      {damageMarks.length > 0 && <p>{`${damageMarks.length} hasar işareti eklendi.`}</p>}
    </SectionCard>
  );
}
