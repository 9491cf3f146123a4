import { StateController } from '~/core/container';
import { dataVersionProvider } from '~/core/data/dataVersion';
import { isConnectionError } from '~/core/network/HttpError';
import { PlateFormatter } from '~/core/plate/PlateFormatter';
import type { PlateScanResult } from '~/core/plate/PlateScanResult';
import type { AppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import type { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import type { IntakeSessionController, IntakeSessionState } from '~/features/intake_mode/IntakeSessionController';
import { legalGateProvider } from '~/features/legal/legalGateProvider';
import { showAppSnack } from '~/ui/showAppSnack';
import { type DraftNotice, draftNotice } from './draftNotice';
import { IntakeAutoScan } from './IntakeAutoScan';
import { IntakeDraft } from './IntakeDraft';
import { IntakeForm } from './IntakeForm';
import type { IntakePlates } from './IntakePlates';
import { intakeFailureText } from './intakeFailureText';
import { type Intakes, intakesProvider } from './intakesProvider';
import { Incomplete, prepareDraft } from './prepareDraft';
import type { QuickIntakeResult } from './QuickIntakeService';
import { QuickIntakeTip } from './QuickIntakeTip';

/** Its code is large, and many plates are typed. */
const loadScanner = () => import('~/features/plate_scan/PlateScanFlow');

/** What the page was opened with. */
export interface IntakeRoute {
  readonly plate?: string;
  readonly appointmentRequestId?: string;
  readonly appointment?: AppointmentRequestItem;
  readonly customerId?: string;
  /** Open the plate scanner at once. */
  readonly camera?: boolean;
}

interface QuickIntakeState {
  /** False until it is known what was left unfinished the last time. */
  readonly ready: boolean;
  readonly showsTip: boolean;
  readonly sending: boolean;
  readonly notice?: DraftNotice;
  /** What came of it: the page has done its work. */
  readonly opened?: QuickIntakeResult;
}

/** The page on which a vehicle is taken in, from its plate to its service order. */
export class QuickIntake extends StateController<QuickIntakeState> {
  readonly form: IntakeForm;
  readonly #context: AppContext;
  readonly #route: IntakeRoute;
  readonly #intakes: Intakes;
  readonly #plates: IntakePlates;
  readonly #stops: readonly (() => void)[];
  #sent: Promise<unknown> = Promise.resolve();
  #scanning = false;
  /** By the photos of the vehicle, when the form last heard of them. */
  #told: Pick<IntakeSessionState, 'plate' | 'recognition'> | undefined;

  constructor(context: AppContext, route: IntakeRoute) {
    super({ ready: false, showsTip: false, sending: false });
    const { container } = context;
    this.form = new IntakeForm(container);
    this.#context = context;
    this.#route = route;
    this.#intakes = container.read(intakesProvider.controller);
    this.#plates = this.form.plates;
    this.#stops = [
      this.#intakes.listen(() => this.#onIntakesChanged()),
      this.form.photos.listen(() => this.#onPhotosChanged()),
      // The vehicle or its owner may have been put right on a page above this one.
      container.listen(dataVersionProvider, () => this.form.isPlateOpen && this.form.lookup.refresh()),
      container.listen(currentUserProvider, (member) => member && this.#onAdviceFollowed()),
      container.listen(legalGateProvider, (isClear) => isClear && this.#onAdviceFollowed(), {
        select: ({ status }) => status === 'clear',
      }),
    ];
    void this.#open();
  }

  /** What waits to be sent stays with its plate: another one belongs to another intake, perhaps one that was begun. */
  onPlateChanged(): void {
    const { texts, draft, photos, lookup } = this.form;
    const { text: plate } = texts.plate;
    const begun = this.#plates.find(plate);
    if (begun && begun.uuid !== draft.state?.uuid) {
      const isFirstPlate = !this.#plates.waitsFor;
      this.#putAside();
      // They were taken before anybody said which car it is.
      if (isFirstPlate) photos.moveTo(begun);
      this.open(begun);
      return;
    }
    if (this.#plates.isAnother(plate, draft.state)) {
      this.#putAside();
      this.#turnTo(undefined);
      texts.fill({ plate });
    } else {
      this.#plates.correct(plate);
      // The order of a colleague stands at the former one.
      if (!begun && draft.state?.overtakenBy) this.#show({ notice: undefined });
    }
    lookup.onPlateChanged();
  }

  /** Reads the plate with the camera; false when none was read. */
  async scanPlate(): Promise<boolean> {
    if (this.#scanning) return false;
    this.#scanning = true;
    const scan = await this.#openScanner().catch((error) => showAppSnack(this.#context, errorText(error), 'error'));
    this.#scanning = false;
    if (!this.mounted || !scan?.display) return false;
    this.form.texts.plate.text = scan.display;
    this.onPlateRead();
    return true;
  }

  /** It comes from a picture, all of it at once. */
  onPlateRead(): void {
    this.onPlateChanged();
    this.form.meter.scanned = true;
    void this.form.lookup.askNow();
  }

  /**
   * Fills in what the photos tell of the vehicle. What stands in a field stays, unless it comes from a photo that is
   * gone.
   */
  takeOver({ state: { plate = '', recognition } }: IntakeSessionController): void {
    const { meter, draft, texts } = this.form;
    meter.usesGuidedIntake = true;
    if (draft.state?.vehicleId) return;
    const { text: former } = texts.plate;
    const told = this.#told;
    if (told && this.#plates.isNew) {
      if (told.recognition && told.recognition !== recognition) texts.photoFill.takeBack(told.recognition);
      if (told.plate !== plate && told.plate === texts.plate.text) texts.plate.text = '';
    }
    this.#told = { plate, recognition };
    if (recognition) texts.photoFill.applyOutcome(recognition);
    if (!texts.plate.text.trim()) texts.plate.text = plate;
    if (texts.plate.text !== former) this.onPlateRead();
  }

  dismissTip(): void {
    this.#show({ showsTip: false });
    void QuickIntakeTip.markSeen();
  }

  /** Goes on with another intake. The one that was open waits in its place. */
  open(draft: IntakeDraft): void {
    this.#turnTo(draft);
    if (draft.sending) void this.#send(draft);
    else this.form.lookUp();
    this.#onPhotosChanged();
  }

  deleteDraft(): void {
    this.form.photos.giveUp();
    this.form.draft.drop();
    this.startOver();
  }

  /** The member goes on with an order that is open already: nobody asks for this intake any more. */
  giveWayTo(orderId: string): void {
    const { draft, photos, texts } = this.form;
    const wasRefused = draft.state?.overtakenBy === orderId;
    if (photos.any || (!wasRefused && texts.complaint.text.trim())) {
      draft.keep({ ...this.form.compose(), overtakenBy: orderId });
    } else {
      draft.drop();
      this.#show({ notice: undefined });
    }
  }

  /** For the next vehicle. */
  startOver(): void {
    this.#plates.startOver();
    this.#turnTo(undefined);
    this.form.match.takePreselected();
  }

  /**
   * Opens the service order, also when the page closes meanwhile. None when something is missing or fails: the page
   * says what, and keeps all that was typed.
   */
  async submit(validate: () => boolean): Promise<QuickIntakeResult | undefined> {
    if (this.state.sending) return undefined;
    this.#context.messenger.hide();
    if (!PlateFormatter.isPlausible(this.form.texts.plate.text)) {
      validate();
      return undefined;
    }
    const draft = this.form.compose();
    this.form.draft.keep(draft);
    const isValid = () => !this.mounted || validate();
    const sent = this.#send(draft, () => prepareDraft(this.form, this.#context.container, isValid));
    this.#sent = sent;
    return sent;
  }

  override dispose(): void {
    for (const stop of this.#stops) stop();
    this.form.dispose();
    super.dispose();
    void this.#sent.finally(() => this.form.stopLookUps());
  }

  async #openScanner(): Promise<PlateScanResult | undefined> {
    const { PlateScanFlow } = await loadScanner();
    const { chosenKind: vehicleKind } = this.form.state;
    const { plate: field } = this.form.texts;
    return this.mounted ? PlateScanFlow.open(this.#context, { vehicleKind, field }) : undefined;
  }

  #show(changes: Partial<QuickIntakeState>): void {
    this.state = { ...this.state, ...changes };
  }

  async #open(): Promise<void> {
    const { photos, texts, draft, match } = this.form;
    await Promise.all([this.#intakes.loaded, photos.loaded]);
    const showsTip = !(await QuickIntakeTip.isSeen());
    if (!this.mounted) return;
    this.#onIntakesChanged();
    const begun = this.#draftToOpen();
    if (begun) this.open(begun);
    this.form.appointmentId ??= this.#route.appointmentRequestId?.trim() || undefined;
    if (!begun) this.#takeRoute();
    texts.onTyped(() => draft.scheduleSave());
    this.#show({ ready: true, showsTip });

    if (!begun) await match.preselect(this.#route.customerId?.trim() ?? '');
    if (!this.#route.camera || !this.#isUntouched || !(await IntakeAutoScan.isDue())) return;
    await loadScanner().catch(() => {});
    // Whoever has begun to type meanwhile is left to it.
    if (this.#isUntouched) await IntakeAutoScan.record(await this.scanPlate());
  }

  /** What was asked for comes first; else the member goes on with what was left last. */
  #draftToOpen(): IntakeDraft | undefined {
    const { plate = '', customerId, appointmentRequestId: booked } = this.#route;
    if (plate.trim() || customerId) return this.#plates.find(plate);
    // No plate is left in the address once the phone has ended the app.
    if (booked) return this.#intakes.state.findLast(({ appointmentRequestId }) => appointmentRequestId === booked);
    return this.#intakes.state.findLast(IntakeDraft.isUnsent);
  }

  #takeRoute(): void {
    const { texts, appointmentId } = this.form;
    const { plate = '', appointment } = this.#route;
    texts.fill({ plate: PlateFormatter.display(plate) });
    if (appointment && appointment.id === appointmentId) {
      const { customerName, customerPhone, note = '' } = appointment;
      texts.fill({ name: customerName, phone: customerPhone, complaint: note.trim() });
    }
    this.form.lookUp();
  }

  get #isUntouched(): boolean {
    return this.mounted && !this.form.draft.state && !this.form.texts.plate.text.trim();
  }

  /** Before another intake takes its place. One that has only just been begun is given up. */
  #putAside(): void {
    const { draft, texts } = this.form;
    if (this.#plates.isNew) draft.drop();
    else {
      // It may have been kept while its plate was being deleted.
      texts.fill({ plate: this.#plates.waitsFor });
      draft.save();
    }
  }

  /** Shows the draft, or an empty page. */
  #turnTo(draft: IntakeDraft | undefined): void {
    this.form.turnTo(draft);
    this.#plates.waitsFor = draft?.plate;
    this.#show({ sending: false, notice: draft && draftNotice(draft), opened: undefined });
  }

  #onIntakesChanged(): void {
    this.#plates.follow();
    const open = this.form.draft.state;
    const draft = open && this.#intakes.find(open.uuid);
    if (draft) this.form.follow(draft);
    // Another page has sent it.
    else if (open && !this.state.sending) this.startOver();
  }

  /** Even a draft that has nothing else is kept for them. */
  #onPhotosChanged(): void {
    const { photos, draft } = this.form;
    if (!this.state.sending && photos.any !== (draft.state?.hasPhotos ?? false)) draft.save();
  }

  /** The member was asked to sign in again, or to accept new texts. */
  #onAdviceFollowed(): void {
    const { notice } = this.state;
    const draft = this.form.draft.state;
    if (notice && draft) this.#show({ notice: draftNotice(draft) });
  }

  async #send(draft: IntakeDraft, prepare?: () => Promise<IntakeDraft>): Promise<QuickIntakeResult | undefined> {
    this.#show({ sending: true });
    try {
      const opened = await this.#intakes.send(draft, this, prepare);
      if (this.state.showsTip) void QuickIntakeTip.markSeen();
      await this.form.photos.sendTo(opened, this, this.#context);
      this.#show({ opened });
      return opened;
    } catch (error) {
      this.#show({ sending: false });
      // Once the page has closed, the app itself tells of it.
      if (!this.mounted) return undefined;
      const isIncomplete = error instanceof Incomplete;
      const waiting = !prepare && isIncomplete && !error.message && this.#intakes.find(draft.uuid);
      // The fields of another page say what is missing. This one has yet to find out.
      if (waiting) this.open(waiting);
      else if (!prepare || !isIncomplete) this.#fail(error, draft);
      else if (error.message) showAppSnack(this.#context, error.message, 'info');
      return undefined;
    }
  }

  #fail(error: unknown, { plate }: IntakeDraft): void {
    const { draft } = this.form;
    this.#plates.waitsFor = plate;
    this.#show({ notice: { message: intakeFailureText(error, draft.state), warning: true } });
    // By then the sign-in page says that the session has run out.
    if (!AuthState.isSignedIn(this.#context.container.read(authControllerProvider))) return;
    if (!isConnectionError(error)) showAppSnack(this.#context, `Kayıt yapılamadı. ${errorText(error)}`, 'error');
    this.form.lookUp();
  }
}
