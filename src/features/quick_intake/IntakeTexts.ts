import { VehiclePhotoFillController } from '~/features/vehicle_recognition/VehiclePhotoFillController';
import { TextController } from '~/ui/form/TextController';

const NAMES = ['plate', 'brand', 'model', 'year', 'color', 'name', 'phone', 'email', 'complaint'] as const;

type Texts = Record<(typeof NAMES)[number], string>;

/** All that can be typed into an intake. */
export class IntakeTexts {
  readonly plate = new TextController();
  readonly brand = new TextController();
  readonly model = new TextController();
  readonly year = new TextController();
  readonly color = new TextController();
  readonly name = new TextController();
  readonly phone = new TextController();
  /** Has no field: it comes with a draft and goes to the new customer. */
  readonly email = new TextController();
  readonly complaint = new TextController();
  /** The intake looks up by itself what is registered. */
  readonly photoFill = new VehiclePhotoFillController(this, { fillFromKnownVehicle: false });
  #filling = false;

  /** With the recognition that they come from, if any does. */
  get trimmed(): Texts & { readonly recognitionId?: string } {
    const texts = Object.fromEntries(NAMES.map((name) => [name, this[name].text.trim()])) as Texts;
    const { state, usedRecognitionId } = this.photoFill;
    return state.hasRecognition ? { ...texts, recognitionId: usedRecognitionId } : texts;
  }

  /** Sets texts that nobody typed. */
  fill(texts: Partial<Texts>): void {
    this.#filling = true;
    for (const name of NAMES) this[name].text = texts[name] ?? this[name].text;
    this.#filling = false;
  }

  clear(): void {
    this.fill(Object.fromEntries(NAMES.map((name) => [name, ''])));
    this.photoFill.startOver();
  }

  onTyped(listener: () => void): void {
    for (const name of NAMES) {
      this[name].listen(() => {
        if (!this.#filling) listener();
      });
    }
  }
}
