/*
 * Shows the intake checklist of an order and files it. The draft belongs to the caller: the form
 * reads it, reports changes through `onChanged` and gives each question its text controller from
 * the draft's answers. On submit the saver runs a write that gathers the answers with
 * `filledAnswers` and passes them to `ChecklistFiling`; the caller hears of the result through
 * `onSaved`. A colleague's checklist found in `latest` is shown above the save button.
 */
import checklistIcon from 'icon:checklist';
import description from 'icon:description';
import draw from 'icon:draw';
import saveIcon from 'icon:save';
import { useState } from 'react';
import { useWatch } from '~/core/container';
import { keyOf } from '~/core/container/keyOf';
import { useAppContext } from '~/core/router';
import { accentText } from '~/core/theme/accentText';
import { SignalColor } from '~/core/theme/SignalColor';
import { errorText } from '~/core/utils/errorText';
import { intakeChecklistRepositoryProvider } from '~/data/providers/intakeChecklistRepositoryProvider';
import type { IntakeChecklist } from '~/domain/entities/IntakeChecklist';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { ANOTHER_FILED, ChecklistFiling } from '~/features/intake_mode/ChecklistFiling';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { AppSelectField } from '~/ui/AppSelectField';
import { Button } from '~/ui/Button';
import { Form, useForm } from '~/ui/form/Form';
import { ProgressBar } from '~/ui/ProgressBar';
import { SwitchTile } from '~/ui/SwitchTile';
import type { useSave } from '~/ui/saving/useSave';
import { Text } from '~/ui/Text';
import type { ChecklistDraft } from '../ChecklistDraft';
import { filledAnswers, noAnswers } from '../checklistAnswers';
import { intakeTemplatesProvider } from '../intakeChecklistProviders';
import { ChecklistSummary } from './ChecklistSummary';
import { DamageCard } from './DamageCard';
import classes from './fieldForm.module.css';
import { IntakePhotos } from './IntakePhotos';
import { QuestionField } from './QuestionField';

interface ChecklistFormProps {
  orderId: string;
  /** None until it has been loaded. */
  order: ServiceOrder | undefined;
  /** Of the order by now. Another one was begun in the place of that which there was at first. */
  latest: IntakeChecklist | undefined;
  draft: ChecklistDraft;
  /**
   * Gets only the fields that changed, so the caller has to merge them into the draft.
   */
  onChanged: (changes: Partial<ChecklistDraft>) => void;
  saver: ReturnType<typeof useSave>;
  onSaved: (checklist: IntakeChecklist) => void;
}

export function ChecklistForm(props: ChecklistFormProps) {
  const { orderId, order, latest, draft, onChanged, saver, onSaved } = props;
  const { container } = useAppContext();
  const form = useForm();
  // Made once, with the checklist known at the first render. Later values of `latest` do not
  // replace it but are held against it by `colleaguesIn`.
  const [filing] = useState(() => new ChecklistFiling(latest));
  const colleagues = filing.colleaguesIn(latest);
  const { value: templates, loading, error } = useWatch(intakeTemplatesProvider);
  const { templateId, answers, customerSigned, damageMarks } = draft;
  // No template is found while none is chosen, or when the chosen one is no longer in the list.
  // Then only the selection is shown, without questions or a save button.
  const template = templates?.findLast(({ id }) => id === templateId);
  // Stands below the hooks, which React needs to be called in the same order on each render.
  // Templates that are there keep the form on screen even if `error` is set.
  if (!templates) {
    return loading ? <ProgressBar /> : <ErrorRetry compact title="Şablonlar yüklenemedi" error={error} />;
  }

  const submit = () => {
    // The answers are gathered inside the async function, so that a missing required one reaches
    // the saver as a rejection, to be worded by `errorText`, and does not throw out of the submit
    // handler.
    const write = async () => {
      const filled = { answers: filledAnswers(template, answers), customerSigned, damageMarks, templateId };
      // Tells the filing whether a checklist is the colleague's one shown by the render that was
      // submitted. One that arrives while saving is not taken for seen, since `colleagues` is
      // fixed in this closure. They are compared by `keyOf`, not by identity.
      const isSeen = (filed: IntakeChecklist) => keyOf(filed) === keyOf(colleagues);
      return filing.file(container.read(intakeChecklistRepositoryProvider), orderId, filled, isSeen);
    };
    void saver.save(write, { done: 'Kabul formu kaydedildi.', failed: errorText, onSaved });
  };

  // Choosing a template also brings fresh answers: they go by label, so old ones would turn up
  // under questions of the same name in the new template. Damage marks and the signature are kept.
  // The photos wait for the order, while the damage card is drawn without it and gets an undefined
  // vehicle id.
  return (
    <Form form={form} onSubmit={submit} className={classes.cards}>
      <SectionCard title="Şablon" icon={description}>
        <div className={classes.form}>
          <AppSelectField
            label="Kabul şablonu"
            value={template?.id}
            items={templates.map(({ id, name }) => ({ value: id, label: name }))}
            onChanged={(id) => onChanged({ templateId: id, answers: noAnswers() })}
            dataKey="intake-template"
          />
        </div>
      </SectionCard>
      {template && (
        <>
          <SectionCard title="Kontrol Listesi" icon={checklistIcon}>
            <div className={classes.questions}>
              {template.items.map((item, i) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: they have no ids, and two may have the same label
                <QuestionField key={i} item={item} answer={answers(item.label)} />
              ))}
            </div>
          </SectionCard>
          <DamageCard vehicleId={order?.vehicleId} draft={draft} onChanged={onChanged} />
          {order && <IntakePhotos order={order} />}
          <SectionCard title="Onay" icon={draw}>
            <SwitchTile
              flush
              title="Müşteri onayı / imzası alındı"
              value={customerSigned}
              onChanged={(isSigned) => onChanged({ customerSigned: isSigned })}
              dataKey="intake-signed"
            />
          </SectionCard>
          {colleagues && (
            <>
              <Text color={accentText(SignalColor.orange)}>{ANOTHER_FILED}</Text>
              <ChecklistSummary checklist={colleagues} />
            </>
          )}
          <div className={classes.below}>
            <Button type="submit" wide icon={saveIcon} enabled={!saver.saving} dataKey="intake-save">
              Kabul Formunu Kaydet
            </Button>
          </div>
        </>
      )}
    </Form>
  );
}
