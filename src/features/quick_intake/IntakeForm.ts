import { type Container, StateController } from '~/core/container';
import { AppClock } from '~/core/utils/AppClock';
import { customerRepositoryProvider } from '~/data/providers/customerRepositoryProvider';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { CustomerMatch } from './CustomerMatch';
import { IntakeDraft } from './IntakeDraft';
import { IntakeMeter } from './IntakeMetrics';
import { IntakePlates } from './IntakePlates';
import { IntakeTexts } from './IntakeTexts';
import { intakesProvider } from './intakesProvider';
import { OpenDraft } from './OpenDraft';
import { PlateLookup } from './PlateLookup';
import { quickIntakeServiceProvider } from './QuickIntakeService';
import { WaitingPhotos } from './WaitingPhotos';

/** What is chosen rather than typed. */
interface IntakeChoices {
  readonly chosenKind?: string;
  readonly templateId?: number;
  readonly kvkk: boolean;
  readonly kvkkMissing: boolean;
}

/** What was found out about one plate says nothing of the next. */
const NOTHING_FOUND = { registered: undefined, seenOrderId: undefined, overtakenBy: undefined };

/**
 * All that a page says of one vehicle that comes in. Its draft follows, and what is registered already is looked up.
 */
export class IntakeForm extends StateController<IntakeChoices> {
  readonly texts = new IntakeTexts();
  readonly plates: IntakePlates;
  readonly lookup: PlateLookup;
  readonly match: CustomerMatch;
  readonly draft: OpenDraft;
  readonly photos: WaitingPhotos;
  readonly vehicleKinds: readonly string[];
  readonly mayRespondToAppointments: boolean;
  appointmentId: string | undefined;
  meter = new IntakeMeter({ resumed: false });
  readonly #owner: readonly [businessId: string, userId: string];

  constructor(container: Container) {
    super({ kvkk: false, kvkkMissing: false });
    const { business, user } = container.read(authControllerProvider);
    this.#owner = [business?.id ?? '', user?.id ?? ''];
    this.vehicleKinds = business?.vehicleKinds ?? [];
    this.mayRespondToAppointments = RolePermissions.canRespondAppointments(user?.access);
    this.lookup = new PlateLookup(container.read(quickIntakeServiceProvider), this.texts.plate);
    this.match = new CustomerMatch(container.read(customerRepositoryProvider), this.texts);
    const intakes = container.read(intakesProvider.controller);
    this.plates = new IntakePlates(intakes, this.lookup.registered);
    this.draft = new OpenDraft(intakes, () => this.compose());
    this.photos = new WaitingPhotos(container);
  }

  get vehicleKind(): 'car' | 'motorcycle' {
    return IntakeDraft.resolveVehicleKind(this.vehicleKinds, this.state.chosenKind);
  }

  /**
   * The server has the customer already: who it is can't be changed here any more. Whoever was found by the phone
   * number goes with that until something is sent.
   */
  get customerLocked(): boolean {
    const draft = this.draft.state;
    return draft?.customerId !== undefined && (draft.linkedBy !== 'phone' || IntakeDraft.hasLeft(draft));
  }

  /** The server may have the order already, with the work of the template in it. */
  get templateLocked(): boolean {
    const sent = this.draft.state?.sent;
    return sent !== undefined && IntakeDraft.nextStep(sent) === 'order';
  }

  /** Whether a colleague may have registered the vehicle. Once it was sent from here, it would only find itself. */
  get isPlateOpen(): boolean {
    const { customerId, vehicleId, sent } = this.draft.state ?? {};
    return !vehicleId && !(customerId && sent);
  }

  /** Whether somebody is registered who has not yet agreed to the processing of personal data. */
  get asksKvkk(): boolean {
    return !this.lookup.state.known && !this.match.state.customer?.kvkkConsent;
  }

  chooseKind(chosenKind: string): void {
    this.#choose({ chosenKind });
  }

  chooseTemplate(templateId: number | undefined): void {
    this.#choose({ templateId });
  }

  setKvkk(kvkk: boolean): void {
    this.#choose({ kvkk, kvkkMissing: this.state.kvkkMissing && !kvkk });
  }

  /** Says beside the box whether the customer still has to agree. */
  showKvkkMissing(kvkkMissing: boolean): void {
    this.state = { ...this.state, kvkkMissing };
  }

  /** Asks what is registered of that which nobody has typed just now. */
  lookUp(): void {
    if (!this.isPlateOpen) return;
    this.lookup.onPlateChanged();
    void this.lookup.askNow();
    if (!this.customerLocked) this.match.onPhoneChanged();
  }

  /** Shows the draft, or nothing yet. The one that was open stays as it is. */
  turnTo(draft: IntakeDraft | undefined): void {
    this.draft.turnTo(draft);
    this.photos.turnTo(draft);
    this.lookup.reset();
    this.match.reset(draft?.sharesPhone ? draft.phone : undefined);
    this.texts.clear();
    if (draft) this.texts.fill(draft);
    this.appointmentId = draft?.appointmentRequestId;
    this.meter = new IntakeMeter({ resumed: draft !== undefined });
    this.state = {
      chosenKind: draft?.vehicleKind,
      templateId: draft?.templateId,
      kvkk: draft?.kvkk ?? false,
      kvkkMissing: false,
    };
  }

  /** Takes over what has become of the draft elsewhere, such as on its way to the server. */
  follow(draft: IntakeDraft): void {
    const former = this.draft.state;
    const wasLocked = this.customerLocked;
    this.draft.state = draft;
    // A colleague has opened the order of the appointment.
    if (former?.appointmentRequestId && !draft.appointmentRequestId) this.appointmentId = undefined;
    if (this.customerLocked && !wasLocked) this.texts.fill({ name: draft.name, phone: draft.phone });
  }

  compose(): IntakeDraft {
    const draft = this.draft.state ?? IntakeDraft.start(...this.#owner);
    const { trimmed } = this.texts;
    const plate = this.plates.keptAs(trimmed.plate);
    // The page may have been left open since the car before.
    const hasJustCome = !draft.sent && plate !== draft.plate;
    const composed = IntakeDraft.copyWith(draft, {
      ...trimmed,
      plate,
      sharesPhone: this.match.isDismissed,
      vehicleKind: this.vehicleKind,
      templateId: this.state.templateId,
      kvkk: this.state.kvkk,
      photoPlace: this.photos.place,
      hasPhotos: this.photos.any,
      appointmentRequestId: this.mayRespondToAppointments ? this.appointmentId : undefined,
      updatedAt: AppClock.now(),
    });
    return hasJustCome ? { ...composed, ...NOTHING_FOUND, intakeAt: composed.updatedAt } : composed;
  }

  /** What was sent off may still wait for answers: see `stopLookUps`. */
  override dispose(): void {
    this.draft.dispose();
    super.dispose();
  }

  stopLookUps(): void {
    this.lookup.dispose();
    this.match.dispose();
  }

  #choose(choices: Partial<IntakeChoices>): void {
    this.state = { ...this.state, ...choices };
    this.draft.scheduleSave();
  }
}
