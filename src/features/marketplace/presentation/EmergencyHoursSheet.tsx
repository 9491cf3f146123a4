/*
 * Edits a copy of the week's emergency hours and closes with the result; saving is left to whoever
 * opened the sheet. The stored hours become seven days, each row changes its own day in that list,
 * and the button turns the list back into stored hours.
 */
import { useAppContext, useLayer } from '~/core/router';
import { WEEKDAYS } from '~/core/utils/FormatUtils';
import type { HoursByDay } from '~/domain/entities/MarketplaceProfile';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import { useEntered } from '~/ui/form/useEntered';
import { pickTime } from '~/ui/pickTime';
import { Text } from '~/ui/Text';
import { clockText, type EmergencyDay, emergencyDaysFrom, emergencyHoursFrom } from '../emergencyHours';
import { DayRow } from './DayRow';
import classes from './Showcase.module.css';

/** Asks when the workshop takes emergencies. Its result is the hours as they are to be saved. */
export function EmergencyHoursSheet({ hours }: { hours: HoursByDay }) {
  const { close } = useLayer<HoursByDay>();
  // A day without hours starts as off with 00:00 to 00:00, so switching it on and choosing no
  // times makes it the whole day.
  const [days, setDays] = useEntered('days', () => emergencyDaysFrom(hours));
  return (
    <AppSheetBody title="Acil hizmet saatleri">
      <div className={classes.sheet}>
        <Text size={13}>
          Girerseniz Acil Servis rozeti ve ana sayfadaki acil şeridi YALNIZ bu saatlerde görünür. Bitiş başlangıçtan
          önceyse gece yarısını aşar (22:00–06:00 ertesi sabaha dek); ikisi aynıysa (00:00–00:00) gün boyu.
        </Text>
        <div>
          {days.map((day, index) => (
            <DayRow
              key={WEEKDAYS[index]}
              day={index}
              isOn={!day.off}
              onChanged={(isOn) => setDays(days.with(index, { ...day, off: !isOn }))}
              dataKey={`emergency-day-${index}`}
            >
              <Times day={day} onChanged={(changed) => setDays((latest) => latest.with(index, changed))} />
            </DayRow>
          ))}
        </div>
        <Button wide onPressed={() => close(emergencyHoursFrom(days))} dataKey="emergency-hours-save">
          Kaydet
        </Button>
      </div>
    </AppSheetBody>
  );
}

/**
 * The two times are not compared: 22:00 and 06:00 are taken as they are, since such an end lies in
 * the next morning.
 */
function Times({ day, onChanged }: { day: EmergencyDay; onChanged: (day: EmergencyDay) => void }) {
  const context = useAppContext();
  const pick = async (end: 'start' | 'end', title: string) => {
    const time = await pickTime(context, { title, initial: day[end] });
    // The picker may be left without a time, and the row may be gone by the time it answers, as
    // when its day is switched off. The other end is kept from the day as it was when the button
    // was pressed.
    if (time && context.mounted) onChanged({ ...day, [end]: time });
  };
  return (
    <>
      <Button variant="outlined" onPressed={() => void pick('start', 'Başlangıç')}>
        {clockText(day.start)}
      </Button>
      <span>–</span>
      <Button variant="outlined" onPressed={() => void pick('end', 'Bitiş')}>
        {clockText(day.end)}
      </Button>
    </>
  );
}
