/*
 * Collects an optional odometer reading and hands it back as the result of the layer. The confirm
 * button and the field's own submit run the same save, which either shows an error and stays open
 * or closes with an answer.
 */
import { useState } from 'react';
import { useLayer } from '~/core/router';
import { ConfirmDialog } from '~/ui/ConfirmDialog';
import { useTextController } from '~/ui/form/useTextController';
import { TextField } from '~/ui/TextField';
import { ODOMETER_ERROR, odometerOf, sevenDigits } from '../garageRules';

export interface DoneKm {
  /**
   * Undefined when the question was confirmed without a reading; that still counts as done.
   */
  readonly km?: number;
}

/** Asks at how many kilometres something was done. Closed without an answer, it was not done. */
export function DoneKmDialog() {
  const { close } = useLayer<DoneKm>();
  const typed = useTextController();
  const [error, setError] = useState<string>();
  const save = () => {
    const km = odometerOf(typed.text);
    // Blank text is a valid answer and closes with km undefined. Text that gives no reading keeps
    // the dialog open.
    if (typed.text.trim() && km === undefined) setError(ODOMETER_ERROR);
    else close({ km });
  };
  return (
    <ConfirmDialog title="Yapıldı" confirmLabel="Yapıldı" onConfirmed={save}>
      <TextField
        controller={typed}
        label="Yapıldığındaki km (isteğe bağlı)"
        inputMode="numeric"
        format={sevenDigits}
        error={error}
        onSubmitted={save}
      />
    </ConfirmDialog>
  );
}
