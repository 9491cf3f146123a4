import { PlateFormatter } from '~/core/plate/PlateFormatter';
import { checkPhone } from '~/features/customers/checkPhone';
import { intakesProvider } from '~/features/quick_intake/intakesProvider';
import { QuickIntake } from '~/features/quick_intake/QuickIntake';
import type { Car } from './Car';
import type { Page } from './Page';

/** A template of the demo workshop that plans no items: nobody would have asked for them. */
const WINTER_CHECK = 3;

/** The intake page without its looks. */
export class IntakePage {
  readonly #page: Page;
  readonly #intake: QuickIntake;

  constructor(page: Page, plate?: string) {
    this.#page = page;
    this.#intake = new QuickIntake(page.context, { plate });
    page.onLeave(() => this.#intake.dispose());
  }

  /** Once it is known what was left unfinished. */
  async ready(): Promise<void> {
    while (!this.#intake.state.ready) await this.#page.pause(0.1, 0.3);
  }

  /** An empty page also lists those that a colleague was faster with. */
  openWaiting(): void {
    const [waiting] = this.#page.read(intakesProvider);
    if (!this.plate && waiting) this.#intake.open(waiting);
  }

  get plate(): string {
    return this.#intake.form.texts.plate.text;
  }

  get notice(): string {
    return this.#intake.state.notice?.message ?? '';
  }

  /** The server has the vehicle: another can't be typed over it. */
  get isLocked(): boolean {
    return this.#intake.state.sending || this.#intake.form.draft.state?.vehicleId !== undefined;
  }

  typePlate(plate: string): void {
    if (this.isLocked) return;
    this.#intake.form.texts.plate.text = plate;
    this.#intake.onPlateChanged();
  }

  /** All that is not as it should be, in the order of the page. */
  async fillIn({ plate, phone = '', name = '', complaint }: Car): Promise<void> {
    const { texts, lookup, match } = this.#intake.form;
    if (this.plate !== plate) {
      this.typePlate(plate.slice(0, -1));
      await this.#page.pause(0, 1);
      this.typePlate(plate);
    }
    await this.#page.pause(0, 2);
    const isReadOnly = () => this.#intake.state.sending || this.#intake.form.customerLocked;
    if (!lookup.state.known && !isReadOnly()) {
      if (texts.phone.text !== phone) {
        texts.phone.text = phone;
        match.onPhoneChanged();
      }
      await this.#page.pause(0, 2);
      if (!match.state.customer && !isReadOnly()) texts.name.text = name;
    }
    if (this.#intake.state.sending) return;
    texts.complaint.text = complaint;
    if (!this.#intake.form.templateLocked) {
      this.#intake.form.chooseTemplate(this.#page.day.dice.chance(0.3) ? WINTER_CHECK : undefined);
    }
    this.#intake.form.setKvkk(true);
    await this.#page.pause(0, 1);
  }

  async send(): Promise<void> {
    const { plate, phone } = this.#intake.form.texts;
    await this.#intake.submit(() => PlateFormatter.isPlausible(plate.text) && !checkPhone(phone.text));
  }

  deleteDraft(): void {
    this.#intake.deleteDraft();
  }
}
