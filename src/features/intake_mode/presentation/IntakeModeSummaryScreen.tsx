import check from 'icon:check';
import photoCamera from 'icon:photo_camera';
import signature from 'icon:signature';
import { useController } from '~/core/container';
import { type AppContext, useAppContext, useLayer } from '~/core/router';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { Note } from '~/ui/Note';
import { ProgressBar } from '~/ui/ProgressBar';
import { Row } from '~/ui/Row';
import { RvBottomBar } from '~/ui/RvBottomBar';
import { Scaffold } from '~/ui/Scaffold';
import { SwitchTile } from '~/ui/SwitchTile';
import { useSave } from '~/ui/saving/useSave';
import type { IntakeSessionController } from '../IntakeSessionController';
import classes from './IntakeModeSummaryScreen.module.css';
import { SummaryDamages } from './SummaryDamages';
import { SummaryDashboard } from './SummaryDashboard';
import { SummaryPhotos } from './SummaryPhotos';
import { SummaryVehicle } from './SummaryVehicle';

export interface SummaryOptions {
  /** Completes the intake; false leaves the user where he is. */
  onSave: (context: AppContext) => Promise<boolean>;
  /** What else there is to know about the vehicle's data. */
  vehicleNote?: string;
}

/** What the photos have shown, to be put right and completed. Ends with true once that has been done. */
export function IntakeModeSummaryScreen({
  session,
  onSave,
  vehicleNote,
}: SummaryOptions & { session: IntakeSessionController }) {
  const { customerSigned } = useController(session);
  const context = useAppContext();
  const { close } = useLayer<boolean>();
  const { saving, save } = useSave();
  const complete = () =>
    save(() => onSave(context), { changesData: false, onSaved: (isComplete) => isComplete && close(true) });
  return (
    <Scaffold
      title="Kabul özeti"
      contentWidth={640}
      bottomBar={
        <RvBottomBar>
          <Row gap={10}>
            <span className={classes.back} title="Çekime dön">
              <Button
                wide
                variant="outlined"
                icon={photoCamera}
                enabled={!saving}
                onPressed={() => close(false)}
                dataKey="summary-back"
              >
                Geri
              </Button>
            </span>
            <span className={classes.complete}>
              <Button
                wide
                icon={check}
                busy={saving}
                enabled={!session.isEmpty}
                onPressed={complete}
                dataKey="intake-complete"
              >
                Kabulü tamamla
              </Button>
            </span>
          </Row>
        </RvBottomBar>
      }
    >
      {session.processing && (
        <div>
          <ProgressBar />
          <Note>Kareler okunuyor; beklemeden tamamlayabilirsiniz.</Note>
        </div>
      )}
      <SummaryVehicle session={session} note={vehicleNote} />
      <SummaryDashboard session={session} />
      <SummaryPhotos session={session} />
      <SummaryDamages session={session} />
      <SectionCard title="Onay" icon={signature}>
        <SwitchTile
          flush
          title="Müşteri onayı / imzası alındı"
          value={customerSigned}
          onChanged={(signed) => session.setCustomerSigned(signed)}
          dataKey="summary-signed"
        />
      </SectionCard>
    </Scaffold>
  );
}
