/*
 * Holds the editable state of one vehicle form and turns it back into a Vehicle. Typed fields live
 * in text controllers, picked ones in a state controller, and the photo fill works on the same
 * text controllers as the form. The loaded vehicle stays unchanged: toVehicle lays the edits over
 * it, and plates are compared with it to decide whether the stored country still applies.
 */
import { StateController } from '~/core/container';
import { PlateFormatter } from '~/core/plate/PlateFormatter';
import { parseInteger } from '~/core/utils/json';
import { VinRules } from '~/core/utils/VinRules';
import { Vehicle } from '~/domain/entities/Vehicle';
import { VehiclePhotoFillController } from '~/features/vehicle_recognition/VehiclePhotoFillController';
import { numbers } from '~/ui/form/numbers';
import { TextController } from '~/ui/form/TextController';

/** A vehicle while it is edited. */
export class VehicleDraft {
  readonly loaded: Vehicle;
  /**
   * One controller per typed field; numbers are kept as text until toVehicle parses them.
   */
  readonly texts;
  /**
   * Values that are picked rather than typed, replaced together as one state.
   */
  readonly choices;
  readonly photoFill;

  constructor(loaded: Vehicle) {
    const { vehicleKind, fuelType, transmission, startStop } = loaded;
    this.loaded = loaded;
    this.texts = {
      plate: new TextController(loaded.plateDisplay),
      brand: new TextController(loaded.brand),
      model: new TextController(loaded.model),
      year: new TextController(loaded.year?.toString()),
      mileage: new TextController(loaded.mileage?.toString()),
      color: new TextController(loaded.color),
      chassisNo: new TextController(loaded.chassisNo),
      engineNo: new TextController(loaded.engineNo),
      notes: new TextController(loaded.notes),
    };
    this.choices = new StateController({ vehicleKind, fuelType, transmission, startStop });
    // Gets the controllers themselves, not their texts, so what it fills in shows up in the form
    // and is saved like typed text.
    this.photoFill = new VehiclePhotoFillController(this.texts);
  }

  /** The plate in its groups, as soon as it is a whole Turkish one. */
  readonly groupPlate = (plate: string): string =>
    !this.#countryFor(plate) && PlateFormatter.isValid(plate) ? PlateFormatter.display(plate) : plate;

  /**
   * The stored number goes along, so that the rules can take into account what the vehicle already
   * had.
   */
  readonly checkChassisNo = (text: string): string | undefined => VinRules.validate(text, this.loaded.chassisNo);

  /** As it is to be saved. An empty year or mileage stays as it was, an empty text is cleared. */
  toVehicle(customerId: string): Vehicle {
    const { plate, brand, model, year, mileage, color, chassisNo, engineNo, notes } = this.texts;
    const plateCountry = this.#countryFor(plate.text);
    // Text that is no number keeps the stored one: '20x7' leaves 2017, and '12a' leaves the
    // mileage at 139800. The plate country does not fall back like that; a different plate clears
    // it.
    return Vehicle.copyWith(this.loaded, {
      ...this.choices.state,
      plateDisplay: PlateFormatter.displayFor(plate.text, plateCountry),
      plateNormalized: PlateFormatter.normalize(plate.text),
      plateCountry,
      brand: brand.text.trim(),
      model: model.text.trim(),
      year: parseInteger(year.text),
      mileage: numbers.whole.read(mileage.text),
      color: color.text.trim(),
      chassisNo: VinRules.normalize(chassisNo.text),
      engineNo: engineNo.text.trim().toUpperCase(),
      notes: notes.text.trim(),
      customerId,
      recognitionId: this.photoFill.usedRecognitionId,
    });
  }

  /** Nobody says which country another plate than the stored one is from. */
  #countryFor(plate: string): string | undefined {
    const { plateNormalized, plateCountry } = this.loaded;
    // Normalised forms are compared, so spelling does not matter: with BRV2041 stored for D,
    // 'b-rv-2041' keeps D while 'b-rv 2042' has no country. In groupPlate this also keeps a stored
    // foreign plate from being grouped as a Turkish one.
    return PlateFormatter.normalize(plate) === plateNormalized ? plateCountry : undefined;
  }
}
