/*
 * Lists the drafts that are neither being sent nor open on the page, each as an orange note with a
 * button that opens it in the given intake. It watches the list, the open draft and the intake, so
 * a note goes away as soon as its draft is opened or starts sending.
 */
import drafts from 'icon:drafts';
import { useController, useWatch } from '~/core/container';
import { SignalColor } from '~/core/theme/SignalColor';
import { joined } from '~/core/utils/joined';
import { Button } from '~/ui/Button';
import { intakesProvider } from '../intakesProvider';
import type { QuickIntake } from '../QuickIntake';
import { TintedNote } from './TintedNote';

/** What else was begun and not sent. */
export function WaitingDrafts({ intake }: { intake: QuickIntake }) {
  const intakes = useWatch(intakesProvider);
  const open = useController(intake.form.draft);
  const { sending } = useController(intake);
  // With no draft open, `open?.uuid` is undefined and excludes nothing.
  const waiting = intakes.filter((draft) => !draft.sending && draft.uuid !== open?.uuid);
  return waiting.map((draft) => (
    <TintedNote
      key={draft.uuid}
      color={SignalColor.orange}
      icon={drafts}
      action={
        <Button variant="text" enabled={!sending} onPressed={() => intake.open(draft)}>
          Aç
        </Button>
      }
      dataKey="intake-waiting-draft"
    >
      {joined([draft.overtakenBy ? 'İş emri zaten açıldı' : 'Gönderilmemiş kabul taslağı', draft.plate], ' · ')}
    </TintedNote>
  ));
}
