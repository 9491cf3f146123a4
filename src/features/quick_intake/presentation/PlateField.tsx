import photoCamera from 'icon:photo_camera';
import { useController } from '~/core/container';
import { checkPlate } from '~/core/plate/checkPlate';
import { PlateFormatter } from '~/core/plate/PlateFormatter';
import { PhotoFillMark } from '~/features/vehicle_recognition/presentation/PhotoFillMark';
import { IconButton } from '~/ui/IconButton';
import { TextField } from '~/ui/TextField';
import type { QuickIntake } from '../QuickIntake';

const inGroups = (plate: string) => (PlateFormatter.isValid(plate) ? PlateFormatter.display(plate) : plate);
export function PlateField({ intake, readOnly }: { intake: QuickIntake; readOnly: boolean }) {
  const { plate } = intake.form.texts;
  // The hint must not pass for a plate that is there already.
  const isEmpty = useController(plate) === '';
  return (
    <TextField
      controller={plate}
      label="Plaka *"
      hint="34 ABC 123"
      large
      textStyle={{ fontSize: '1.375rem', fontWeight: isEmpty ? 400 : 800, letterSpacing: '0.08em' }}
      autoCapitalize="characters"
      suggestions={false}
      autoFocus={isEmpty}
      format={inGroups}
      validator={checkPlate}
      onChanged={() => intake.onPlateChanged()}
      readOnly={readOnly}
      trailing={
        <>
          <PhotoFillMark controller={intake.form.texts.photoFill} field="plate" />
          <IconButton
            icon={photoCamera}
            tooltip="Kamerayla plaka okut"
            size={28}
            enabled={!readOnly}
            onPressed={() => void intake.scanPlate()}
            dataKey="intake-plate-scan"
          />
        </>
      }
      dataKey="intake-plate"
    />
  );
}
