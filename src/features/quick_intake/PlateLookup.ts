import { StateController } from '~/core/container';
import { PlateFormatter } from '~/core/plate/PlateFormatter';
import type { TextController } from '~/ui/form/TextController';
import { DelayedLookup } from './DelayedLookup';
import type { KnownVehicle, QuickIntakeService } from './QuickIntakeService';

interface PlateLookupState {
  readonly phase: 'idle' | 'searching' | 'found' | 'notFound';
  /** The vehicle that was found. */
  readonly known?: KnownVehicle;
  /** Why nothing was found: the server could not be asked. */
  readonly failure?: unknown;
}

/** Finds out whether the plate is registered. */
export class PlateLookup extends StateController<PlateLookupState> {
  /** All plates that were found here, without blanks. */
  readonly registered = new Set<string>();
  readonly #service: QuickIntakeService;
  readonly #plate: TextController;
  readonly #lookup = new DelayedLookup(
    () => this.#ask(),
    (found) => {
      this.state = found;
    },
  );

  constructor(service: QuickIntakeService, plate: TextController) {
    super({ phase: 'idle' });
    this.#service = service;
    this.#plate = plate;
  }

  onPlateChanged(): void {
    if (PlateFormatter.isPlausible(this.#plate.text)) this.#lookup.schedule();
    else this.reset();
  }

  /** Asks without waiting for more to be typed. */
  askNow(): Promise<void> {
    return this.#lookup.settle();
  }

  /** Asks without waiting for more to be typed, and once again after a failure. */
  async settle(): Promise<void> {
    await this.askNow();
    if (this.state.failure) await this.#lookup.repeat();
  }

  /** Asks again what it has asked already: the answer may be another by now. */
  refresh(): void {
    if (this.state.phase !== 'idle') void this.#lookup.run();
  }

  reset(): void {
    this.#lookup.cancel();
    this.state = { phase: 'idle' };
  }

  override dispose(): void {
    this.#lookup.cancel();
    super.dispose();
  }

  async #ask(): Promise<PlateLookupState> {
    const { text } = this.#plate;
    const { known } = this.state;
    // A vehicle that is shown stays until there is a newer answer.
    const isShown = known?.vehicle.plateNormalized === PlateFormatter.normalize(text);
    if (!isShown) this.state = { phase: 'searching' };
    try {
      const found = await this.#service.lookup(text);
      if (found) this.registered.add(found.vehicle.plateNormalized);
      return found ? { phase: 'found', known: found } : { phase: 'notFound' };
    } catch (failure) {
      return isShown ? { phase: 'found', known } : { phase: 'notFound', failure };
    }
  }
}
