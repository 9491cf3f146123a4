import check from 'icon:check';
import deleteIcon from 'icon:delete';
import locationOn from 'icon:location_on';
import questionMark from 'icon:question_mark';
import refresh from 'icon:refresh';
import { useController } from '~/core/container';
import { useAppContext } from '~/core/router';
import { IntakeFrameView } from '~/domain/enums/IntakeFrameView';
import { Icon } from '~/ui/Icon';
import { Note } from '~/ui/Note';
import { Row } from '~/ui/Row';
import { Text } from '~/ui/Text';
import type { IntakeSessionController } from '../IntakeSessionController';
import { IntakeShot } from '../IntakeShot';
import { IntakeBigChip } from './IntakeBigChip';
import classes from './IntakeShotPanel.module.css';
import { IntakeThumbnail } from './IntakeThumbnail';
import { showIntakeZonePicker } from './showIntakeZonePicker';

const sides: readonly [string, IntakeFrameView][] = [
  ['Ön', 'front'],
  ['Arka', 'rear'],
  ['Sağ', 'right'],
  ['Sol', 'left'],
];
const others: readonly [string, IntakeFrameView][] = [
  ['Gösterge', 'dashboard'],
  ['Hasar', 'closeup'],
];

interface IntakeShotPanelProps {
  session: IntakeSessionController;
  shot: IntakeShot;
  /** Lies on the camera's picture. */
  dark?: boolean;
  /** Offers to take the photo once more. */
  onRetake?: () => void;
  /** There is nothing left to say about this photo. */
  onDone: () => void;
}

/** Where the user says what a photo shows. */
export function IntakeShotPanel({ session, shot, dark = false, onRetake, onDone }: IntakeShotPanelProps) {
  const { retakeId } = useController(session);
  const context = useAppContext();
  const { id, zoneKey } = shot;
  const isDamage = session.zonesEnabled && shot.view === 'closeup';
  const suggestion = session.suggestionText(shot);
  const suggestedZone = session.suggestedZone(shot);
  const firstPick = suggestion ? 'Başka bölge' : 'Bölge seçin';

  const confirm = (zone: string) => {
    session.confirmZone(id, zone);
    onDone();
  };
  const pickZone = async () => {
    const current = session.shotById(id) ?? shot;
    const suggested = session.suggestedZone(current)?.key;
    const zone = await showIntakeZonePicker(context, { current: current.zoneKey, suggested });
    if (zone) confirm(zone);
  };
  const choose = (view: IntakeFrameView) => {
    session.setView(id, view);
    const chosen = session.shotById(id);
    if (view !== 'closeup' || !session.zonesEnabled) onDone();
    else if (chosen && !session.suggestedZone(chosen)) void pickZone();
  };
  const choices = (views: typeof sides, height: number, size: number) => (
    <div className={classes.row}>
      {views.map(([label, view]) => (
        <IntakeBigChip
          key={view}
          label={label}
          onTap={() => choose(view)}
          selected={shot.source === 'manual' && shot.view === view}
          height={height}
          size={size}
          dataKey={`choice-${IntakeFrameView.key(view)}-${id}`}
        />
      ))}
    </div>
  );
  return (
    <div className={dark ? classes.dark : classes.panel}>
      <Row align="center" gap={10}>
        <IntakeThumbnail path={shot.path} size={dark ? 48 : 56} />
        <div className={classes.title}>
          <Text size={17} weight={800} maxLines={2} dataKey={`panel-label-${id}`}>
            {IntakeShot.label(shot)}
          </Text>
          <Subtitle shot={shot} suggestion={suggestion} isRetaken={retakeId === id} />
        </div>
        {onRetake && (
          <MiniAction
            icon={refresh}
            label="Yeniden çek"
            active={retakeId === id}
            onTap={onRetake}
            dataKey={`retake-${id}`}
          />
        )}
        <MiniAction
          icon={deleteIcon}
          label="Sil"
          destructive
          onTap={() => {
            session.deleteShot(id);
            onDone();
          }}
          dataKey={`delete-${id}`}
        />
      </Row>
      {isDamage && (
        <div className={classes.row}>
          {suggestion && (
            <IntakeBigChip
              filled
              label="Onayla"
              icon={check}
              onTap={() => (suggestedZone ? confirm(suggestedZone.key) : void pickZone())}
              dataKey={`zone-confirm-${id}`}
            />
          )}
          <IntakeBigChip
            label={zoneKey ? 'Bölgeyi değiştir' : firstPick}
            icon={locationOn}
            onTap={pickZone}
            dataKey={`zone-pick-${id}`}
          />
        </div>
      )}
      {choices(sides, 48, 16)}
      {!isDamage && choices(others, 44, 15)}
    </div>
  );
}

interface SubtitleProps {
  shot: IntakeShot;
  suggestion?: string;
  isRetaken: boolean;
}

function Subtitle({ shot: { view, status }, suggestion, isRetaken }: SubtitleProps) {
  if (!view && status !== 'reading') return <Note>Hangi taraf? Düğmeye basın.</Note>;
  if (suggestion) {
    return (
      <span className={classes.suggestion}>
        <Icon path={questionMark} size={14} />
        <span>{suggestion}</span>
      </span>
    );
  }
  return isRetaken && <Note>Sonraki çekim bunun yerine geçer</Note>;
}

interface MiniActionProps {
  icon: string;
  label: string;
  onTap: () => void;
  active?: boolean;
  destructive?: boolean;
  dataKey: string;
}

function MiniAction({ icon, label, onTap, active, destructive, dataKey }: MiniActionProps) {
  const look = [classes.action, active && classes.active, destructive && classes.destructive];
  return (
    <button
      type="button"
      className={look.filter(Boolean).join(' ')}
      aria-pressed={active}
      onClick={onTap}
      data-key={dataKey}
    >
      <Icon path={icon} size={18} />
      {label}
    </button>
  );
}
