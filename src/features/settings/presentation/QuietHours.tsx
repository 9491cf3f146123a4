/*
 * Draws the switch for the nightly pause in notifications and, while it is on, a button for each
 * end of the span. The card holds no state of its own: it reads both times from the preferences it
 * is given and hands a change up through onChanged, with both ends in it. While saving is set, the
 * switch and the buttons are disabled.
 */
import bedtime from 'icon:bedtime';
import nightlight from 'icon:nightlight';
import sunny from 'icon:sunny';
import { useAppContext } from '~/core/router';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { pickTime } from '~/ui/pickTime';
import { SwitchTile } from '~/ui/SwitchTile';
import { timeOr } from '../timeOr';
import type { PreferenceCardProps } from './PreferenceCardProps';
import classes from './settings.module.css';

/** What somebody gets who has not chosen any. */
const USUAL = { quietStart: '22:00', quietEnd: '08:00' };

/** When nothing is told until the morning. */
export function QuietHours({ preferences, saving, onChanged }: PreferenceCardProps) {
  const context = useAppContext();
  const { quietStart, quietEnd } = preferences;
  // One end alone counts as off, so the buttons below show only when both have a time.
  const isOn = quietStart !== undefined && quietEnd !== undefined;

  // Switching off clears both ends, so switching on again starts from 22:00 – 08:00 and not from
  // the times chosen before.
  const toggle = (on: boolean) => onChanged(on ? USUAL : { quietStart: undefined, quietEnd: undefined });
  const pick = async (end: keyof typeof USUAL, title: string) => {
    const time = await pickTime(context, { title, initial: timeOr(preferences[end], USUAL[end]) });
    // The picker may close without a time, and the page may be gone by the time it closes; neither
    // may save anything.
    if (!time || !context.mounted) return;
    // The computed key comes last and so replaces one end: with 22:00 – 08:00 and 07:30 picked for
    // quietEnd, 22:00 – 07:30 is handed on. Seconds are left out of the text.
    onChanged({ quietStart, quietEnd, [end]: time.toString({ smallestUnit: 'minute' }) });
  };
  return (
    <Card>
      <SwitchTile
        icon={bedtime}
        title={<b>Gece bildirim gelmesin</b>}
        subtitle={
          isOn
            ? `${quietStart} – ${quietEnd} arası bildirimler sabaha bekletilir`
            : 'Açınca 22:00 – 08:00 arası bildirimler sabaha bekletilir'
        }
        value={isOn}
        enabled={!saving}
        onChanged={toggle}
        dataKey="notif-quiet"
      />
      {isOn && (
        <div className={classes.times}>
          <Button
            variant="outlined"
            icon={nightlight}
            enabled={!saving}
            onPressed={() => void pick('quietStart', 'Sessiz saat başlangıcı')}
          >
            Başlangıç {quietStart}
          </Button>
          <Button
            variant="outlined"
            icon={sunny}
            enabled={!saving}
            onPressed={() => void pick('quietEnd', 'Sessiz saat bitişi')}
          >
            Bitiş {quietEnd}
          </Button>
        </div>
      )}
    </Card>
  );
}
