/*
 * Holds the text fields and the state of the form for adding or changing a garage vehicle, and
 * sends them to the server. The constructor picks the way to save once: with a vehicle it is an
 * update, without one it goes through `CreateOnce`. `save` clears the old errors, reads the fields
 * through `#input` and either returns the server's answer or puts the error into the state and
 * throws it again.
 */
import type { Container } from '~/core/container';
import { StateController } from '~/core/container/StateController';
import { CreateOnce } from '~/core/data/CreateOnce';
import type { KnownVersions } from '~/core/data/KnownVersions';
import { CustomerApiException, customerErrorText } from '~/core/network/CustomerApiException';
import { PlateFormatter } from '~/core/plate/PlateFormatter';
import { parseInteger } from '~/core/utils/json';
import type { GarageVehicle, GarageVehicleInput } from '~/domain/entities/GarageVehicle';
import type { Told } from '~/domain/repositories/Told';
import { TextController } from '~/ui/form/TextController';
import { garageProvider } from './garageProviders';
import { inGarage } from './inGarage';

interface VehicleFormState {
  readonly vehicleKind: GarageVehicle['vehicleKind'];
  /** Why the last attempt has failed. */
  readonly error?: string;
  /** What the server holds against the plate, until it is changed. */
  readonly plateError?: string;
}

/**
 * The typed fields are spread last, also where they are undefined: a nickname that was cleared
 * replaces the old one instead of letting it show through. Only the plate changes its name, to
 * `plateDisplay`.
 */
const withInput = (vehicle: GarageVehicle, { plate: plateDisplay, ...typed }: GarageVehicleInput): GarageVehicle => ({
  ...vehicle,
  ...typed,
  plateDisplay,
});

/** What is typed of a vehicle. It outlives the form, which goes while somebody has to sign in again. */
export class GarageVehicleDraft extends StateController<VehicleFormState> {
  readonly plate: TextController;
  readonly nickname: TextController;
  readonly brand: TextController;
  readonly model: TextController;
  readonly year: TextController;
  /** None for a new one. */
  readonly known?: KnownVersions<GarageVehicle>;
  readonly #save: (input: GarageVehicleInput) => Promise<Told<GarageVehicle>>;

  constructor(container: Container, vehicle?: GarageVehicle) {
    super({ vehicleKind: vehicle?.vehicleKind ?? 'car' });
    this.plate = new TextController(vehicle?.plateDisplay);
    this.nickname = new TextController(vehicle?.nickname);
    this.brand = new TextController(vehicle?.brand);
    this.model = new TextController(vehicle?.model);
    this.year = new TextController(vehicle?.year?.toString());

    // Told after an update; a successful create puts the server's own message in its place.
    let message = 'Araç güncellendi.';
    const update = (opened: GarageVehicle, input: GarageVehicleInput, known: KnownVersions<GarageVehicle>) =>
      inGarage(container, (garage, token) => garage.update(token, withInput(opened, input), known));
    // Read when a create is sent, not when the form opens; undefined while the garage has no
    // value.
    const there = () => container.read(garageProvider).value?.map(({ id }) => id);
    const added = new CreateOnce<GarageVehicleInput, GarageVehicle>({
      create: async (input) => {
        const made = await inGarage(container, (garage, token) => garage.add(token, input, there()));
        message = made.message;
        return made.value;
      },
      update,
      // Both plates are normalized first, so a difference that normalizing removes doesn't make it
      // another vehicle.
      isOther: (sent, { plate }) => PlateFormatter.normalize(sent.plate) !== PlateFormatter.normalize(plate),
    });
    const known: KnownVersions<GarageVehicle> | undefined = vehicle && [vehicle];
    this.known = known;
    this.#save = async (input) => {
      const value = await (known ? update(known[0], input, known) : added.save(input));
      return { value, message };
    };
  }

  chooseKind(vehicleKind: GarageVehicle['vehicleKind']): void {
    this.state = { ...this.state, vehicleKind };
  }

  /**
   * Leaves the state alone unless there is a plate error to drop; the general `error` stays until
   * the next `save`.
   */
  readonly plateTyped = (): void => {
    if (this.state.plateError) this.state = { ...this.state, plateError: undefined };
  };

  /** The vehicle as it is to be saved. */
  readonly edit = (vehicle: GarageVehicle): GarageVehicle => withInput(vehicle, this.#input);

  async save(): Promise<Told<GarageVehicle>> {
    // Built anew from the kind alone, which drops both errors of the last attempt.
    this.state = { vehicleKind: this.state.vehicleKind };
    try {
      // The `await` is needed: without it a rejected save would pass by the `catch`.
      return await this.#save(this.#input);
    } catch (error) {
      const plateError = error instanceof CustomerApiException ? error.fieldErrors.plate : undefined;
      this.state = { ...this.state, error: customerErrorText(error), plateError };
      throw error;
    }
  }

  /**
   * Optional texts of nothing but spaces become undefined, while the plate stays a string even
   * when nothing is typed.
   */
  get #input(): GarageVehicleInput {
    const typed = ({ text }: TextController) => text.trim() || undefined;
    return {
      plate: this.plate.text.trim(),
      nickname: typed(this.nickname),
      brand: typed(this.brand),
      model: typed(this.model),
      year: parseInteger(this.year.text.trim()),
      vehicleKind: this.state.vehicleKind,
    };
  }
}
