import { StateController } from '~/core/container';
import { PhotoUploadQueue } from '~/core/data/PhotoUploadQueue';
import { CrashReporter } from '~/core/monitoring/CrashReporter';
import { enumValues } from '~/core/utils/enums';
import { errorType } from '~/core/utils/errors';
import type { IntakeFrameClassification } from '~/domain/entities/IntakeFrameClassification';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { VehicleRecognitionException } from '~/domain/entities/VehicleRecognitionException';
import { IntakeFrameView } from '~/domain/enums/IntakeFrameView';
import { singleReadPlate } from '~/features/vehicle_recognition/PlatePhotoScan';
import { ChecklistFiling } from './ChecklistFiling';
import { GatheredIntake } from './GatheredIntake';
import { type IntakeDamageZone, intakeZoneByKey, resolveIntakeZone } from './IntakeDamageZone';
import type { IntakeFrameProcessor } from './IntakeFrameProcessor';
import { coveredBy, IntakeGuideStep } from './IntakeGuideStep';
import type { IntakeShot, SentPhoto } from './IntakeShot';
import { IntakeSideGroup, intakeGroupOf } from './IntakeSideGroup';
import { intakeWarningLightsLine } from './intakeWarningLights';
import { type FoundVehicle, VehicleFinder } from './VehicleFinder';

/** How many photos are read at once. */
const CONCURRENCY = 2;

interface Gathering extends GatheredIntake, FoundVehicle {
  /** The shot whose place the next photo takes. */
  readonly retakeId?: string;
  /** The next photo is a close-up of damage. */
  readonly damageNext: boolean;
}

export interface IntakeSessionState extends Gathering {
  readonly plate?: string;
  /** Keys of the lights that are on. */
  readonly warningLights: readonly string[];
}

/** Draws from the photos what they tell, so that it goes with them. */
function withFindings(gathering: Gathering): IntakeSessionState {
  const { shots, kmSource, dismissedLights, recognition } = gathering;
  const dashboards = shots.filter(({ view, ai }) => (view ?? ai?.view) === 'dashboard');
  const km = dashboards.findLast(({ deviceKm }) => deviceKm !== undefined)?.deviceKm;
  const lights = new Set(dashboards.flatMap(({ ai }) => ai?.warningLights ?? []));
  return {
    ...gathering,
    plate: recognition?.knownVehicle?.plateDisplay || shots.find(({ plate }) => plate)?.plate,
    ...(kmSource !== 'user' && { km, kmSource: km === undefined ? undefined : 'device' }),
    warningLights: [...lights].filter((light) => !dismissedLights.includes(light)),
  };
}

interface IntakeSessionOptions {
  /** The registered vehicle, when it is known which one comes in. */
  readonly knownVehicle?: Vehicle;
  /** What an earlier run of the app has left. */
  readonly gathered?: GatheredIntake;
}

/** What the next photo shows, as far as the user has said it. */
function firstLabel(
  isDamage: boolean,
  former: IntakeShot | undefined,
): Pick<IntakeShot, 'view' | 'source' | 'zoneKey'> {
  if (isDamage) return { view: 'closeup', source: 'manual' };
  if (former?.source !== 'manual') return { source: 'none' };
  return { view: former.view, source: 'manual', zoneKey: former.zoneKey };
}

const breadcrumb = (event: string, data: Record<string, string> = {}) =>
  CrashReporter.addBreadcrumb({ message: `intake_mode.${event}`, category: 'intake_mode', data });

/**
 * One guided intake: somebody walks round a vehicle and takes photos, while those that are there are read. It deletes
 * the files that it was given.
 */
export class IntakeSessionController extends StateController<IntakeSessionState> {
  readonly filing: ChecklistFiling;
  /** What an earlier run of the app has left unread. */
  readonly #unread: string[];
  #vehicleKind: string;
  #knownVehicle: Vehicle | undefined;
  readonly #processor: IntakeFrameProcessor;
  readonly #queue = new PhotoUploadQueue<string>((id) => this.#process(id), { concurrency: CONCURRENCY });
  /** None once it is known which vehicle comes in. */
  #finder: VehicleFinder | undefined;

  constructor(
    processor: IntakeFrameProcessor,
    vehicleKind: string,
    { knownVehicle, gathered = GatheredIntake.nothing }: IntakeSessionOptions = {},
  ) {
    super(withFindings({ ...gathered, damageNext: false, recognitionState: 'idle' }));
    this.filing = new ChecklistFiling(undefined, !gathered.mayBeFiled);
    this.#processor = processor;
    this.#vehicleKind = vehicleKind;
    this.#knownVehicle = knownVehicle;
    this.#finder = knownVehicle ? undefined : new VehicleFinder(processor);
    this.#finder?.listen((found) => this.#show(found));
    this.#unread = this.shots.filter(({ status }) => status === 'reading').map(({ id }) => id);
  }

  /**
   * Reads what an earlier run of the app has left. Not before somebody looks at it: if the readers were too much for the
   * phone, every start would end as that one.
   */
  readOn(): void {
    this.#queue.enqueue(this.#unread.splice(0));
  }

  get vehicleKind(): string {
    return this.#vehicleKind;
  }

  get knownVehicle(): Vehicle | undefined {
    return this.#knownVehicle;
  }

  get shots(): readonly IntakeShot[] {
    return this.state.shots;
  }

  get isEmpty(): boolean {
    return this.shots.length === 0;
  }

  get processing(): boolean {
    return this.shots.some(({ status }) => status === 'reading');
  }

  get unlabeledCount(): number {
    return this.shots.filter(({ view }) => !view).length;
  }

  /** Only groups that hold some, in their order. */
  get grouped(): ReadonlyMap<IntakeSideGroup, readonly IntakeShot[]> {
    const groups = enumValues(IntakeSideGroup).map((group) => {
      const shots = this.shots.filter(({ view }) => view && intakeGroupOf(view) === group);
      return [group, shots] as const;
    });
    return new Map(groups.filter(([, shots]) => shots.length > 0));
  }

  /** Whether damage is marked on the sketch: there is none for motorcycles yet. */
  get zonesEnabled(): boolean {
    return this.vehicleKind !== 'motorcycle';
  }

  get confirmedDamages(): readonly IntakeShot[] {
    return this.shots.filter(({ view, zoneKey }) => view === 'closeup' && intakeZoneByKey(zoneKey));
  }

  get pendingDamages(): readonly IntakeShot[] {
    const isPending = ({ view, zoneKey }: IntakeShot) => view === 'closeup' && !intakeZoneByKey(zoneKey);
    return this.zonesEnabled ? this.shots.filter(isPending) : [];
  }

  get warningLightsLine(): string | undefined {
    return intakeWarningLightsLine(this.state.warningLights);
  }

  get nextGuideStep(): IntakeGuideStep | undefined {
    return enumValues(IntakeGuideStep).find((step) => !this.guideDone(step));
  }

  guideDone(step: IntakeGuideStep): boolean {
    return this.shots.some(({ view }) => view && coveredBy(step, view));
  }

  shotById(id: string | undefined): IntakeShot | undefined {
    return this.shots.find((shot) => shot.id === id);
  }

  /** Whether only the user can say what it shows. */
  needsAttention(shot: IntakeShot): boolean {
    return shot.view ? this.#lacksZone(shot) : shot.status !== 'reading';
  }

  /** Where the server saw the damage, until the user has said it. */
  suggestedZone(shot: IntakeShot): IntakeDamageZone | undefined {
    return this.#lacksZone(shot) ? resolveIntakeZone(shot.ai?.damageZone, shot.ai?.damageZoneLabel) : undefined;
  }

  /** Where the server saw the damage, as a question: "Sağ ön kapı?" */
  suggestionText(shot: IntakeShot): string | undefined {
    if (!this.#lacksZone(shot)) return undefined;
    const label = this.suggestedZone(shot)?.label ?? shot.ai?.damageZoneLabel;
    return label && `${label}?`;
  }

  /** The vehicle of which only the id was known when the camera opened. */
  completeVehicle(vehicle: Vehicle): void {
    this.#knownVehicle = vehicle;
    this.#vehicleKind = vehicle.vehicleKind;
    this.#finder = undefined;
    this.#show({});
  }

  /** Takes over the photo, and reads it as soon as there is time. */
  addShot(path: string): string {
    const { retakeId, damageNext, shotCount } = this.state;
    const id = `k${shotCount + 1}`;
    const former = this.shotById(retakeId);
    const shot: IntakeShot = { id, path, status: 'reading', ...firstLabel(damageNext, former) };
    const shots = former ? this.shots.map((other) => (other === former ? shot : other)) : [...this.shots, shot];
    this.#show({ shots, shotCount: shotCount + 1, retakeId: undefined, damageNext: false });
    if (former) this.#discard(former);
    this.#queue.enqueue([id]);
    breadcrumb('shot', { count: String(shots.length), damage: String(damageNext) });
    return id;
  }

  /** Has the next photo take the place of this one, or no longer. */
  startRetake(id: string): void {
    if (this.shotById(id)) this.#show({ retakeId: this.state.retakeId === id ? undefined : id });
  }

  toggleDamageNext(): void {
    this.#show({ damageNext: !this.state.damageNext });
  }

  setView(id: string, view: IntakeFrameView): void {
    const zoneKey = view === 'closeup' ? this.shotById(id)?.zoneKey : undefined;
    this.#change(id, { view, source: 'manual', zoneKey });
    this.#lookForVehicle();
  }

  confirmZone(id: string, zoneKey: string): void {
    if (this.zonesEnabled && intakeZoneByKey(zoneKey)) {
      this.#change(id, { view: 'closeup', source: 'manual', zoneKey });
    }
  }

  deleteShot(id: string): void {
    const shot = this.shotById(id);
    if (!shot) return;
    const { retakeId } = this.state;
    this.#show({
      shots: this.shots.filter((other) => other !== shot),
      retakeId: retakeId === id ? undefined : retakeId,
    });
    this.#discard(shot);
  }

  setKm(km: number | undefined): void {
    this.#show({ km, kmSource: 'user' });
  }

  removeWarningLight(key: string): void {
    this.#show({ dismissedLights: [...this.state.dismissedLights, key] });
  }

  setCustomerSigned(customerSigned: boolean): void {
    this.#show({ customerSigned });
  }

  /** Notes that the checklist is on its way to the server. */
  markFiled(): void {
    this.#show({ mayBeFiled: true });
  }

  /** Notes what is on its way to the server; nothing once that was refused. */
  markSent(id: string, sent: SentPhoto | undefined): void {
    this.#change(id, { sent });
  }

  markUploaded(id: string, uploadedPhotoId: string): void {
    this.#change(id, { uploadedPhotoId, sent: undefined });
  }

  override dispose(): void {
    if (!this.mounted) return;
    for (const { path } of this.shots) void this.#processor.deleteFile(path);
    this.#queue.dispose();
    super.dispose();
  }

  /** Whether it shows damage of which nobody has said yet where it is. */
  #lacksZone({ view, zoneKey }: IntakeShot): boolean {
    return this.zonesEnabled && view === 'closeup' && !zoneKey;
  }

  #show(changes: Partial<Gathering>): void {
    const next = withFindings({ ...this.state, ...changes });
    if (next.kmSource === 'device' && next.km !== this.state.km) breadcrumb('km_read');
    this.state = next;
  }

  #change(id: string, changes: Partial<IntakeShot>): void {
    if (!this.shotById(id)) return;
    this.#show({ shots: this.shots.map((shot) => (shot.id === id ? { ...shot, ...changes } : shot)) });
  }

  /** None once it has been deleted or replaced, or the intake has ended. */
  #waiting(id: string): IntakeShot | undefined {
    return this.mounted ? this.shotById(id) : undefined;
  }

  async #process(id: string): Promise<void> {
    const shot = this.#waiting(id);
    if (!shot) return;
    const prepared = await this.#processor.prepare(shot.path, this.vehicleKind).catch((error) => {
      this.#change(id, { status: 'failed' });
      breadcrumb('prepare_failed', { error: errorType(error) });
    });
    if (!prepared || !this.#waiting(id)) return;
    this.#finder?.add(id, prepared);
    const { deviceKm, scan } = prepared;
    this.#change(id, { deviceKm, plate: this.#finder && singleReadPlate(scan.result) });
    this.#lookForVehicle();
    try {
      const ai = await this.#processor.classify(prepared.masked, this.vehicleKind);
      if (this.#waiting(id)) this.#applyAi(id, ai);
    } catch (error) {
      this.#change(id, { status: 'failed' });
      const reason = error instanceof VehicleRecognitionException ? error.failure : errorType(error);
      breadcrumb('classify_failed', { reason });
    }
  }

  #applyAi(id: string, ai: IntakeFrameClassification): void {
    const { view, viewConfidence } = ai;
    const isSure = viewConfidence === 'high' && view !== 'other' && this.shotById(id)?.source !== 'manual';
    this.#change(id, { status: 'done', ai, ...(isSure && { view, source: 'auto' }) });
    this.#lookForVehicle();
    breadcrumb('classified', { view: IntakeFrameView.key(view), confidence: viewConfidence });
  }

  #lookForVehicle(): void {
    for (const shot of this.shots) void this.#finder?.recognize(shot, this.vehicleKind);
  }

  #discard({ id, path }: IntakeShot): void {
    this.#finder?.forget(id);
    this.#lookForVehicle();
    void this.#processor.deleteFile(path);
  }
}
