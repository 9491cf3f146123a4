import { StateController } from '~/core/container';
import { bumpDataVersion } from '~/core/data/dataVersion';
import { isConnectionError } from '~/core/network/HttpError';
import { PlateFormatter } from '~/core/plate/PlateFormatter';
import type { PlateScanResult } from '~/core/plate/PlateScanResult';
import type { AppContext } from '~/core/router';
import { AppClock } from '~/core/utils/AppClock';
import { errorText } from '~/core/utils/errorText';
import { RolePermissions } from '~/core/utils/RolePermissions';
import { showAppSnack, showSaveSuccess } from '~/core/widgets/showAppSnack';
import { customerRepositoryProvider } from '~/data/providers/customerRepositoryProvider';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import type { AppointmentRequestItem } from './AppointmentRequestItem';
import { CustomerMatch } from './CustomerMatch';
import { IntakeAutoScan } from './IntakeAutoScan';
import { IntakeDraft } from './IntakeDraft';
import { intakeDraftStoreProvider } from './IntakeDraftStore';
import { IntakeMetrics } from './IntakeMetrics';
import { IntakeTexts } from './IntakeTexts';
import { intakeFailureText, PARTLY_SENT } from './intakeFailureText';
import { OpenDraft } from './OpenDraft';
import { PlateLookup } from './PlateLookup';
import { pendingIntakeDraftProvider } from './pendingIntakeDraftProvider';
import { type QuickIntakeResult, quickIntakeServiceProvider } from './QuickIntakeService';
import { QuickIntakeTip } from './QuickIntakeTip';
import { recentlyOpenedOrderIdProvider } from './recentlyOpenedOrderIdProvider';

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

export interface QuickIntakeState {
  /** False until it is known what was left unfinished the last time. */
  readonly ready: boolean;
  readonly showsTip: boolean;
  readonly chosenKind?: string;
  readonly kvkk: boolean;
  readonly kvkkMissing: boolean;
  readonly sending: boolean;
  /** What there is to say about the draft. */
  readonly notice?: { readonly message: string; readonly warning: boolean };
}

/** One vehicle being taken in, from its plate to its service order. */
export class QuickIntake extends StateController<QuickIntakeState> {
  readonly texts = new IntakeTexts();
  readonly lookup: PlateLookup;
  readonly match: CustomerMatch;
  readonly draft: OpenDraft;
  readonly vehicleKinds: readonly string[];
  readonly mayRespondToAppointments: boolean;

  readonly #context: AppContext;
  readonly #route: IntakeRoute;
  readonly #owner: readonly [businessId: string, userId: string];
  readonly #openedAt = performance.now();
  #restored: IntakeDraft | undefined;
  #preselecting: Promise<void> | undefined;
  #scanning = false;
  #scanned = false;
  #metrics: IntakeMetrics | undefined;

  constructor(context: AppContext, route: IntakeRoute) {
    super({ ready: false, showsTip: false, kvkk: false, kvkkMissing: false, sending: false });
    const { container } = context;
    const { business, user } = container.read(authControllerProvider);
    this.#context = context;
    this.#route = route;
    this.#owner = [business?.id ?? '', user?.id ?? ''];
    this.vehicleKinds = business?.vehicleKinds ?? [];
    this.mayRespondToAppointments = RolePermissions.canRespondAppointments(user?.access);
    this.lookup = new PlateLookup(container.read(quickIntakeServiceProvider), this.texts.plate);
    this.match = new CustomerMatch(container.read(customerRepositoryProvider), this.texts);
    this.draft = new OpenDraft(container.read(intakeDraftStoreProvider), () => this.#compose());
    void this.#open();
  }

  get vehicleKind(): 'car' | 'motorcycle' {
    return IntakeDraft.resolveVehicleKind(this.vehicleKinds, this.state.chosenKind);
  }

  get appointmentId(): string | undefined {
    return IntakeDraft.appointmentId(this.#restored, this.#route.appointmentRequestId);
  }

  /** The server has the customer already: who it is can't be changed here any more. */
  get customerLocked(): boolean {
    return this.draft.state?.customerId !== undefined;
  }

  /** Whether somebody is registered who has not yet agreed to the processing of personal data. */
  get asksKvkk(): boolean {
    return !this.lookup.state.known && !this.match.state.customer?.kvkkConsent;
  }

  onPlateChanged(): void {
    if (!this.customerLocked) this.lookup.onPlateChanged();
  }

  /** Reads the plate with the camera; false when none was read. */
  async scanPlate(): Promise<boolean> {
    if (this.#scanning) return false;
    this.#scanning = true;
    const scan = await this.#openScanner().catch((error) => showAppSnack(this.#context, errorText(error), 'error'));
    this.#scanning = false;
    if (!this.mounted || !scan?.display) return false;
    this.#scanned = true;
    this.texts.plate.text = scan.display;
    this.onPlateChanged();
    void this.lookup.askNow();
    return true;
  }

  chooseKind(chosenKind: string): void {
    this.#show({ chosenKind });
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

  deleteDraft(): void {
    this.draft.drop();
    this.texts.clear();
    this.lookup.reset();
    this.match.stopLooking();
    this.#show({ chosenKind: undefined, kvkk: false, kvkkMissing: false });
    bumpDataVersion(this.#context);
  }

  /** What this page took for unfinished may still have been on its way, from a page that was closed too early. */
  onOrderOpened(): void {
    const draft = this.draft.state;
    if (!draft || this.state.sending || !this.#context.container.read(intakeDraftStoreProvider).isDone(draft)) return;
    this.deleteDraft();
    this.match.startOver();
    showSaveSuccess(this.#context, `İş emri açıldı: ${draft.plate}`);
  }

  /** Opens the service order. None when something is missing or fails: the page says what, and keeps all that was typed. */
  async submit(validate: () => boolean): Promise<QuickIntakeResult | undefined> {
    if (this.state.sending) return undefined;
    this.#context.messenger.hide();
    this.#show({ sending: true, kvkkMissing: false });
    // Who could not ask for the plate could not ask for the phone number either.
    if (this.lookup.state.failure) this.match.onPhoneChanged();
    // The answers still to come decide what there is to register at all.
    if (!this.customerLocked) await Promise.all([this.lookup.settle(), this.match.settle(), this.#preselecting]);
    const result = this.mounted && validate() && this.#checkKvkk() ? await this.#send() : undefined;
    if (!result) this.#show({ sending: false });
    return result;
  }

  override dispose(): void {
    this.lookup.dispose();
    this.match.dispose();
    this.draft.dispose();
    super.dispose();
    // The page below may show what was left unfinished here.
    this.#context.container.invalidate(pendingIntakeDraftProvider);
  }

  async #openScanner(): Promise<PlateScanResult | undefined> {
    const { PlateScanFlow } = await loadScanner();
    return this.mounted ? PlateScanFlow.open(this.#context, { vehicleKind: this.state.chosenKind }) : undefined;
  }

  #show(changes: Partial<QuickIntakeState>): void {
    this.state = { ...this.state, ...changes };
  }

  async #open(): Promise<void> {
    const store = this.#context.container.read(intakeDraftStoreProvider);
    const draft = await store.load(...this.#owner);
    const showsTip = !(await QuickIntakeTip.isSeen());
    if (!this.mounted) return;
    if (draft) this.#restore(draft);
    else this.#takeRoute();
    this.onPlateChanged();
    void this.lookup.askNow();
    this.texts.onTyped(() => this.draft.scheduleSave());
    this.draft.listen((next) => {
      if (!next) this.#onDraftDropped();
    });
    this.#show({ ready: true, showsTip });

    if (!draft) this.#preselecting = this.#preselectCustomer();
    await this.#preselecting;
    if (!this.#route.camera || !this.#isUntouched || !(await IntakeAutoScan.isDue())) return;
    await loadScanner().catch(() => {});
    // Whoever has begun to type meanwhile is left to it.
    if (this.#isUntouched) await IntakeAutoScan.record(await this.scanPlate());
  }

  get #isUntouched(): boolean {
    return this.mounted && !this.draft.state && !this.texts.plate.text.trim();
  }

  #restore(draft: IntakeDraft): void {
    this.#restored = draft;
    this.draft.state = draft;
    this.texts.fill(draft);
    const notice = draft.vehicleId
      ? { message: PARTLY_SENT, warning: true }
      : {
          message: "Gönderilmemiş bir kabul taslağı açıldı. Bilgileri kontrol edip 'Gönder'e basın.",
          warning: false,
        };
    this.#show({ chosenKind: draft.vehicleKind, kvkk: draft.kvkk, notice });
    if (!this.customerLocked) this.match.onPhoneChanged();
  }

  #onDraftDropped(): void {
    this.#restored = undefined;
    this.#show({ notice: undefined });
  }

  #takeRoute(): void {
    const { plate = '', appointment } = this.#route;
    this.texts.fill({ plate: PlateFormatter.display(plate) });
    if (!appointment || appointment.id !== this.appointmentId) return;
    const { customerName, customerPhone, note = '' } = appointment;
    this.texts.fill({ name: customerName, phone: customerPhone, complaint: note.trim() });
  }

  async #preselectCustomer(): Promise<void> {
    const customers = this.#context.container.read(customerRepositoryProvider);
    const customer = await customers.getCustomer(this.#route.customerId?.trim() ?? '');
    const { name, phone } = this.texts.trimmed;
    if (customer && !name && !phone) this.match.preselect(customer);
  }

  #checkKvkk(): boolean {
    const isGiven = !this.asksKvkk || this.state.kvkk || this.customerLocked;
    // Without an answer about the plate nobody knows whether there is anybody to ask.
    if (isGiven || this.lookup.state.failure) return true;
    this.#show({ kvkkMissing: true });
    showAppSnack(this.#context, 'KVKK bilgilendirme onayı olmadan müşteri kaydedilemez.', 'info');
    return false;
  }

  async #send(): Promise<QuickIntakeResult | undefined> {
    const { container } = this.#context;
    const { known, failure } = this.lookup.state;
    const draft = this.#compose();
    this.draft.keep(draft);
    // The plate may be registered: sent as a new one, its owner would be registered a second time.
    if (failure) return this.#fail(failure);

    let hasWritten = false;
    const result = await container
      .read(quickIntakeServiceProvider)
      .sendDraft(draft, {
        known,
        matched: this.match.state.customer,
        metrics: this.#measure(),
        onProgress: (next) => {
          hasWritten = true;
          this.draft.keep(next);
          this.texts.fill({ name: next.name, phone: next.phone });
        },
      })
      .catch((error: unknown) => this.#fail(error));
    if (result) {
      void container.read(intakeDraftStoreProvider).delete(draft);
      container.read(recentlyOpenedOrderIdProvider.controller).state = result.order.id;
      if (this.state.showsTip) void QuickIntakeTip.markSeen();
    }
    if (result || hasWritten) bumpDataVersion(this.#context);
    return result;
  }

  #fail(error: unknown): undefined {
    if (!this.mounted) return;
    this.#show({ notice: { message: intakeFailureText(error, this.draft.state), warning: true } });
    if (!isConnectionError(error)) showAppSnack(this.#context, `Kayıt yapılamadı. ${errorText(error)}`, 'error');
  }

  /** Taken at the first attempt; every other one sends the same. */
  #measure(): IntakeMetrics {
    this.#metrics ??= IntakeMetrics.measure({
      ms: performance.now() - this.#openedAt,
      path: this.lookup.state.known ? 'existing' : 'new',
      scanned: this.#scanned,
      resumed: this.#restored !== undefined,
      appointment: this.appointmentId !== undefined,
      method: 'manual',
    });
    return this.#metrics;
  }

  #compose(): IntakeDraft {
    return IntakeDraft.copyWith(this.draft.state ?? IntakeDraft.start(...this.#owner), {
      ...this.texts.trimmed,
      vehicleKind: this.vehicleKind,
      kvkk: this.state.kvkk,
      appointmentRequestId: this.mayRespondToAppointments ? this.appointmentId : undefined,
      updatedAt: AppClock.now(),
    });
  }
}
