/*
 * Offers the other characters that the selected place of a plate may hold, one chip each, and a
 * last chip to keep what was read. Nothing is changed here: the choice goes to the caller, who
 * gets a character to put in or none at all.
 */
import { rvTokens } from '~/core/theme/RaveloTokens';
import { Chip } from '~/ui/Chip';
import { Text } from '~/ui/Text';
import { CheckedPlate } from '../CheckedPlate';
import classes from './PlateResultCard.module.css';

interface CharacterAlternativesProps {
  plate: CheckedPlate;
  /** Without a character, the one that was read is right. */
  onSettled: (character?: string) => void;
}

/** What the selected character may be instead. */
export function CharacterAlternatives({ plate, onSettled }: CharacterAlternativesProps) {
  // Characters serve as keys, so the list must not hold one twice.
  return (
    <div data-key="plate-alternatives">
      <Text align="center" color={rvTokens.textSecondary}>
        {`"${CheckedPlate.selectedCharacter(plate)}" yerine:`}
      </Text>
      <div className={classes.chips}>
        {CheckedPlate.alternatives(plate).map((character) => (
          <Chip
            key={character}
            label={
              <Text size={20} weight={800}>
                {character}
              </Text>
            }
            onTap={() => onSettled(character)}
            dataKey={`plate-alt-${character}`}
          />
        ))}
        <Chip label="Doğru" onTap={() => onSettled()} dataKey="plate-alt-keep" />
      </div>
    </div>
  );
}
