import { useController, useWatch } from '~/core/container';
import { AppSelectField } from '~/ui/AppSelectField';
import { CheckboxTile } from '~/ui/CheckboxTile';
import { Note } from '~/ui/Note';
import { TextField } from '~/ui/TextField';
import { garageProvider } from '../../garage/garageProviders';
import { customerSessionProvider } from '../../session/customerSessionProvider';
import type { BookingDraft } from '../BookingDraft';
import { BookingPhotos } from './BookingPhotos';

interface BookingFieldsProps {
  draft: BookingDraft;
  /** How many photographs may go along. */
  photoMax: number;
}

/** What the workshop should know of the vehicle, and of who brings it. */
export function BookingFields({ draft, photoMax }: BookingFieldsProps) {
  const { vehicleId, savePhone, fieldErrors } = useController(draft);
  const { value: vehicles = [] } = useWatch(garageProvider);
  const accountPhone = useWatch(customerSessionProvider, ({ account }) => account?.phone);
  useController(draft.phone);
  const vehicle = vehicles.find(({ id }) => id === vehicleId);
  const choices = vehicles.map(({ id, nickname, plateDisplay }) => ({ value: id, label: nickname ?? plateDisplay }));
  return (
    <>
      {vehicles.length > 0 && (
        <AppSelectField<number | undefined>
          label="Araç (isteğe bağlı)"
          value={vehicle?.id}
          items={[{ value: undefined, label: 'Seçme' }, ...choices]}
          onChanged={(id) => draft.change({ vehicleId: id })}
        />
      )}
      {!vehicle && (
        <TextField
          controller={draft.plate}
          label="Plaka (isteğe bağlı)"
          maxLength={20}
          autoCapitalize="characters"
          error={fieldErrors.plate}
          onChanged={() => draft.corrected('plate')}
        />
      )}
      <TextField
        controller={draft.note}
        label="Not (isteğe bağlı)"
        hint="Ne yaptırmak istiyorsun?"
        maxLines={3}
        maxLength={500}
        autoCapitalize="sentences"
        error={fieldErrors.note}
        onChanged={() => draft.corrected('note')}
      />
      {photoMax > 0 && <BookingPhotos draft={draft} max={photoMax} />}
      <TextField
        controller={draft.phone}
        label="Telefon"
        hint="05xx xxx xx xx"
        helper="İşletme sana bu numaradan ulaşır."
        inputMode="tel"
        autoComplete="tel"
        maxLength={25}
        error={fieldErrors.phone}
        onChanged={() => draft.corrected('phone')}
      />
      {draft.hasOtherPhone(accountPhone) && (
        <CheckboxTile
          title="Bu numarayı hesabıma kaydet"
          value={savePhone}
          onChanged={(value) => draft.change({ savePhone: value })}
        />
      )}
      <Note>Adın, telefonun, aracın ve notun randevu için yalnız bu işletmeye iletilir.</Note>
    </>
  );
}
