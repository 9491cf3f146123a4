import { useCallback, useRef, useState } from 'react';
import { useController, useWatch } from '~/core/container';
import { useKnown } from '~/core/data/useKnown';
import { useAppContext, useLayer } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { jobFormRepositoryProvider } from '~/data/providers/jobFormRepositoryProvider';
import { JobRecord } from '~/domain/entities/JobRecord';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { useRight } from '~/features/auth/useRight';
import { photosProvider } from '~/features/providers/photos';
import { AppHaptics } from '~/platform/AppHaptics';
import { tradeVisuals } from '~/shared/tradeVisuals';
import { Button } from '~/ui/Button';
import { Form, useForm } from '~/ui/form/Form';
import { leadTo } from '~/ui/reveal';
import { Scaffold } from '~/ui/Scaffold';
import { useSave } from '~/ui/saving/useSave';
import { showAppSnack } from '~/ui/showAppSnack';
import { buildPayload } from '../buildPayload';
import { checkValues } from '../checkValues';
import { JobFormAnswers } from '../JobFormAnswers';
import type { JobFormDef } from '../JobFormDef';
import { newJobRecord } from '../newJobRecord';
import type { Answers } from '../visibleFields';
import { JobFormRenderer } from './JobFormRenderer';
import classes from './JobFormScreen.module.css';
import { JobFormTradeHeader } from './JobFormTradeHeader';
import { JobInsightList } from './JobInsightList';
import { useEngineSounds } from './useEngineSounds';

const NO_PHOTOS: readonly VehiclePhoto[] = [];

interface JobFormScreenProps {
  orderId: string;
  tradeKey: string;
  definition: JobFormDef;
  /** As it was filled in before. */
  record?: JobRecord;
  /** What the catalogue is asked for: parts of a "car" or of a "motorcycle". */
  vehicleKind: string;
  hints: readonly string[];
  /** With which a new record begins. */
  initialValues: Answers;
}

/** Fills in one form for an order. Its result is true once that is saved. */
export function JobFormScreen({
  orderId,
  tradeKey,
  definition,
  record,
  vehicleKind,
  hints,
  initialValues,
}: JobFormScreenProps) {
  const context = useAppContext();
  const { close } = useLayer<boolean>();
  const forms = context.container.read(jobFormRepositoryProvider);
  const canViewAmounts = useRight(RolePermissions.canViewAmounts);
  const { value: photos = NO_PHOTOS } = useWatch(photosProvider({ orderId }));
  const [answers] = useState(() => new JobFormAnswers(record, initialValues));
  const { values, shared } = useController(answers);
  const entered = () => buildPayload(definition, values, shared);
  const known = useKnown(record && [JobRecord.filed(record)], (version) => ({ ...version, ...entered() }));
  const [creation] = useState(() => newJobRecord(context.container, orderId));
  const { saving, save } = useSave();
  const form = useForm();
  const page = useRef<HTMLDivElement>(null);

  const sounds = useEngineSounds(orderId);
  const searchCatalog = useCallback(
    (kind: string, query: string) => forms.searchCatalog(kind, query, vehicleKind),
    [forms, vehicleKind],
  );

  const submit = () => {
    if (Object.keys(checkValues(definition, values, { seesAmounts: canViewAmounts }).errors).length > 0) {
      showAppSnack(context, 'Kırmızı işaretli alanları düzeltin.', 'error');
      leadTo(page.current?.querySelector('[data-wrong]'));
      return;
    }
    const filled = { tradeKey, formCode: definition.code, payload: entered() };
    const write = (): Promise<unknown> => (known ? forms.save(orderId, filled, { known }) : creation.save(filled));
    const onSaved = () => {
      void AppHaptics.success();
      close(true);
    };
    void save(write, { failed: errorText, onSaved });
  };

  const visual = tradeVisuals.get(tradeKey);
  const advice = hints.map((text) => ({ tone: 'info', text }));
  return (
    <Scaffold title={definition.title} contentWidth={640} bodyRef={page}>
      {visual && <JobFormTradeHeader visual={visual} title={definition.title} />}
      {advice.length > 0 && (
        <div className={classes.hints}>
          <JobInsightList insights={advice} dataKey="job-form-hints" />
        </div>
      )}
      <Form form={form} onSubmit={submit} className={classes.form}>
        <JobFormRenderer
          definition={definition}
          values={values}
          shared={shared}
          onChanged={answers.change}
          onToggleShare={answers.toggleShare}
          canViewAmounts={canViewAmounts}
          photos={photos}
          onSearchCatalog={searchCatalog}
          onRecordAudio={sounds.uploading ? undefined : sounds.record}
        />
        <div className={classes.save}>
          <Button wide type="submit" enabled={!saving && !sounds.uploading} dataKey="job-form-save">
            {saving ? 'Kaydediliyor…' : 'Kaydet'}
          </Button>
        </div>
      </Form>
    </Scaffold>
  );
}
