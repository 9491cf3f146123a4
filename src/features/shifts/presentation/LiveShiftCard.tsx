/*
 * Draws one open shift as a card: the name, the start time and, as far as they are known, the
 * estimated minutes to the shop, the stated task and the last position. The position part is a
 * component of its own, so its clock and its opening state exist only while there is a location.
 */
import map from 'icon:map';
import person from 'icon:person-fill';
import { useNow } from '~/core/data/useNow';
import { SignalColor } from '~/core/theme/SignalColor';
import { errorText } from '~/core/utils/errorText';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { LiveShift } from '~/domain/entities/LiveShift';
import type { LiveStaffLocation } from '~/domain/entities/LiveStaffLocation';
import { RvPill } from '~/shared/widgets/RvPill';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { Note } from '~/ui/Note';
import { openInMaps } from '~/ui/openInMaps';
import { useSave } from '~/ui/saving/useSave';
import { Text } from '~/ui/Text';
import { formatTimeAgo } from '../shiftTimes';
import classes from './LiveTeamScreen.module.css';

/** A colleague at work, and where they were last. */
export function LiveShiftCard({ shift: { id, userName, startedAt, location } }: { shift: LiveShift }) {
  // An estimate is compared with undefined, so 0 minutes still gives a pill, while an empty task
  // gives none.
  return (
    <Card padding={16}>
      <div className={classes.shift}>
        <div className={classes.member}>
          <span className={classes.avatar}>
            <Icon path={person} />
          </span>
          <div className={classes.name}>
            <Text heading size={15} weight={800}>
              {userName}
            </Text>
            <Note faint>{`İş başı: ${FormatUtils.time(startedAt)}`}</Note>
          </div>
          {location?.etaMinutes !== undefined && (
            <RvPill label={`Dükkâna ~${location.etaMinutes} dk`} color={SignalColor.green} />
          )}
        </div>
        {location?.taskContext && <RvPill label={location.taskContext} color={SignalColor.orange} />}
        {location ? (
          <LastLocation shiftId={id} userName={userName} location={location} />
        ) : (
          <Note faint>Henüz konum gelmedi</Note>
        )}
      </div>
    </Card>
  );
}

interface LastLocationProps {
  /**
   * Only tells the buttons apart in `dataKey`, since several of these cards can stand in one list.
   */
  shiftId: string;
  userName: string;
  /**
   * Without `pingedAt` the line with the time is left out, but the map can still be opened.
   */
  location: LiveStaffLocation;
}

function LastLocation({ shiftId, userName, location }: LastLocationProps) {
  const now = useNow();
  // Opening the map borrows the save helper: the button is locked meanwhile and a failure is put
  // into words, but `changesData: false` says that no data has changed.
  const { saving: opening, save: open } = useSave();
  return (
    <>
      {location.pingedAt && <Note faint>{`Son konum: ${formatTimeAgo(location.pingedAt, now)}`}</Note>}
      <Button
        variant="outlined"
        icon={map}
        enabled={!opening}
        onPressed={() => void open(() => openInMaps(location, userName), { changesData: false, failed: errorText })}
        dataKey={`live-open-maps-${shiftId}`}
      >
        Haritada Aç
      </Button>
    </>
  );
}
