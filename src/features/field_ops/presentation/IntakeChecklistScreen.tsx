import refresh from 'icon:refresh';
import { useState } from 'react';
import { useWatch } from '~/core/container';
import type { IntakeChecklist } from '~/domain/entities/IntakeChecklist';
import { FillByCamera } from '~/features/intake_mode/presentation/FillByCamera';
import { orderProvider } from '~/features/providers/orders';
import { Loaded } from '~/shared/widgets/Loaded';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { Button } from '~/ui/Button';
import { useSave } from '~/ui/saving/useSave';
import { ChecklistDraft } from '../ChecklistDraft';
import { intakeChecklistProvider } from '../intakeChecklistProviders';
import { ChecklistForm } from './ChecklistForm';
import { ChecklistSummary } from './ChecklistSummary';
import classes from './fieldForm.module.css';
import { IntakePhotos } from './IntakePhotos';

/** How a vehicle came in: what was noted about it, or the form to note it. */
export function IntakeChecklistScreen({ orderId }: { orderId: string }) {
  return (
    <LoadedPage title="Araç Kabul Formu" source={intakeChecklistProvider(orderId)} besides={[orderProvider(orderId)]}>
      {(checklist) => (
        <>
          {/* The camera and the photos come with the order, the form doesn't need it. */}
          <Loaded compact source={orderProvider(orderId)} placeholder={null} failedTitle="İş emri yüklenemedi">
            {() => null}
          </Loaded>
          <Intake orderId={orderId} checklist={checklist} />
        </>
      )}
    </LoadedPage>
  );
}

interface IntakeProps {
  orderId: string;
  checklist: IntakeChecklist | undefined;
}

function Intake({ orderId, checklist }: IntakeProps) {
  const { value: order } = useWatch(orderProvider(orderId));
  const [draft, setDraft] = useState(ChecklistDraft.empty);
  // Whoever has begun goes on, although a colleague may have filled in the form meanwhile.
  const [isFilling, setFilling] = useState(false);
  const [saved, setSaved] = useState<{ before?: IntakeChecklist; checklist: IntakeChecklist }>();
  const saver = useSave();

  // What was just saved is known already, until it comes back from the server.
  const latest = saved?.before === checklist ? saved?.checklist : checklist;

  const change = (changes: Partial<ChecklistDraft>) => {
    setFilling(true);
    setDraft((begun) => ({ ...begun, ...changes }));
  };
  const end = (filled: IntakeChecklist) => {
    setSaved({ before: checklist, checklist: filled });
    setFilling(false);
    setDraft(ChecklistDraft.emptied);
  };

  return (
    <>
      {order && <FillByCamera order={order} enabled={!saver.saving} onSaved={() => setFilling(false)} />}
      {latest && !isFilling ? (
        <>
          <ChecklistSummary checklist={latest} />
          {order && <IntakePhotos order={order} />}
          <div className={classes.below}>
            <Button variant="outlined" wide icon={refresh} onPressed={() => setFilling(true)} dataKey="intake-refill">
              Yeni Form Doldur
            </Button>
          </div>
        </>
      ) : (
        <ChecklistForm
          orderId={orderId}
          order={order}
          latest={latest}
          draft={draft}
          onChanged={change}
          saver={saver}
          onSaved={end}
        />
      )}
    </>
  );
}
