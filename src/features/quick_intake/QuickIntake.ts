import { StateController } from '~/core/container';
import { dataVersionProvider } from '~/core/data/dataVersion';
import { isConnectionError } from '~/core/network/HttpError';
import { PlateFormatter } from '~/core/plate/PlateFormatter';
import type { PlateScanResult } from '~/core/plate/PlateScanResult';
import type { AppContext } from '~/core/router';
import { AppClock } from '~/core/utils/AppClock';
import { MessageError } from '~/core/utils/errors';
import { errorText } from '~/core/utils/errorText';
import { RolePermissions } from '~/core/utils/RolePermissions';
import { showAppSnack } from '~/core/widgets/showAppSnack';
import { customerRepositoryProvider } from '~/data/providers/customerRepositoryProvider';
import type { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import type { Customer } from '~/domain/entities/Customer';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { guidedIntakesProvider } from '~/features/intake_mode/guidedIntakesProvider';
import type { IntakeSessionController } from '~/features/intake_mode/IntakeSessionController';
import { legalGateProvider } from '~/features/legal/legalGateProvider';
import { loadOrderTemplates } from '~/features/work_tools/loadOrderTemplates';
import { CustomerMatch } from './CustomerMatch';
import { type DraftNotice, draftNotice } from './draftNotice';
import { IntakeAutoScan } from './IntakeAutoScan';
import { IntakeDraft } from './IntakeDraft';
import { IntakeMeter, type IntakeMethod } from './IntakeMetrics';
import { IntakePlates } from './IntakePlates';
import { IntakeTexts } from './IntakeTexts';
import { FasterColleague, intakeFailureText, NOT_KEPT } from './intakeFailureText';
import { type Intakes, intakesProvider } from './intakesProvider';
import { KabulPhotos } from './KabulPhotos';
import { OpenDraft } from './OpenDraft';
import { PlateLookup } from './PlateLookup';
import { type QuickIntakeResult, type QuickIntakeService, quickIntakeServiceProvider } from './QuickIntakeService';
import { QuickIntakeTip } from './QuickIntakeTip';

/** Its code is large, and many plates are typed. */
const loadScanner = () => import('~/features/plate_scan/PlateScanFlow');

/** The same holds for photos. */
const loadKabul = () => import('~/features/intake_mode/IntakeModeFlow');

/** The page has said what is missing. */
class Incomplete extends Error {}

/** What the page was opened with. */
export interface IntakeRoute {
  readonly plate?: string;
  readonly appointmentRequestId?: string;
  readonly appointment?: AppointmentRequestItem;
  readonly customerId?: string;
  /** Open the plate scanner at once. */
  readonly camera?: boolean;
}

export interface QuickIntakeState {
  /** False until it is known what was left unfinished the last time. */
  readonly ready: boolean;
  readonly showsTip: boolean;
  readonly chosenKind?: string;
  readonly templateId?: number;
  readonly kvkk: boolean;
  readonly kvkkMissing: boolean;
  readonly sending: boolean;
  readonly notice?: DraftNotice;
  /** What came of it: the page has done its work. */
  readonly opened?: QuickIntakeResult;
}

/** The page on which a vehicle is taken in, from its plate to its service order. */
export class QuickIntake extends StateController<QuickIntakeState> {
  readonly texts = new IntakeTexts();
  readonly lookup: PlateLookup;
  readonly match: CustomerMatch;
  readonly draft: OpenDraft;
  readonly photos: KabulPhotos;
  readonly vehicleKinds: readonly string[];
  readonly mayRespondToAppointments: boolean;

  readonly #context: AppContext;
  readonly #route: IntakeRoute;
  readonly #owner: readonly [businessId: string, userId: string];
  readonly #intakes: Intakes;
  readonly #plates: IntakePlates;
  readonly #service: QuickIntakeService;
  readonly #stops: readonly (() => void)[];
  /** Whom the page was opened for. */
  #customer: Customer | undefined;
  #preselecting: Promise<void> | undefined;
  #sent: Promise<unknown> = Promise.resolve();
  #scanning = false;

  #appointmentId: string | undefined;
  #meter = new IntakeMeter({ resumed: false });
  /** The vehicle was taken in by camera. */
  #usesKabul = false;

  constructor(context: AppContext, route: IntakeRoute) {
    super({ ready: false, showsTip: false, kvkk: false, kvkkMissing: false, sending: false });
    const { container } = context;
    const { business, user } = container.read(authControllerProvider);
    this.#context = context;
    this.#route = route;
    this.#owner = [business?.id ?? '', user?.id ?? ''];
    this.#intakes = container.read(intakesProvider.controller);
    this.#plates = new IntakePlates(this.#intakes);
    this.#service = container.read(quickIntakeServiceProvider);
    this.vehicleKinds = business?.vehicleKinds ?? [];
    this.mayRespondToAppointments = RolePermissions.canRespondAppointments(user?.access);
    this.lookup = new PlateLookup(this.#service, this.texts.plate);
    this.match = new CustomerMatch(container.read(customerRepositoryProvider), this.texts);
    this.draft = new OpenDraft(this.#intakes, () => this.#compose());
    this.photos = new KabulPhotos(container.read(guidedIntakesProvider.controller));
    this.#stops = [
      this.#intakes.listen(() => this.#onIntakesChanged()),
      this.photos.listen(() => this.#onPhotosChanged()),
      // The vehicle or its owner may have been put right on a page above this one.
      container.listen(dataVersionProvider, () => this.#isPlateOpen && this.lookup.refresh()),
      container.listen(currentUserProvider, (member) => member && this.#onAdviceFollowed()),
      container.listen(legalGateProvider, (isClear) => isClear && this.#onAdviceFollowed(), {
        select: ({ status }) => status === 'clear',
      }),
    ];
    void this.#open();
  }

  get vehicleKind(): 'car' | 'motorcycle' {
    return IntakeDraft.resolveVehicleKind(this.vehicleKinds, this.state.chosenKind);
  }

  get appointmentId(): string | undefined {
    return this.#appointmentId;
  }

  /** The server has the customer already: who it is can't be changed here any more. */
  get customerLocked(): boolean {
    return this.draft.state?.customerId !== undefined;
  }

  /** The server may have the order already, with the work of the template in it. */
  get templateLocked(): boolean {
    const sent = this.draft.state?.sent;
    return sent !== undefined && IntakeDraft.nextStep(sent) === 'order';
  }

  /** Whether somebody is registered who has not yet agreed to the processing of personal data. */
  get asksKvkk(): boolean {
    return !this.lookup.state.known && !this.match.state.customer?.kvkkConsent;
  }

  /** What waits to be sent stays with its plate: another one belongs to another intake, perhaps one that was begun. */
  onPlateChanged(): void {
    const { text: plate } = this.texts.plate;
    const shown = this.draft.state;
    const begun = this.#plates.find(plate);
    if (begun && begun.uuid !== shown?.uuid) {
      const isFirstPlate = !this.#plates.waitsFor;
      this.#putAside();
      // They were taken before anybody said which car it is.
      if (isFirstPlate) this.photos.moveTo(begun);
      this.open(begun);
      return;
    }
    if (this.#plates.isAnother(plate, shown)) {
      this.#putAside();
      this.#turnTo(undefined);
      this.texts.fill({ plate });
    }
    this.lookup.onPlateChanged();
  }

  /** Reads the plate with the camera; false when none was read. */
  async scanPlate(): Promise<boolean> {
    if (this.#scanning) return false;
    this.#scanning = true;
    const scan = await this.#openScanner().catch((error) => showAppSnack(this.#context, errorText(error), 'error'));
    this.#scanning = false;
    if (!this.mounted || !scan?.display) return false;
    this.texts.plate.text = scan.display;
    this.onPlateRead();
    return true;
  }

  /** It comes from a picture, all of it at once. */
  onPlateRead(): void {
    this.onPlateChanged();
    this.#meter.scanned = true;
    void this.lookup.askNow();
  }

  /** Fills in what the photos have told of the vehicle. What stands in a field already, stays. */
  takeOver({ state: { plate = '', recognition } }: IntakeSessionController): void {
    this.#usesKabul = true;
    if (this.draft.state?.vehicleId) return;
    const { plate: field, photoFill } = this.texts;
    const isFilled = recognition && photoFill.applyOutcome(recognition);
    if (!isFilled) {
      if (!plate || field.text.trim()) return;
      field.text = plate;
    }
    this.onPlateRead();
  }

  chooseKind(chosenKind: string): void {
    this.#show({ chosenKind });
    this.draft.scheduleSave();
  }

  chooseTemplate(templateId: number | undefined): void {
    this.#show({ templateId });
    this.draft.scheduleSave();
  }

  setKvkk(kvkk: boolean): void {
    this.#show({ kvkk, kvkkMissing: this.state.kvkkMissing && !kvkk });
    this.draft.scheduleSave();
  }

  dismissTip(): void {
    this.#show({ showsTip: false });
    void QuickIntakeTip.markSeen();
  }

  /** Goes on with another intake. The one that was open waits in its place. */
  open(draft: IntakeDraft): void {
    this.#turnTo(draft);
    if (draft.sending) void this.#send(draft);
    else this.#lookUp();
    this.#onPhotosChanged();
  }

  deleteDraft(): void {
    this.photos.giveUp();
    this.draft.drop();
    this.startOver();
  }

  /** For the next vehicle. */
  startOver(): void {
    this.#plates.startOver();
    this.#turnTo(undefined);
    if (this.#customer) this.match.preselect(this.#customer);
  }

  /**
   * Opens the service order, also when the page closes meanwhile. None when something is missing or fails: the page says
   * what, and keeps all that was typed.
   */
  async submit(validate: () => boolean): Promise<QuickIntakeResult | undefined> {
    if (this.state.sending) return undefined;
    this.#context.messenger.hide();
    if (!PlateFormatter.isPlausible(this.texts.plate.text)) {
      validate();
      return undefined;
    }
    const draft = this.#compose();
    this.draft.keep(draft);
    const sent = this.#send(draft, () => this.#prepare(validate));
    this.#sent = sent;
    return sent;
  }

  override dispose(): void {
    for (const stop of this.#stops) stop();
    this.draft.dispose();
    super.dispose();
    // What was sent off may still wait for their answers.
    void this.#sent.finally(() => {
      this.lookup.dispose();
      this.match.dispose();
    });
  }

  async #openScanner(): Promise<PlateScanResult | undefined> {
    const { PlateScanFlow } = await loadScanner();
    return this.mounted ? PlateScanFlow.open(this.#context, { vehicleKind: this.state.chosenKind }) : undefined;
  }

  #show(changes: Partial<QuickIntakeState>): void {
    this.state = { ...this.state, ...changes };
  }

  async #open(): Promise<void> {
    await Promise.all([this.#intakes.loaded, this.photos.loaded]);
    const showsTip = !(await QuickIntakeTip.isSeen());
    if (!this.mounted) return;
    this.#onIntakesChanged();
    const draft = this.#draftToOpen();
    if (draft) this.open(draft);
    this.#appointmentId ??= this.#route.appointmentRequestId?.trim() || undefined;
    if (!draft) this.#takeRoute();
    this.texts.onTyped(() => this.draft.scheduleSave());
    this.#show({ ready: true, showsTip });

    if (!draft) this.#preselecting = this.#preselectCustomer();
    await this.#preselecting;
    if (!this.#route.camera || !this.#isUntouched || !(await IntakeAutoScan.isDue())) return;
    await loadScanner().catch(() => {});
    // Whoever has begun to type meanwhile is left to it.
    if (this.#isUntouched) await IntakeAutoScan.record(await this.scanPlate());
  }

  /** What was asked for comes first; else the member goes on with what was left last. */
  #draftToOpen(): IntakeDraft | undefined {
    const { plate = '', customerId, appointmentRequestId } = this.#route;
    if (plate.trim() || customerId || appointmentRequestId) return this.#plates.find(plate);
    return this.#intakes.state.findLast(({ sending }) => !sending);
  }

  get #isUntouched(): boolean {
    return this.mounted && !this.draft.state && !this.texts.plate.text.trim();
  }

  /** Whether a colleague may have registered the vehicle. Once it was sent from here, it would only find itself. */
  get #isPlateOpen(): boolean {
    const { customerId, vehicleId, sent } = this.draft.state ?? {};
    return !vehicleId && !(customerId && sent);
  }

  /** Asks what is registered of that which nobody has typed just now. */
  #lookUp(): void {
    if (!this.mounted || !this.#isPlateOpen) return;
    this.lookup.onPlateChanged();
    void this.lookup.askNow();
    if (!this.customerLocked) this.match.onPhoneChanged();
  }

  /** Before another intake takes its place. One that has only just been begun is given up. */
  #putAside(): void {
    if (this.#plates.isNew) this.draft.drop();
    else this.texts.fill({ plate: this.draft.state?.plate });
  }

  /** Shows the draft, or an empty page. */
  #turnTo(draft: IntakeDraft | undefined): void {
    this.draft.turnTo(draft);
    this.photos.turnTo(draft);
    this.lookup.reset();
    this.match.reset();
    this.texts.clear();
    if (draft) this.texts.fill(draft);
    this.#plates.waitsFor = draft?.plate;
    this.#appointmentId = draft?.appointmentRequestId;
    this.#meter = new IntakeMeter({ resumed: draft !== undefined });
    this.#usesKabul = false;
    this.#show({
      chosenKind: draft?.vehicleKind,
      templateId: draft?.templateId,
      kvkk: draft?.kvkk ?? false,
      kvkkMissing: false,
      sending: false,
      notice: draft && draftNotice(draft),
      opened: undefined,
    });
  }

  #onIntakesChanged(): void {
    this.#plates.follow();
    const open = this.draft.state;
    if (!open) return;
    const draft = this.#intakes.find(open.uuid);
    if (draft) {
      this.draft.state = draft;
      // A colleague has opened the order of the appointment.
      if (open.appointmentRequestId && !draft.appointmentRequestId) this.#appointmentId = undefined;
      if (draft.customerId !== open.customerId) this.texts.fill({ name: draft.name, phone: draft.phone });
    } else if (!this.state.sending) {
      // Another page has sent it.
      this.startOver();
    }
  }

  /** Even a draft that has nothing else is kept for them. */
  #onPhotosChanged(): void {
    if (!this.state.sending && this.photos.any !== (this.draft.state?.hasPhotos ?? false)) this.draft.save();
  }

  /** The member was asked to sign in again, or to accept new texts. */
  #onAdviceFollowed(): void {
    const { notice } = this.state;
    const draft = this.draft.state;
    if (notice && draft) this.#show({ notice: draftNotice(draft) });
  }

  #takeRoute(): void {
    const { plate = '', appointment } = this.#route;
    this.texts.fill({ plate: PlateFormatter.display(plate) });
    if (appointment && appointment.id === this.#appointmentId) {
      const { customerName, customerPhone, note = '' } = appointment;
      this.texts.fill({ name: customerName, phone: customerPhone, complaint: note.trim() });
    }
    this.#lookUp();
  }

  async #preselectCustomer(): Promise<void> {
    const customers = this.#context.container.read(customerRepositoryProvider);
    const customer = await customers.getCustomer(this.#route.customerId?.trim() ?? '');
    const { name, phone } = this.texts.trimmed;
    if (!customer || name || phone) return;
    this.#customer = customer;
    this.match.preselect(customer);
  }

  /** What there is to register is decided by answers that may still be on their way. */
  async #prepare(validate: () => boolean): Promise<IntakeDraft> {
    const { lookup, match } = this;
    const seenOrderId = lookup.state.known?.openOrderId ?? this.draft.state?.seenOrderId;
    await Promise.all([lookup.settle(), match.settle(), this.#preselecting]);
    const { known } = lookup.state;
    // Whoever is registered already must not be registered a second time.
    const failure = lookup.state.failure ?? (!known && match.state.failure);
    if (this.mounted && !validate()) throw new Incomplete();
    if (failure) throw failure;
    this.#checkKvkk();
    const templateId = await this.#findTemplate();
    const metrics = this.#meter.take({
      path: known ? 'existing' : 'new',
      appointment: this.#appointmentId !== undefined,
      method: this.#method,
    });
    return { ...this.#compose(), ...(await this.#recipient()), seenOrderId, templateId, metrics };
  }

  get #method(): IntakeMethod {
    if (this.#usesKabul || this.photos.any) return 'kabul_modu';
    return this.texts.photoFill.isUsed ? 'photo_fill' : 'manual';
  }

  #checkKvkk(): void {
    if (!this.asksKvkk || this.state.kvkk || this.customerLocked) return;
    if (this.mounted) this.#show({ kvkkMissing: true });
    this.#stop('KVKK bilgilendirme onayı olmadan müşteri kaydedilemez.');
  }

  /** None when the workshop has deleted the chosen one since. */
  async #findTemplate(): Promise<number | undefined> {
    const { templateId } = this.state;
    if (templateId === undefined || this.templateLocked) return templateId;
    const templates = await loadOrderTemplates(this.#context.container).catch(() => {
      const draft = this.draft.state?.unkept ? NOT_KEPT : 'taslak saklı';
      return this.#stop(`İş emri şablonları okunamadı. Bağlantıyı kontrol edip yeniden gönderin; ${draft}.`);
    });
    return templates.find(({ id }) => id === templateId)?.id;
  }

  /** Nothing is sent. Once the page has closed, the app itself tells why. */
  #stop(problem: string): never {
    if (!this.mounted) throw new MessageError(problem);
    showAppSnack(this.#context, problem, 'info');
    throw new Incomplete();
  }

  /** Who is registered already of those whom the order is for. */
  async #recipient(): Promise<Partial<IntakeDraft>> {
    const { known } = this.lookup.state;
    const { customer } = this.match.state;
    if (known) return { registered: await this.#service.describe(known) };
    // What was sent with the plate stays with it.
    if (!this.#isPlateOpen) return {};
    if (!customer || this.customerLocked) return { registered: undefined };
    return { registered: undefined, customerId: customer.id, name: customer.fullName, phone: customer.phone };
  }

  async #send(draft: IntakeDraft, prepare?: () => Promise<IntakeDraft>): Promise<QuickIntakeResult | undefined> {
    this.#show({ sending: true, kvkkMissing: false });
    try {
      const opened = await this.#intakes.send(draft, this, prepare);
      if (this.state.showsTip) void QuickIntakeTip.markSeen();
      await this.#sendPhotos(opened);
      this.#show({ opened });
      return opened;
    } catch (error) {
      this.#show({ sending: false });
      // Once the page has closed, the app itself tells of it.
      if (this.mounted && !(error instanceof Incomplete)) this.#fail(error, draft);
      return undefined;
    }
  }

  /** They follow by themselves. As long as there is a page, it shows how far they have come. */
  async #sendPhotos({ vehicle, order }: QuickIntakeResult): Promise<void> {
    const receiver = { id: order.id, vehicleId: vehicle.id };
    const areOnTheirWay = await this.photos.sendTo(receiver, this);
    if (!areOnTheirWay || !this.mounted) return;
    const kabul = await loadKabul().catch(() => undefined);
    await kabul?.watchKabul(this.#context, receiver);
  }

  #fail(error: unknown, { plate }: IntakeDraft): void {
    this.#plates.waitsFor = plate;
    if (error instanceof FasterColleague) this.draft.keep({ ...this.#compose(), seenOrderId: error.orderId });
    this.#show({ notice: { message: intakeFailureText(error, this.draft.state), warning: true } });
    // By then the sign-in page says that the session has run out.
    if (!AuthState.isSignedIn(this.#context.container.read(authControllerProvider))) return;
    if (!isConnectionError(error)) showAppSnack(this.#context, `Kayıt yapılamadı. ${errorText(error)}`, 'error');
    this.#lookUp();
  }

  #compose(): IntakeDraft {
    const draft = this.draft.state ?? IntakeDraft.start(...this.#owner);
    return IntakeDraft.copyWith(draft, {
      ...this.texts.trimmed,
      vehicleKind: this.vehicleKind,
      templateId: this.state.templateId,
      kvkk: this.state.kvkk,
      kabulId: this.photos.place,
      hasPhotos: this.photos.any,
      appointmentRequestId: this.mayRespondToAppointments ? this.#appointmentId : undefined,
      updatedAt: AppClock.now(),
    });
  }
}
