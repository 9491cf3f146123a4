/*
 * Shows a plate that was read, with the means to correct it, accept it or scan again. The card
 * keeps no state: each correction asks CheckedPlate for a changed plate and passes it to
 * onChanged, and the card is drawn anew from the plate that comes back as a prop. Selecting a
 * doubtful character opens the alternatives for it, while candidates and suggestions replace the
 * reading by a pick. Accepting goes through CheckedPlate.accepted, which decides whether there is
 * a result to hand over.
 */
import check from 'icon:check';
import checkCircle from 'icon:check_circle';
import directionsCar from 'icon:directions_car';
import help from 'icon:help';
import language from 'icon:language';
import refresh from 'icon:refresh';
import zoomIn from 'icon:zoom_in';
import type { PlateScanResult } from '~/core/plate/PlateScanResult';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { suffix } from '~/core/utils/suffix';
import { Button } from '~/ui/Button';
import { Chip } from '~/ui/Chip';
import { Icon } from '~/ui/Icon';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import { CheckedPlate } from '../CheckedPlate';
import type { PlateSuggestion } from '../PlateSuggestion';
import { CharacterAlternatives } from './CharacterAlternatives';
import { PlateCandidateChips } from './PlateCandidateChips';
import classes from './PlateResultCard.module.css';
import { ResultPlate } from './ResultPlate';

/**
 * The owner of the plate has to pass the changed plate back in, or a tap on the card has no
 * visible effect.
 */
interface PlateResultCardProps {
  /**
   * Besides the reading, it holds which character is selected; the alternatives are drawn while
   * that is not undefined. The test is against undefined because position 0, the first character,
   * is a valid selection.
   */
  plate: CheckedPlate;
  onChanged: (plate: CheckedPlate) => void;
  /**
   * Gets the result from CheckedPlate.accepted, not the checked plate itself, and is not called
   * while there is none.
   */
  onAccept: (result: PlateScanResult) => void;
  onRetryCloser: () => void;
  onRescan: () => void;
  onManual: () => void;
  /** Registered plates close to the one that was read. */
  suggestions: readonly PlateSuggestion[];
}

/** Lets the user check, correct and take over a plate that was read. */
export function PlateResultCard({
  plate,
  onChanged,
  onAccept,
  onRetryCloser,
  onRescan,
  onManual,
  suggestions,
}: PlateResultCardProps) {
  // Sets the tone of the card: icon, heading and how strongly the closer retry stands out. It does
  // not block accepting, which depends on the accepted result alone, so a plate can ask for a
  // check and still be usable.
  const needsReview = CheckedPlate.needsReview(plate);
  // Without a result, the blocking text appears and the accept button is disabled. The press
  // handler tests it once more, which also narrows the type for onAccept.
  const accepted = CheckedPlate.accepted(plate);
  // Built from all suggestions passed in, so that a candidate chip can be marked as a registered
  // vehicle. The suggestion buttons further down use the list that CheckedPlate.suggestions
  // returns for this plate instead.
  const registered = new Set(suggestions.map((suggestion) => suggestion.plate));
  return (
    <section className={classes.card} data-key="plate-result-card" data-keep-clear>
      <header className={classes.header}>
        <Icon
          path={needsReview ? help : checkCircle}
          color={needsReview ? rvTokens.warningText : rvTokens.successText}
        />
        <Text size={16} weight={700} heading>
          {needsReview ? 'Kontrol edin' : 'Plaka okundu'}
        </Text>
        {plate.foreign && <Chip icon={language} label="Yabancı plaka" dataKey="plate-foreign-chip" />}
      </header>
      <ResultPlate plate={plate} onSelect={(position) => onChanged(CheckedPlate.select(plate, position))} />
      {plate.result.candidates.length > 1 && (
        <PlateCandidateChips
          plate={plate}
          registered={registered}
          onPicked={(candidate) => onChanged(CheckedPlate.pick(plate, candidate))}
        />
      )}
      {plate.selected !== undefined && (
        <CharacterAlternatives
          plate={plate}
          onSettled={(character) => onChanged(CheckedPlate.settle(plate, character))}
        />
      )}
      <Note align="center" dataKey="plate-note">
        {CheckedPlate.note(plate)}
      </Note>
      {CheckedPlate.suggestions(plate, suggestions).map((suggestion) => (
        <Button
          key={suggestion.plate}
          variant="outlined"
          icon={directionsCar}
          onPressed={() => onChanged(CheckedPlate.pick(plate, suggestion))}
          dataKey={`plate-suggest-${suggestion.plate}`}
        >
          {`${suggestion.display} ${suffix(suggestion.display, 'mI')}? (kayıtlı araç)`}
        </Button>
      ))}
      {!accepted && (
        <Text size={13} weight={700} align="center" color={rvTokens.warningText} dataKey="plate-blocker">
          Plaka okunamadı. Yakından tekrar çekin ya da elle yazın.
        </Text>
      )}
      <Button icon={check} enabled={!!accepted} onPressed={() => accepted && onAccept(accepted)} dataKey="plate-accept">
        Bu plakayı kullan
      </Button>
      <Button
        variant={needsReview ? 'outlined' : 'text'}
        color={needsReview ? SignalColor.orange : undefined}
        icon={zoomIn}
        onPressed={onRetryCloser}
        dataKey="plate-retry-closer"
      >
        Yakından tekrar çek
      </Button>
      <footer className={classes.footer}>
        <Button variant="text" icon={refresh} onPressed={onRescan} dataKey="plate-rescan">
          Tekrar tara
        </Button>
        <Button variant="text" onPressed={onManual} dataKey="plate-manual">
          Elle yaz
        </Button>
      </footer>
    </section>
  );
}
