import { isAgainstRules } from '~/core/network/HttpError';
import { AppClock } from '~/core/utils/AppClock';
import { MyShiftStatus } from '~/domain/entities/MyShiftStatus';
import type { ShiftRepository } from '~/domain/repositories/ShiftRepository';
import { platform } from '~/platform';
import type { Fix, FollowOptions } from '~/platform/location';
import { PING_INTERVAL_MS, ShiftPingThrottle } from './ShiftPingThrottle';

const locationSettings: FollowOptions = {
  accuracy: 'medium',
  distanceMetres: 100,
  intervalMs: PING_INTERVAL_MS,
  notification: {
    title: 'Ravelo — Vardiya açık',
    text: 'Konumunuz vardiya süresince işletmenizle paylaşılıyor.',
    channelName: 'Vardiya konum paylaşımı',
    icon: { name: 'ic_launcher', type: 'mipmap' },
    ongoing: true,
    wakeLock: true,
    wifiLock: false,
  },
};

/**
 * Tells the workshop where the member is while their shift is open. It asks nobody for a permission and bothers nobody
 * with a failure: the next position may well arrive.
 */
export class ShiftLocationPinger {
  /** What the member says they are doing; it goes along with each position. */
  taskContext: string | undefined;
  readonly #shifts: () => ShiftRepository;
  readonly #onRefused: () => void;
  readonly #throttle = new ShiftPingThrottle();
  #stopFollowing: (() => void | Promise<void>) | undefined;
  /** Rings where the phone can't be followed. */
  #timer: ReturnType<typeof setTimeout> | undefined;
  #isStarting = false;
  /** Rises with every start and stop. Whatever was begun before has nothing to say any more. */
  #generation = 0;

  /** `onRefused` hears that the server knows of no open shift. */
  constructor(shifts: () => ShiftRepository, onRefused = () => {}) {
    this.#shifts = shifts;
    this.#onRefused = onRefused;
  }

  async start(): Promise<void> {
    if (this.#stopFollowing || this.#timer !== undefined || this.#isStarting) return;
    this.#isStarting = true;
    const isCurrent = this.#begin();
    const isAllowed = await mayFollow().catch(() => false);
    if (!isCurrent()) return;
    this.#isStarting = false;
    if (isAllowed) this.#listen();
  }

  /** The next start sends its first position at once. */
  async stop(): Promise<void> {
    this.#begin();
    this.#isStarting = false;
    this.#throttle.lastSent = undefined;
    this.taskContext = undefined;
    clearTimeout(this.#timer);
    this.#timer = undefined;
    await this.#endFollowing();
  }

  /**
   * Starts or stops as the server knows the member's shift. When it can't be asked, everything stays as it is, and the
   * answer is false.
   */
  async syncWithBackend(): Promise<boolean> {
    const isCurrent = this.#watch();
    const status = await this.#shifts()
      .getMyStatus()
      .catch(() => undefined);
    if (status && isCurrent()) await (MyShiftStatus.hasOpenShift(status) ? this.start() : this.stop());
    return status !== undefined;
  }

  /** The member has sent a position by hand: the next one has time. */
  notePingSent(): void {
    this.#throttle.lastSent = AppClock.now();
  }

  #begin(): () => boolean {
    this.#generation++;
    return this.#watch();
  }

  /** Whether nobody has started or stopped since. */
  #watch(): () => boolean {
    const generation = this.#generation;
    return () => generation === this.#generation;
  }

  #listen(): void {
    this.#stopFollowing = platform.location.follow(locationSettings, {
      onPosition: (position) => this.#onPosition(position),
      onError: () => {
        void this.#endFollowing();
        this.#ringLater();
      },
    });
  }

  async #endFollowing(): Promise<void> {
    const stopFollowing = this.#stopFollowing;
    this.#stopFollowing = undefined;
    await stopFollowing?.();
  }

  #ringLater(): void {
    this.#timer = setTimeout(() => {
      void this.#pingOnce();
      this.#ringLater();
    }, PING_INTERVAL_MS);
  }

  async #onPosition(position: Fix): Promise<boolean> {
    return this.#throttle.shouldSend(AppClock.now()) && this.#send(position);
  }

  async #pingOnce(): Promise<void> {
    if (!this.#throttle.shouldSend(AppClock.now())) return;
    const isCurrent = this.#watch();
    const position = await platform.location
      .current({ accuracy: 'medium', timeLimitMs: 20_000 })
      .catch(() => undefined);
    if (position && isCurrent()) await this.#send(position);
  }

  /** Whether it has arrived. */
  async #send({ latitude, longitude, accuracy }: Fix): Promise<boolean> {
    const isCurrent = this.#watch();
    try {
      await this.#shifts().ping({ latitude, longitude, accuracy, taskContext: this.taskContext?.trim() });
      return true;
    } catch (error) {
      if (isAgainstRules(error) && isCurrent()) {
        await this.stop();
        this.#onRefused();
      }
      return false;
    }
  }
}

async function mayFollow(): Promise<boolean> {
  const { location } = platform;
  return (await location.isEnabled()) && (await location.permission()) === 'granted';
}
