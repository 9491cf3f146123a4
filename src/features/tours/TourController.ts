import { StateController } from '~/core/container';
import { AppClock } from '~/core/utils/AppClock';
import { errorType } from '~/core/utils/errors';
import { debugLog } from '~/core/utils/log';
import { OnboardingSnapshot } from '~/domain/entities/OnboardingSnapshot';
import { OnboardingSyncException } from '~/domain/entities/OnboardingSyncException';
import { OnboardingTourRecord } from '~/domain/entities/OnboardingTourRecord';
import type { UserAccess } from '~/domain/entities/UserAccess';
import type { OnboardingTourStatus } from '~/domain/enums/OnboardingTourStatus';
import type { OnboardingRepository } from '~/domain/repositories/OnboardingRepository';
import type { TourKey } from '~/shared/tours/TourKeys';
import { allTours } from './allTours';
import { TourDefinition, type TourStep } from './TourDefinition';
import { TourId } from './TourId';
import { TourLocalStore } from './TourLocalStore';
import { TourLog } from './TourLog';
import { enqueueTourOp, type TourPendingOp } from './TourPendingOp';
import type { TourEnd } from './TourRun';
import { tourOverlayOpen } from './tourOverlayOpen';

/** Kept like a tour: the member wants to see all of them again. */
const REPLAY = 'tours_replay';
const RELOAD_MS = 30_000;

export interface TourState {
  /** Whether it is known what the member has seen. */
  readonly loaded: boolean;
  readonly snapshot: OnboardingSnapshot;
  /** The tour on the screen. */
  readonly active?: TourId;
  /** How many changes wait for the server. */
  readonly pending: number;
}

/** The page that asks for its tour. */
export interface TourPage {
  /** False once it has left the screen. */
  readonly mounted: boolean;
  /** False while something lies over the page, or somebody is typing there. */
  readonly isFree: () => boolean;
  readonly has: (target: TourKey) => boolean;
  /** None when something else has ended the tour, such as a notification that was tapped. */
  readonly show: (steps: readonly TourStep[]) => Promise<TourEnd | undefined>;
}

interface TourOptions {
  /** Whose tours they are, by user id. */
  readonly member: string | undefined;
  readonly repository: OnboardingRepository;
  /** Never fails. */
  readonly appVersion: () => Promise<string | undefined>;
}

function withOp(snapshot: OnboardingSnapshot, pending: TourPendingOp): OnboardingSnapshot {
  if (pending.op === 'reset') return OnboardingSnapshot.cleared(snapshot);
  return OnboardingSnapshot.withRecord(snapshot, pending.record);
}

/**
 * Shows each member each tour once, whatever phone they use. What they have seen is written down here first and sent
 * when the server can be reached. Nobody is ever told of a failure: there is just no tour.
 */
export class TourController extends StateController<TourState> {
  readonly #member: string;
  readonly #repository: OnboardingRepository;
  readonly #appVersion: TourOptions['appVersion'];
  /** Oldest first. */
  #queue: readonly TourPendingOp[] = [];
  #sending: TourPendingOp | undefined;
  #queueRead: Promise<void> | undefined;
  #loading: Promise<void> | undefined;
  #flushing: Promise<void> | undefined;
  #writing = Promise.resolve();
  #failedAt = Number.NEGATIVE_INFINITY;
  #starting = false;

  constructor({ member = '', repository, appVersion }: TourOptions) {
    super({ loaded: false, snapshot: OnboardingSnapshot.fromJson({}), pending: 0 });
    this.#member = member;
    this.#repository = repository;
    this.#appVersion = appVersion;
  }

  /** Whether the member knows the app from before there were tours, and so is told only that there are some now. */
  get legacyMode(): boolean {
    const { records, legacyUser } = this.state.snapshot;
    if (records.has(REPLAY)) return false;
    return (legacyUser && records.size === 0) || records.has(TourId.whatsNewTours);
  }

  isSeen(id: TourId): boolean {
    if (this.state.snapshot.records.has(TourId[id])) return true;
    return allTours[id].kind === 'firstVisit' ? this.legacyMode : !this.legacyMode;
  }

  /** Shows the page's tour unless the member has seen it. True when it has begun. */
  async maybeStart(page: TourPage, id: TourId, access?: UserAccess): Promise<boolean> {
    if (!this.#isUsable || this.#starting || this.state.active) return false;
    this.#starting = true;
    try {
      await this.#load();
      return this.#start(page, id, access);
    } finally {
      this.#starting = false;
    }
  }

  complete = (id: TourId, steps: number) => this.#record(id, 'completed', steps);
  skip = (id: TourId, steps: number) => this.#record(id, 'skipped', steps);

  /** Has all tours shown again, each when its page is opened next. */
  async resetAll(): Promise<void> {
    if (!this.#isUsable) return;
    const appVersion = await this.#appVersion();
    await this.#readQueue();
    if (!this.mounted) return;
    const record = { tourKey: REPLAY, status: 'completed', step: 0, appVersion, at: AppClock.now() } as const;
    const snapshot = OnboardingSnapshot.withRecord(OnboardingSnapshot.cleared(this.state.snapshot), record);
    this.state = { ...this.state, loaded: true, snapshot };
    TourLog.breadcrumb('onboarding.tours_reset', { app_version: appVersion ?? '' });
    await this.#enqueue({ op: 'reset' }, { op: 'put', record });
    void this.flushPending();
  }

  /** Sends what the server does not have yet. */
  flushPending(): Promise<void> {
    if (!this.#isUsable) return Promise.resolve();
    this.#flushing ??= this.#flush();
    return this.#flushing;
  }

  get #isUsable(): boolean {
    return this.mounted && this.#member !== '';
  }

  #start(page: TourPage, asked: TourId, access: UserAccess | undefined): boolean {
    if (!this.mounted || !page.mounted || !this.state.loaded || this.state.active) return false;
    const id = asked === 'home' && this.legacyMode ? 'whatsNewTours' : asked;
    if (this.isSeen(id)) return false;
    if (!page.isFree()) {
      TourLog.breadcrumb('onboarding.tour_not_shown', { tour_key: TourId[id], reason: 'page_covered' });
      return false;
    }
    const steps = TourDefinition.stepsFor(allTours[id], access).filter(({ target }) => page.has(target));
    if (steps.length === 0) return false;
    void this.#run(page, id, steps);
    return true;
  }

  async #run(page: TourPage, id: TourId, steps: readonly TourStep[]): Promise<void> {
    this.state = { ...this.state, active: id };
    tourOverlayOpen.state = true;
    TourLog.breadcrumb('onboarding.tour_started', { tour_key: TourId[id], steps: String(steps.length) });
    const { outcome, steps: seen } = (await page.show(steps)) ?? { outcome: 'notShown', steps: 0 };
    tourOverlayOpen.state = false;
    this.state = { ...this.state, active: undefined };
    if (outcome === 'completed') await this.complete(id, seen);
    else if (outcome === 'skipped') await this.skip(id, seen);
    else TourLog.breadcrumb('onboarding.tour_not_shown', { tour_key: TourId[id] });
  }

  async #record(id: TourId, status: OnboardingTourStatus, steps: number): Promise<void> {
    if (!this.#isUsable) return;
    const appVersion = await this.#appVersion();
    if (!this.mounted) return;
    const step = OnboardingTourRecord.clampStep(steps);
    const record = { tourKey: TourId[id], status, step, appVersion, at: AppClock.now() };
    this.state = { ...this.state, snapshot: OnboardingSnapshot.withRecord(this.state.snapshot, record) };
    const data = { tour_key: record.tourKey, step: String(step), app_version: appVersion ?? '' };
    TourLog.breadcrumb(`onboarding.tour_${status}`, data);
    await this.#enqueue({ op: 'put', record });
    void this.flushPending();
  }

  #load(): Promise<void> | undefined {
    if (this.state.loaded || performance.now() - this.#failedAt < RELOAD_MS) return undefined;
    this.#loading ??= this.#loadNow().finally(() => {
      this.#loading = undefined;
    });
    return this.#loading;
  }

  async #loadNow(): Promise<void> {
    await this.#readQueue();
    const fetched = await this.#fetch();
    const snapshot = fetched ?? (await TourLocalStore.readSnapshot(this.#member));
    // The member may have asked for all tours meanwhile, which says it anew.
    if (!this.mounted || this.state.loaded) return;
    if (!snapshot) {
      this.#failedAt = performance.now();
      return;
    }
    const pending = this.#queue.length;
    this.state = { ...this.state, loaded: true, snapshot: this.#queue.reduce(withOp, snapshot), pending };
    await this.#keep();
    if (fetched && pending > 0) void this.flushPending();
  }

  async #fetch(): Promise<OnboardingSnapshot | undefined> {
    try {
      return await this.#repository.fetch();
    } catch (error) {
      if (error instanceof OnboardingSyncException) {
        TourLog.breadcrumb('onboarding.load_failed', { status: statusOf(error) }, 'warning');
      } else reportUnexpected('load', error);
      return undefined;
    }
  }

  #readQueue(): Promise<void> {
    this.#queueRead ??= TourLocalStore.readQueue(this.#member).then((stored) => {
      this.#queue = stored;
    });
    return this.#queueRead;
  }

  async #enqueue(...ops: readonly TourPendingOp[]): Promise<void> {
    await this.#readQueue();
    for (const op of ops) {
      const { queue, dropped } = enqueueTourOp(this.#queue, op, this.#sending);
      this.#queue = queue;
      if (dropped > 0) TourLog.breadcrumb('onboarding.queue_trimmed', { dropped: String(dropped) }, 'warning');
    }
    this.#showPending();
    await this.#keep();
  }

  #showPending(): void {
    this.state = { ...this.state, pending: this.#queue.length };
  }

  /** One write after the other, each of what counts by then. */
  #keep(): Promise<void> {
    this.#writing = this.#writing.then(async () => {
      if (this.state.loaded) await TourLocalStore.writeSnapshot(this.#member, this.state.snapshot);
      await TourLocalStore.writeQueue(this.#member, this.#queue);
    });
    return this.#writing;
  }

  async #flush(): Promise<void> {
    await this.#readQueue();
    for (let next = this.#queue[0]; next && this.mounted; next = this.#queue[0]) {
      const op = next;
      this.#sending = op;
      const isOver = await this.#send(op);
      this.#sending = undefined;
      if (!isOver) break;
      this.#queue = this.#queue.filter((other) => other !== op);
      await this.#keep();
    }
    this.#flushing = undefined;
    this.#showPending();
  }

  /** False when the change has to be sent again later. */
  async #send(pending: TourPendingOp): Promise<boolean> {
    try {
      if (pending.op === 'reset') await this.#repository.resetAll();
      else await this.#repository.save(pending.record);
      return true;
    } catch (error) {
      if (!(error instanceof OnboardingSyncException)) reportUnexpected('flush', error);
      else if (!error.retryable) reportRejected(pending, error);
      else {
        const data = { op: pending.op, status: statusOf(error) };
        TourLog.breadcrumb('onboarding.sync_deferred', data, 'warning');
        return false;
      }
      return true;
    }
  }
}

const statusOf = ({ status }: OnboardingSyncException) => String(status ?? 'none');

function reportRejected(pending: TourPendingOp, error: OnboardingSyncException): void {
  const data: Record<string, string> = { op: pending.op, status: statusOf(error) };
  if (pending.op === 'put') data.tour_key = pending.record.tourKey;
  if (error.status === 404) TourLog.breadcrumb('onboarding.sync_rejected', data, 'warning');
  else TourLog.warning('onboarding.sync_rejected', data);
}

function reportUnexpected(stage: string, error: unknown): void {
  debugLog(`[Onboarding] ${stage}: ${errorType(error)}`);
  TourLog.warning('onboarding.unexpected', { stage, error: errorType(error) });
}
