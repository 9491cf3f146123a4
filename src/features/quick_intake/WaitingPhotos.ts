import type { Container } from '~/core/container';
import type { AppContext } from '~/core/router';
import type { Watcher } from '~/data/WorkInFlight';
import { type GuidedIntakes, guidedIntakesProvider } from '~/features/intake_mode/guidedIntakesProvider';
import { handOverToOrder } from '~/features/intake_mode/handOverToOrder';
import { giveUpIntake } from '~/features/intake_mode/intakeAt';
import type { IntakeDraft } from './IntakeDraft';
import type { QuickIntakeResult } from './QuickIntakeService';

/** Many vehicles come in without photos. */
const loadProgress = () => import('~/features/intake_mode/saveIntakeModeToOrder');

/** The photos that `TakeInByCamera` takes of the vehicle on a page, until that has its order. */
export class WaitingPhotos {
  readonly #intakes: GuidedIntakes;
  /** Where they wait. An empty draft ends and another begins while the camera is open; this stays. */
  #place: string = crypto.randomUUID();

  constructor(container: Container) {
    this.#intakes = container.read(guidedIntakesProvider.controller);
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
    this.#place = draft?.photoPlace ?? crypto.randomUUID();
  }

  /** They are of the vehicle of that draft. */
  moveTo({ photoPlace: place }: IntakeDraft): void {
    for (const taken of this.#taken) void this.#intakes.keep({ ...taken, place });
  }

  /** They follow to the order by themselves. As long as there is a page, it shows how far they have come. */
  async sendTo({ vehicle, order }: QuickIntakeResult, page: Watcher, context: AppContext): Promise<void> {
    const receiver = { id: order.id, vehicleId: vehicle.id };
    // Those that came too late to be sent along with it.
    await handOverToOrder(this.#intakes, this.#place, receiver, page);
    const areOnTheirWay = this.#intakes.state.some((intake) => intake.order?.id === order.id);
    if (!areOnTheirWay || !page.mounted) return;
    const progress = await loadProgress().catch(() => undefined);
    await progress?.showHandOver(context, receiver);
  }

  giveUp(): void {
    for (const taken of this.#taken) giveUpIntake(this.#intakes, taken);
  }

  get #taken() {
    return this.#intakes.state.filter(({ place, session }) => place === this.#place && !session.isEmpty);
  }
}
