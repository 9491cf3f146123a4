import close from 'icon:close';
import { useLayoutEffect, useRef, useState } from 'react';
import { useController } from '~/core/container';
import { useAppContext, useBackGuard, useLayer } from '~/core/router';
import { useTour } from '~/features/tours/useTour';
import { Button } from '~/ui/Button';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { IconButton } from '~/ui/IconButton';
import { PageTitle } from '~/ui/PageTitle';
import { ProgressRing } from '~/ui/ProgressRing';
import { Scaffold } from '~/ui/Scaffold';
import type { IntakeSessionController } from '../IntakeSessionController';
import type { LiveIntakeCamera } from '../LiveIntakeCamera';
import { GuideChips } from './GuideChips';
import { IntakeControls } from './IntakeControls';
import classes from './IntakeModeCameraScreen.module.css';
import { IntakeModeSummaryScreen, type SummaryOptions } from './IntakeModeSummaryScreen';
import { IntakeShotPanel } from './IntakeShotPanel';
import { ShotStrip } from './ShotStrip';

interface IntakeModeCameraScreenProps extends SummaryOptions {
  session: IntakeSessionController;
  camera: LiveIntakeCamera;
  /** Whether leaving gives up the photos, which has to be confirmed. */
  confirmDiscardOnClose: boolean;
}

/** Photographs a vehicle side by side. Ends with true once the summary has completed the intake. */
export function IntakeModeCameraScreen({
  session,
  camera,
  confirmDiscardOnClose,
  ...summary
}: IntakeModeCameraScreenProps) {
  const context = useAppContext();
  const layer = useLayer<boolean>();
  useController(session);
  const { phase } = useController(camera);
  useTour('intakeCamera', phase === 'live');
  const [selectedId, setSelectedId] = useState<string>();
  const { shots } = session;
  const toSettle = shots.find((shot) => shot.status !== 'reading' && session.needsAttention(shot));
  const shown = session.shotById(selectedId) ?? toSettle;

  const askToLeave = async () => {
    const question = {
      title: 'Kabulden çıkılsın mı?',
      message: `Çekilen ${shots.length} fotoğraf kaydedilmez.`,
      label: 'Çık',
    };
    if (await confirmDestructive(context, question)) layer.close(false);
  };
  useBackGuard(!confirmDiscardOnClose || session.isEmpty, askToLeave);

  const openSummary = async () => {
    const isComplete = await context.router.pushPage<boolean>(
      <IntakeModeSummaryScreen session={session} {...summary} />,
    );
    if (isComplete) layer.close(true);
  };
  return (
    <Scaffold>
      <div className={classes.page}>
        <CameraLayer camera={camera} />
        <header className={classes.top}>
          <PageTitle className="rv-unseen">Kabul modu</PageTitle>
          <span className={classes.close}>
            <IconButton icon={close} size={28} tooltip="Kapat" onPressed={layer.dismiss} dataKey="intake-close" />
          </span>
          <GuideChips session={session} />
        </header>
        <div className={classes.bottom} data-keep-clear>
          {shown && (
            <IntakeShotPanel
              key={shown.id}
              dark
              session={session}
              shot={shown}
              onRetake={() => session.startRetake(shown.id)}
              onDone={() => setSelectedId(undefined)}
            />
          )}
          <ShotStrip
            session={session}
            shownId={shown?.id}
            onTap={(id) => setSelectedId(id === selectedId ? undefined : id)}
          />
          <IntakeControls
            session={session}
            camera={camera}
            onTaken={() => setSelectedId(undefined)}
            onDone={openSummary}
          />
        </div>
      </div>
    </Scaffold>
  );
}

function CameraLayer({ camera }: { camera: LiveIntakeCamera }) {
  const { phase, camera: live } = useController(camera);
  const view = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    if (live) view.current!.replaceChildren(live.preview);
  }, [live]);
  if (phase === 'live') return <div ref={view} className={classes.view} />;
  return (
    <div className={classes.message}>
      {phase === 'starting' && <ProgressRing />}
      {phase === 'denied' && (
        <p>{"Kamera izni verilmedi. Ayarlar > Uygulamalar > Ravelo > İzinler'den kamerayı açın."}</p>
      )}
      {phase === 'failed' && (
        <>
          <p>Kamera açılamadı. Telefonu yeniden başlatıp tekrar deneyin.</p>
          <Button onPressed={() => camera.start()}>Tekrar dene</Button>
        </>
      )}
    </div>
  );
}
