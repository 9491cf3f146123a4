import { PlateFormatter } from '~/core/plate/PlateFormatter';
import { PlateSimilarity } from '~/core/plate/PlateSimilarity';
import { IntakeDraft } from './IntakeDraft';
import type { Intakes } from './intakesProvider';

const { normalize } = PlateFormatter;

/** Tells which intake a plate belongs to, on a page that shows one of them. */
export class IntakePlates {
  /** With which plate the shown intake waits; none while it is new. */
  waitsFor: string | undefined;
  readonly #intakes: Intakes;
  readonly #registered: ReadonlySet<string>;
  /**
   * Those on their way while the page is open, or arrived since: whoever types their plate here does not know of it.
   */
  readonly #sentOff = new Map<string, IntakeDraft>();

  constructor(intakes: Intakes, registered: ReadonlySet<string>) {
    this.#intakes = intakes;
    this.#registered = registered;
  }

  get isNew(): boolean {
    return this.waitsFor === undefined;
  }

  /** After every change of the intakes. */
  follow(): void {
    for (const draft of this.#intakes.state) {
      if (draft.sending) this.#sentOff.set(draft.uuid, draft);
      else this.#sentOff.delete(draft.uuid);
    }
  }

  /** From now on a plate stands for another visit. */
  startOver(): void {
    this.#sentOff.clear();
  }

  /** The latest that was begun for the plate. */
  find(plate: string): IntakeDraft | undefined {
    if (!PlateFormatter.isPlausible(plate)) return undefined;
    const isMeant = (draft: IntakeDraft) => normalize(draft.plate) === normalize(plate);
    return this.#intakes.state.findLast(isMeant) ?? [...this.#sentOff.values()].findLast(isMeant);
  }

  /**
   * Whether the shown intake waits for another plate. Until it is sent, that may be completed, deleted, and put right by
   * a character. That of a registered car is right, unless a colleague has opened its order already.
   */
  isAnother(plate: string, shown: IntakeDraft | undefined): boolean {
    const [now, then] = [normalize(plate), normalize(this.waitsFor ?? '')];
    if (then === '' || now === then) return false;
    if (shown && IntakeDraft.hasLeft(shown)) return true;
    const isRight = this.#registered.has(then) && !shown?.overtakenBy;
    return (isRight && now.length >= then.length) || PlateSimilarity.areApart(now, then);
  }

  /** The shown intake has this plate by now. A shorter one may be on its way to that of another car. */
  correct(plate: string): void {
    const { waitsFor } = this;
    if (waitsFor && normalize(plate).length >= normalize(waitsFor).length) this.waitsFor = plate;
  }

  /** Another car's may be about to be typed: until then, what waits is kept with its own plate. */
  keptAs(plate: string): string {
    return PlateFormatter.isPlausible(plate) ? plate : this.waitsFor || plate;
  }
}
