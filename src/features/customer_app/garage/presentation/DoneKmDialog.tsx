import { useState } from 'react';
import { useLayer } from '~/core/router';
import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';
import { useTextController } from '~/ui/form/useTextController';
import { TextField } from '~/ui/TextField';
import { ODOMETER_ERROR, odometerOf, sevenDigits } from '../garageRules';

export interface DoneKm {
  readonly km?: number;
}

/** Asks at how many kilometres something was done. Closed without an answer, it was not done. */
export function DoneKmDialog() {
  const { close, dismiss } = useLayer<DoneKm>();
  const typed = useTextController();
  const [error, setError] = useState<string>();
  const save = () => {
    const km = odometerOf(typed.text);
    if (typed.text.trim() && km === undefined) setError(ODOMETER_ERROR);
    else close({ km });
  };
  return (
    <Dialog
      title="Yapıldı"
      actions={
        <>
          <Button variant="text" onPressed={dismiss}>
            Vazgeç
          </Button>
          <Button onPressed={save}>Yapıldı</Button>
        </>
      }
    >
      <TextField
        controller={typed}
        label="Yapıldığındaki km (isteğe bağlı)"
        inputMode="numeric"
        format={sevenDigits}
        error={error}
        onSubmitted={save}
      />
    </Dialog>
  );
}
