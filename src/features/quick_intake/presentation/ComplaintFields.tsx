/*
 * Shows the complaint field with chips of earlier complaints below it. The suggestions are put
 * together from two sources, the frequent complaints and the orders of the chosen vehicle, and are
 * built again whenever one of these changes. Tapping a chip writes into the same controller that
 * the field edits, so typed and tapped text end up in one place.
 */
import history from 'icon:history';
import { useWatch } from '~/core/container';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { ordersProvider } from '~/features/providers/orders';
import { Chip } from '~/ui/Chip';
import type { TextController } from '~/ui/form/TextController';
import { TextField } from '~/ui/TextField';
import { ComplaintSuggestions } from '../ComplaintSuggestions';
import { frequentComplaintsProvider } from '../frequentComplaintsProvider';
import classes from './ComplaintFields.module.css';

interface ComplaintFieldsProps {
  controller: TextController;
  /** The registered vehicle, whose own complaints come first. */
  vehicle?: Vehicle;
  readOnly: boolean;
  onSubmitted: () => void;
}

export function ComplaintFields({ controller, vehicle, readOnly, onSubmitted }: ComplaintFieldsProps) {
  const { value: frequent = [] } = useWatch(frequentComplaintsProvider);
  // Hooks must run in the same order on every render, so the orders are watched even without a
  // vehicle. The next line leaves the result out in that case.
  const { value: ofVehicle = [] } = useWatch(ordersProvider(vehicle?.id ?? ''));
  // Each suggestion is also the React key of its chip, so the list must hold no duplicates.
  const suggestions = ComplaintSuggestions.build(frequent, vehicle ? ofVehicle : []);
  const add = (suggestion: string) => {
    // Works on the text as it is at the moment of the tap, so what was typed since the last render
    // is kept.
    controller.text = ComplaintSuggestions.apply(controller.text, suggestion);
  };
  return (
    <>
      <TextField
        controller={controller}
        label="Tek satır yeter (isteğe bağlı)"
        hint="Örn: Fren sesi, sağ ön kapı göçük…"
        enterKeyHint="done"
        onSubmitted={onSubmitted}
        readOnly={readOnly}
        dataKey="intake-complaint"
      />
      {suggestions.length > 0 && (
        <div className={classes.chips} data-key="intake-complaint-chips">
          {suggestions.map((suggestion, i) => (
            <Chip
              key={suggestion}
              icon={history}
              label={suggestion}
              enabled={!readOnly}
              onTap={() => add(suggestion)}
              dataKey={`intake-complaint-chip-${i}`}
            />
          ))}
        </div>
      )}
    </>
  );
}
