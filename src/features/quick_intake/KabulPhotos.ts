import type { Watcher } from '~/core/data/WorkInFlight';
import type { IntakeOrder } from '~/features/intake_mode/GuidedIntake';
import type { GuidedIntakes } from '~/features/intake_mode/guidedIntakesProvider';
import { giveUpIntake } from '~/features/intake_mode/intakeAt';
import { saveKabul } from '~/features/intake_mode/saveKabul';
import type { IntakeDraft } from './IntakeDraft';

/** The photos that `KabulMode` takes of the vehicle on a page, until that has its order. */
export class KabulPhotos {
  readonly #intakes: GuidedIntakes;
  /** Where they wait. An empty draft ends and another begins while the camera is open; this stays. */
  #place: string = crypto.randomUUID();

  constructor(intakes: GuidedIntakes) {
    this.#intakes = intakes;
  }

  get place(): string {
    return this.#place;
  }

  get any(): boolean {
    return this.#taken.length > 0;
  }

  get loaded(): Promise<void> {
    return this.#intakes.loaded;
  }

  listen(listener: () => void): () => void {
    return this.#intakes.listen(listener);
  }

  turnTo(draft: IntakeDraft | undefined): void {
    this.#place = draft?.kabulId ?? crypto.randomUUID();
  }

  /** They are of the vehicle of that draft. */
  moveTo({ kabulId: place }: IntakeDraft): void {
    for (const taken of this.#taken) void this.#intakes.keep({ ...taken, place });
  }

  /** The vehicle has its order. True while there are any on their way to it. */
  async sendTo(order: IntakeOrder, watcher: Watcher): Promise<boolean> {
    // Those that came too late to be sent along with it.
    await saveKabul(this.#intakes, this.#place, order, watcher);
    return this.#intakes.state.some((intake) => intake.order?.id === order.id);
  }

  giveUp(): void {
    for (const taken of this.#taken) giveUpIntake(this.#intakes, taken);
  }

  get #taken() {
    return this.#intakes.state.filter(({ place, session }) => place === this.#place && !session.isEmpty);
  }
}
