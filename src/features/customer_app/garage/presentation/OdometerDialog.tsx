/*
 * Takes an odometer reading, checks it and sends it through act. If it is refused for being lower
 * than the last one, the dialog stays open and offers a checkbox to call it a correction; the next
 * save sends that choice along. It closes only after a reading has been saved.
 */
import { useState } from 'react';
import { useLayer } from '~/core/router';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { CheckboxTile } from '~/ui/CheckboxTile';
import { ConfirmDialog } from '~/ui/ConfirmDialog';
import { useTextController } from '~/ui/form/useTextController';
import { Stack } from '~/ui/Stack';
import { TextField } from '~/ui/TextField';
import { ODOMETER_ERROR, odometerOf, sevenDigits } from '../garageRules';
import { isLower, odometerReadings } from '../odometerReadings';
import { useGarage } from '../useGarage';

/** Takes a new reading. One below the last has to be called a correction. */
export function OdometerDialog({ vehicleId, lastKm }: { vehicleId: number; lastKm?: number }) {
  const { close } = useLayer();
  const { acting, act } = useGarage();
  // Made once with the last reading as it was on opening, so repeated tries go through the same
  // sender.
  const [send] = useState(() => odometerReadings(vehicleId, lastKm));
  const typed = useTextController();
  const [error, setError] = useState<string>();
  // Never set back while the dialog is open, so the checkbox stays once it has appeared.
  const [asksCorrection, setAsksCorrection] = useState(false);
  const [isCorrection, setIsCorrection] = useState(false);
  // Compared with undefined, so a last reading of 0 is still shown.
  const lastReading = lastKm === undefined ? undefined : `Son kayıt: ${FormatUtils.km(lastKm)}`;

  const save = () => {
    const km = odometerOf(typed.text);
    // Also clears the message of an earlier try before the new one is sent.
    setError(km === undefined ? ODOMETER_ERROR : undefined);
    if (km === undefined) return;
    void act(
      async (garage, token) => {
        // The failure is caught only to reveal the checkbox and must be thrown on, or act would
        // take the try as saved and close the dialog. With 95000 as the last reading, 90000
        // refused as lower brings up the checkbox; ticked, the same 90000 goes out with
        // isCorrection true.
        try {
          return { message: await send(garage, token, km, isCorrection) };
        } catch (failure) {
          if (isLower(failure)) setAsksCorrection(true);
          throw failure;
        }
      },
      { onSaved: () => close(), onFailed: setError },
    );
  };
  return (
    <ConfirmDialog title="Km gir" confirmLabel="Kaydet" busy={acting} onConfirmed={save}>
      <Stack gap={14}>
        <TextField
          controller={typed}
          label="Göstergedeki km"
          helper={lastReading}
          inputMode="numeric"
          format={sevenDigits}
          error={error && joined([error, lastReading], ' ')}
          autoFocus
          onSubmitted={save}
        />
        {asksCorrection && (
          <CheckboxTile title="Düzeltme (önceki kayıt yanlıştı)" value={isCorrection} onChanged={setIsCorrection} />
        )}
      </Stack>
    </ConfirmDialog>
  );
}
