/*
 * Edits the opening hours of a week, one row per day with a switch and two time fields. It keeps
 * no copy of the hours: they come in as days, and each edit goes out through onChanged as a new
 * list, which the owner has to pass back in for it to show. Stored texts that could not be turned
 * into days are only quoted in a note.
 */
import { WEEKDAYS } from '~/core/utils/FormatUtils';
import { AppSelectField } from '~/ui/AppSelectField';
import { Button } from '~/ui/Button';
import { useChoice } from '~/ui/form/useChoice';
import { Note } from '~/ui/Note';
import { hourOptionsFor, type WorkDay } from '../workDays';
import { DayRow } from './DayRow';
import classes from './Showcase.module.css';

interface WorkingHoursEditorProps {
  /**
   * Runs from Monday on, in the order of WEEKDAYS; the index ties a day to its name and its data
   * keys.
   */
  days: readonly WorkDay[];
  /** What is stored in words that these fields can't hold. */
  unresolved: readonly string[];
  /**
   * Receives the whole week, not just the day that changed.
   */
  onChanged: (days: readonly WorkDay[]) => void;
}

export function WorkingHoursEditor({ days, unresolved, onChanged }: WorkingHoursEditorProps) {
  const choose = useChoice('hours', days, onChanged);
  // Indexes 0 to 4 are Monday to Friday, so Saturday and Sunday keep their hours. The whole day is
  // copied, closed flag included: a closed Monday closes the other four as well.
  const copyMonday = () => choose(days.map((day, i) => (i <= 4 ? days[0]! : day)));
  return (
    <section aria-label="Çalışma saatleri" data-key="marketplace-hours">
      <div className={classes.row}>
        <h3 className={classes.heading}>Çalışma saatleri</h3>
        <Button variant="text" onPressed={copyMonday} dataKey="hours-same-weekdays">
          Hafta içi aynı
        </Button>
      </div>
      <Note>
        Müşteri sitesinde saat tablosu ve “şu an açık” rozeti bunu kullanır. “Hafta içi aynı” Pazartesiyi Salı–Cuma’ya
        kopyalar.
      </Note>
      {unresolved.length > 0 && (
        <div className={classes.preview}>
          <Note dataKey="hours-unresolved">
            Kayıtlı eski saat metni bu seçiciye sığmadı: {unresolved.join(' · ')}. Sitede şimdilik olduğu gibi
            görünüyor; saatleri burada değiştirip kaydederseniz yerine aşağıdaki saatler yazılır.
          </Note>
        </div>
      )}
      {days.map((day, index) => {
        // Builds a new list with one day replaced and leaves the given one untouched. The changes
        // are spread last, so a new opening time overrides the old one while the closing time and
        // the closed flag stay, and switching a day off keeps its hours for later.
        const set = (changes: Partial<WorkDay>) => onChanged(days.with(index, { ...day, ...changes }));
        return (
          <DayRow
            key={WEEKDAYS[index]}
            day={index}
            isOn={!day.closed}
            onChanged={(isOpen) => set({ closed: !isOpen })}
            offLabel="Kapalı"
            dataKey={`hours-day-${index}`}
            switchKey={`hours-open-${index}`}
          >
            <HourField
              label="Açılış"
              value={day.open}
              onChanged={(open) => set({ open })}
              dataKey={`hours-from-${index}`}
            />
            <span>–</span>
            <HourField
              label="Kapanış"
              value={day.close}
              onChanged={(close) => set({ close })}
              dataKey={`hours-to-${index}`}
            />
          </DayRow>
        );
      })}
    </section>
  );
}

interface HourFieldProps {
  label: string;
  value: string;
  onChanged: (value: string) => void;
  dataKey: string;
}

/**
 * An empty choice is swallowed, so a day can't lose its time through this field.
 */
const HourField = ({ label, value, onChanged, dataKey }: HourFieldProps) => (
  <AppSelectField
    label={label}
    value={value}
    items={hourOptionsFor(value).map((time) => ({ value: time, label: time }))}
    onChanged={(time) => time && onChanged(time)}
    dataKey={dataKey}
  />
);
