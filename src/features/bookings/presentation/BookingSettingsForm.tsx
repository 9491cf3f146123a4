import schedule from 'icon:schedule';
import { useEffect, useState } from 'react';
import { useController } from '~/core/container';
import { useKnown } from '~/core/data/useKnown';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { WEEKDAYS } from '~/core/utils/FormatUtils';
import { bookingRepositoryProvider } from '~/data/providers/bookingRepositoryProvider';
import { BookingSettings } from '~/domain/entities/BookingSettings';
import { BookingSettingsSaveResult } from '~/domain/entities/BookingSettingsSaveResult';
import { bookingHoursLabel, bookingSlotMinutesLabel } from '~/domain/entities/bookingMinutes';
import { marketplaceProfileProvider } from '~/features/providers/marketplace';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { Button } from '~/ui/Button';
import { Form, useForm } from '~/ui/form/Form';
import { useEntry } from '~/ui/form/useEntry';
import { Note } from '~/ui/Note';
import { OneByOne } from '~/ui/OneByOne';
import { RadioGroup } from '~/ui/RadioGroup';
import { RadioTile } from '~/ui/RadioTile';
import { SwitchTile } from '~/ui/SwitchTile';
import { useSave } from '~/ui/saving/useSave';
import { showAppSnack, showSaveSuccess } from '~/ui/showAppSnack';
import { TextField } from '~/ui/TextField';
import { BookingSettingsDraft, LEAD_NOTE } from '../BookingSettingsDraft';
import { BookingClosuresSection } from './BookingClosuresSection';
import classes from './BookingSettingsForm.module.css';
import { DayEditor } from './DayEditor';
import { NumberChoice } from './NumberChoice';
import { Question } from './Question';

export function BookingSettingsForm({ settings }: { settings: BookingSettings }) {
  const context = useAppContext();
  const { container } = context;
  const form = useForm();
  const { saving, save } = useSave();
  const filling = useSave();
  const [draft] = useState(() => new BookingSettingsDraft(settings));
  const { settings: edited, unresolvedDays, problem } = useController(draft);
  const known = useKnown(draft.known, () => draft.edited);
  useEffect(() => draft.reload(settings), [draft, settings]);

  const { options } = edited;
  const isManual = !BookingSettings.isAutoConfirm(edited);
  const capacities = Array.from(
    { length: Math.max(0, options.capacityMax - options.capacityMin + 1) },
    (_, i) => options.capacityMin + i,
  );

  const touchWeek = useEntry({
    name: 'week',
    read: () => edited.weeklyHours,
    put: (weeklyHours) => draft.change({ weeklyHours }),
  });
  const fill = () =>
    void filling.save(() => container.read(marketplaceProfileProvider.future), {
      changesData: false,
      failed: errorText,
      onSaved(profile) {
        const { workingHours = {} } = profile ?? {};
        if (Object.keys(workingHours).length > 0) {
          touchWeek();
          draft.fill(workingHours);
        } else showAppSnack(context, 'Vitrininizde çalışma saati yok; saatleri elle girin.', 'info');
      },
    });

  const submit = () => {
    if (!draft.check()) return;
    const { edited: sent } = draft;
    const closes = known[0].enabled && !sent.enabled;
    void save(() => container.read(bookingRepositoryProvider).saveSettings(sent, known), {
      failed: errorText,
      about: 'Takvim ayarları kaydedilemedi.',
      onFailed: (words) => draft.fail(words),
      onSaved(result) {
        draft.saved(sent);
        showSaveSuccess(context, BookingSettingsSaveResult.message(result, closes));
      },
    });
  };

  return (
    <div className={classes.form}>
      <OneByOne>
        <Form form={form} onSubmit={submit} className={classes.form}>
          <OneByOne>
            <SwitchTile
              flush
              title={<b>Takvimden randevu al</b>}
              subtitle="Açınca vitrininizde boş saatler görünür; Ravelo hesabı olan müşteriler saat seçerek randevu ister."
              value={edited.enabled}
              onChanged={(enabled) => draft.change({ enabled })}
              dataKey="booking-settings-enabled"
            />
            <NumberChoice
              title="Randevu aralığı"
              values={options.slotMinutesOptions}
              labelOf={bookingSlotMinutesLabel}
              value={edited.slotMinutes}
              onChanged={(slotMinutes) => draft.change({ slotMinutes })}
              dataKey="booking-settings-slot"
            />
            <NumberChoice
              title="Aynı saatte kaç araç kabul edersiniz?"
              values={capacities}
              labelOf={String}
              value={edited.capacityPerSlot}
              onChanged={(capacityPerSlot) => draft.change({ capacityPerSlot })}
              dataKey="booking-settings-capacity"
            />
            <Question title="Randevu saatleri">
              <Button
                variant="outlined"
                icon={schedule}
                busy={filling.saving}
                onPressed={fill}
                dataKey="booking-settings-fill"
              >
                Çalışma saatlerinden doldur
              </Button>
              <div>
                {WEEKDAYS.map((name, day) => (
                  <DayEditor
                    key={name}
                    day={day}
                    ranges={edited.weeklyHours[day] ?? []}
                    maxRanges={options.maxRangesPerDay}
                    unresolved={unresolvedDays.has(day)}
                    onChanged={(ranges) => draft.setDay(day, ranges)}
                  />
                ))}
              </div>
            </Question>
            <NumberChoice
              title="En erken kaç saat sonrasına randevu verilsin?"
              values={options.leadMinutesOptions}
              labelOf={bookingHoursLabel}
              value={edited.minLeadMinutes}
              isEnabled={(minutes) => !isManual || minutes >= options.manualMinLeadMinutes}
              onChanged={(minLeadMinutes) => draft.change({ minLeadMinutes })}
              dataKey="booking-settings-lead"
            >
              {isManual && <Note dataKey="booking-settings-lead-note">{LEAD_NOTE}</Note>}
            </NumberChoice>
            <NumberChoice
              title="Kaç gün ilerisi görünsün?"
              values={options.horizonDaysOptions}
              labelOf={(days) => `${days} gün`}
              value={edited.horizonDays}
              onChanged={(horizonDays) => draft.change({ horizonDays })}
              dataKey="booking-settings-horizon"
            />
            <Question title="Onay">
              <RadioGroup label="Onay" value={edited.confirmMode} onChanged={(mode) => draft.setConfirmMode(mode)}>
                <RadioTile
                  flush
                  title="Her randevuyu ben onaylarım"
                  value="manual"
                  dataKey="booking-settings-confirm-manual"
                />
                <RadioTile
                  flush
                  title="Boş saat seçilince randevu hemen kesinleşsin"
                  value="auto"
                  dataKey="booking-settings-confirm-auto"
                />
              </RadioGroup>
            </Question>
            {isManual && (
              <NumberChoice
                title="Onay süresi"
                values={options.confirmWindowOptions}
                labelOf={bookingHoursLabel}
                value={edited.confirmWindowMinutes}
                onChanged={(confirmWindowMinutes) => draft.change({ confirmWindowMinutes })}
                dataKey="booking-settings-window"
              >
                <Note>Bu süre içinde yanıt vermezseniz talep düşer ve müşteriye haber verilir.</Note>
              </NumberChoice>
            )}
            <NumberChoice
              title="Müşteri en geç ne zamana kadar iptal edebilsin?"
              values={options.cancelCutoffOptions}
              labelOf={(minutes) => `randevudan ${bookingHoursLabel(minutes)} önce`}
              value={edited.cancelCutoffMinutes}
              onChanged={(cancelCutoffMinutes) => draft.change({ cancelCutoffMinutes })}
              dataKey="booking-settings-cutoff"
            />
            <Question title="Müşteriye not">
              <TextField
                controller={draft.note}
                hint="Randevu saatinde aracınızı teslim alırız."
                maxLines={2}
                maxLength={160}
                counter
                dataKey="booking-settings-note"
              />
            </Question>
            <ErrorLine text={problem} dataKey="booking-settings-error" />
            <Button type="submit" busy={saving} dataKey="booking-settings-save">
              Kaydet
            </Button>
          </OneByOne>
        </Form>
        <BookingClosuresSection />
      </OneByOne>
    </div>
  );
}
