import deleteIcon from 'icon:delete';
import photoCamera from 'icon:photo_camera';
import { useEffect } from 'react';
import { useController, useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { useLatest } from '~/core/utils/useLatest';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { Text } from '~/ui/Text';
import { intakeFrameProcessorProvider } from '../DefaultIntakeFrameProcessor';
import type { GuidedIntake } from '../GuidedIntake';
import { guidedIntakesProvider } from '../guidedIntakesProvider';
import { IntakeSessionController } from '../IntakeSessionController';
import { giveUpIntake, intakeAt } from '../intakeAt';
import { IntakeCameraButton } from './IntakeCameraButton';
import classes from './TakeInByCamera.module.css';
import { useIntakeCamera } from './useIntakeCamera';

/** Its code is large, and many vehicles come in without photos. */
const loadCamera = () => import('../IntakeModeFlow');

interface TakeInByCameraProps {
  /** Of the quick intake: its photos wait here until it has an order. See `handOverToOrder`. */
  place: string;
  vehicleKind: string;
  enabled: boolean;
  /**
   * What the photos have told of the vehicle so far. Comes once the camera is closed, and again with all that follows.
   */
  onFound: (session: IntakeSessionController) => void;
}

/** Lets a vehicle be taken in by camera before it has an order. */
export function TakeInByCamera({ place, vehicleKind, enabled, onFound }: TakeInByCameraProps) {
  const context = useAppContext();
  const { container } = context;
  const begun = useWatch(guidedIntakesProvider).find((intake) => intake.place === place && !intake.sending);
  const camera = useIntakeCamera();
  if (!camera) return null;

  const takePhotos = async () => {
    const { IntakeModeFlow } = await loadCamera();
    if (!context.mounted) return false;
    const intakes = container.read(guidedIntakesProvider.controller);
    const begin = () => new IntakeSessionController(container.read(intakeFrameProcessorProvider), vehicleKind);
    const { session } = await intakeAt(intakes, place, begin);
    return IntakeModeFlow.open(context, session, {
      onSave: async () => true,
      vehicleNote: 'Araç bilgileri Hızlı Kabul formuna yazılır; orada kontrol edin.',
    });
  };
  const { isOpen } = camera;
  const open = () => camera.open(takePhotos);
  if (!begun || begun.session.isEmpty) {
    return <IntakeCameraButton label="Kabul modu" enabled={enabled && !isOpen} onPressed={open} />;
  }
  const discard = async () => {
    const question = {
      title: 'Kabul fotoğrafları silinsin mi?',
      message: 'Çekilen fotoğraflar ve hasar işaretleri kaydedilmez.',
      label: 'Sil',
    };
    if (await confirmDestructive(context, question)) {
      giveUpIntake(container.read(guidedIntakesProvider.controller), begun);
    }
  };
  return (
    <BegunIntakeCard
      key={place}
      intake={begun}
      isOpen={isOpen}
      enabled={enabled}
      onFound={onFound}
      onOpen={open}
      onDiscard={discard}
    />
  );
}

interface BegunIntakeCardProps extends Pick<TakeInByCameraProps, 'enabled' | 'onFound'> {
  intake: GuidedIntake;
  /** The camera lies over the page. */
  isOpen: boolean;
  onOpen: () => void;
  onDiscard: () => void;
}

function BegunIntakeCard({ intake, isOpen, enabled, onFound, onOpen, onDiscard }: BegunIntakeCardProps) {
  const { session, unkept } = intake;
  const { km, shots, plate, recognition } = useController(session);
  const found = useLatest(() => onFound(session));
  // biome-ignore lint/correctness/useExhaustiveDependencies: these are what is found
  useEffect(() => {
    if (!isOpen) found();
  }, [isOpen, plate, recognition]);
  const damages = session.confirmedDamages.length + session.pendingDamages.length;
  const facts = [`${shots.length} fotoğraf`, damages > 0 && `${damages} hasar`, km !== undefined && FormatUtils.km(km)];
  return (
    <Card
      padding={14}
      color={tintedCard(SignalColor.green, 0.08)}
      borderColor={SignalColor.green}
      dataKey="intake-kabul-card"
    >
      <Text weight={800}>{`Kabul modu: ${joined(facts)}`}</Text>
      <Text size={13}>İş emri açılınca fotoğraflar ve kabul formu kaydedilir.</Text>
      <ErrorLine text={unkept ? 'Telefona kaydedilemedi: iş emri açılana kadar uygulamayı kapatmayın.' : undefined} />
      <div className={classes.actions}>
        <Button
          wide
          variant="outlined"
          icon={deleteIcon}
          enabled={enabled && !isOpen}
          onPressed={onDiscard}
          dataKey="intake-kabul-discard"
        >
          Sil
        </Button>
        <Button wide icon={photoCamera} enabled={enabled && !isOpen} onPressed={onOpen} dataKey="intake-kabul-open">
          Devam et
        </Button>
      </div>
    </Card>
  );
}
