/*
 * Shows the running shift with its start and elapsed time, a field for the current task, and
 * buttons to send a position or end the shift. It keeps no state beyond the ticking time: the text
 * lives in the controller and the actions in the parent.
 */
import myLocation from 'icon:my_location';
import stopIcon from 'icon:stop-fill';
import workHistory from 'icon:work_history';
import { useNow } from '~/core/data/useNow';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import type { ShiftInfo } from '~/domain/entities/ShiftInfo';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import type { TextController } from '~/ui/form/TextController';
import { Note } from '~/ui/Note';
import { ProgressRing } from '~/ui/ProgressRing';
import { TextField } from '~/ui/TextField';
import { formatShiftElapsed } from '../shiftTimes';
import classes from './ShiftScreen.module.css';

interface OpenShiftCardProps {
  shift: ShiftInfo;
  /** What the member is doing. */
  task: TextController;
  /**
   * Locks both buttons, whereas `sending` locks only the one for the position: a slow position
   * must not keep anyone from ending the shift.
   */
  saving: boolean;
  /** Whether a position is on its way. */
  sending: boolean;
  /**
   * Hears the text as it changes, so that the parent can pass it on to the positions sent
   * automatically, without a press on send.
   */
  onTask: (text: string) => void;
  onSend: () => void;
  onEnd: () => void;
}

export function OpenShiftCard({ shift, task, saving, sending, onTask, onSend, onEnd }: OpenShiftCardProps) {
  // The difference between two instants: from 09:00 to 10:30 it is 90 minutes, which
  // `formatShiftElapsed` then puts into words. Taking the time from `useNow` lets it grow while
  // the card is open.
  const elapsed = IstanbulTime.instant(shift.startedAt).until(useNow());
  return (
    <SectionCard title="Vardiya Açık" icon={workHistory}>
      <InfoRow label="Başlangıç" value={FormatUtils.time(shift.startedAt)} />
      <InfoRow label="Geçen süre" value={formatShiftElapsed(elapsed)} />
      <div className={classes.status}>
        <TextField
          controller={task}
          label="Şu an ne iş yapıyorsun?"
          hint="(örn. Beykoz'dan araç getiriyor)"
          enterKeyHint="done"
          onChanged={onTask}
          staysAsTyped
          dataKey="shift-task-context"
        />
        <Button
          variant="outlined"
          wide
          icon={sending ? <ProgressRing size={16} stroke={2} color="currentColor" /> : myLocation}
          enabled={!saving && !sending}
          onPressed={onSend}
          dataKey="shift-ping-now"
        >
          {sending ? 'Konum gönderiliyor...' : 'Konumu Şimdi Gönder'}
        </Button>
        <Note faint align="center">
          Konum, vardiya süresince — uygulama arka plandayken de — yaklaşık 5 dakikada bir güncellenir.
        </Note>
        <Button wide icon={stopIcon} color={SignalColor.red} enabled={!saving} onPressed={onEnd} dataKey="shift-end">
          <span className={classes.large}>İş Sonu Yap</span>
        </Button>
      </div>
    </SectionCard>
  );
}
