/*
 * Offers the readings of a plate as chips, so that the user can choose the right one. CheckedPlate
 * puts the list together from the plate and the registered vehicles, and a tap hands the whole
 * candidate to the caller. The chip marked as selected follows from the plate passed in, so it
 * moves when the caller passes a changed plate.
 */
import directionsCar from 'icon:directions_car';
import type { PlateCandidate } from '~/core/plate/PlateCandidate';
import { PlateFormatter } from '~/core/plate/PlateFormatter';
import { Chip } from '~/ui/Chip';
import { Text } from '~/ui/Text';
import { CheckedPlate } from '../CheckedPlate';
import classes from './PlateResultCard.module.css';

interface PlateCandidateChipsProps {
  plate: CheckedPlate;
  /** Compact plates of the workshop's vehicles. */
  registered: ReadonlySet<string>;
  onPicked: (candidate: PlateCandidate) => void;
}

export function PlateCandidateChips({ plate, registered, onPicked }: PlateCandidateChipsProps) {
  // Until the user has picked, this is undefined and equals no candidate's plate, so no chip looks
  // chosen beforehand. The display form is normalized because candidates are compared by their
  // plate, not by their display text.
  const chosen = plate.picked ? PlateFormatter.normalize(plate.display) : undefined;
  // Changes the title alone: several plates in one photo need another question than one plate with
  // doubtful readings.
  const severalInPhoto = plate.result.candidateReason === 'multiplePlates';
  return (
    <div data-key="plate-candidates">
      <Text weight={700} align="center" dataKey="plate-candidates-title">
        {severalInPhoto ? 'Fotoğrafta birden çok plaka var, doğrusunu seçin' : 'Emin değilim, doğrusunu seçin'}
      </Text>
      <div className={classes.chips}>
        {CheckedPlate.candidates(plate, registered).map((candidate) => {
          const isRegistered = registered.has(candidate.plate);
          return (
            <Chip
              key={candidate.plate}
              icon={isRegistered ? directionsCar : undefined}
              label={
                <Text size={15} weight={700}>{`${candidate.display}${isRegistered ? ' (kayıtlı araç)' : ''}`}</Text>
              }
              selected={candidate.plate === chosen}
              onTap={() => onPicked(candidate)}
              dataKey={`plate-candidate-${candidate.plate}`}
            />
          );
        })}
      </div>
    </div>
  );
}
