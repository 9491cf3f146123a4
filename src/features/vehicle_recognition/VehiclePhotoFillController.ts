import { StateController } from '~/core/container';
import { PlateFormatter } from '~/core/plate/PlateFormatter';
import { fold } from '~/core/utils/fold';
import type { RecognitionCandidate } from '~/domain/entities/RecognitionCandidate';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { VehicleRecognition } from '~/domain/entities/VehicleRecognition';
import { VehicleRecognitionException } from '~/domain/entities/VehicleRecognitionException';
import type { TextController } from '~/ui/form/TextController';
import { singleReadPlate } from './PlatePhotoScan';
import type { VehicleRecognitionFlow, VehicleRecognitionOutcome } from './VehicleRecognitionFlow';

export type PhotoFillField = 'plate' | 'brand' | 'model' | 'year' | 'color';

interface Filling {
  readonly text: string;
  /** Whether it comes from the workshop's own record of the vehicle. */
  readonly fromRecord: boolean;
}

export interface PhotoFillState {
  readonly busy: boolean;
  /** What came of the last photo. */
  readonly message?: string;
  readonly isError: boolean;
  readonly lowConfidence: boolean;
  /** What else the vehicle may be. */
  readonly candidates: readonly RecognitionCandidate[];
  /** What was written into the fields. */
  readonly filled: Readonly<Partial<Record<PhotoFillField, Filling>>>;
  readonly recognitionId?: string;
  /** Whether anything that was recognised stands in the form. */
  readonly recognitionUsed: boolean;
  /** Whether any photo was recognised at all. */
  readonly hasRecognition: boolean;
}

const NOTHING: PhotoFillState = {
  busy: false,
  isError: false,
  lowConfidence: false,
  candidates: [],
  filled: {},
  recognitionUsed: false,
  hasRecognition: false,
};
const TO_CHECK = 'Fotoğraftan dolduruldu, kontrol edin';
export const UNSURE = 'Emin değilim, kontrol edin';

/** Fills the empty fields of a vehicle's form from a photo. What stands in a field already, stays. */
export class VehiclePhotoFillController extends StateController<PhotoFillState> {
  readonly texts: Readonly<Record<PhotoFillField, TextController>>;
  readonly #fillFromKnownVehicle: boolean;
  /** Stands for the photo that is waited for. */
  #running: symbol | undefined;
  /** What the last one has shown. */
  #outcome: VehicleRecognitionOutcome | undefined;

  constructor(
    texts: Readonly<Record<PhotoFillField, TextController>>,
    { fillFromKnownVehicle = true }: { fillFromKnownVehicle?: boolean } = {},
  ) {
    super(NOTHING);
    this.texts = texts;
    this.#fillFromKnownVehicle = fillFromKnownVehicle;
  }

  static textKnown({ brand, model }: Vehicle): string {
    const name = `${brand} ${model}`.trim();
    return name ? `Bu plaka kayıtlı: ${name}` : 'Bu plaka kayıtlı';
  }

  /** Whether the form has heard of any photo, be it of a vehicle that the workshop knows. */
  get isUsed(): boolean {
    return this.#outcome !== undefined;
  }

  /** To be sent with the vehicle; none when nothing of the recognition stands in the form. */
  get usedRecognitionId(): string | undefined {
    return this.state.recognitionUsed ? this.state.recognitionId : undefined;
  }

  /**
   * Takes a photo and fills in what it shows. `onPlate` hears of the plate that was written. True when it came to that.
   */
  async run(
    flow: Pick<VehicleRecognitionFlow, 'run'>,
    onPlate: (plate: string) => void,
    vehicleKind?: string,
  ): Promise<boolean> {
    if (this.state.busy) return false;
    const running = Symbol();
    this.#running = running;
    this.#show({ busy: true, message: undefined, isError: false, candidates: [] });
    const isOver = () => !this.mounted || this.#running !== running;
    try {
      const outcome = await flow.run(vehicleKind);
      if (!outcome || isOver()) return false;
      const plate = this.apply(outcome);
      if (plate) onPlate(plate);
      return true;
    } catch (error) {
      if (!(error instanceof VehicleRecognitionException)) throw error;
      if (!isOver()) this.#show({ message: error.message, isError: true });
      return false;
    } finally {
      if (!isOver()) this.#show({ busy: false });
    }
  }

  /** Fills the form from a photo that was taken elsewhere, once for each. */
  applyOutcome(outcome: VehicleRecognitionOutcome): string | undefined {
    if (!this.mounted || this.state.busy || outcome === this.#outcome) return undefined;
    this.#show({ message: undefined, isError: false, candidates: [] });
    return this.apply(outcome);
  }

  /** Gives the plate that was written into the form. */
  apply(outcome: VehicleRecognitionOutcome): string | undefined {
    const { plateScan, knownVehicle, recognition } = outcome;
    this.#outcome = outcome;
    const plate = PlateFormatter.display(singleReadPlate(plateScan) ?? '');
    const written = this.#put('plate', plate) ? plate : undefined;
    if (knownVehicle) this.#applyKnown(knownVehicle);
    else this.#applyRecognition(recognition, written !== undefined);
    return written;
  }

  /** What there is to say about a field, for as long as nobody has changed what was written into it. */
  hintFor(field: PhotoFillField): string | undefined {
    if (!this.#isOwn(field)) return undefined;
    if (this.isFromRecord(field)) return 'Kayıtlı araçtan dolduruldu';
    return this.state.lowConfidence ? UNSURE : TO_CHECK;
  }

  isFromRecord(field: PhotoFillField): boolean {
    return this.#isOwn(field) && this.state.filled[field]!.fromRecord;
  }

  /** Whoever picks one knows better than what stands in the form. */
  pickCandidate({ brand, model }: RecognitionCandidate): void {
    this.#write('brand', brand);
    if (model) this.#write('model', model);
    // The model of another make.
    else if (this.#isOwn('model')) this.#write('model', '');
    this.#show({ recognitionUsed: true, candidates: [] });
  }

  /** For a plate that belongs to another vehicle than the photo. */
  forgetRecognition(): void {
    this.#show({ recognitionId: undefined, recognitionUsed: false });
  }

  /** For a photo that is gone: takes out what it has told, unless somebody has changed that. */
  takeBack(outcome: VehicleRecognitionOutcome): void {
    if (outcome !== this.#outcome) return;
    for (const field of Object.keys(this.state.filled) as PhotoFillField[]) {
      if (this.#isOwn(field)) this.texts[field].text = '';
    }
    this.#outcome = undefined;
    this.state = { ...NOTHING, hasRecognition: this.state.hasRecognition };
  }

  /** The form now stands for another vehicle, which a photo still on its way does not show. */
  startOver(): void {
    this.#running = undefined;
    this.#outcome = undefined;
    this.state = NOTHING;
  }

  #applyKnown(vehicle: Vehicle): void {
    const message = VehiclePhotoFillController.textKnown(vehicle);
    this.#show({ lowConfidence: false, candidates: [], isError: false, message });
    const isShown = PlateFormatter.normalize(this.texts.plate.text) === vehicle.plateNormalized;
    if (!this.#fillFromKnownVehicle || !isShown) return;
    const { brand, model, year, color } = vehicle;
    const record = { brand, model, year: year?.toString(), color };
    for (const [field, text] of Object.entries(record)) this.#put(field as PhotoFillField, text, { fromRecord: true });
  }

  #applyRecognition(recognition: VehicleRecognition, plateWritten: boolean): void {
    const { isVehicle, brand, model, year, yearFrom, yearTo, color, confidence, recognitionId } = recognition;
    this.#show({ hasRecognition: true, recognitionId, recognitionUsed: false });
    if (!isVehicle) {
      this.#show({ lowConfidence: false, message: 'Fotoğrafta araç bulunamadı', isError: true });
      return;
    }
    const builtIn = year ?? (yearFrom === yearTo ? yearFrom : undefined);
    const recognitionUsed = [
      this.#put('brand', brand),
      this.#isBrand(brand) && this.#put('model', model),
      this.#put('year', builtIn?.toString()),
      this.#put('color', color),
    ].includes(true);
    const candidates = VehicleRecognition.chipCandidates(recognition).filter(
      (candidate) => !(candidate.brand === brand && candidate.model === model),
    );
    const lowConfidence = confidence === 'low';
    this.#show({ lowConfidence, candidates, recognitionUsed, isError: false });
    if (recognitionUsed || plateWritten) this.#show({ message: lowConfidence ? UNSURE : TO_CHECK });
    // The candidates speak for themselves.
    else if (candidates.length === 0) this.#show({ message: 'Alanlar dolu olduğu için değiştirilmedi' });
  }

  /** Whether the form speaks of this make, or of none. */
  #isBrand(brand = ''): boolean {
    const typed = this.texts.brand.text.trim();
    return !typed || fold(typed) === fold(brand);
  }

  #isOwn(field: PhotoFillField): boolean {
    return this.state.filled[field]?.text === this.texts[field].text;
  }

  /** Writes into an empty field only. */
  #put(field: PhotoFillField, text = '', options?: { fromRecord: boolean }): boolean {
    if (!text.trim() || this.texts[field].text.trim()) return false;
    this.#write(field, text, options);
    return true;
  }

  #write(field: PhotoFillField, text: string, { fromRecord = false }: { fromRecord?: boolean } = {}): void {
    this.texts[field].enter(text);
    this.#show({ filled: { ...this.state.filled, [field]: text ? { text, fromRecord } : undefined } });
  }

  #show(changes: Partial<PhotoFillState>): void {
    this.state = { ...this.state, ...changes };
  }
}
