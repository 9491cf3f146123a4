import { useLayoutEffect, useRef } from 'react';
import { useController, useWatch } from '~/core/container';
import { useBackGuard } from '~/core/router';
import { useStaysWhenLeft } from '~/core/router/useStaysWhenLeft';
import type { BusinessApplicationState } from '~/domain/entities/BusinessApplicationState';
import { useKeptForm } from '~/features/kept/useKeptForm';
import { AppBar } from '~/ui/AppBar';
import { Button } from '~/ui/Button';
import { Form, useForm } from '~/ui/form/Form';
import { RvBottomBar } from '~/ui/RvBottomBar';
import { leadTo } from '~/ui/reveal';
import { Scaffold } from '~/ui/Scaffold';
import { validateWithFeedback } from '~/ui/validateWithFeedback';
import type { ApplicationDraft } from '../ApplicationDraft';
import { vitrinFormMetaProvider } from '../vitrinFormMetaProvider';
import classes from './application.module.css';
import { ConsentLine } from './ConsentLine';
import { PapersStep } from './PapersStep';
import { PersonStep } from './PersonStep';
import { PlaceStep } from './PlaceStep';
import { StepProgress } from './StepProgress';

const STEPS = [
  { title: 'Sen ve işletmen', Fields: PersonStep },
  { title: 'Konum ve adres', Fields: PlaceStep },
  { title: 'Belgeler ve fotoğraf', Fields: PapersStep },
];

/** Where the page says what is missing. */
const PLACES = { phone: 'app-phone', lat: 'app-location', tax_plate: 'app-tax-plate' };

interface ApplicationFormProps {
  title: string;
  draft: ApplicationDraft;
  /** None so far, or one that was refused. */
  application: BusinessApplicationState;
}

export function ApplicationForm({ title, draft, application }: ApplicationFormProps) {
  const form = useForm();
  const body = useRef<HTMLDivElement>(null);
  const { step, busy, error } = useController(draft);
  useKeptForm('application', draft);
  useKeptForm('sent code', draft.sentCode);
  // The second step asks for the site: one that comes late would move the fields below.
  useWatch(vitrinFormMetaProvider);
  const { title: stepTitle, Fields } = STEPS[step]!;
  const isLast = step === STEPS.length - 1;
  // biome-ignore lint/correctness/useExhaustiveDependencies: every step begins at its top
  useLayoutEffect(() => {
    if (body.current) body.current.scrollTop = 0;
  }, [step]);

  useStaysWhenLeft();
  // Only the first step leads out.
  useBackGuard(step === 0, () => busy || draft.back());

  const next = () => {
    const isFilled = validateWithFeedback(form);
    const missing = draft.findMissing();
    if (isFilled && !missing) void draft.advance();
    else if (isFilled && missing) leadTo(body.current?.querySelector(`[data-key="${PLACES[missing]}"]`));
  };

  return (
    <Scaffold
      appBar={
        <>
          <AppBar title={title} />
          <StepProgress title={stepTitle} step={step} count={STEPS.length} />
        </>
      }
      contentWidth={640}
      bodyRef={body}
      bottomBar={
        <RvBottomBar maxHeightFraction={0.5}>
          {error && (
            <p className={classes.error} role="alert">
              {error}
            </p>
          )}
          {isLast && <ConsentLine />}
          <div className={classes.buttons}>
            {step > 0 && (
              <Button variant="outlined" enabled={!busy} onPressed={() => draft.back()} dataKey="app-back">
                Geri
              </Button>
            )}
            {/* Another button for each step: a double tap must not send what was just reached. */}
            <Button key={step} wide enabled={!busy} busy={busy && isLast} onPressed={next} dataKey="app-next">
              {isLast ? 'Başvuruyu gönder' : 'Devam'}
            </Button>
          </div>
        </RvBottomBar>
      }
    >
      <div key={step} data-key={`application-step-${step}`}>
        {step === 0 && application.status === 'rejected' && <RefusalNote message={application.message} />}
        <Form form={form}>
          <Fields draft={draft} />
        </Form>
      </div>
    </Scaffold>
  );
}

function RefusalNote({ message }: { message?: string }) {
  return (
    <p className={classes.refusal}>
      {message
        ? `Önceki başvurun onaylanmadı: ${message}`
        : 'Önceki başvurun onaylanmadı. Bilgileri düzeltip yeniden başvurabilirsin.'}
    </p>
  );
}
