/*
 * Leads through the three steps of posting a job and publishes it at the end. One LeadPosting
 * carries photos, facts and draft through all steps, so going back loses nothing; this screen
 * keeps only the step and whether something is under way. The button to go on checks the current
 * step first, and on the last one it publishes after a final confirmation.
 */
import { useState } from 'react';
import { useContainer, useController } from '~/core/container';
import { useAppContext, useLayer } from '~/core/router';
import { jobPoolRepositoryProvider } from '~/data/providers/jobPoolRepositoryProvider';
import { Scaffold } from '~/ui/Scaffold';
import { useSave } from '~/ui/saving/useSave';
import { showAppSnack } from '~/ui/showAppSnack';
import { LeadPosting, PHOTO_NEEDED } from '../LeadPosting';
import { poolFailure } from '../poolFailure';
import { JobFacts } from './JobFacts';
import { PostingPhotos } from './PostingPhotos';
import { PostingPreview } from './PostingPreview';
import { showLastCheck } from './showLastCheck';
import { WizardSteps } from './WizardSteps';

const failed = poolFailure('İlan yayınlanamadı. Lütfen tekrar deneyin.');

/** Passes a job on in three steps: photos that hide what they must, the job itself, and a last look at both. */
export function JobPoolPostScreen({ vehicleId }: { vehicleId?: string }) {
  const context = useAppContext();
  const page = useLayer();
  const pool = useContainer().read(jobPoolRepositoryProvider);
  // Made once for the life of the screen; a new one on each render would drop everything entered.
  const [posting] = useState(() => new LeadPosting(vehicleId));
  // Once the posting has a draftId its facts are locked, also when no save is running.
  const { photos, draftId } = useController(posting);
  const [step, setStep] = useState(0);
  const [isPreparing, setIsPreparing] = useState(false);
  const { saving, save } = useSave();
  // Photos still being prepared hold up the wizard just like a running save.
  const busy = isPreparing || saving;
  const say = (words: string) => showAppSnack(context, words, 'info');

  const publish = async () => {
    // Checked again although the first step asks for a photo too, since publishing must not rest
    // on the steps before it.
    if (photos.length === 0) return say(PHOTO_NEEDED);
    // The check waits for the member, so the page may be gone by the time it is answered; nothing
    // is published then.
    if (!(await showLastCheck(context, posting)) || !context.mounted) return;
    void save(() => posting.publish(pool), {
      done: 'İlanınız havuzda yayınlandı.',
      savesPage: true,
      onSaved: () => page.leave('/dashboard'),
      failed,
      about: `"${posting.title.text.trim()}" ilanınız:`,
    });
  };
  const goOn = () => {
    if (step === 0 && photos.length === 0) return say('En az 1 fotoğraf ekleyin.');
    // Steps count from 0: photos, facts, preview. A title of spaces alone holds the member at step
    // 1, and step 2 never counts on, as there is no step 3.
    if (step === 1 && !posting.title.text.trim()) return say('Başlık zorunludur.');
    if (step === 2) return void publish();
    setStep(step + 1);
  };

  return (
    <Scaffold title="İlan Bırak" contentWidth={640}>
      <WizardSteps
        step={step}
        steps={[
          {
            title: 'Fotoğraflar',
            content: <PostingPhotos posting={posting} busy={busy} onPreparing={setIsPreparing} />,
          },
          { title: 'İş Bilgileri', content: <JobFacts posting={posting} locked={saving || draftId !== undefined} /> },
          { title: 'Önizleme ve Yayın', content: <PostingPreview posting={posting} /> },
        ]}
        busy={busy}
        lastLabel="Önizle ve Yayınla"
        onContinue={goOn}
        onBack={() => setStep(step - 1)}
      />
    </Scaffold>
  );
}
