import directionsCar from 'icon:directions_car';
import qrCode from 'icon:qr_code';
import sell from 'icon:sell';
import settings from 'icon:settings';
import { useController, useWatch } from '~/core/container';
import { digitsOf } from '~/core/utils/digitsOf';
import { VinRules } from '~/core/utils/VinRules';
import { FeatureVisibility } from '~/domain/entities/FeatureVisibility';
import { VehicleCatalog } from '~/domain/entities/VehicleCatalog';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { CatalogAutocompleteField } from '~/features/vehicle_catalog/presentation/CatalogAutocompleteField';
import { vehicleCatalogProvider } from '~/features/vehicle_catalog/vehicleCatalogProvider';
import { PhotoFill } from '~/features/vehicle_recognition/presentation/PhotoFill';
import { PhotoFillMark } from '~/features/vehicle_recognition/presentation/PhotoFillMark';
import { AppSelectField } from '~/ui/AppSelectField';
import { numbers } from '~/ui/form/numbers';
import { Halves } from '~/ui/Halves';
import { OneByOne } from '~/ui/OneByOne';
import { SegmentedButton } from '~/ui/SegmentedButton';
import { TextField } from '~/ui/TextField';
import type { VehicleDraft } from '../VehicleDraft';

const KINDS = [
  { value: 'car', label: 'Araba' },
  { value: 'motorcycle', label: 'Motosiklet' },
];
const START_STOP = [
  { value: undefined, label: 'Bilinmiyor' },
  { value: true, label: 'Var' },
  { value: false, label: 'Yok' },
];
const choices = (...labels: string[]) => labels.map((label) => ({ value: label, label }));
const FUELS = choices('Benzin', 'Dizel', 'LPG', 'Hibrit', 'Elektrik');
const TRANSMISSIONS = choices('Manuel', 'Otomatik');

const NOTHING: VehicleCatalog = { brands: { car: [], motorcycle: [] }, years: [], colors: [] };

const year = (text: string) => digitsOf(text).slice(0, 4);
const capitals = (text: string) => text.toUpperCase();

/** With the kind that an old record may have besides the two of today. */
function kindsFor(stored: string) {
  if (KINDS.some(({ value }) => value === stored)) return KINDS;
  return [...KINDS, { value: stored, label: stored === 'commercial' ? 'Ticari (eski)' : 'Diğer (eski kayıt)' }];
}

export function VehicleFormFields({ draft, saving }: { draft: VehicleDraft; saving: boolean }) {
  const catalog = useWatch(vehicleCatalogProvider).value ?? NOTHING;
  const business = useWatch(currentBusinessProvider);
  const { texts, loaded, photoFill } = draft;
  const chosen = useController(draft.choices);
  const { vehicleKind } = chosen;
  const choose = (change: Partial<typeof chosen>) => {
    draft.choices.state = { ...chosen, ...change };
  };
  const asksStartStop = loaded.startStop !== undefined || FeatureVisibility.showsStartStop(business);

  return (
    <OneByOne>
      <PhotoFill controller={photoFill} vehicleKind={vehicleKind} enabled={!saving} />
      <CatalogAutocompleteField
        controller={texts.brand}
        label="Marka"
        hint="Listeden seçin veya elle yazın"
        icon={sell}
        options={() => VehicleCatalog.brandsFor(catalog, vehicleKind)}
        photoFillMark={<PhotoFillMark controller={photoFill} field="brand" />}
        dataKey="vehicle-brand"
      />
      <CatalogAutocompleteField
        controller={texts.model}
        label="Model"
        icon={directionsCar}
        options={() => VehicleCatalog.modelsFor(catalog, vehicleKind, texts.brand.text)}
        photoFillMark={<PhotoFillMark controller={photoFill} field="model" />}
        dataKey="vehicle-model"
      />
      <Halves>
        <CatalogAutocompleteField
          controller={texts.year}
          label="Model yılı"
          hint="2020"
          inputMode="numeric"
          format={year}
          options={() => VehicleCatalog.yearOptions(catalog)}
          photoFillMark={<PhotoFillMark controller={photoFill} field="year" />}
          dataKey="vehicle-year"
        />
        <TextField controller={texts.mileage} label="Kilometre" hint="120000" number={numbers.whole} />
      </Halves>
      <SegmentedButton
        label="Araç türü"
        segments={kindsFor(loaded.vehicleKind)}
        value={vehicleKind}
        onChanged={(kind) => choose({ vehicleKind: kind })}
        dataKey="vehicle-kind"
      />
      {asksStartStop && (
        <AppSelectField
          label="Start-stop"
          helper="Varsa akü değişiminde kodlama hatırlatılır (zorunlu değil)."
          value={chosen.startStop}
          items={START_STOP}
          onChanged={(startStop) => choose({ startStop })}
          dataKey="vehicle-start-stop"
        />
      )}
      <Halves>
        <AppSelectField
          label="Yakıt"
          value={chosen.fuelType}
          items={FUELS}
          onChanged={(fuelType) => choose({ fuelType })}
        />
        <AppSelectField
          label="Vites"
          value={chosen.transmission}
          items={TRANSMISSIONS}
          onChanged={(transmission) => choose({ transmission })}
        />
      </Halves>
      <CatalogAutocompleteField
        controller={texts.color}
        label="Renk"
        hint="Beyaz"
        options={() => catalog.colors}
        photoFillMark={<PhotoFillMark controller={photoFill} field="color" />}
        dataKey="vehicle-color"
      />
      <TextField
        controller={texts.chassisNo}
        label="Şasi no (VIN)"
        helper="Ruhsattaki 17 haneli numara; I, O, Q harfi olmaz."
        hint="17 karakter"
        icon={qrCode}
        autoCapitalize="characters"
        suggestions={false}
        textStyle={{ letterSpacing: 1 }}
        format={VinRules.format}
        validator={draft.checkChassisNo}
        dataKey="vehicle-chassis-no"
      />
      <TextField
        controller={texts.engineNo}
        label="Motor no"
        icon={settings}
        autoCapitalize="characters"
        suggestions={false}
        format={capitals}
        maxLength={100}
        dataKey="vehicle-engine-no"
      />
      <TextField
        controller={texts.notes}
        label="Notlar"
        hint="Araçla ilgili genel notlar..."
        minLines={3}
        maxLines={3}
      />
    </OneByOne>
  );
}
