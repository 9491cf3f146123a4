/*
 * Works out from the live form which of the three steps are done and passes that to the step bar.
 */
import { useController } from '~/core/container';
import { PlateFormatter } from '~/core/plate/PlateFormatter';
import type { IntakeForm } from '../IntakeForm';
import { IntakeStepBar } from './IntakeStepBar';

interface IntakeProgressProps {
  form: IntakeForm;
  onStep: (index: number) => void;
}

/** Follows every keystroke, so it stands apart from the page. */
export function IntakeProgress({ form: { texts, lookup }, onStep }: IntakeProgressProps) {
  const plate = useController(texts.plate);
  const phone = useController(texts.phone).trim();
  const name = useController(texts.name).trim();
  const complaint = useController(texts.complaint).trim();
  const { known } = useController(lookup);
  // In the order of the labels in the step bar. The second step is done by a known vehicle, by a
  // phone text of at least 10 characters, or by any name.
  const done = [
    PlateFormatter.normalize(plate).length >= 5,
    known !== undefined || phone.length >= 10 || name !== '',
    complaint !== '',
  ];
  return <IntakeStepBar done={done} onStep={onStep} />;
}
