/*
 * Renders the inputs for kind, brand, model, year and colour of the vehicle being taken in. The
 * texts live in controllers on `intake.form`, not in this component, so typing, picking from the
 * catalog and filling from a photo all write to the same place. The catalog only feeds the
 * suggestions. A lookup that finds a known vehicle makes the photo's findings void.
 */
import car from 'icon:directions_car';
import twoWheeler from 'icon:two_wheeler';
import { useEffect } from 'react';
import { useWatch } from '~/core/container';
import { digitsOf } from '~/core/utils/digitsOf';
import { VehicleCatalog } from '~/domain/entities/VehicleCatalog';
import { CatalogAutocompleteField } from '~/features/vehicle_catalog/presentation/CatalogAutocompleteField';
import { vehicleCatalogProvider } from '~/features/vehicle_catalog/vehicleCatalogProvider';
import { PhotoFill } from '~/features/vehicle_recognition/presentation/PhotoFill';
import { PhotoFillMark } from '~/features/vehicle_recognition/presentation/PhotoFillMark';
import { Halves } from '~/ui/Halves';
import { SegmentedButton } from '~/ui/SegmentedButton';
import { IntakeDraft } from '../IntakeDraft';
import type { QuickIntake } from '../QuickIntake';

/**
 * The `value`s are the kinds that `form.chooseKind` receives, and `as const` keeps them as
 * literals rather than plain strings.
 */
const KINDS = [
  { value: 'car', label: 'Araba', icon: car },
  { value: 'motorcycle', label: 'Motosiklet', icon: twoWheeler },
] as const;

/**
 * Stands in while the catalog has no value, so that the fields can be typed in at once, merely
 * without suggestions. Being a constant, it is the same object on every render.
 */
const NOTHING: VehicleCatalog = { brands: { car: [], motorcycle: [] }, years: [], colors: [] };

/** What there is to say about a vehicle that is new here. */
export function VehicleFields({ intake, readOnly }: { intake: QuickIntake; readOnly: boolean }) {
  // `value` is undefined as long as there is nothing to show, whatever the reason; the fallback
  // treats all these cases alike.
  const catalog = useWatch(vehicleCatalogProvider).value ?? NOTHING;
  const { form } = intake;
  const { texts, vehicleKind: kind } = form;
  // Changes only the model field's examples and icon; the suggestions follow `kind` itself.
  const isMotorcycle = kind === 'motorcycle';

  // Whatever a photo said of a vehicle, its own record says better.
  useEffect(
    () =>
      form.lookup.listen(({ known }) => {
        // Lookups that end without a known vehicle leave the recognition alone, as it is then the
        // best source there is. What `listen` returns becomes the effect's cleanup, so a new
        // `form` doesn't leave the old listener behind.
        if (known) texts.photoFill.forgetRecognition();
      }),
    [form, texts],
  );

  // The kind is asked only when `form.vehicleKinds` calls for it, and the photo is offered only
  // while the draft has no `vehicleId`. `options` are functions, so the models are looked up for
  // the brand text as it stands when they are called. The year keeps its digits and of those the
  // first four: "20201" becomes "2020". Each mark names its own field of the one shared
  // `photoFill` controller.
  return (
    <>
      {IntakeDraft.asksVehicleKind(form.vehicleKinds) && (
        <SegmentedButton
          label="Araç türü"
          segments={KINDS}
          value={kind}
          onChanged={(chosen) => form.chooseKind(chosen)}
          enabled={!readOnly}
          dataKey="intake-kind"
        />
      )}
      {!form.draft.state?.vehicleId && (
        <PhotoFill
          controller={texts.photoFill}
          vehicleKind={kind}
          onPlate={() => intake.onPlateRead()}
          enabled={!readOnly}
        />
      )}
      <CatalogAutocompleteField
        controller={texts.brand}
        label="Marka"
        hint="Listeden seçin veya yazın"
        options={() => VehicleCatalog.brandsFor(catalog, kind)}
        readOnly={readOnly}
        advanceOnSelect
        photoFillMark={<PhotoFillMark controller={texts.photoFill} field="brand" />}
        dataKey="intake-brand"
      />
      <CatalogAutocompleteField
        controller={texts.model}
        label="Model"
        hint={isMotorcycle ? 'Activa, CBR 250, MT-07…' : 'Clio, Egea, Corolla…'}
        icon={isMotorcycle ? twoWheeler : car}
        options={() => VehicleCatalog.modelsFor(catalog, kind, texts.brand.text)}
        readOnly={readOnly}
        advanceOnSelect
        photoFillMark={<PhotoFillMark controller={texts.photoFill} field="model" />}
        dataKey="intake-model"
      />
      <Halves>
        <CatalogAutocompleteField
          controller={texts.year}
          label="Model yılı"
          hint="2020"
          options={() => VehicleCatalog.yearOptions(catalog)}
          readOnly={readOnly}
          inputMode="numeric"
          format={(text) => digitsOf(text).slice(0, 4)}
          photoFillMark={<PhotoFillMark controller={texts.photoFill} field="year" />}
          dataKey="intake-year"
        />
        <CatalogAutocompleteField
          controller={texts.color}
          label="Renk"
          hint="Beyaz"
          options={() => catalog.colors}
          readOnly={readOnly}
          photoFillMark={<PhotoFillMark controller={texts.photoFill} field="color" />}
          dataKey="intake-color"
        />
      </Halves>
    </>
  );
}
