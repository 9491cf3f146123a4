import addLocation from 'icon:add_location_alt';
import gpsFixed from 'icon:my_location';
import pinDrop from 'icon:pin_drop';
import { useState } from 'react';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { errorText } from '~/core/utils/errorText';
import { parkingRepositoryProvider } from '~/data/providers/parkingRepositoryProvider';
import type { ParkingZone } from '~/domain/entities/ParkingZone';
import type { Position } from '~/platform/location';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { locatePhone } from '~/shared/widgets/locatePhone';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { AppSelectField } from '~/ui/AppSelectField';
import { Button } from '~/ui/Button';
import { Chip } from '~/ui/Chip';
import { ComingField } from '~/ui/ComingField';
import { emptyLater } from '~/ui/form/emptyLater';
import { Form, useForm } from '~/ui/form/Form';
import { useEntered } from '~/ui/form/useEntered';
import { useTextController } from '~/ui/form/useTextController';
import { Icon } from '~/ui/Icon';
import { ProgressRing } from '~/ui/ProgressRing';
import type { useChange } from '~/ui/saving/useChange';
import { useSave } from '~/ui/saving/useSave';
import { showAppSnack } from '~/ui/showAppSnack';
import { TextField } from '~/ui/TextField';
import { parkingZonesProvider, vehicleParkingProvider } from '../parkingProviders';
import classes from './fieldForm.module.css';

interface NewPlaceFormProps {
  vehicleId: string;
  changer: ReturnType<typeof useChange>;
}

const zoneLabel = ({ name, capacity }: ParkingZone) => (capacity === undefined ? name : `${name} (${capacity} kap.)`);

export function NewPlaceForm({ vehicleId, changer: { saving, change } }: NewPlaceFormProps) {
  const context = useAppContext();
  const { container } = context;
  const form = useForm();
  const [chosenId, setChosenId] = useState<string>();
  const [position, enterPosition, setPosition] = useEntered<Position | undefined>('position', undefined);
  const address = useTextController();
  const note = useTextController();
  const { value: zones, loading, error } = useWatch(parkingZonesProvider);
  const { saving: locating, save: locate } = useSave();

  // A zone that has been given up meanwhile is not chosen any more.
  const zoneId = zones?.find(({ id }) => id === chosenId)?.id;

  const takePosition = () => {
    // What was said before would lie over the question that may come.
    context.messenger.hide();
    void locate(() => locatePhone(context), {
      changesData: false,
      failed: errorText,
      onSaved(found) {
        if (found) enterPosition(found);
        const message = found
          ? 'Konum alındı — kaydetmeyi unutmayın.'
          : 'Konum alınmadı; park yerini elle yazabilirsiniz.';
        showAppSnack(context, message, 'info');
      },
    });
  };

  const submit = () => {
    const addressText = address.text.trim();
    if (!zoneId && !addressText && !position) {
      const message = 'Konum için park alanı seçin, adres girin veya "Konumumu Baz Al"a dokunun.';
      showAppSnack(context, message, 'warning');
      return;
    }
    const onSaved = emptyLater(address, note, [chosenId, setChosenId], [position, setPosition]);
    const place = { zoneId, ...position, addressText, locationNote: note.text.trim() };
    const known = container.read(vehicleParkingProvider(vehicleId)).value;
    change(() => container.read(parkingRepositoryProvider).markParking(vehicleId, place, known), {
      done: 'Park konumu kaydedildi.',
      onSaved,
    });
  };

  return (
    <SectionCard title="Konumu İşaretle" icon={addLocation}>
      <Form form={form} onSubmit={submit} className={classes.form}>
        {zones && (
          <AppSelectField<string | undefined>
            label="Park alanı (opsiyonel)"
            value={zoneId}
            items={[
              { value: undefined, label: '— Alan seçilmedi —' },
              ...zones.map((zone) => ({ value: zone.id, label: zoneLabel(zone) })),
            ]}
            onChanged={setChosenId}
            dataKey="parking-zone"
          />
        )}
        {!zones &&
          (loading ? (
            <ComingField label="Park alanı (opsiyonel)" />
          ) : (
            <ErrorRetry compact title="Alanlar yüklenemedi" error={error} />
          ))}
        <Button
          variant="outlined"
          wide
          icon={locating ? <ProgressRing size={16} stroke={2} color="currentColor" /> : gpsFixed}
          enabled={!locating && !saving}
          onPressed={takePosition}
          dataKey="parking-use-location"
        >
          {locating ? 'Konum alınıyor...' : 'Konumumu Baz Al'}
        </Button>
        {position && (
          <div>
            <Chip
              icon={<Icon path={gpsFixed} size={18} color={SignalColor.green} />}
              label={`GPS: ${position.latitude.toFixed(5)}, ${position.longitude.toFixed(5)}`}
              onDeleted={() => enterPosition(undefined)}
            />
          </div>
        )}
        <TextField
          controller={address}
          label="Adres / yer tarifi"
          hint="Örn. Yan sokak, üçüncü sıra"
          autoCapitalize="sentences"
          dataKey="parking-address"
        />
        <TextField controller={note} label="Not (opsiyonel)" autoCapitalize="sentences" />
        <Button type="submit" wide icon={pinDrop} enabled={!saving} dataKey="parking-save">
          Konumu Kaydet
        </Button>
      </Form>
    </SectionCard>
  );
}
