import carCrash from 'icon:car_crash';
import checkCircle from 'icon:check_circle';
import refresh from 'icon:refresh';
import { useState } from 'react';
import { useController } from '~/core/container';
import { useAppContext } from '~/core/router';
import { platform } from '~/platform';
import { type TourKey, TourKeys } from '~/shared/tours/TourKeys';
import { TourTarget } from '~/shared/tours/TourTarget';
import { Icon } from '~/ui/Icon';
import { showAppSnack } from '~/ui/showAppSnack';
import type { IntakeSessionController } from '../IntakeSessionController';
import type { LiveIntakeCamera } from '../LiveIntakeCamera';
import classes from './IntakeControls.module.css';

interface IntakeControlsProps {
  session: IntakeSessionController;
  camera: LiveIntakeCamera;
  onTaken: () => void;
  onDone: () => void;
}

export function IntakeControls({ session, camera, onTaken, onDone }: IntakeControlsProps) {
  const { shots, damageNext, retakeId } = useController(session);
  const context = useAppContext();
  const [isShooting, setShooting] = useState(false);

  const shoot = async () => {
    if (isShooting || camera.state.phase !== 'live') return;
    setShooting(true);
    // Felt whatever the settings say: it is how the hand knows that there is a photo.
    void platform.haptics.play('medium');
    try {
      const path = await camera.takePicture();
      if (path && context.mounted) {
        session.addShot(path);
        onTaken();
      } else if (path) {
        await platform.temporaryFiles.delete(path);
      }
    } catch {
      if (context.mounted) showAppSnack(context, 'Fotoğraf çekilemedi, tekrar basın.', 'info');
    }
    setShooting(false);
  };
  const shutter = [classes.shutter, damageNext && classes.damage, isShooting && classes.busy];
  return (
    <div className={classes.controls}>
      <SideButton
        icon={carCrash}
        label={damageNext ? 'Hasar çekimi' : 'Hasar ekle'}
        active={damageNext}
        onTap={() => session.toggleDamageNext()}
        tourKey={TourKeys.intakeCloseUp}
        dataKey="intake-damage-next"
      />
      <TourTarget tourKey={TourKeys.intakeShutter}>
        <button
          type="button"
          className={shutter.filter(Boolean).join(' ')}
          aria-label="Fotoğraf çek"
          onClick={shoot}
          data-key="intake-shutter"
        >
          {retakeId && <Icon path={refresh} size={32} />}
        </button>
      </TourTarget>
      <SideButton
        icon={checkCircle}
        label={shots.length > 0 ? `Bitti (${shots.length})` : 'Bitti'}
        enabled={shots.length > 0}
        onTap={onDone}
        tourKey={TourKeys.intakeDone}
        dataKey="intake-done"
      />
    </div>
  );
}

interface SideButtonProps {
  icon: string;
  label: string;
  /** For one that stays pressed: whether it is. */
  active?: boolean;
  enabled?: boolean;
  onTap: () => void;
  tourKey: TourKey;
  dataKey: string;
}

function SideButton({ icon, label, active, enabled = true, onTap, tourKey, dataKey }: SideButtonProps) {
  return (
    <TourTarget tourKey={tourKey}>
      <button
        type="button"
        className={active ? `${classes.side} ${classes.active}` : classes.side}
        aria-pressed={active}
        disabled={!enabled}
        onClick={onTap}
        data-key={dataKey}
      >
        <Icon path={icon} size={26} />
        {label}
      </button>
    </TourTarget>
  );
}
