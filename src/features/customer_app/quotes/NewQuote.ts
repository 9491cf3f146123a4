import { StateController } from '~/core/container/StateController';
import { isTrue, type JsonObject, onlyFile, onlyInteger, onlyObject, onlyText, records, text } from '~/core/utils/json';
import type { QuoteDetail } from '~/domain/entities/customer_quotes/QuoteDetail';
import type { DirectoryBusinessDetail } from '~/domain/entities/DirectoryBusinessDetail';
import type { GarageVehicle } from '~/domain/entities/GarageVehicle';
import type { Answers } from '~/features/job_forms/visibleFields';
import { readForm, writtenForm } from '~/features/kept/writtenForm';
import { TextController } from '~/ui/form/TextController';
import type { QuoteSlot, SlotProblems } from './quoteSlots';
import { quoteTradeOptions } from './quoteTradeOptions';

/** A photograph of the request: picked here, on the server, or both. */
export interface QuoteShot {
  /** Tells it from the others, for as long as the form is there. */
  readonly key: string;
  readonly file?: File;
  readonly photoId?: number;
}

export interface QuoteChoices {
  /** Of the draft, once the server has one. */
  readonly id?: number;
  /** A draft that is gone on with has been copied into the form. */
  readonly isFilled: boolean;
  /** Of the one workshop that is asked; none for all of a trade. */
  readonly slug?: string;
  readonly workshop?: DirectoryBusinessDetail;
  /** The name of the workshop that a draft was meant for, and that takes no questions any more. */
  readonly closedTarget?: string;
  readonly trade?: string;
  readonly answers: Answers;
  /** None: where the customer usually looks for workshops. */
  readonly city?: string;
  readonly district?: string;
  readonly vehicleId?: number;
  /** For how many minutes offers are collected. */
  readonly duration?: number;
  readonly savePhone: boolean;
  readonly privacyOk: boolean;
  readonly shots: readonly QuoteShot[];
  readonly photoNote?: string;
  readonly video?: File;
  /** The draft has a video that is to stay. */
  readonly keepVideo: boolean;
  /** What is being chosen on the phone, or made ready to be sent. */
  readonly picking?: 'photos' | 'video';
  /** What is being sent just now. */
  readonly status?: string;
  readonly problems: SlotProblems;
  readonly error?: string;
  /** How often something was wrong: the form leads to it each time. */
  readonly failures: number;
  /** The reason lies among the customer's other requests. */
  readonly showsQuotes: boolean;
}

const CHOICES = {
  id: onlyInteger,
  isFilled: isTrue,
  slug: onlyText,
  closedTarget: onlyText,
  trade: onlyText,
  answers: (answers: unknown) => onlyObject(answers) ?? {},
  city: onlyText,
  district: onlyText,
  vehicleId: onlyInteger,
  duration: onlyInteger,
  savePhone: isTrue,
  privacyOk: isTrue,
  shots: (shots: unknown) =>
    records(shots, ({ key, file, photoId }) => ({
      key: text(key),
      file: onlyFile(file),
      photoId: onlyInteger(photoId),
    })).filter(({ file, photoId }) => file ?? photoId),
  video: onlyFile,
  keepVideo: isTrue,
};

type TypedSlot = 'description' | 'plate' | 'brand' | 'model' | 'year' | 'phone';

interface QuoteStart {
  /** Of the one workshop that is asked. */
  readonly slug?: string;
  /** Of the customer's account. */
  readonly phone?: string;
}

/** What a vehicle owner types and chooses for a request. It outlives the form, which may make room for another page. */
export class NewQuote extends StateController<QuoteChoices> {
  readonly texts: Readonly<Record<TypedSlot, TextController>>;
  /** Makes one draft of this form, however often the server is asked for it. */
  clientToken: string = crypto.randomUUID();
  /** The server may have made the draft already, though nobody has heard of it. */
  hasAskedForDraft = false;
  /** What the draft's video was made of. */
  sentVideo: File | undefined;

  constructor({ slug, phone }: QuoteStart = {}) {
    super({
      slug,
      answers: {},
      shots: [],
      problems: {},
      failures: 0,
      isFilled: false,
      savePhone: false,
      privacyOk: false,
      keepVideo: false,
      showsQuotes: false,
    });
    this.texts = {
      description: new TextController(),
      plate: new TextController(),
      brand: new TextController(),
      model: new TextController(),
      year: new TextController(),
      phone: new TextController(phone),
    };
  }

  get isTargeted(): boolean {
    return this.state.slug !== undefined;
  }

  change(choices: Partial<QuoteChoices>): void {
    this.state = { ...this.state, ...choices };
  }

  /** Changes something, and takes back what was said against it. */
  choose(choices: Partial<QuoteChoices>, ...slots: readonly QuoteSlot[]): void {
    const problems = Object.fromEntries(
      Object.entries(this.state.problems).filter(([slot]) => !slots.includes(slot as QuoteSlot)),
    );
    this.change({ ...choices, problems });
  }

  /** Somebody types: what was wrong may be right by now. */
  corrected(slot: QuoteSlot): void {
    if (this.state.problems[slot] !== undefined) this.choose({}, slot);
  }

  chooseTrade(trade: string): void {
    const isSame = trade === this.state.trade;
    this.choose({ trade, answers: isSame ? this.state.answers : {} }, 'trade', 'trade_details');
  }

  answer(code: string, answer: unknown): void {
    this.choose({ answers: { ...this.state.answers, [code]: answer } }, 'trade_details');
  }

  /** None changes nothing of what is there. */
  fillFrom(vehicle: GarageVehicle | undefined): void {
    if (!vehicle) {
      this.change({ vehicleId: undefined });
      return;
    }
    this.#type({ ...vehicle, plate: vehicle.plateDisplay });
    this.choose({ vehicleId: vehicle.id }, 'plate', 'year');
  }

  /** The account has got a number meanwhile. What was typed stays. */
  offerPhone(phone: string | undefined): void {
    const { phone: typed } = this.texts;
    if (phone && !typed.text.trim()) typed.text = phone;
  }

  /** Goes on with a draft. */
  fill(draft: QuoteDetail): void {
    if (this.state.isFilled) return;
    const { summary, targeted, targetBusinessName, targetBusinessSlug } = draft;
    const { vehicleBrand: brand, vehicleModel: model, vehicleYear: year, contactPhone } = draft;
    this.#type({ brand, model, year, plate: summary.plateDisplay });
    this.texts.description.text = draft.description ?? '';
    if (contactPhone) this.texts.phone.text = contactPhone;
    const hasLostTarget = targeted && !targetBusinessSlug;
    this.change({
      isFilled: true,
      id: summary.id,
      slug: targeted ? targetBusinessSlug : undefined,
      closedTarget: hasLostTarget ? (targetBusinessName ?? 'Fiyat sorduğun işletme') : undefined,
      trade: draft.tradeKey,
      answers: draft.tradeValues,
      city: summary.city,
      district: summary.district,
      duration: draft.durationMinutes,
      shots: draft.photoIds.map((photoId) => ({ key: `${photoId}`, photoId })),
      keepVideo: draft.hasVideo,
    });
  }

  /** The workshop that is asked has been found. */
  aimAt(workshop: DirectoryBusinessDetail): void {
    if (this.state.workshop) return;
    const { slug, city, categories } = workshop.business;
    const [only, ...others] = quoteTradeOptions(categories);
    this.change({
      workshop,
      slug,
      city: this.state.city ?? city,
      trade: this.state.trade ?? (others.length === 0 ? only?.key : undefined),
    });
  }

  write(): JsonObject {
    const { clientToken, hasAskedForDraft, sentVideo } = this;
    const isVideoSent = sentVideo !== undefined && sentVideo === this.state.video;
    return { ...writtenForm(this.state, CHOICES, this.texts), clientToken, hasAskedForDraft, isVideoSent };
  }

  restore(written: JsonObject): void {
    this.clientToken = onlyText(written.clientToken) ?? this.clientToken;
    this.hasAskedForDraft = isTrue(written.hasAskedForDraft);
    this.change(readForm(written, CHOICES, this.texts));
    if (isTrue(written.isVideoSent)) this.sentVideo = this.state.video;
  }

  fail(error: string, problems: SlotProblems = {}): void {
    this.change({ error, problems, failures: this.state.failures + 1 });
  }

  /** The draft has gone, deleted or sent: the next attempt makes another, with all that is on this phone. */
  startAnew(): void {
    this.clientToken = crypto.randomUUID();
    this.hasAskedForDraft = false;
    this.sentVideo = undefined;
    const shots = this.state.shots.flatMap(({ key, file }) => (file ? { key, file } : []));
    this.change({ id: undefined, keepVideo: false, shots });
  }

  #type({ plate, brand, model, year }: Pick<GarageVehicle, 'brand' | 'model' | 'year'> & { plate?: string }): void {
    this.texts.plate.text = plate ?? '';
    this.texts.brand.text = brand ?? '';
    this.texts.model.text = model ?? '';
    this.texts.year.text = String(year ?? '');
  }
}
