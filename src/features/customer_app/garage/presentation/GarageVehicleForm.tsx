/*
 * Lets the owner fill in or change a vehicle and save it. What is typed lives in the draft that is
 * passed in, not in the form: the fields write to the draft's controllers, and kind and errors are
 * read back from it. Submitting calls the draft's save through act, which also supplies the busy
 * state of the button.
 */
import directionsCar from 'icon:directions_car';
import twoWheeler from 'icon:two_wheeler';
import { useController } from '~/core/container';
import { useKnown } from '~/core/data/useKnown';
import { useLayer } from '~/core/router';
import { digitsOf } from '~/core/utils/digitsOf';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { Button } from '~/ui/Button';
import { Form, useForm } from '~/ui/form/Form';
import { SegmentedButton } from '~/ui/SegmentedButton';
import { TextField } from '~/ui/TextField';
import { NewTermsCard } from '../../shell/presentation/NewTermsCard';
import type { GarageVehicleDraft } from '../GarageVehicleDraft';
import { GARAGE_PATH } from '../garagePaths';
import { garagePlateError, modelYearError } from '../garageRules';
import { useGarage } from '../useGarage';

/**
 * The const assertion keeps the values as the literals 'car' and 'motorcycle' instead of widening
 * them to string, so the chosen kind stays typed.
 */
const KINDS = [
  { value: 'car', label: 'Araba', icon: directionsCar },
  { value: 'motorcycle', label: 'Motosiklet', icon: twoWheeler },
] as const;

/**
 * Cuts after the fourth digit while typing: "20245" becomes "2024". Whether the year makes sense
 * is left to modelYearError.
 */
const fourDigits = (text: string) => digitsOf(text).slice(0, 4);

/**
 * The draft outlives the form. Unmounting it, for instance when the session ends, loses nothing as
 * long as the same draft is passed in again.
 */
export function GarageVehicleForm({ draft, submitLabel }: { draft: GarageVehicleDraft; submitLabel: string }) {
  const { leave } = useLayer();
  const form = useForm();
  const { acting, act } = useGarage();
  // Subscribes to the draft, so a change of kind or a new error shows without any state of the
  // form's own.
  const { vehicleKind, error, plateError } = useController(draft);
  useKnown(draft.known, draft.edit);

  // The page is left only once the draft is saved. After a failure the form stays with everything
  // typed, and the next submit saves the same draft again.
  const submit = () => {
    void act(() => draft.save(), {
      onSaved: () => leave(GARAGE_PATH),
      // It stands above the button.
      onFailed: () => {},
    });
  };
  return (
    <Form form={form} onSubmit={submit}>
      <SegmentedButton
        label="Araç türü"
        segments={KINDS}
        value={vehicleKind}
        onChanged={(kind) => draft.chooseKind(kind)}
      />
      <TextField
        controller={draft.plate}
        label="Plaka"
        hint="34 ABC 123"
        autoCapitalize="characters"
        suggestions={false}
        maxLength={20}
        validator={garagePlateError}
        error={plateError}
        onChanged={draft.plateTyped}
        dataKey="garage-plate"
      />
      <TextField
        controller={draft.nickname}
        label="Takma ad (isteğe bağlı)"
        hint="Aile arabası"
        autoCapitalize="sentences"
        maxLength={40}
      />
      <TextField
        controller={draft.brand}
        label="Marka (isteğe bağlı)"
        autoCapitalize="words"
        suggestions={false}
        maxLength={40}
      />
      <TextField
        controller={draft.model}
        label="Model (isteğe bağlı)"
        autoCapitalize="words"
        suggestions={false}
        maxLength={60}
      />
      <TextField
        controller={draft.year}
        label="Model yılı (isteğe bağlı)"
        inputMode="numeric"
        format={fourDigits}
        validator={modelYearError}
      />
      <ErrorLine text={error} />
      <NewTermsCard />
      <Button type="submit" wide busy={acting} dataKey="garage-save">
        {submitLabel}
      </Button>
    </Form>
  );
}
