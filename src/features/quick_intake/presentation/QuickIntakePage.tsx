import playArrow from 'icon:play_arrow';
import save from 'icon:save';
import { useEffect, useId, useRef } from 'react';
import { useController } from '~/core/container';
import { useLayer } from '~/core/router/useLayer';
import { useOwnDraft } from '~/core/router/useOwnDraft';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { path } from '~/core/utils/path';
import { useLatest } from '~/core/utils/useLatest';
import { TakeInByCamera } from '~/features/intake_mode/presentation/TakeInByCamera';
import { TemplatePickerChips } from '~/features/work_tools/presentation/TemplatePickerChips';
import { AppHaptics } from '~/platform/AppHaptics';
import { AppBar } from '~/ui/AppBar';
import { Button } from '~/ui/Button';
import { Form, useForm } from '~/ui/form/Form';
import { OneByOne } from '~/ui/OneByOne';
import { RvBottomBar } from '~/ui/RvBottomBar';
import { reveal } from '~/ui/reveal';
import { Scaffold } from '~/ui/Scaffold';
import { Text } from '~/ui/Text';
import { validateWithFeedback } from '~/ui/validateWithFeedback';
import type { QuickIntake } from '../QuickIntake';
import type { QuickIntakeResult } from '../QuickIntakeService';
import { AppointmentLinkBanner } from './AppointmentLinkBanner';
import { ComplaintFields } from './ComplaintFields';
import { CustomerFields } from './CustomerFields';
import { IntakeDraftBanner } from './IntakeDraftBanner';
import { IntakeProgress } from './IntakeProgress';
import { KnownVehicleCard } from './KnownVehicleCard';
import { KvkkBox } from './KvkkBox';
import { LookupLine } from './LookupLine';
import { NumberedStep } from './NumberedStep';
import { PlateField } from './PlateField';
import classes from './QuickIntakePage.module.css';
import { TipCard } from './TipCard';
import { VehicleFields } from './VehicleFields';
import { WaitingDrafts } from './WaitingDrafts';

export function QuickIntakePage({ intake }: { intake: QuickIntake }) {
  const { replace } = useLayer();
  const { form } = intake;
  const fields = useForm();
  const banner = useRef<HTMLDivElement>(null);
  const steps = useId();
  const { ready, showsTip, sending, notice, opened } = useController(intake);
  const { templateId, kvkk, kvkkMissing } = useController(form);
  const { known } = useController(form.lookup);
  const draft = useController(form.draft);
  useController(form.match);
  useOwnDraft();
  const customerLocked = sending || form.customerLocked;
  const vehicleLocked = sending || draft?.vehicleId !== undefined;

  // Whoever sends from the bottom of the page has to see what came of it.
  useEffect(() => {
    if (notice) reveal(banner.current, 'nearest');
  }, [notice]);

  const leave = useLatest(({ order }: QuickIntakeResult) => {
    void AppHaptics.confirm();
    const isLeft = replace(`${path`/orders/${order.id}`}?takip=1`);
    if (!isLeft) intake.startOver();
  });
  useEffect(() => {
    if (opened) leave(opened);
  }, [opened]);

  const submit = () => void intake.submit(() => validateWithFeedback(fields));
  const jumpTo = (step: number) => reveal(document.getElementById(`${steps}-${step}`));

  return (
    <Scaffold
      appBar={
        <>
          <AppBar title="Hızlı Kabul" />
          <div className={classes.spare}>
            <IntakeProgress form={form} onStep={jumpTo} />
          </div>
        </>
      }
      bottomBar={
        <div className={classes.spare}>
          <RvBottomBar dataKey="intake-bottom-bar">
            <Button wide icon={known ? playArrow : save} busy={sending} onPressed={submit} dataKey="intake-submit">
              {submitLabel(notice !== undefined, known !== undefined)}
            </Button>
          </RvBottomBar>
        </div>
      }
      contentWidth={560}
    >
      {ready && (
        <Form form={fields} className={classes.form}>
          <OneByOne>
            {form.appointmentId && !draft?.overtakenBy && (
              <AppointmentLinkBanner linked={form.mayRespondToAppointments} />
            )}
            {notice && (
              <div ref={banner} className={classes.banner}>
                <IntakeDraftBanner
                  {...notice}
                  serverRecordsKept={form.customerLocked}
                  photosLost={draft?.hasPhotos}
                  onDelete={sending ? undefined : () => intake.deleteDraft()}
                />
              </div>
            )}
            <WaitingDrafts intake={intake} />
            {showsTip && <TipCard onDismiss={() => intake.dismissTip()} />}
            <TakeInByCamera
              place={form.photos.place}
              vehicleKind={form.vehicleKind}
              enabled={!sending}
              onFound={(session) => intake.takeOver(session)}
            />
            <NumberedStep id={`${steps}-0`} number={1} title="Plaka">
              <PlateField intake={intake} readOnly={vehicleLocked} />
              <LookupLine lookup={form.lookup} />
            </NumberedStep>
            <NumberedStep id={`${steps}-1`} number={2} title={known ? 'Kayıtlı araç' : 'Araç ve müşteri'}>
              {known ? (
                <KnownVehicleCard
                  {...known}
                  typed={form.texts.trimmed}
                  opens={!sending}
                  onFollowed={(id) => intake.giveWayTo(id)}
                />
              ) : (
                <>
                  <VehicleFields intake={intake} readOnly={vehicleLocked} />
                  <CustomerFields form={form} readOnly={customerLocked} />
                </>
              )}
            </NumberedStep>
            <NumberedStep id={`${steps}-2`} number={3} title="Şikâyet / yapılacak iş">
              <ComplaintFields
                controller={form.texts.complaint}
                vehicle={known?.vehicle}
                readOnly={sending}
                onSubmitted={submit}
              />
              <TemplatePickerChips
                selectedId={templateId}
                onChanged={(template) => form.chooseTemplate(template?.id)}
                enabled={!sending && !form.templateLocked}
              />
              {form.asksKvkk && (
                <KvkkBox
                  value={kvkk}
                  onChanged={(ticked) => form.setKvkk(ticked)}
                  enabled={!customerLocked}
                  missing={kvkkMissing}
                />
              )}
              <Text size={13} align="center" color={rvTokens.textMuted}>
                Fotoğraf ve ayrıntılar iş emrinden eklenir.
              </Text>
            </NumberedStep>
          </OneByOne>
        </Form>
      )}
    </Scaffold>
  );
}

function submitLabel(isDraft: boolean, isKnown: boolean): string {
  if (isDraft) return 'Gönder';
  return isKnown ? 'Bu araç, iş emri aç' : 'Kaydet ve iş emri aç';
}
